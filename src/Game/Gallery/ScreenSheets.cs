/*
 * Opens dialogs, menus and widgets in a running game, ready for a picture. Each entry of All takes
 * a game; most go through OverScene, which waits for a scene and then opens something on it inside
 * the game. Entries that need more then step the game and tap what has appeared, as a player
 * would. The gallery runs an entry once for each language, in a new game, and lets half a second
 * pass before the picture. Sample data comes from SamplePlayer, which must have entered the game.
 */
using Game.Account;
using Game.Character;
using Game.Equip;
using Game.Item;
using Game.Master.Core;
using Game.Net;
using Game.Option;
using Msg;
using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Scene;
using Tavix.Utility;
using Tavix.Widgets;
using static Tavix.Language.StringLocalization;

namespace Game.Gallery;

/// <summary>Dialogs and menus as a player may meet them, with the longest texts that they get.</summary>
public static class ScreenSheets
{
    /// <summary>
    /// These are keys, not texts; they are localized only when the dialog opens, so that each
    /// language gets its own.
    /// </summary>
    static readonly string[] ChannelNames = ["Chat_text_01", "Chat_text_02", "Chat_text_40", "Chat_text_03", "Chat_text_04", "Chat_text_05", "Chat_text_52"];

    /// <summary>
    /// Texts are localized inside the functions for the same reason: done while this table is
    /// built, they would be the same in all languages.
    /// </summary>
    public static readonly (string Name, Action<HeadlessGame> Open)[] All =
    [
        ("dialog-question", OverScene(scene => scene.GetDialogManager().CreateYesNoDialog("", Localize("InternalError"), null, null, "Common_btn_retry", "Common_btn_quit"))),
        ("dialog-world", OverScene(scene => scene.GetDialogManager().CreateDialog<DialogShowWorldCBT>())),
        ("dialog-waiting", OverScene(scene => scene.GetDialogManager().CreateDialog<DialogLoading>().SetLoadingIcon(true))),
        ("dialog-progress", OverScene(scene =>
        {
            // InitProgress comes before UpdateProgress, which then sets the bar to 46 percent.
            var overlay = scene.GetDialogManager().CreateDialog<DialogLoading>();
            overlay.InitProgress();
            overlay.UpdateProgress(.46f);
        })),
        ("things", OverScene(Things)),
        ("tips", OverScene(scene =>
        {
            TipPopup.Instance.Set(Localize("Item_1_info"));
            TipPopup.Instance.ShowDialogMessage(Localize("PlayerProfile_text_77"), 2);
            TipPopup.Instance.ShowDialogMessage(Localize("Inventory_text_26"), 2);
        })),
        ("tip-beside", OverScene(scene =>
            TipPopup.Instance.Set(scene.Node.Add("Thing").At(540, 1320, 140, 140), Localize("Item_1_info"), Localize("Item_1_name"), 3))),
        ("options-closed", OverScene(scene => scene.MenuUIManager.CreateMenuUi<OptionMenu>())),
        ("options-open", game =>
        {
            // OverScene only returns a function, so the second pair of brackets is what opens the
            // menu.
            OverScene(scene => scene.MenuUIManager.CreateMenuUi<OptionMenu>())(game);
            game.Step(.3);
            foreach (string section in new[] { "SoundModule", "LanguageModule", "AccountModule", "SupportModule", "OtherModule" })
            {
                // The pause after each tap lets the section open, which may move the next header,
                // and keeps the taps from following too closely, as buttons ignore a second click
                // that comes too soon.
                game.Tap($"{section}/Header");
                game.Step(.3);
            }
        }),
        ("guide", game =>
        {
            // Takes the pages of the first step with images in the tutorial; without such a step
            // First throws.
            OverScene(scene => scene.GetDialogManager().CreateDialog<DialogImageTutorial>(dialog => dialog.Setup(SamplePlayer.Tables.Core.TutorialTrigger.GetSteps(1).OfType<ImageStep>().First().Pages)))(game);
            game.Step(.3);
            game.Tap("ButtonNext");
            game.Step(.3);
            // No step is needed after this tap, since the gallery plays on before it takes the
            // picture.
            game.Tap("ButtonNext");
        }),
        ("choice", OverScene(scene => scene.GetDialogManager().CreateDialog<DialogGroupMultipleOption>(dialog => dialog.Set<ChatChannelType>(Localize("Chat_text_51"), [.. ChannelNames.Select(Localize)], _ => { })))),
        ("sorting", game =>
        {
            OverScene(scene => scene.MenuUIManager.CreateMenuUi<SampleList>())(game);
            game.Step(.3);
            game.Tap("ButtonSort");
        }),
        ("account-name", game =>
        {
            OverScene(scene => scene.GetDialogManager().CreateDialog<DialogChangeName>())(game);
            // The field is filled directly instead of by typing. The unclosed tag shows how the
            // dialog displays a name with markup in it.
            game.Run(() => game.WaitFor<DialogChangeName>().Node.Find<InputField>()!.Text = "<b>Gamemaster");
        }),
        ("account-reset", OverScene(scene => scene.GetDialogManager().CreateDialog<DialogAccountReset>())),
        ("account-restart", OverScene(scene => scene.GetDialogManager().CreateDialog<DialogAppRestart>(dialog => dialog.Set(Localize("Option_text_38"))))),
        ("pages-news", OverScene(scene => scene.GetDialogManager().CreateInfoWebView())),
        ("pages-help", OverScene(scene => scene.GetDialogManager().CreateHelpWebView())),
        ("pages-battle", OverScene(scene => scene.GetDialogManager().CreateWebView("Option_text_12", "page_battle.html"))),
    ];

