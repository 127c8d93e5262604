using Tavix.Language;

namespace Game.UI;

public enum SortingOrderMode { ASCENDING, DESCENDING }

public static class SortingOrderModeExtension
{
    /// <summary>Converts the result of an ascending comparison to this order.</summary>
    public static int Direct(this SortingOrderMode order, int comparison) => order == SortingOrderMode.DESCENDING ? -comparison : comparison;
}

/// <summary>
/// Lets the player choose by what a list is sorted, and in which direction. It opens below its button, which always shows the current order.
/// </summary>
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

    /// <summary>Offers all values of an enumeration, and replaces the previous ones.</summary>
    /// <param name="callback">Receives every choice, even if it is the current one.</param>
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
