/*
 * Chooses the picture address of a decoration: the plain one if its Road is 0, otherwise a road
 * tile that depends on which neighbours CityUtil.GetAroundRoad reports.
 */
using static Game.City.CellAround;

namespace Game.City;

/// <summary>A decoration, or a piece of road, which joins its neighbours.</summary>
public sealed class CityDecoration : CityBase
{
    protected override string GetAddress(PlayerState player, BuildingData data)
    {
        if (player.Tables.Core.DecorationType.Find(data.MasterId) is not { } kind) return "";
        if (kind.Road == 0) return AssetAddress.Decoration(kind);
        return AssetAddress.Road(kind, GetRoadTile(CityUtil.GetAroundRoad(player, data.MasterId, data.X, data.Y)));
    }

    /// <summary>
    /// The mask drops flags other than the four sides, which would otherwise miss every case. Left,
    /// Right, both together or no neighbour give 1.
    /// </summary>
    static int GetRoadTile(CellAround around) => (around & (Left | Upper | Right | Lower)) switch
    {
        Left | Upper | Right | Lower => 11,
        Left | Right | Lower => 10,
        Upper | Right | Lower => 9,
        Left | Upper | Right => 8,
        Left | Upper | Lower => 7,
        Upper | Right => 6,
        Left | Lower => 5,
        Right | Lower => 4,
        Left | Upper => 3,
        Upper | Lower or Upper or Lower => 2,
        _ => 1,
    };
}
