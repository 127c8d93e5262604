using Game.Players;
using Game.Utility;
using Msg;

namespace Game.Server;

/// <summary>Puts things into a player's garden, and moves its wall.</summary>
static class CityLayout
{
    /// <summary>A field, mine or well has already produced for this time when it reaches a level, so that the player feels the new level at once.</summary>
    const long HeadStart = DateTimeEx.OneHourMilliseconds / 2;

    public static int GetNewId(PlayerState player) => player.CityComp.BuildingList.NextId;

    /// <summary>Sets a building of level 0 on a free place.</summary>
    public static BuildingData Place(PlayerState player, int id, int masterId, int x, int y)
    {
        var type = player.Tables.Core.BuildingType[masterId];
        if (!player.CityComp.IsFree(x, y, type.SizeX, type.SizeY)) throw new Refusal(Result.InvalidRequest);
        var building = new BuildingData { Id = id, Category = BuildingCategoryType.Building, MasterId = masterId, X = x, Y = y };
        building.LastCollectTime = player.CurrentServerTime;
        player.CityComp.BuildingList.Put(building);
        return building;
    }

    public static void GiveHeadStart(BuildingData building) => building.LastCollectTime -= HeadStart;

    public static void MoveWall(PlayerState player, int level)
    {
        int before = player.BaseComp.WallLevel;
        player.BaseComp.WallLevel = level;
        Enclose(player, before);
    }

    /// <summary>Adds to the city the objects of the initial map that lie between an earlier wall and the current one.</summary>
    public static void Enclose(PlayerState player, int before)
    {
        var city = player.CityComp;
        foreach (var tile in player.Tables.Core.BasicBuildingMap.Attribute.Map.TileInfos)
        {
            var kind = player.Tables.City.GetInfo(tile.Category, tile.MasterId);
            var (x, y) = tile.Position;
            if (kind == null || city.IsInside(before, x, y, kind.Width, kind.Height) || !city.IsFree(x, y, kind.Width, kind.Height)) continue;
            city.BuildingList.Put(new() { Id = GetNewId(player), Category = tile.Category, MasterId = tile.MasterId, X = x, Y = y, Level = 1 });
        }
    }
}
