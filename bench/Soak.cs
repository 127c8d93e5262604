using System.Diagnostics;
using Game.Bots;

namespace Bench;

/// <summary>
/// Measures whether memory use stays constant while a far advanced player visits all screens and plays battles of every outcome, again and again.
/// </summary>
static class Soak
{
    public const int MaxMegabytes = 400;

    const double UsualMinutes = 60, Pause = 1;

    public static void Run(string[] args)
    {
        double minutes = args is [var number] ? double.Parse(number) : UsualMinutes;
        using var game = Round.NewGame();
        using var meter = new Meter(game);
        game.FrameTime = TimeSpan.FromSeconds(.1); // with short frames, an hour of play would take nearly an hour
        var round = new Round(game, Visit);
        for (int rounds = 1; game.Host.RealTime.Now.TotalMinutes < minutes; rounds++)
        {
            round.Play();
            round.Battles.Play(rounds);
            // The process is measured before the garbage collection, as on a player's machine.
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
