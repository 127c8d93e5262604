using System.Diagnostics;
using Game.Bots;
using Game.Net;
using Msg;

namespace Bench;

/// <summary>What a frame of the garden costs, with the smallest wall and with the largest.</summary>
static class City
{
    const int Frames = 300;

    public static void Run()
    {
        using var game = PlayedGame.InCity(isDeveloper: true);
        using var display = new Display();
        game.Step(2);
        game.Tap("ButtonOk"); // the news
        var levels = game.Player.Tables.Core.WallSetting.Records.Keys;
        foreach (int level in new[] { levels.Min(), levels.Max() })
        {
            game.Run(() => new SendCheatCodeCmd { Type = CheatCodeType.SetWallLevel, Param1 = level }.Request());
            game.Step(2);
            Console.WriteLine($"wall level {level}   the first frame {Measure(1)}");
            Measure(Frames);
            Console.WriteLine($"               any other       {Measure(Frames)}");
        }

        string Measure(int frames)
        {
            var processor = Environment.CpuUsage.TotalTime;
            long bytes = GC.GetTotalAllocatedBytes(precise: true);
            var watch = Stopwatch.StartNew();
            for (int i = 0; i < frames; i++)
            {
                game.Step();
                display.Show(game.Host);
            }
            var used = Environment.CpuUsage.TotalTime - processor;
            return $"{watch.Elapsed.TotalMilliseconds / frames,6:F1} ms   processor {used.TotalMilliseconds / frames,6:F1} ms"
                + $"   {(GC.GetTotalAllocatedBytes(precise: true) - bytes) / frames,8} bytes";
        }
    }
}
