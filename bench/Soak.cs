using System.Diagnostics;
using Game.Bots;

namespace Bench;

/// <summary>Whether memory stays flat while a far advanced player goes through all screens and battles of every outcome, round after round.</summary>
static class Soak
{
    public const int MostMegabytes = 400;

    const double UsualMinutes = 60, Pause = 1;

    public static void Run(string[] args)
    {
        double minutes = args is [var number] ? double.Parse(number) : UsualMinutes;
        using var game = Round.NewGame();
        using var meter = new Meter(game);
        game.FrameTime = TimeSpan.FromSeconds(.1); // an hour with all its frames would take nearly as long to play
        var round = new Round(game, Visit);
        for (int rounds = 1; game.Host.RealTime.Now.TotalMinutes < minutes; rounds++)
        {
            round.Play();
            round.Battles.Play(rounds);
            // The process is measured before the collection, as a player's machine would see it.
            Console.WriteLine($"minute {game.Host.RealTime.Now.TotalMinutes,3:F0}   process {Environment.WorkingSet >> 20} MB,"
                + $" at most {Process.GetCurrentProcess().PeakWorkingSet64 >> 20} MB   managed {GC.GetTotalMemory(forceFullCollection: true) >> 20} MB"
                + $"   {game.CountNodes()} nodes");
        }

        void Visit(string screen, Action open, float? listAt)
        {
            open();
            game.Step(Pause);
            if (listAt is { } height) meter.Scroll(height);
        }
    }
}
