using System.Diagnostics;
using Game.Bots;

namespace Bench;

/// <summary>Whether memory stays flat while a far advanced player goes through all menus and fights, round after round.</summary>
static class Soak
{
    const double UsualMinutes = 60;

    public static void Run(string[] args)
    {
        double minutes = args is [var number] ? double.Parse(number) : UsualMinutes;
        using var game = PlayedGame.AtHome(Round.Prepare);
        Social.Fill(game);
        // With every frame drawn, it would take nearly as long as the time that is played.
        using var meter = new Meter(game) { FramesPerPicture = 6, Report = (_, _) => { } };
        var round = new Round(game, meter);
        while (game.Host.RealTime.Now.TotalMinutes < minutes)
        {
            round.Play();
            // The process is measured before the collection, as a player's machine would see it.
            Console.WriteLine($"minute {game.Host.RealTime.Now.TotalMinutes,3:F0}   process {Environment.WorkingSet >> 20} MB,"
                + $" at most {Process.GetCurrentProcess().PeakWorkingSet64 >> 20} MB   managed {GC.GetTotalMemory(forceFullCollection: true) >> 20} MB"
                + $"   {game.CountNodes()} nodes");
        }
    }
}
