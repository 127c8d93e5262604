namespace Bench;

/// <summary>What each screen costs while nobody touches it, drawn at a window's pace. The desktop's share and the sound come on top.</summary>
static class Idle
{
    /// <summary>In seconds. The first is longer than a game stays lively after a touch.</summary>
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
            Console.WriteLine($"  {screen,-20} {busy / Measured / 10,4:F0} % of a processor{(game.Host.IsLively ? ", still lively" : "")}");
        }
    }
}
