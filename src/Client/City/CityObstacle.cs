namespace Game.City;

/// <summary>What grew or lay in the garden before the player came.</summary>
public sealed class CityObstacle : CityBase
{
    protected override string GetAddress(PlayerState player, BuildingData data) => AssetAddress.Obstacle(data.MasterId);
}
