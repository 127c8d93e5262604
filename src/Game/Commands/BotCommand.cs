/*
 * Plays many battles by bot and reports how they ended. One route runs BattleCore directly on the
 * loaded tables and prints a single summary; the other drives a SampleGame and prints a line for
 * each battle. Both use the loop counter as the seed, so the same number of runs goes through the
 * same seeds again.
 */
using System.CommandLine;
using Game.Bots;
using Game.InGame.Battle;
using Game.Master.Core;
using Game.Samples;
using SkiaSharp;

namespace Game.Commands;

/// <summary>Lets the starting team play a quest many times, to see how hard it is.</summary>
sealed class BotCommand : Command
{
    readonly Argument<int> quest = new("quest") { Description = "The quest's id." };
    readonly Option<int> runs = new("--runs") { Description = "How many battles to play.", DefaultValueFactory = _ => 100 };
    readonly Option<bool> onScreen = new("--on-screen") { Description = "Play with touches on the real screen, with every second battle a duel." };
    readonly Option<DirectoryInfo?> content = MasterFiles.Option();

    public BotCommand() : base("bot", "Let the starting team play a quest by itself.")
    {
        Add(quest);
        Add(runs);
        Add(onScreen);
        Add(content);
        // Only the route without the screen goes through MasterFiles.Use, which loads the tables
        // and turns an unknown quest into a one-line message.
        SetAction(options => options.GetValue(onScreen)
            ? PlayOnScreen(options.GetRequiredValue(quest), options.GetValue(runs))
            : MasterFiles.Use(options.GetValue(content), tables => Play(tables, options.GetRequiredValue(quest), options.GetValue(runs))));
    }

    /// <summary>One game plays all of them, to see that nothing stays behind.</summary>
    static int PlayOnScreen(int quest, int runs)
    {
        SKGraphics.Init();
        using var game = new SampleGame();
        for (int seed = 0; seed < runs; seed++)
        {
            // Even seeds play the quest and odd ones a duel, so 100 runs give 50 of each.
            var start = seed % 2 == 0 ? SampleBattle.Quest(quest, level: 10, seed) : SampleBattle.Duel(level: 10, seed);
            var battle = SampleBattle.Open(game, start);
            int actions = game.PlayToEnd(battle);
            // The full collection leaves out garbage, so a figure that keeps rising from battle to
            // battle means that something is still referenced. The shift turns bytes into units of
            // 1,048,576.
            long megabytes = GC.GetTotalMemory(forceFullCollection: true) >> 20;
            Console.WriteLine($"{seed,3}: {start.Type,-6} {(battle.IsWon ? "won" : "lost"),-4} in {actions,3} actions, {megabytes} MB");
        }
        return 0;
    }

    static int Play(CoreTables tables, int quest, int runs)
    {
        // The tables are searched in this order, and the first that has the id decides the type of
        // combat.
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
            // Lost battles are left out, so the move figures describe wins only.
            if (core.GameSet == GameSets.Won) moves.Add(made);
        }
        // Average, Min and Max throw on an empty list, hence the check. Wins in 10, 12 and 17
        // moves give "in 13.0 moves (10 to 17)".
        string length = moves.Count == 0 ? "" : $" in {moves.Average():0.0} moves ({moves.Min()} to {moves.Max()})";
        Console.WriteLine($"Quest {quest}: {moves.Count} of {runs} won{length}.");
        return 0;
    }
}
