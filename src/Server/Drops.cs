/*
 * Works out the goods for one or more wins of a quest, without giving them to the player. Roll
 * adds the fixed gains, raised by research, and collects things from RollThings, which tests each
 * drop of the quest and picks from its group with Draw.
 */
using Game.Master;
using Game.Master.Core;
using Game.Players;
using Msg;

namespace Game.Server;

/// <summary>What a quest brings, as the tables' chances and the server's luck will have it.</summary>
static class Drops
{
    /// <summary>
    /// Rates are parts of this number: 2,500 passes for rolls 0 to 2,499, a quarter of them.
    /// </summary>
    const int Always = 10_000;

    /// <summary>One entry each of experience, rice and iron, then one for each kind of thing.</summary>
    public static DropData Roll(IQuestRecord quest, PlayerState player, Random luck, int wins = 1)
    {
        var drop = new DropData();
        AddGain(ObjType.Exp, quest.StageExp, QuestBonus.Exp);
        AddGain(ObjType.Rice, quest.DropRice, QuestBonus.Rice);
        AddGain(ObjType.Iron, quest.DropIron, QuestBonus.Iron);

        var things = new List<GeneralDropTableRecord>();
        for (int i = 0; i < wins; i++) things.AddRange(RollThings(quest, player, luck));
        // Characters stay separate entries, while equal things are summed: two draws of 3 become
        // one entry of 6.
        drop.Objs.Add(things.Where(thing => thing.DropType == (int)ObjType.Chara).Select(thing => ToObj(thing, thing.DropNum)));
        drop.Objs.Add(things.Where(thing => thing.DropType != (int)ObjType.Chara).GroupBy(thing => (thing.DropType, thing.DropItemId))
            .Select(same => ToObj(same.First(), same.Sum(thing => thing.DropNum))));
        return drop;

        void AddGain(ObjType type, int num, QuestBonus bonus)
        {
            // The buff is applied and cut to a whole number for one win, and only then multiplied
            // by the wins.
            if (num > 0) drop.Objs.Add(new ObjData { Type = type, Num = wins * (int)PlayerState.CalcValueWithBuff(num, player.GetResearchValue(bonus), isPlus: true) });
        }
    }

    static ObjData ToObj(GeneralDropTableRecord thing, int num) => new() { Type = (ObjType)thing.DropType, Id = thing.DropItemId, Num = num };

    static IEnumerable<GeneralDropTableRecord> RollThings(IQuestRecord quest, PlayerState player, Random luck)
    {
        bool isFirstWin = !quest.IsClear(player);
        foreach (var drop in quest.Drops)
        {
            if (drop.FirstWin == 1 && !isFirstWin || luck.Next(Always) >= drop.DropRate) continue;
            var group = player.Tables.Core.GeneralDropTable.Records.Values.Where(thing => thing.DropId == drop.DropId).ToArray();
            // Next excludes its upper bound, hence the + 1: 1 and 3 give one, two or three draws.
            int draws = luck.Next(drop.MinDrop, drop.MaxDrop + 1);
            // The research value is a percentage. The extra draw is from the whole group, so it
            // need not bring a material.
            if (drop.FirstWin == 0 && group.Any(thing => thing.DropType == (int)ObjType.Material) && luck.Next(100) < player.GetResearchValue(QuestBonus.Material)) draws++;
            for (int i = 0; i < draws; i++) yield return group.Draw(thing => thing.DropRate, luck);
        }
    }

    /// <summary>One of several things, each as likely as its weight.</summary>
    public static T Draw<T>(this IReadOnlyList<T> things, Func<T, int> weight, Random luck)
    {
        // With weights 5, 3 and 2, a roll of 6 falls to 1, then to -2, and picks the second.
        // Weight 0 is never picked, and at least one must be positive.
        int at = luck.Next(things.Sum(weight));
        return things.First(thing => (at -= weight(thing)) < 0);
    }
}
