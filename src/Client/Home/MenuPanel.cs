using Game.Option;

namespace Game.Home;

/// <summary>The side menu over the garden, with the button from which it folds out. A press anywhere else folds it in again.</summary>
public sealed partial class MenuPanel : Component
{
    public bool IsOpen { get; private set; }

    SceneController Scene => Node.FindAbove<SceneController>()!;

    protected override void OnCreated()
    {
        toggleMenu.OnClickExt(Toggle, waitTime: 0);
        btnInfo.OnClickExt(() => Choose(() => Scene.GetDialogManager().CreateInfoWebView()), "ui_select_a");
        btnOption.OnClickExt(() => Choose(() => Scene.MenuUIManager.CreateMenuUi<OptionMenu>()), "ui_select_a");

        var pushOutside = card.Add<PushOutside>();
        pushOutside.Addition.Add(toggleMenu.Node);
        pushOutside.OnPushOutside += () => Fold(open: false);
    }

    void Toggle()
    {
        if (!IsOpen) SoundEffects.Play("ui_select_a");
        Fold(!IsOpen);
    }

    void Choose(Action open)
    {
        Fold(open: false);
        open();
    }

    void Fold(bool open)
    {
        if (open == IsOpen) return;
        IsOpen = open;
        ShowFolding();
    }
}
