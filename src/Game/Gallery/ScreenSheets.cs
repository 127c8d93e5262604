using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Scene;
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
    ];

    static Action<HeadlessGame> OverScene(Action<SceneController> open) => game =>
    {
        var scene = game.WaitFor<SceneController>();
        game.Run(() => open(scene));
    };
}
