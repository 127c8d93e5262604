using Game.Sdk;
using Game.Utility;

namespace Game.Item;

/// <summary>A row that shortens or ends a building's wait.</summary>
public abstract class SpeedUpCellData : GeneralItemCellData
{
    const int GemsForTime = 3;

    public int BuildingId { get; init; }

    /// <summary>The number of seconds by which one item shortens the wait.</summary>
    public int SpeedUpTime => Record?.EffectParam1 ?? 0;

    protected abstract long EndTime { get; }

    protected override int UsefulNum =>
        SpeedUpTime <= 0 ? 0 : (int)(Math.Max(0, EndTime - Player.CurrentServerTime) / DateTimeEx.OneSecondMilliseconds / SpeedUpTime);

    /// <summary>
    /// Buys an item and uses it. If the wait ended while the question was open, buys nothing and shows the reason.
    /// </summary>
    public override void RequestGem(DialogManager dlg)
    {
        if (EndTime > Player.CurrentServerTime) base.RequestGem(dlg);
        else RequestItem(dlg, 1);
    }

    public override void RequestQuick(DialogManager dlg) =>
        SkipForGems(dlg, () => NMBApplication.Instance.Track("Gem_Spend", new() { ["type"] = GemsForTime }));

    protected abstract void SkipForGems(DialogManager dlg, Action onOk);
}

/// <summary>Shortens the construction or upgrade of a building, or the removal of an obstacle.</summary>
public sealed class SpeedUpItemCellData : SpeedUpCellData
{
    protected override long EndTime => Player.CityComp.GetBuilding(BuildingId) is { } building ? Player.CityComp.GetActionEndTime(building) : 0;

    protected override void RequestItemUse(DialogManager dlg, int num, Action onOk) => ShopRequests.RequestItem(BuildingId, MasterId, num, dlg, onOk);
    protected override void BuyAndUse(int shopId, DialogManager dlg) => ShopRequests.SkipWithItem(BuildingId, MasterId, 1, shopId, dlg);

    protected override void SkipForGems(DialogManager dlg, Action onOk) =>
        ShopRequests.Send(new SkipBuildingActionWaitCmd { BuildingId = BuildingId, SkipType = SkipActionWaitType.ByGemQuickSkip }, dlg, onOk);
}

/// <summary>Shortens what a building crafts or researches.</summary>
public sealed class SpeedUpTaskItemCellData : SpeedUpCellData
{
    protected override long EndTime => Player.CityComp.GetTaskEndTime(Player.CityComp.GetBuildingTask(BuildingId));

    protected override void RequestItemUse(DialogManager dlg, int num, Action onOk) => ShopRequests.RequestItemTask(BuildingId, MasterId, num, dlg, onOk);
    protected override void BuyAndUse(int shopId, DialogManager dlg) => ShopRequests.SkipTaskWithItem(BuildingId, MasterId, 1, shopId, dlg);

    protected override void SkipForGems(DialogManager dlg, Action onOk) =>
        ShopRequests.Send(new SkipBuildingTaskWaitCmd { BuildingId = BuildingId, SkipType = SkipActionWaitType.ByGemQuickSkip }, dlg, onOk);
}
