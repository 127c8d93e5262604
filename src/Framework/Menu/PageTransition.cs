using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Inputs;
using Tavix.Sound;
using Tavix.Widgets;
using static Tavix.Language.StringLocalization;

namespace Tavix.Menu;

/// <summary>
/// The pages of a menu, of which one is shown at a time. The back button of the menu's bar returns to the page that was set with BackTo.
/// <code>pages.Add&lt;AreaSelection&gt;(); pages.Add&lt;StageSelection&gt;().BackTo&lt;AreaSelection&gt;(); pages.Change&lt;AreaSelection&gt;();</code>
/// </summary>
public sealed class PageTransition : Component
{
    const float FadeTime = .25f;

    readonly List<IPage> pageSettings = [];
    IPage? currentPage;
    Bar? bar;
    Action? onLeave;

    /// <summary>One page. It covers the whole node of the transition.</summary>
    public abstract class IPage : Component
    {
        internal Type? Back { get; private set; }

        protected PageTransition PageTransition => Node.Parent!.Get<PageTransition>()!;
        protected DialogManager DialogManager => Node.FindAbove<MenuUIBase>()!.DlgMgr;
        protected MenuUIManager MenuUIManager => Node.FindAbove<MenuUIBase>()!.MenuMgr;

        /// <summary>Sets the page to which the back button leads.</summary>
        public void BackTo<T>() where T : IPage => Back = typeof(T);

        /// <summary>Called when the page is entered forwards.</summary>
        /// <param name="param">A value from the caller.</param>
        protected internal virtual void OnEntry(object? param) { }
        /// <summary>Called when the player returns to the page.</summary>
        protected internal virtual void OnBack() { }
        protected internal virtual void OnExit() { }
        /// <summary>Returns the text id of its title; null keeps the current title.</summary>
        protected internal virtual string? Title() => null;
    }

    public IPage? CurrentPage => currentPage;

    /// <summary>Sets the menu's bar, which shows the title and the back button.</summary>
    /// <param name="onLeave">Runs when the back button is pressed and there is no previous page. Without it, the button is hidden there.</param>
    public void Init(Bar bar, Action? onLeave = null)
    {
        this.bar = bar;
        this.onLeave = onLeave;
        bar.Back.OnClickExt(Back, UiSound.Cancel);
    }

    public T Add<T>() where T : IPage, new()
    {
        var node = Node.Add(typeof(T).Name).FromTop(0, 0, Node.Size.X, Node.Size.Y);
        var page = node.Add<T>();
        node.Active = false;
        pageSettings.Add(page);
        return page;
    }

    public void Change<T>(object? param = null) where T : IPage => Change(typeof(T), page => page.OnEntry(param));

    public void Back()
    {
        if (currentPage?.Back is { } back) Change(back, static page => page.OnBack());
        else onLeave?.Invoke();
    }

    /// <summary>Notifies the page that it is visible again, after a menu above this one was closed.</summary>
    public void Reentry() => currentPage?.OnBack();

    void Change(Type type, Action<IPage> enter)
    {
        var next = pageSettings.Find(page => page.GetType() == type) ?? throw new ArgumentException($"{Node} has no page {type.Name}.");
        var last = currentPage;
        last?.OnExit();
        last?.Node.DoFade(0, FadeTime).OnComplete(() => last.Node.Active = last == currentPage);
        currentPage = next;
        var hold = InputManager.Hold(this);
        next.Node.Active = true;
        next.Node.Alpha = 0;
        next.Node.DoFade(1, FadeTime).OnComplete(hold.Dispose);
        enter(next);
        ShowBar(currentPage); // entering the page may have led to another one
    }

    void ShowBar(IPage page)
    {
        if (bar is null) return;
        bar.HasBack = page.Back is not null || onLeave is not null;
        if (page.Title() is { } title) bar.Title = title == "" ? "" : Localize(title);
    }
}
