using System.Diagnostics;
using Game.Bots;

namespace Bench;

/// <summary>Measures every screen, at the first visit and at a later one.</summary>
static class Screens
{
    /// <summary>In seconds.</summary>
    const double Opening = 1, Standing = 1;

    public static void Run(string[] parts)
    {
        using var game = Round.NewGame();
        using var meter = new Meter(game);
        var round = new Round(game, Visit);
        foreach (string title in new[] { "first time", "again" })
        {
            Meter.PrintHead(title);
            round.Play(parts);
        }
        Console.WriteLine($"The process took at most {Process.GetCurrentProcess().PeakWorkingSet64 >> 20} MB.");

        void Visit(string screen, Action open, float? listAt)
        {
            var opening = meter.Measure(() =>
            {
                open();
                game.Step(Opening);
            });
            Meter.Print($"{screen} loads", meter.Loading, Meter.MaxOpening);
            Meter.Print($"{screen} opens", opening, Meter.MaxOpening);
            if (listAt is { } height) Meter.Print($"{screen} scrolls", meter.Scroll(height));
            Meter.Print($"{screen} stands", meter.Measure(() => game.Step(Standing)));
        }
    }
}
