using Tavix.Dialog;
using Tavix.Engine;

namespace Tavix.Menu;

/// <summary>The menus of a scene, one over the other. Only the top one can be used; closing it ends it and leads back to the one below.</summary>
public sealed partial class MenuUIManager : Component
{
    /// <summary>A menu that fades away, and the one that it leads back to.</summary>
    sealed record Leaving(MenuUIBase Menu, MenuUIBase? Next)
    {
        public Action? OnFin { get; set; }
    }

    readonly List<MenuUIBase> uiStack = [];
    Leaving? leaving;

    /// <summary>The dialogs of the same scene.</summary>
    public DialogManager DialogMgr { get; internal set; } = null!;

    /// <summary>Whether no menu is open.</summary>
    public bool IsEmpty => uiStack.Count == 0;

    public MenuUIBase? GetTopMenu() => uiStack.LastOrDefault();

    /// <summary>Opens a menu over all others. One that is open already comes to the top as it is.</summary>
    public T CreateMenuUi<T>(Action<T>? onLoaded = null, bool fade = true) where T : MenuUIBase, new()
    {
        var menu = uiStack.OfType<T>().FirstOrDefault() ?? Template.Of<T>().Make(Node).Get<T>()!;
        if (menu.BlursScene) ShowMask(true);
        if (GetTopMenu() is { } top && top != menu) top.EnableInput(false);
        leaving = null;
        uiStack.Remove(menu);
        uiStack.Add(menu);
        menu.Node.MoveLast();
        menu.OnUiShow(null, fade);
        Host.Try(menu, () => onLoaded?.Invoke(menu));
        return menu;
    }

    /// <summary>Closes the top menu. While it fades away, closing again only waits for it too, unless another has opened since.</summary>
    public void Back(Action? onFin = null)
    {
        if (leaving?.Menu.Alive is null)
        {
            if (GetTopMenu() is not { } top) return;
            uiStack.Remove(top);
            if (IsEmpty) ShowMask(false);
            var left = leaving = new(top, GetTopMenu());
            top.OnUiHide(() => End(left));
            left.OnFin += onFin;
        }
        else leaving.OnFin += onFin;
    }

    void End(Leaving left)
    {
        left.Menu.Node.Destroy();
        if (left.Next is { } next && next == GetTopMenu())
        {
            next.OnUiShow(null, true);
            next.OnBack();
        }
        left.OnFin?.Invoke();
    }

    internal bool IsOverUsableMenu(Node menu) => uiStack.FindIndex(open => open.Node == menu) is > 0 and var place && uiStack[place - 1].Node.Interactable;

    public void CloseAllUi()
    {
        if (IsEmpty) return;
        ShowMask(false);
        var open = uiStack.ToArray();
        uiStack.Clear();
        foreach (var menu in open) menu.OnUiHide(menu.Node.Destroy);
    }
}
