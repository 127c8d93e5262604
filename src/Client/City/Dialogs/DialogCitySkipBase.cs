using Game.Item;

namespace Game.City;

/// <summary>
/// Lists the ways to shorten a wait: gems that end it, then the player's items, then items to buy. It closes when the wait is over.
/// </summary>
public abstract class DialogCitySkipBase<TRow> : DialogCommonScroll<GeneralItemCellView> where TRow : SpeedUpCellData, new()
{
    const float Height = 1420, Inset = 56, ListTop = 330;

    /// <summary>The rows stay the same while the dialog is open, so that they do not move under a finger that taps repeatedly.</summary>
    List<GeneralItemCellData> consumeItemList = [];

    protected int BuildingId { get; private set; }
    protected CitySkipTarget Target { get; private set; } = null!;

    protected override float CellHeight => GeneralItemCellView.Height;

    /// <summary>Returns the current end of the wait and its whole length, in milliseconds.</summary>
    protected abstract (long EndTime, long Duration) GetWait();

    /// <summary>Returns the price in gems for ending the wait now.</summary>
    protected abstract int QuickGemUpdate();

    protected override void Build()
    {
        base.Build();
        var panel = AddPanel(Height);
        panel.HasClose = true;
        panel.Title = Localize("Label_build_speed_up");
        const float width = DialogPanel.Width - 2 * Inset;
        Target = Root.Add("Target").FromTop(Inset, 88, width, CitySkipTarget.Height).Add<CitySkipTarget>();
        AddScroller(Inset - 6, ListTop, width - 14, Height - ListTop - 50);
        Scroller.Padding = new(6, 6, 6, 10);
    }

    public override bool Close() => CloseByBackKey();

    protected void Set(int buildingId, SpeedUpItemEffectType wait, Action? onSkipClose)
    {
        BuildingId = buildingId;
        consumeItemList = [MakeRow(0, ItemUseType.Quick), .. GeneralItemCellData.MakeRows(item => item.IsSpeedUp(wait), MakeRow)];
        ReloadData();
        // The first row ends the wait for gems without a question, and may lie where the click was that has opened the dialog.
        foreach (var cell in Scroller.ActiveCells.Cast<GeneralItemCellView>()) cell.IgnoreHastyClicks();
        Target.Set(GetWait, () =>
        {
            onSkipClose?.Invoke();
            CloseDialog();
        });
    }

    TRow MakeRow(int itemId, ItemUseType useType) => new() { UseType = useType, MasterId = itemId, BuildingId = BuildingId };

    protected override int GetNumberOfCells() => consumeItemList.Count;
    protected override void FillCell(GeneralItemCellView cell, int dataIndex) => cell.Set(consumeItemList[dataIndex], Manager, QuickGemUpdate);
}
