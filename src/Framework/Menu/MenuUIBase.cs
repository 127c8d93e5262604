using SkiaSharp;
using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Event;
using Tavix.Inputs;
using Tavix.Sound;
using Tavix.Widgets;

namespace Tavix.Menu;

/// <summary>
/// A menu that covers its scene. Create its parts in Build, after calling the base method, and connect them in <see cref="OnUiAwake"/>.
/// </summary>
public abstract class MenuUIBase : Component
{
    public const float FadeTime = .22f;

    public MenuUIManager MenuMgr => Node.Parent!.Get<MenuUIManager>()!;
    public DialogManager DlgMgr => MenuMgr.DialogMgr;

    /// <summary>The address by which the manager finds it.</summary>
    public string Name { get; internal set; } = "";

    /// <summary>Whether it is shown or fading in.</summary>
    public bool IsShow { get; internal set; }

    /// <summary>Runs each time it begins to fade out.</summary>
    public Action? MenuClosedCallback { get; set; }
    /// <summary>Runs each time it begins to fade in.</summary>
    public Action? MenuShowCallback { get; set; }

    /// <summary>Whether the scene behind it is blurred. Override this for a menu that appears only for a moment.</summary>
    protected internal virtual bool BlursScene => true;

    protected override void Build()
    {
        Node.Alpha = 0;
        Node.Add<Cover>().FillsMargins = true;
    }

    protected sealed override void OnCreated()
    {
        OnUiAwake();
        if (Node.Find<Bar>() is { } bar) WireCloseButtons(bar.Back, bar.Close);
        GameEvent.Trigger(GameEventData.MenuOpen);
    }

    /// <summary>Lets the back button and the cross of the bar close the menu, unless they were connected to something else.</summary>
    void WireCloseButtons(params Button[] buttons)
    {
        foreach (var button in buttons.Where(button => !button.IsWired)) button.OnClickExt(CloseUi, UiSound.Cancel);
    }

    protected sealed override void OnDestroyed() => OnUiDestroy();

    protected virtual void OnUiAwake() { }
    protected virtual void OnUiDestroy() => GameEvent.Trigger(GameEventData.MenuClose);

    /// <summary>Called when the menu above it was closed, so that this one is on top again.</summary>
    protected internal virtual void OnBack() { }

    protected internal virtual void OnUiShow(Action? onComplete, bool fade)
    {
        EnableInput(true);
        Fade(1, fade ? FadeTime : 0, onComplete);
        MenuShowCallback?.Invoke();
    }

    protected internal virtual void OnUiHide(Action? onComplete)
    {
        EnableInput(false);
        Fade(0, FadeTime, onComplete);
        MenuClosedCallback?.Invoke();
    }

    void Fade(float alpha, float seconds, Action? onComplete) => Node.DoFade(alpha, seconds).OnComplete(() => onComplete?.Invoke());

    /// <summary>Switches its controls on or off. If they are on below another menu, they receive the touches outside of that menu's parts.</summary>
    public void EnableInput(bool enabled) => Node.Interactable = enabled;

    /// <summary>Called for its back button and its cross.</summary>
    public virtual void CloseUi() => CloseUi(isUnLoad: true);

    /// <summary>Closes it if it is shown and on top.</summary>
    public void CloseUi(bool isUnLoad)
    {
        if (IsShow && MenuMgr.GetTopMenu() == this) MenuMgr.Back(isUnLoad);
    }

    /// <summary>Blocks touches for everything below, unless the menu below is to be used as well.</summary>
    sealed class Cover : TouchArea
    {
        protected override SKRect Reach => Node.Parent!.Get<MenuUIManager>()!.IsOverUsableMenu(Node) ? SKRect.Empty : base.Reach;
    }
}
