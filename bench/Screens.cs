using System.Diagnostics;
using Game.Bots;

namespace Bench;

/// <summary>What a player's machine has to do in every menu, at the first visit and at a later one.</summary>
static class Screens
{
    const int DragSteps = 40, DragStep = 8;

    public static void Run(string[] args)
    {
        var (width, height) = args is [var across, var down] ? (int.Parse(across), int.Parse(down)) : (Scene.Width, Scene.Height);
        using var game = PlayedGame.AtHome(Round.Prepare);
        Social.Fill(game);
        using var meter = new Meter(game, width, height);
        var round = new Round(game, meter);
        foreach (string title in new[] { "first time", "again" })
        {
            Meter.PrintHead(title);
            round.Play();
        }
        Console.WriteLine($"The process took at most {Process.GetCurrentProcess().PeakWorkingSet64 >> 20} MB.");
        Meter.Print("dragged window", meter.Measure(2 * DragSteps, step =>
        {
            int more = (DragSteps - Math.Abs(step - DragSteps)) * DragStep;
            meter.Resize(width + 2 * more, height + more);
        }));
    }
}
