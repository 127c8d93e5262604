using Game.Master;
using Game.Master.Core;
using Game.Players;
using Msg;

namespace Game.Server;

/// <summary>Rolls what a quest brings, by the chances in the tables.</summary>
static class Drops
{
    const int Always = 10_000, Percent = 100;

    /// <summary>One entry each of experience, rice and iron, then one for each hero and for each kind of other thing.</summary>
    public static DropData Roll(IQuestRecord quest, PlayerState player, Random random, int wins = 1)
    {
        var drop = new DropData();
        AddGain(ObjType.Exp, quest.StageExp, QuestBonus.Exp);
        AddGain(ObjType.Rice, quest.DropRice, QuestBonus.Rice);
        AddGain(ObjType.Iron, quest.DropIron, QuestBonus.Iron);
        for (int i = 0; i < wins; i++)
            foreach (var thing in RollThings(quest, player, random)) Add((ObjType)thing.DropType, thing.DropNum, thing.DropItemId);
        return drop;

        void AddGain(ObjType type, int num, QuestBonus bonus)
        {
            if (num > 0) Add(type, wins * (int)PlayerState.CalcValueWithBuff(num, player.GetResearchValue(bonus), isPlus: true), id: 0);
        }

        void Add(ObjType type, int num, int id)
        {
            // The number of a hero is that of the hero's stars, which must not be added up.
            var same = type == ObjType.Chara ? null : drop.Objs.FirstOrDefault(thing => thing.Type == type && thing.Id == id);
            if (same != null) same.Num += num;
            else drop.Objs.Add(new ObjData { Type = type, Id = id, Num = num });
        }
    }

    static IEnumerable<GeneralDropTableRecord> RollThings(IQuestRecord quest, PlayerState player, Random random)
    {
        bool isFirstWin = !quest.IsClear(player);
        foreach (var drop in quest.Drops)
        {
            bool isForFirstWin = drop.FirstWin == 1;
            if (isForFirstWin && !isFirstWin) continue;
            if (random.Next(Always) >= drop.DropRate) continue;

            var group = player.Tables.Core.GeneralDropTable.Records.Values.Where(thing => thing.DropId == drop.DropId).ToArray();
            int draws = random.Next(drop.MinDrop, drop.MaxDrop + 1);
            bool researchHelps = !isForFirstWin && group.Any(thing => thing.DropType == (int)ObjType.Material);
            if (researchHelps && random.Next(Percent) < player.GetResearchValue(QuestBonus.Material)) draws++;
            for (int i = 0; i < draws; i++) yield return random.Pick(group, thing => thing.DropRate);
        }
    }
}
