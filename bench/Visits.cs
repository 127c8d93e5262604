using Game.Bots;
using Tavix.Engine;

namespace Bench;

/// <summary>Visits the pages of a game with every frame drawn, and prints how soon each answers and what its frames cost then.</summary>
sealed class Visits(HeadlessGame game) : IDisposable
{
    const int OpeningFrames = 30, Frames = 240, SwipeFrames = 30;

    readonly Display display = new();
    int scrolled;

    public void Visit(string page, Action open, Action frame)
    {
        // As in a window, frames go on while music and pictures are loaded on other threads.
        game.WaitsForAnswers = false;
        var tap = Cost.Of(open, 1);
        var opening = Enumerable.Range(0, OpeningFrames).Select(_ => Cost.Of(Frame, 1)).ToArray();
        game.WaitsForAnswers = true;
        game.Step(Playing.Rest);
        var costs = Enumerable.Range(0, Frames).Select(_ => Cost.Of(frame, 1)).ToArray();
        var mean = new Cost(costs.Average(c => c.Milliseconds), costs.Average(c => c.ProcessorMilliseconds), costs.Average(c => c.Bytes));
        Console.WriteLine($"{page,-12}  the tap                     {tap}");
        Console.WriteLine($"{"",-12}  longest frame as it opens   {opening.MaxBy(c => c.Milliseconds)}");
        Console.WriteLine($"{"",-12}  mean frame after that       {mean}");
        Console.WriteLine($"{"",-12}  longest frame after that    {costs.MaxBy(c => c.Milliseconds)}");
        game.Step(2);
    }

    /// <summary>A frame of a finger that throws a list twice up and twice down.</summary>
    /// <param name="middle">The height about which it moves.</param>
    public void Scroll(float middle)
    {
        int at = scrolled % SwipeFrames, way = scrolled++ / (2 * SwipeFrames) % 2 == 0 ? 1 : -1;
        if (at < 8) game.Touch(at == 0 ? TouchPhase.Began : at == 7 ? TouchPhase.Ended : TouchPhase.Moved, new(500, middle + way * 70 * (at - 4)));
        Frame();
    }

    public void Frame()
    {
        game.Step();
        display.Show(game.Host);
    }

    public void Dispose() => display.Dispose();
}
