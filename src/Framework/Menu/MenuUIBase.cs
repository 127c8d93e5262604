using SkiaSharp;
using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Event;
using Tavix.Inputs;
using Tavix.Sound;
using Tavix.Widgets;

namespace Tavix.Menu;

/// <summary>A menu that covers its scene. It builds its parts in Build, on top of the base's, and wires them in <see cref="OnUiAwake"/>.</summary>
public abstract class MenuUIBase : Component
{
    public const float FadeTime = .22f;

    public MenuUIManager MenuMgr => Node.Parent!.Get<MenuUIManager>()!;
    public DialogManager DlgMgr => MenuMgr.DialogMgr;

    /// <summary>The address by which its manager knows it.</summary>
    public string Name { get; internal set; } = "";

    /// <summary>Whether it is shown or fades in.</summary>
    public bool IsShow { get; internal set; }

    /// <summary>Runs each time that it begins to fade out.</summary>
    public Action? MenuClosedCallback { get; set; }
    /// <summary>Runs each time that it begins to fade in.</summary>
    public Action? MenuShowCallback { get; set; }

    /// <summary>Whether the scene behind it is blurred; not for one that only passes over it.</summary>
    protected internal virtual bool BlursScene => true;

    protected override void Build()
    {
        Node.Alpha = 0;
        Node.Add<Cover>().FillsMargins = true;
    }

    protected sealed override void OnCreated()
    {
        OnUiAwake();
        if (Node.Find<Bar>() is { } bar) WireWaysOut(bar.Back, bar.Close);
        GameEvent.Trigger(GameEventData.MenuOpen);
    }

    /// <summary>The bar's Back and cross close the menu, unless it has given them something else to do.</summary>
    void WireWaysOut(params Button[] buttons)
    {
        foreach (var button in buttons.Where(button => !button.IsWired)) button.OnClickExt(CloseUi, UiSound.Cancel);
    }

    protected sealed override void OnDestroyed() => OnUiDestroy();

    protected virtual void OnUiAwake() { }
    protected virtual void OnUiDestroy() => GameEvent.Trigger(GameEventData.MenuClose);

    /// <summary>It is the top menu again, as the one over it was closed.</summary>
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

    /// <summary>Whether its controls react. Turned on below another menu, it hears the touches that miss that one's parts.</summary>
    public void EnableInput(bool enabled) => Node.Interactable = enabled;

    /// <summary>What its Back and its cross do.</summary>
    public virtual void CloseUi() => CloseUi(isUnLoad: true);

    /// <summary>Closes it if it is shown and on top.</summary>
    public void CloseUi(bool isUnLoad)
    {
        if (IsShow && MenuMgr.GetTopMenu() == this) MenuMgr.Back(isUnLoad);
    }

    /// <summary>Keeps touches from what lies below, unless the menu there is to be used too.</summary>
    sealed class Cover : TouchArea
    {
        protected override SKRect Reach => Node.Parent!.Get<MenuUIManager>()!.IsOverUsableMenu(Node) ? SKRect.Empty : base.Reach;
    }
}
