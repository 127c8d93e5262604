using System.Diagnostics;
using Game.Battle;
using Game.Gallery;
using Game.InGame.Battle;
using Msg;
using Tavix.Engine;

namespace Bench;

/// <summary>What the frames of a battle cost while bombs and blasts set each other off before five enemies.</summary>
static class Cascades
{
    const int Rounds = 6;
    const double LongestFrame = 40;

    /// <summary>Row 4 first: every blast reaches other special pieces, so that nearly all of the board goes off.</summary>
    const string Board = """
        1,2|1,3,4|2,5,1|1,2,
        3,4,5|2,1,2,3,4|1,
        5|1,1,2|2,3|1,4,5,1|2,
        2,3|2,4,5,1|1,2,3,
        4,5|1,1,2,3|2,4,5|1,
        """;

    public static void Run()
    {
        using var fonts = Game.Start.LoadFonts();
        using var game = Gallery.Begin(fonts, AppLanguageType.En);
        using var display = new Display();
        List<(double Time, double Processor)> frames = [];
        for (int round = 0; round < Rounds; round++)
        {
            var battle = SampleBattle.Open(game, SampleBattle.Duel(level: 30, seed: round));
            Play(battle, round == 0 ? [] : frames);
        }
        Console.WriteLine($"{frames.Count} frames   {frames.Average(f => f.Time):F1} ms each, the longest {frames.Max(f => f.Time):F1} ms"
            + $"   processor {frames.Average(f => f.Processor):F1} ms, at most {frames.Max(f => f.Processor):F1} ms, {frames.Count(f => f.Processor > LongestFrame)} above {LongestFrame} ms");

        void Draw() => display.Show(game.Host);

        void Play(CoreGameController battle, List<(double, double)> frames)
        {
            game.Run(() =>
            {
                battle.BattleCore.Board.Create(Board);
                battle.Board.Synchronise(battle.BattleCore.Board.Pieces);
            });
            for (int i = 0; i < 10; i++)
            {
                game.Step();
                Draw();
            }
            game.Run(() => battle.TapPiece(new(1, 4)));
            while (battle.BlockInput && !battle.IsOver)
            {
                var processor = Environment.CpuUsage.TotalTime;
                var watch = Stopwatch.StartNew();
                game.Step();
                Draw();
                frames.Add((watch.Elapsed.TotalMilliseconds, (Environment.CpuUsage.TotalTime - processor).TotalMilliseconds));
            }
        }
    }
}
