namespace Game.City;

/// <summary>A building. It looks grander as its level rises.</summary>
public sealed class CityBuilding : CityBase
{
    protected override string GetAddress(PlayerState player, BuildingData data) =>
        AssetAddress.Building(data.MasterId, Art.Buildings.Stage(player.CityComp.GetCurrentBuildingLevel(data)));
}