    /// <summary>Things, equipment and heroes as the player's own.</summary>
    static void Things(SceneController scene)
    {
        var page = scene.Node.Add("Things").FromTop(0, 0, Canvas.Width, Canvas.Height);
        page.Add("Card").FromTop(36, 300, 1008, 1300).Add<Sketch>().Drawing = new Card();
        // Holds seven fixed things and then the first general item of each type, so the number
        // grows with the types in the table.
        var tables = SamplePlayer.Tables.Core;
        (ObjType Type, int Id, int Num)[] things =
        [
            (ObjType.FreeGem, 0, 1200), (ObjType.Exp, 0, 640), (ObjType.Rice, 0, 123_456), (ObjType.Chara, 10004, 12),
            (ObjType.Equipment, tables.EquipmentTable.Records.Keys.Last(), 1),
            (ObjType.Material, 2, 5), (ObjType.BattleItem, 7, 3),
            .. tables.General.Records.Values.DistinctBy(item => item.Type).Select(item => (ObjType.GeneralItem, item.Id, 1)),
        ];
        // Six to a row, 164 apart, with rows 180 apart: number 6, the battle item marked as new,
        // starts the second row at 130, 580.
        for (int i = 0; i < things.Length; i++)
            page.Add("Thing").At(130 + i % 6 * 164, 400 + i / 6 * 180, 148, 148).Add<ItemInfoUI>().Set(things[i].Type, things[i].Id, things[i].Num, isNew: i == 6);
        // The null shows the widget without equipment. Both pieces stand at the fifth and sixth
        // place of the third row of things, at 786, 760, so more than 16 things would run into
        // them.
        EquipmentData?[] pieces = [null, new() { MasterId = tables.EquipmentTable.Records.Keys.First(), Level = 7 }];
        for (int i = 0; i < pieces.Length; i++) page.Add("Gear").At(786 + i * 164, 760, 148, 148).Add<EquipInfoUI>().Set(pieces[i], showMaxLv: true);
        var heroes = PlayerManager.Instance.State.Chara.CharaList.ToArray();
        CharaSortingMode[] modes = [CharaSortingMode.Power, CharaSortingMode.Atk, CharaSortingMode.Type];
        // Each mode takes the hero of the same index, so the player needs at least as many heroes
        // as there are modes.
        for (int i = 0; i < modes.Length; i++)
            page.Add("Hero").FromTop(60 + i * 260, 890, 240, 320).Add<CharaThumb>().Set(heroes[i], modes[i], hasBadge: i == 0);
        // The level is read from the table, so it follows when the table changes. Both panels
        // below show this same piece.
        var best = new EquipmentData { MasterId = 21, Level = tables.EquipmentExpSetting[5].MaxLevel };
        page.Add("Status").FromTop(70, 1250, 560, 310).Add<EquipStatusUI>().InitEquipStatus(best);
        page.Add("DeckStatus").FromTop(720, 1290, 280, 235).Add<DeckEquipStatusUI>().InitEquipStatus(best, showMaxText: true);
    }

    /// <summary>
    /// Waits outside Run, because the game has to move on until the scene is there; only the
    /// opening itself runs inside the game.
    /// </summary>
    static Action<HeadlessGame> OverScene(Action<SceneController> open) => game =>
    {
        var scene = game.WaitFor<SceneController>();
        game.Run(() => open(scene));
    };
}
