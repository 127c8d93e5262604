namespace Bench;

/// <summary>
/// Measures each screen while the player does nothing, drawn as often as in a window. The costs of the desktop and of the sound are not included.
/// </summary>
static class Idle
{
    /// <summary>In seconds. The first is longer than the time for which a game stays lively after a touch.</summary>
    const double Resting = 6, Measured = 3;

    public static void Run(string[] parts)
    {
        using var game = Round.NewGame();
        using var meter = new Meter(game) { Pace = new() };
        new Round(game, Visit).Play(parts);

        void Visit(string screen, Action open, float? listAt)
        {
            open();
            game.Step(Resting);
            double busy = meter.Measure(() => game.Step(Measured)).Sum(cost => cost.ProcessorMilliseconds);
            Console.WriteLine($"  {screen,-20} {busy / Measured / 10,4:F0} % of a processor{(game.Host.IsActive ? ", still lively" : "")}");
        }
    }
}
