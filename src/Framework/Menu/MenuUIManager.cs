using Tavix.Dialog;
using Tavix.Engine;

namespace Tavix.Menu;

/// <summary>
/// Manages the menus of a scene, one above the other. Only the top menu can be used. Closing
/// it returns to the one below, and destroys it unless it is to be kept for the next time.
/// </summary>
public sealed partial class MenuUIManager : Component
{
    /// <summary>A menu that is fading out, and the menu that is shown next.</summary>
    sealed record Leaving(MenuUIBase Menu, MenuUIBase? Next)
    {
        public Action? OnFin { get; set; }
    }

    /// <summary>The open and the kept menus, by name.</summary>
    readonly Dictionary<string, MenuUIBase> uiDict = [];
    readonly List<MenuUIBase> uiStack = [];
    Leaving? leaving;

    /// <summary>The dialogs of the same scene.</summary>
    public DialogManager DialogMgr { get; internal set; } = null!;

    /// <summary>Whether no menu is open or kept.</summary>
    public bool IsEmpty => uiDict.Count == 0;

    public static string GetMenuName<T>() where T : MenuUIBase => $"Menu/{typeof(T).Name}";

    public MenuUIBase? GetMenuUi(string address) => uiDict.GetValueOrDefault(address);

    public MenuUIBase? GetTopMenu() => uiStack.LastOrDefault();

    /// <summary>Opens a menu above all others. If it is already open or kept, it is moved to the top as it is.</summary>
    /// <param name="isActive">False to create the menu but keep it hidden.</param>
    /// <param name="address">A separate name, for a second menu of the same class.</param>
    public T CreateMenuUi<T>(Action<T>? onLoaded = null, bool fade = true, bool isActive = true, string? address = null) where T : MenuUIBase, new()
    {
        address ??= GetMenuName<T>();
        var menu = (T?)GetMenuUi(address) ?? Template.Of<T>().Make(Node).Get<T>()!;
        menu.Name = address;
        uiDict[address] = menu;
        SetUiActive(menu, isActive, fade);
        Host.Try(menu, () => onLoaded?.Invoke(menu));
        return menu;
    }

    /// <summary>Shows a menu on top, or hides and keeps it.</summary>
    public void SetUiActive(MenuUIBase menu, bool isActive, bool fade = true)
    {
        if (isActive && menu != GetTopMenu() && uiStack.Contains(menu)) ChangeTopMenu(menu.Name);
        else if (isActive) Push(menu, fade);
        else if (menu == GetTopMenu()) Back(unLoad: false);
        else if (uiStack.Contains(menu)) Hide(menu, null);
        else if (menu != leaving?.Menu) FadeOut(menu, unLoad: false, null);
    }

    /// <summary>Moves a menu to the top. The others keep their order, and are hidden until the player returns to them.</summary>
    public void ChangeTopMenu(string address)
    {
        if (GetMenuUi(address) is not { } menu) return;
        foreach (var other in uiStack.Where(other => other != menu).ToList()) Hide(other, null);
        Push(menu, fade: true);
    }

    void Push(MenuUIBase menu, bool fade)
    {
        if (menu.BlursScene) ShowMask(true);
        if (GetTopMenu() is { } top && top != menu) top.EnableInput(false);
        // Opening a menu that is fading out cancels the fade, so its callback runs here.
        var interrupted = leaving?.Menu == menu ? leaving : null;
        leaving = null;
        uiStack.Remove(menu);
        uiStack.Add(menu);
        menu.Node.MoveLast();
        ShowTopUi(null, isBack: false, fade);
        interrupted?.OnFin?.Invoke();
    }

    public void ShowTopUi(Action? onComplete = null, bool isBack = false, bool fade = true)
    {
        if (GetTopMenu() is not { } top) return;
        top.Node.Active = top.IsShow = true;
        top.OnUiShow(onComplete, fade);
        if (isBack) top.OnBack();
    }

    /// <summary>Hides the top menu, which stays on the stack.</summary>
    public void HideTopUi(Action? onComplete = null)
    {
        if (GetTopMenu() is { } top) Hide(top, onComplete);
    }

    static void Hide(MenuUIBase menu, Action? onComplete)
    {
        menu.IsShow = false;
        menu.OnUiHide(onComplete);
    }

    /// <summary>
    /// Fades out a menu that is no longer on the stack. A kept one is then deactivated, so that it neither runs nor receives touches.
    /// </summary>
    void FadeOut(MenuUIBase menu, bool unLoad, Action? onComplete)
    {
        if (unLoad) uiDict.Remove(menu.Name);
        Hide(menu, () =>
        {
            if (unLoad) menu.Node.Destroy();
            else menu.Node.Active = menu.IsShow;
            onComplete?.Invoke();
        });
    }

    /// <summary>Closes and destroys the top menu.</summary>
    public void Back(Action? onFin = null) => Back(unLoad: true, onFin);

    /// <summary>Closes the top menu. While it is fading out, further calls only add their callback.</summary>
    public void Back(bool unLoad, Action? onFin = null)
    {
        if (leaving?.Menu.Alive is not null) leaving.OnFin += onFin;
        else if (GetTopMenu() is { } top)
        {
            Remove(top);
            var left = leaving = new(top, GetTopMenu()) { OnFin = onFin };
            FadeOut(top, unLoad, () => End(left));
        }
    }

    void Remove(MenuUIBase menu)
    {
        if (uiStack.Remove(menu) && uiStack.Count == 0) ShowMask(false);
    }

    void End(Leaving left)
    {
        if (leaving == left) leaving = null;
        if (left.Next == GetTopMenu()) ShowTopUi(isBack: true);
        left.OnFin?.Invoke();
    }

    /// <summary>Whether a menu lies above one that can still be used. A menu that is fading out counts too.</summary>
    internal bool IsOverUsableMenu(Node menu)
    {
        var below = leaving?.Menu.Node == menu ? leaving.Next : uiStack.ElementAtOrDefault(uiStack.FindIndex(open => open.Node == menu) - 1);
        return below.Alive is { Node.Interactable: true };
    }

    /// <summary>Closes and destroys all open menus.</summary>
    public void CloseAllUi() => CloseAllUi(unLoad: true);

    public void CloseAllUi(bool unLoad)
    {
        var open = uiStack.ToArray();
        foreach (var menu in open) Remove(menu);
        foreach (var menu in open) FadeOut(menu, unLoad, null);
    }

    /// <summary>Closes all open menus and keeps them.</summary>
    public void Reset() => CloseAllUi(unLoad: false);

    /// <summary>Destroys a menu at once. If it was on top, the one below can be used again.</summary>
    public void DestroyMenu(string address)
    {
        if (!uiDict.Remove(address, out var menu)) return;
        bool wasTop = menu == GetTopMenu();
        Remove(menu);
        menu.Node.Destroy();
        if (wasTop) ShowTopUi();
    }

    public void DestroyTopMenu()
    {
        if (GetTopMenu() is { } top) DestroyMenu(top.Name);
    }
}
