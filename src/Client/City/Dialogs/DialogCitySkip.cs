using Game.Item;

namespace Game.City;

/// <summary>Speeds up the builders' work on a building or an obstacle. Work on a building can also be cancelled here.</summary>
public sealed class DialogCitySkip : DialogCitySkipBase<SpeedUpItemCellData>
{
    public void Set(int buildingId)
    {
        Set(buildingId, SpeedUpItemEffectType.BuildingAction, onSkipClose: null);
        if (Player.CityComp.GetBuilding(buildingId) is not { } thing) return;
        bool isBuilding = thing.Category == BuildingCategoryType.Building;
        Target.Icon.Show([isBuilding ? CityBuilding.GetImageAddress(thing.MasterId, thing.Level) : AssetAddress.Obstacle(thing.MasterId)]);
        if (isBuilding) Target.OfferCancel(() => AskToCancel(Localize(Player.Tables.Core.BuildingType[thing.MasterId].Name)));
    }

    protected override (long EndTime, long Duration) GetWait() => Player.CityComp.GetBuilding(BuildingId) is { } thing
        ? (Player.CityComp.GetActionEndTime(thing), Player.CityComp.GetBuildingActionDuration(thing))
        : default;

    protected override int QuickGemUpdate() => Player.CityComp.GetUpgradeSkipCost(BuildingId);

    void AskToCancel(string name) =>
        Manager.CreateYesNoDialog(Localize(Words.StopWorkQuestion), Localize(Words.StopWorkInfo, name), CancelBuilding);

    /// <summary>Cancels the work. It may have finished while the dialog was asking.</summary>
    void CancelBuilding()
    {
        var cmd = new CancelBuildingActionCmd { BuildingId = BuildingId };
        if (cmd.Passes(Manager)) cmd.Request(Manager);
    }
}
