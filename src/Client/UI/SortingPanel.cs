using Tavix.Language;

namespace Game.UI;

public enum SortingOrderMode { ASCENDING, DESCENDING }

public static class SortingOrderModeExtension
{
    /// <summary>Turns the result of a rising comparison into that of this order.</summary>
    public static int Direct(this SortingOrderMode order, int comparison) => order == SortingOrderMode.DESCENDING ? -comparison : comparison;
}

/// <summary>Chooses what a list is sorted by, and in which direction. It opens under its button, which always says what counts now.</summary>
public sealed partial class SortingPanel : Component
{
    SortButton button = null!;
    IDisposable? buttonClicks;
    int marked;
    SortingOrderMode orderMode;
    Action? changedCallback;

    public bool IsOpen { get; private set; }

    protected override void OnCreated()
    {
        closeBtn.OnClickExt(Close, UiSound.Cancel);
        mask.OnClickExt(Close);
        reloadBtn.OnClickExt(OnReloadBtnClicked, UiSound.Confirm);
    }

    /// <summary>Offers all values of an enumeration, in place of what it offered before.</summary>
    /// <param name="callback">Hears every choice, also of what counts already.</param>
    /// <param name="sound">The clip that the button plays.</param>
    public void Set<TEnum>(
        SortButton button, TEnum current, SortingOrderMode orderMode, Action<TEnum, SortingOrderMode> callback, string sound = UiSound.Select)
        where TEnum : struct, Enum
    {
        var values = Enum.GetValues<TEnum>();
        this.button = button;
        this.orderMode = orderMode;
        changedCallback = () => callback(values[marked], this.orderMode);
        buttonClicks?.Dispose();
        buttonClicks = button.OnClickExt(() => Show(!IsOpen), sound);
        ShowModes([.. values.Select(value => value.Description())]);
        foreach (var (index, mode) in modes.Index()) mode.OnClickExt(() => Choose(index), UiSound.Confirm);
        Mark(Array.IndexOf(values, current));
        UpdateOrderModeUI();
    }

    public void Close() => Show(false);

    void Choose(int index)
    {
        Mark(index);
        changedCallback?.Invoke();
    }

    void Mark(int index)
    {
        marked = index;
        button.Text = modes[index].Text;
        for (int i = 0; i < modes.Count; i++) modes[i].IsMarked = i == index;
    }

    void OnReloadBtnClicked()
    {
        orderMode = orderMode == SortingOrderMode.ASCENDING ? SortingOrderMode.DESCENDING : SortingOrderMode.ASCENDING;
        UpdateOrderModeUI();
        changedCallback?.Invoke();
    }
}
