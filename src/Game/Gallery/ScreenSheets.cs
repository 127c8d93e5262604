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
    ];

    static Action<HeadlessGame> OverScene(Action<SceneController> open) => game =>
    {
        var scene = game.WaitFor<SceneController>();
        game.Run(() => open(scene));
    };
}
