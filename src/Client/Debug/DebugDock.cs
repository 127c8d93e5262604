using Game.Battle;

namespace Game.Debug;

/// <summary>The developers' buttons at the foot of the garden: into any quest or duel, into a battle of their own making, and to the console.</summary>
public sealed partial class DebugDock : Component
{
    SceneController Scene => Node.FindAbove<SceneController>()!;

    protected override void OnCreated()
    {
        btnSetUp.OnClickExt(OpenSetUp, "ui_select_a");
        btnQuest.OnClickExt(() => Scene.MenuUIManager.CreateMenuUi<DebugQuestMenu>(), "ui_select_a");
        btnConsole.OnClickExt(() => DebugConsoleOptions.Instance.IsOpen = true, "ui_select_a");
    }

    void OpenSetUp() =>
        Scene.GetDialogManager().CreateDialog<DialogDebugCore>(dialog => dialog.Set(DialogDebugCore.DefaultBattle, CoreGameController.Open));
}
