using Game.Account;
using Game.Master.Core;
using Game.Option;
using Msg;
using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Scene;
using Tavix.Utility;
using static Tavix.Language.StringLocalization;

namespace Game.Gallery;

/// <summary>Dialogs and menus as a player may meet them, with the longest texts that they get.</summary>
public static class ScreenSheets
{
    public static readonly (string Name, Action<HeadlessGame> Open)[] All =
    [
        ("dialog-question", OverScene(scene => scene.GetDialogManager().CreateYesNoDialog("", Localize("InternalError"), null, null, "Common_btn_retry", "Common_btn_quit"))),
        ("dialog-waiting", OverScene(scene => scene.GetDialogManager().CreateDialog<DialogLoading>().SetLoadingIcon(true))),
        ("dialog-progress", OverScene(scene =>
        {
            var overlay = scene.GetDialogManager().CreateDialog<DialogLoading>();
            overlay.InitProgress();
            overlay.UpdateProgress(.46f);
        })),
        ("tips", OverScene(scene =>
        {
            TipPopup.Instance.Set(Localize("Hero_11001_story"));
            TipPopup.Instance.ShowDialogMessage(Localize("PlayerProfile_text_77"), 2);
            TipPopup.Instance.ShowDialogMessage(Localize("Inventory_text_26"), 2);
        })),
        ("tip-beside", OverScene(scene => TipPopup.Instance.Set(scene.Node.FindChild("ButtonStory")!, Localize("Item_1_info"), Localize("Item_1_name"), 3))),
        ("options-closed", OverScene(scene => scene.MenuUIManager.CreateMenuUi<OptionMenu>())),
        ("options-open", game =>
        {
            OverScene(scene => scene.MenuUIManager.CreateMenuUi<OptionMenu>())(game);
            game.Step(.3);
            foreach (string section in new[] { "SoundModule", "LanguageModule", "AccountModule", "SupportModule", "OtherModule" })
            {
                game.Tap($"{section}/Header");
                game.Step(.3);
            }
        }),
        ("guide", game =>
        {
            OverScene(scene => scene.GetDialogManager().CreateDialog<DialogImageTutorial>(dialog => dialog.Setup(SamplePlayer.Tables.Core.TutorialTrigger.GetSteps(1).OfType<ImageStep>().First().Pages)))(game);
            game.Step(.3);
            game.Tap("ButtonNext");
            game.Step(.3);
            game.Tap("ButtonNext");
        }),
        ("choice", OverScene(scene => scene.GetDialogManager().CreateDialog<DialogGroupMultipleOption>(dialog => dialog.Set<ChatChannelType>(Localize("Chat_text_51"), _ => { })))),
        ("sorting", game =>
        {
            OverScene(scene => scene.MenuUIManager.CreateMenuUi<SampleList>())(game);
            game.Step(.3);
            game.Tap("ButtonSort");
        }),
        ("account-name", game =>
        {
            OverScene(scene => scene.GetDialogManager().CreateDialog<DialogChangeName>())(game);
            game.Run(() => game.WaitFor<DialogChangeName>().Node.Find<InputField>()!.Text = "A rude <b> name");
        }),
        ("account-reset", OverScene(scene => scene.GetDialogManager().CreateDialog<DialogAccountReset>())),
        ("account-restart", OverScene(scene => scene.GetDialogManager().CreateDialog<DialogAppRestart>(dialog => dialog.Set(Localize("Option_text_38"))))),
        ("pages-news", OverScene(scene => scene.GetDialogManager().CreateInfoWebView())),
        ("pages-help", OverScene(scene => scene.GetDialogManager().CreateHelpWebView())),
        ("pages-battle", OverScene(scene => scene.GetDialogManager().CreateWebView("Option_text_12", "page_battle.html"))),
    ];

    static Action<HeadlessGame> OverScene(Action<SceneController> open) => game =>
    {
        var scene = game.WaitFor<SceneController>();
        game.Run(() => open(scene));
    };
}
