/*
 * Simulates battles on the rules alone, without screens, and prints one line of results for each
 * quest. The action looks up the quests and passes each to Play, which builds one team from the
 * five starting heroes and lets BattleBot play it with a new seed per battle. Without a level, the
 * team's level and rank come from ExpectedTeam, and FindGear adds equipment up to the quest's
 * power. With a level, rank is 0 and nobody wears equipment.
 */
using System.CommandLine;
using Game.Balance;
using Game.Character;
using Game.InGame.Battle;
using Game.Master;
using Game.Players;
using Msg;

namespace Game.Commands;

/// <summary>Lets the starting team play quests many times, to measure their difficulty.</summary>
sealed class BotCommand : Command
{
    readonly Argument<int?> quest = new("quest") { Description = "The quest's id. Without it, all quests are played.", Arity = ArgumentArity.ZeroOrOne };
    readonly Option<int?> level = new("--level")
    {
        Description = "The heroes' level, without equipment. Without it, the team is as strong as the quest recommends.",
    };
    readonly Option<int> runs = new("--runs") { Description = "How many battles to play.", DefaultValueFactory = _ => 100 };
    readonly Option<DirectoryInfo?> content = MasterFiles.Option();

    public BotCommand() : base("bot", "Let the starting team play a quest, or all, by itself.")
    {
        Add(quest);
        Add(level);
        Add(runs);
        Add(content);
        SetAction(options => MasterFiles.Use(options.GetValue(content), tables =>
        {
            // The quest in the call to Find is still the field with the argument, since the loop
            // variable of the same name exists only in the loop's body.
            foreach (var quest in Find(tables, options.GetValue(quest))) Play(tables, quest, options.GetValue(level), options.GetValue(runs));
            return 0;
        }));
    }

    static IEnumerable<IQuestRecord> Find(CoreTables tables, int? id)
    {
        // The order matters for a lookup: if two tables share an id, the normal quest comes before
        // the daily one, and that before the event's.
        IEnumerable<IQuestRecord> all =
            [.. tables.NormalAreaQuest.Records.Values, .. tables.DailyDungeonStage.Records.Values, .. tables.EventDungeonQuest.Records.Values];
        if (id == null) return all;
        return [all.FirstOrDefault(quest => quest.Id == id) ?? throw new KeyNotFoundException($"There is no quest {id}; the first one is {all.First().Id}.")];
    }

    static void Play(CoreTables tables, IQuestRecord quest, int? wantedLevel, int runs)
    {
        var start = tables.PlayerInitialization.Attribute;
        int[] ids = [start.Chara1, start.Chara2, start.Chara3, start.Chara4, start.Chara5];
        // A level of the user's choice replaces both values, and leaves the rank at 0 even for
        // high levels.
        var (level, rank) = wantedLevel is { } wanted ? (wanted, 0) : ExpectedTeam.Find(quest.Id);
        // Higher levels need more stars.
        int stars = tables.CharaRarity.Records.Values.FirstOrDefault(rarity => rarity.MaxLevel >= level)?.Id ?? tables.CharaRarity.Highest;
        // These records serve only to calculate the team's power in FindGear. The battle gets its
        // own records below, with the same values.
        CharaData[] heroes = [.. ids.Select(id => new CharaData { MasterId = id, Level = level, Rarity = stars, CharaRank = rank })];
        // Null stands for no equipment, and becomes id -1 and level 0 in the team.
        var gear = wantedLevel == null ? FindGear(tables, heroes, int.Parse(quest.QuestPower)) : null;
        BattleRuntimeCharaData[] team =
        [
            .. heroes.Select((hero, i) => new BattleRuntimeCharaData
            {
                MasterId = hero.MasterId,
                Level = level,
                Rarity = stars,
                Rank = rank,
                EquipId = gear?[i].MasterId ?? -1,
                EquipLevel = gear?[i].Level ?? 0,
            }),
        ];
        List<int> moves = [];
        // The counter is the seed, so a repeated command uses the same seeds, and more runs extend
        // the same series.
        for (int seed = 0; seed < runs; seed++)
        {
            var core = new BattleCore(tables, new(seed, quest.CombatType, quest.Id, team, [], []));
            int made = BattleBot.Play(core);
            // Only won battles are kept, so the list's count is the number of wins, and the
            // average leaves out defeats.
            if (core.GameSet == GameSets.Won) moves.Add(made);
        }
        // Average, Min and Max throw on an empty list, so a quest without a win gets no length.
        string length = moves.Count == 0 ? "" : $" in {moves.Average():0.0} moves ({moves.Min()} to {moves.Max()})";
        Console.WriteLine($"Quest {quest.Id} at level {level}: {moves.Count} of {runs} won{length}.");
    }

    /// <summary>
    /// Returns a piece for each hero, all of one rarity and level, with which the team comes closest to this power without exceeding it; null if it is
    /// strong enough without any.
    /// </summary>
    static EquipmentData[]? FindGear(CoreTables tables, CharaData[] heroes, int power)
    {
        // Tries every level of every rarity, with one piece per hero. For a power of 5000 and sums
        // of 4800, 4950 and 5100, it picks 4950. If even the weakest set exceeds the power,
        // nothing remains and the result is null.
        var choices =
            from rarity in tables.EquipmentExpSetting.Records.Values
            from level in Enumerable.Range(1, rarity.MaxLevel)
            let gear = heroes.Select(hero => new EquipmentData { MasterId = FindPiece(hero, rarity.Id), Level = level }).ToArray()
            let sum = heroes.Zip(gear).Sum(worn => CharacterUtility.CalcCharaPowerWithEquipment(tables, worn.First, worn.Second))
            where sum <= power
            orderby sum descending
            select gear;
        return choices.FirstOrDefault();

        // Takes the first piece in the table that has this rarity and the hero's attribute. First
        // throws if a rarity lacks an attribute that the team needs.
        int FindPiece(CharaData hero, int rarity) => tables.EquipmentTable.Records.Values
            .First(piece => piece.Rarity == rarity && piece.Attribute == tables.CharacterTable[hero.MasterId].Attribute).Id;
    }
}
