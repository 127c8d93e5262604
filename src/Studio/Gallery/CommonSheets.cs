/*
 * Opens shared dialogs, menus and widgets over a sample scene so that each can be pictured alone.
 * OverScene is the base: it waits for a scene and then runs an action on it. Dialogs passes on the
 * dialog manager of that scene, and Dialog creates one dialog type through it. These helpers
 * return actions, which are joined with + to run one after the other on the same game, first
 * opening something and then tapping or writing in it. Only the two title sheets start from
 * OfTutorial and wait for the real title screen.
 */
using Game.Account;
using Game.Boot;
using Game.Character;
using Game.Equip;
using Game.Item;
using Game.Option;
using Game.Samples;
using static Game.Gallery.ScreenSheet;

namespace Game.Gallery;

/// <summary>Common dialogs and menus, with the longest texts that they can have.</summary>
sealed class CommonSheets : IScreenSheets
{
    /// <summary>
    /// These are text keys. Channels translates them when the dialog opens, so the labels follow
    /// the language of the game being shown. The order here is the order in which the dialog
    /// receives them.
    /// </summary>
    static readonly string[] ChannelNames =
    [
        Words.ChannelJapanese, Words.ChannelEnglish, Words.ChannelChinese, Words.ChannelFreeTalk, Words.ChannelBeginners, Words.ChannelGuilds,
        Words.ChannelArena,
    ];

    /// <summary>
    /// Names of the sections in the options menu. The open variant taps the Header below each of
    /// them, so a section missing here would stay closed in the picture.
    /// </summary>
    static readonly string[] OptionSections = ["SoundModule", "LanguageModule", "AccountModule", "SupportModule", "OtherModule"];

    /// <summary>
    /// Where two actions are added, the left one must open what the right one uses. The guide, for
    /// example, opens its dialog and then moves on two pages with two taps.
    /// </summary>
    public IEnumerable<ScreenSheet> Sheets =>
    [
        OfTutorial("title", 0, game => game.WaitForTitle()),
        OfTutorial("title-loading", 0, Downloading),
        OfSample("dialog-question", Dialogs(Question)),
        OfSample("dialog-confirm", Dialog<DialogConfirm>(box => box.Set(DialogYesNoOk.Style.YesNo, "", Localize("InternalError")))),
        OfSample("dialog-world", Dialog<DialogShowWorldCBT>()),
        OfSample("dialog-waiting", Dialogs(host => host.CreateDialog<DialogLoading>().SetLoadingIcon(true))),
        OfSample("dialog-progress", Dialogs(Progress)),
        OfSample("things", OverScene(Things)),
        OfSample("tips", OverScene(_ => Tips())),
        OfSample("tip-beside", OverScene(TipBeside)),
        OfSample("options-closed", OverScene(Options)),
        OfSample("options-open", OverScene(Options) + Tap([.. OptionSections.Select(section => section + "/Header")])),
        OfSample("guide", Dialog<DialogImageTutorial>(dialog => dialog.Setup(FirstGuide())) + Tap("ButtonNext", "ButtonNext")),
        OfSample("choice", Dialog<DialogGroupMultipleOption>(Channels)),
        OfSample("sorting", Sorting) with { Top = "SortingPanel" },
        OfSample("account-name", Dialog<DialogChangeName>() + Write("<b>Gamemaster")),
        OfSample("account-reset", Dialog<DialogAccountReset>()),
        OfSample("account-restart", Dialog<DialogAppRestart>(dialog => dialog.Set(Localize(Words.LanguageNeedsRestart)))),
        OfSample("pages-news", Dialogs(host => host.CreateInfoWebView())),
        OfSample("pages-help", Dialogs(host => host.CreateHelpWebView())),
        OfSample("pages-battle", Dialogs(host => host.CreateWebView(Words.Help, "page_battle.html"))),
        OfSample("pages-credits", Dialogs(host => host.CreateWebView("Label_options_credits", "page_credits.html"))),
    ];

    /// <summary>Shows the progress bar of the download. The real download from the built-in server ends too quickly for a picture.</summary>
    static void Downloading(PlayedGame game)
    {
        // The title must be ready before its nodes are changed.
        game.WaitForTitle();
        var title = game.WaitFor<TitleSceneController>();
        game.Run(() =>
        {
            // Hides the invitation to tap, which would otherwise be seen together with the
            // progress bar.
            game.Find("Tap").Active = false;
            // Single looks at direct children only, and throws unless exactly one is called
            // Download.
            title.Node.Children.Single(node => node.Name == "Download").Active = true;
            title.SetDownloadProgress(.46f);
        });
    }

    /// <summary>
    /// The message is translated here, while the two button labels are handed over as keys. There
    /// are no callbacks, as nobody answers the question.
    /// </summary>
    static void Question(DialogManager host) =>
        host.CreateYesNoDialog("", Localize("InternalError"), null, null, "Common_btn_retry", "Common_btn_quit");

    static void Progress(DialogManager host)
    {
        var overlay = host.CreateDialog<DialogLoading>();
        // The bar is set up before it gets a value; .46 leaves it a little less than half full.
        overlay.InitProgress();
        overlay.UpdateProgress(.46f);
    }

    static void Tips()
    {
        TipPopup.Instance.Set(Localize("Item_1_info"));
        // Two messages are sent without a pause, so the picture shows how they appear together,
        // along with the tip.
        TipPopup.Instance.ShowDialogMessage(Localize(Words.NameChanged), 2);
        TipPopup.Instance.ShowDialogMessage(Localize(Words.ItemUsed), 2);
    }

