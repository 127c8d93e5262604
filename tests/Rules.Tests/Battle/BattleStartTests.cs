/*
 * Reads the start of a battle from JSON and checks that numbers become enum values, that empty
 * slots stay null in their places and that absent properties get their defaults.
 */
using System.Text.Json;
using Game.InGame.Battle;
using Game.Master;

namespace Game.Tests.Battle;

public class BattleStartTests
{
    [Fact]
    public void A_battle_script_says_who_enters_with_what()
    {
        var start = JsonSerializer.Deserialize<BattleStart>("""
            {"Seed":7,"Type":3,"QuestId":0,"InitBoard":null,
             "Heroes":[{"MasterId":10001,"Level":4,"Rarity":2,"Rank":1,"EquipId":3,"EquipLevel":5},null,null,null,{"MasterId":10002}],
             "Items":[null,null,null,{"MasterId":6,"Count":2}],
             "Opponents":[null,null,null,null,null],"Inputs":[]}
            """)!;

        Assert.Equal((7, CombatType.PvP), (start.Seed, start.Type));
        Assert.Equal(new() { MasterId = 10001, Level = 4, Rarity = 2, Rank = 1, EquipId = 3, EquipLevel = 5 }, start.Heroes[0]);
        Assert.Null(start.Heroes[1]);
        // This hero names no equipment, which reads as -1 and not as 0, the usual default of an
        // int.
        Assert.Equal(-1, start.Heroes[4]!.EquipId);
        Assert.Equal(2, start.Items[3]!.Count);
    }
}
