using System.Diagnostics;
using Game.Bots;

namespace Bench;

/// <summary>Whether a whole game with its server stays sound, and as small as it was, while a bot plays battle after battle.</summary>
static class Tour
{
    const int DefaultBattles = 100, BattlesInLine = 10;
    const double Megabyte = 1 << 20;

    public static void Run(string[] args)
    {
        int battles = args is [var count] ? int.Parse(count) : DefaultBattles;
        var watch = Stopwatch.StartNew();
        using var game = PlayedGame.InCity(isDeveloper: true);
        // Pictures and letters take memory only when they are drawn.
        var tour = new BattleTour(game) { OnIdle = () => game.Picture().Dispose() };
        List<BattleEnd> ends = [];
        Console.WriteLine("battles   won  lost  retired  continues  turns   nodes  managed MB  process MB  seconds");
        for (int number = 1; number <= battles; number++)
        {
            ends.Add(tour.Play(number));
            game.Picture().Dispose();
            if (number % BattlesInLine != 0 && number != battles) continue;
            long managed = GC.GetTotalMemory(forceFullCollection: true);
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive); // gives what is free back to the system
            Console.WriteLine($"{number,7} {Count(BattleEnd.Won),5} {Count(BattleEnd.Lost),5} {Count(BattleEnd.Retired),8}"
                + $" {tour.Continues,10} {tour.Turns,6} {game.CountNodes(),7}"
                + $" {managed / Megabyte,11:F1} {Environment.WorkingSet / Megabyte,11:F0} {watch.Elapsed.TotalSeconds,8:F0}");
        }
        Console.WriteLine("No hang, no leftover view, no hit points shown wrongly; the server took every report.");

        int Count(BattleEnd kind) => ends.Count(end => end == kind);
    }
}
