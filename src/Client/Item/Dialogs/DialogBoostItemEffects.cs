/*
 * Shows the given boosts as rows in a panel sized to their number. The panel is added in Setup and
 * not in Build, because its height depends on the list. The list is stored first, since
 * GetNumberOfCells and FillCell read it for ReloadData.
 */
namespace Game.Item;

/// <summary>Lists the running boosts with their remaining time.</summary>
public sealed class DialogBoostItemEffects : DialogCommonScroll<BoostItemEffectCellView>
{
    const float Top = 84, Side = 56;

    IReadOnlyList<BoostItemEffect> boostItemEffects = [];

    protected override float CellHeight => BoostItemEffectCellView.Height;

    public void Setup(IReadOnlyList<BoostItemEffect> boostItemEffects)
    {
        this.boostItemEffects = boostItemEffects;
        // An empty list still gets the height of one row, while three boosts get three rows with
        // their gaps.
        float listHeight = Math.Max(1, boostItemEffects.Count) * (CellHeight + Look.Gap);
        var panel = AddPanel(Top + listHeight + Side);
        panel.Title = Localize("Label_boosts_running");
        panel.HasClose = true;
        panel.Close.OnClickExt(CloseDialog, UiSound.Cancel);
        AddScroller(Side, Top, DialogPanel.Width - 2 * Side, listHeight);
        Scroller.Padding = 4;
        ReloadData();
    }

    public override bool Close() => CloseByBackKey();

    protected override int GetNumberOfCells() => boostItemEffects.Count;
    protected override void FillCell(BoostItemEffectCellView cell, int dataIndex) => cell.Setup(boostItemEffects[dataIndex]);
}
