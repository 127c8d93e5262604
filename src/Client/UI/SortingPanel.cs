using Tavix.Engine;
using Tavix.Inputs;
using Tavix.Language;
using Tavix.Widgets;
using static Tavix.Language.StringLocalization;

namespace Game.UI;

public enum SortingOrderMode { ASCENDING, DESCENDING }

/// <summary>By what a list is sorted, and in which direction. It opens under its button, which always says what counts now.</summary>
public sealed partial class SortingPanel : Component
{
    SortButton button = null!;
    SortingOrderMode orderMode;
    Action? changedCallback;

    public bool IsOpen => mask.Node.Active;

    /// <param name="callback">Hears every choice, also of what counts already.</param>
    public void Set<TEnum>(SortButton button, TEnum current, SortingOrderMode orderMode, Action<TEnum, SortingOrderMode> callback) where TEnum : struct, Enum
    {
        (this.button, this.orderMode) = (button, orderMode);
        button.OnClickExt(() => Show(!IsOpen), "ui_select_a");
        var values = Enum.GetValues<TEnum>();
        AddModes(values.Length);
        for (int i = 0; i < values.Length; i++)
        {
            var value = values[i];
            modes[i].Text = value.Description();
            modes[i].OnClickExt(() =>
            {
                current = value;
                changedCallback!();
            }, "ui_select_b");
        }
        changedCallback = () =>
        {
            Mark();
            callback(current, this.orderMode);
        };
        Mark();

        void Mark()
        {
            button.Text = current.Description();
            for (int i = 0; i < values.Length; i++) modes[i].IsMarked = values[i].Equals(current);
        }
    }

    protected override void OnCreated()
    {
        closeBtn.OnClickExt(() => Show(false), "ui_cancel");
        reloadBtn.OnClickExt(() =>
        {
            orderMode = orderMode == SortingOrderMode.ASCENDING ? SortingOrderMode.DESCENDING : SortingOrderMode.ASCENDING;
            ShowOrder();
            changedCallback?.Invoke();
        }, "ui_select_b");
        mask.OnClickExt(() => Show(false));
    }

    void Show(bool open)
    {
        button.IsOpen = open;
        button.Node.Sorting = open ? new(1) : null; // above the mask
        (mask.Node.Active, panel.Active) = (open, open);
        if (!open) return;
        ShowOrder();
        Place();
    }

    void ShowOrder()
    {
        bool descends = orderMode == SortingOrderMode.DESCENDING;
        reloadBtn.Text = Localize(descends ? "CharacterScreen_text_14" : "CharacterScreen_text_13");
        reloadBtn.Symbol = descends ? HighToLow : LowToHigh;
    }
}
