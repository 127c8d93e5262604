using System.CommandLine;
using Game.InGame.Battle;

namespace Game.Commands;

/// <summary>Lets the starting team play a quest many times, to see how hard it is.</summary>
sealed class BotCommand : Command
{
    readonly Argument<int> quest = new("quest") { Description = "The quest's id." };
    readonly Option<int> runs = new("--runs") { Description = "How many battles to play.", DefaultValueFactory = _ => 100 };
    readonly Option<DirectoryInfo?> content = MasterFiles.Option();

    public BotCommand() : base("bot", "Let the starting team play a quest by itself.")
    {
        Add(quest);
        Add(runs);
        Add(content);
        SetAction(options => MasterFiles.Use(options.GetValue(content), tables => Play(tables, options.GetValue(quest), options.GetValue(runs))));
    }

    static int Play(CoreTables tables, int quest, int runs)
    {
        var type = tables.NormalAreaQuest.Find(quest)?.CombatType
            ?? tables.DailyDungeonStage.Find(quest)?.CombatType
            ?? tables.EventDungeonQuest.Find(quest)?.CombatType
            ?? throw new KeyNotFoundException($"There is no quest {quest}; the first one is {tables.NormalAreaQuest.Records.Keys.First()}.");
        var start = tables.PlayerInitialization.Attribute;
        int[] heroes = [start.Chara1, start.Chara2, start.Chara3, start.Chara4, start.Chara5];
        BattleRuntimeCharaData[] team = [.. heroes.Select(id => new BattleRuntimeCharaData { MasterId = id, Level = 1, Rarity = 1 })];
        List<int> moves = [];
        for (int seed = 0; seed < runs; seed++)
        {
            var core = new BattleCore(tables, new(seed, type, quest, team, [], []));
            int made = BattleBot.Play(core);
            if (core.GameSet == GameSets.Won) moves.Add(made);
        }
        string length = moves.Count == 0 ? "" : $" in {moves.Average():0.0} moves ({moves.Min()} to {moves.Max()})";
        Console.WriteLine($"Quest {quest}: {moves.Count} of {runs} won{length}.");
        return 0;
    }
}
