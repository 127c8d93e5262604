namespace Game.City;

/// <summary>A building. It looks grander as its level rises.</summary>
public sealed class CityBuilding : CityBase
{
    /// <summary>The bubble over it, while it has something to collect.</summary>
    public Node? Bubble => Node.Find(TargetNames.Bubble);

    public void ForgeAction() { }
    public void EquipAction() { }
    public void ResearchAction() { }

    protected override string GetAddress(PlayerState player, BuildingData data) =>
        AssetAddress.Building(data.MasterId, Art.Buildings.Stage(player.CityComp.GetCurrentBuildingLevel(data)));
}
