/*
 * Turns a fresh player state into one far along, by writing directly to its components and lists.
 * Prepare sets the plain numbers, then has the garden built, the heroes added and the bags filled.
 * All amounts follow from constants, table ids and loop counters, so equal tables and an equal
 * starting player give equal results.
 */
using Game.Server;

namespace Game.Bots;

/// <summary>A far advanced player with full lists and large numbers.</summary>
public static class Veteran
{
    const int CastleLevel = 8, WallLevel = 5, PlayerLevel = 30, NextQuest = 606, Pieces = 60;

    /// <summary>Turns a new player on the server into a veteran.</summary>
    public static void Prepare(PlayerState player)
    {
        var me = player.BaseComp;
        me.Name = "Lina the Brave";
        me.Exp = player.Tables.Core.UserLevel[PlayerLevel].AccumulateExp;
        me.S1QuestId = NextQuest - 1;
        me.Trophy = 1240;
        me.FreeGem = 45_980;
        me.Rice = 345_600;
        me.Iron = 87_650;
        BuildGarden(player);
        // This must follow BuildGarden, which sets ManaMaxNum from the finished buildings.
        // Earlier, it would halve the new player's capacity.
        me.Mana = me.ManaMaxNum / 2;
        GatherHeroes(player);
        FillBags(player);
    }

    static void BuildGarden(PlayerState player)
    {
        var city = player.CityComp;
        CityLayout.MoveWall(player, WallLevel);
        // These are 81 places, 4 tiles apart from -16 to 16 on both axes, ordered by distance from
        // the centre, so that the garden grows outwards.
        var places = from x in Enumerable.Range(-4, 9) from y in Enumerable.Range(-4, 9) orderby x * x + y * y select (X: x * 4, Y: y * 4);
        foreach (var kind in player.Tables.Core.BuildingType.Records.Values.Where(kind => kind.Priority >= 0))
            while (city.GetBuildingNumByMasterId(kind.Id) < player.Tables.City.GetMaxNum(kind.Id, CastleLevel))
            {
                // First throws if no place is left for a building of this size.
                var (x, y) = places.First(place => city.IsFree(place.X, place.Y, kind.SizeX, kind.SizeY));
                CityLayout.Place(player, CityLayout.GetNewId(player), kind.Id, x, y);
            }
        foreach (var building in city.BuildingList.Where(building => building.Category == BuildingCategoryType.Building))
        {
            int wanted = building.Id == CityComponent.BaseId ? CastleLevel : CastleLevel - 1;
            // Takes the highest level up to the wanted one for which the tables have upgrade data,
            // or 1 if there is none. With data up to level 5 and 7 wanted, it is 5.
            building.Level = Enumerable.Range(1, wanted).LastOrDefault(level => player.Tables.City.GetUpgradeInfo(building.MasterId, level) != null, 1);
        }
        player.BaseComp.ManaMaxNum = city.GetManaCapacity();
    }

    /// <summary>Adds five of every six heroes, at all levels of progress.</summary>
    static void GatherHeroes(PlayerState player)
    {
        var growth = player.Tables.Chara;
        foreach (int id in player.Tables.Core.CharacterTable.Records.Keys.Where(id => id % 6 != 0 || player.CharaComp.GetChara(id) != null))
        {
            // The id's remainders spread the progress: hero 13 gets one star less than the
            // maximum, rank 3 if the ranks go so far, a level 4 below its limit, and 150 shards.
            int stars = growth.MaxRarity - id % 4, rank = Math.Min(id % 5, growth.MaxRank);
            int level = Math.Max(1, growth.GetCharaMaxLevel(stars, rank) - id % 3 * 4);
            player.CharaComp.CharaList.Put(new() { MasterId = id, Rarity = stars, CharaRank = rank, Level = level, ShardNum = id % 7 * 25 });
        }
    }

    static void FillBags(PlayerState player)
    {
        var tables = player.Tables.Core;
        int[] gear = [.. tables.EquipmentTable.Records.Keys];
        // Steps of 7 mix the kinds: with 20 of them, the indices are 0, 7, 14, 1, 8 and so on.
        for (int i = 0; i < Pieces; i++) player.Give(ObjType.Equipment, 1, gear[i * 7 % gear.Length]);
        foreach (int id in tables.ItemMaterial.Records.Keys) player.Give(ObjType.Material, 40 + id * 13, id);
        foreach (int id in tables.ItemSetting.Records.Keys) player.Give(ObjType.BattleItem, 3 + id, id);
        foreach (int id in tables.General.Records.Keys) player.Give(ObjType.GeneralItem, 5 + id % 20, id);
    }
}