    /// <summary>
    /// The added node is only an anchor for the tip to stand beside. Unlike the tip in Tips, this
    /// one has a title.
    /// </summary>
    static void TipBeside(SceneController scene) =>
        TipPopup.Instance.Set(scene.Node.Add("Thing").At(540, 1320, 140, 140), Localize("Item_1_info"), Localize("Item_1_name"), 3);

    static void Options(SceneController scene) => scene.MenuUIManager.CreateMenuUi<OptionMenu>();

    /// <summary>
    /// Works on the game itself, because the list is opened through OpenMenu and then needs a tap.
    /// It is therefore passed to OfSample without OverScene.
    /// </summary>
    static void Sorting(HeadlessGame game)
    {
        game.OpenMenu<SampleList>();
        game.TapAndWait("ButtonSort");
    }

    static IReadOnlyList<TutorialTriggerRecord> FirstGuide() => SamplePlayer.Tables.Core.TutorialTrigger.GetParts(1)[0];

    static void Channels(DialogGroupMultipleOption dialog) =>
        dialog.Set<ChatChannelType>(Localize(Words.ChooseChannel), [.. ChannelNames.Select(Localize)], _ => { });

    /// <summary>Shows items, equipment and heroes that the player owns.</summary>
    static void Things(SceneController scene)
    {
        var page = scene.Node.Add("Things").CoverCanvas();
        // The card is added first, as the ground for all that follows.
        page.Add("Card").FromTop(36, 300, 1008, 1300).AddSketch(new Card());
        var tables = SamplePlayer.Tables.Core;
        (ObjType Type, int Id, int Num)[] things =
        [
            (ObjType.FreeGem, 0, 1200), (ObjType.Exp, 0, 640), (ObjType.Rice, 0, 123_456), (ObjType.Chara, 10004, 12),
            (ObjType.Equipment, tables.EquipmentTable.Records.Keys.Last(), 1),
            (ObjType.Material, 2, 5), (ObjType.BattleItem, 7, 3),
            .. tables.General.Records.Values.DistinctBy(item => item.Type).Select(item => (ObjType.GeneralItem, item.Id, 1)),
        ];
        // Places six things in a row: number 8 goes to column 2 of row 1, at (458, 580). Number 6,
        // the battle item, begins the second row and is the one marked as new.
        foreach (var (i, (type, id, num)) in things.Index())
            page.Add("Thing").At(130 + i % 6 * 164, 400 + i / 6 * 180, 148, 148).Add<ItemInfoUI>().Set(type, id, num, isNew: i == 6);
        // The null gives the look of an empty slot, next to a piece at level 7.
        EquipmentData?[] pieces = [null, new() { MasterId = tables.EquipmentTable.Records.Keys.First(), Level = 7 }];
        // The pieces stand at x 786 and 950, y 760, which are the last two places in the third row
        // of the grid above. More than 16 things would run into them.
        for (int i = 0; i < pieces.Length; i++) page.Add("Gear").At(786 + i * 164, 760, 148, 148).Add<EquipInfoUI>().Set(pieces[i], showMaxLv: true);
        // The player must own at least three heroes, one for each sorting mode below; with fewer,
        // the index would be out of range.
        var heroes = Player.CharaComp.CharaList.ToArray();
        CharaSortingMode[] modes = [CharaSortingMode.Power, CharaSortingMode.Atk, CharaSortingMode.Type];
        for (int i = 0; i < modes.Length; i++)
            page.Add("Hero").FromTop(60 + i * 260, 890, 240, 320).Add<CharaThumb>().Set(heroes[i], modes[i], hasBadge: i == 0);
        // Uses the highest level of setting 5 from the tables, not a fixed number, so both panels
        // below keep showing a piece at its limit when the tables change.
        var best = new EquipmentData { MasterId = 21, Level = tables.EquipmentExpSetting[5].MaxLevel };
        page.Add("Status").FromTop(70, 1250, 560, 310).Add<EquipStatusUI>().InitEquipStatus(best);
        page.Add("DeckStatus").FromTop(720, 1290, 280, 235).Add<DeckEquipStatusUI>().InitEquipStatus(best, showMaxText: true);
    }

    /// <summary>
    /// Waits for the scene before it calls the action, so the action can rely on having one. The
    /// action itself runs inside the game through Run.
    /// </summary>
    static Action<HeadlessGame> OverScene(Action<SceneController> open) => game =>
    {
        var scene = game.WaitFor<SceneController>();
        game.Run(() => open(scene));
    };

    static Action<HeadlessGame> Dialogs(Action<DialogManager> open) => OverScene(scene => open(scene.GetDialogManager()));

    /// <summary>
    /// Without a set-up, the dialog is shown just as it is created.
    /// </summary>
    static Action<HeadlessGame> Dialog<T>(Action<T>? setUp = null) where T : DialogBehaviour, new() =>
        Dialogs(host => host.CreateDialog(setUp));

    /// <summary>
    /// Sets the text of the field directly, without key presses. A field must already exist, so
    /// this can only follow an action that opens one.
    /// </summary>
    static Action<HeadlessGame> Write(string text) => game => game.Run(() => game.Host.Root.Find<InputField>()!.Text = text);

    /// <summary>
    /// Wraps TapAndWait as an action, so that taps can be added behind an opening action with +.
    /// </summary>
    static Action<HeadlessGame> Tap(params string[] names) => game => game.TapAndWait(names);
}
