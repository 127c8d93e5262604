using Game.Bots;
using SkiaSharp;
using Tavix.Engine;
using Tavix.Scene;

namespace Bench;

/// <summary>
/// Draws every frame of a game as a window does, and measures it. A frame counts from the end of the one before, so what a bot does between
/// them is in it. The wait for the server and for assets is not: a window goes on meanwhile.
/// </summary>
sealed class Meter : IDisposable
{
    /// <summary>In milliseconds.</summary>
    const double SlowFrame = 16;
    /// <summary>In seconds.</summary>
    const double Opening = 1, Standing = 1;
    const int FramesOfThrow = 30, FramesOfFinger = 8, FingerStep = 70;

    /// <summary>A player's game is done with this before he has left the title.</summary>
    static readonly Task Compiled = Game.EarlyCompiler.Run(after: TimeSpan.Zero);

    readonly HeadlessGame game;
    readonly FrameBuffer frameBuffer = new();
    readonly List<(Cost Cost, bool IsCovered)> frames = new(1 << 12);
    readonly Func<bool> isCovered = () => TransitionManager.Existing is { IsLoadingScene: true };
    SKBitmap pixels = new();
    Cost? start;

    public Meter(HeadlessGame game, int width = Scene.Width, int height = Scene.Height)
    {
        this.game = game;
        Compiled.Wait();
        Resize(width, height);
        game.WaitsForAnswers = false;
        game.PlayFrame = Play;
        game.Step(Playing.Rest); // a player has seen what is there before he does anything
    }

    /// <summary>Hears what a visit has cost.</summary>
    public Action<string, List<Cost>> Report { get; init; } = Print;

    public int FramesPerPicture { get; init; } = 1;

    public void Resize(int width, int height)
    {
        pixels.Dispose();
        pixels = new(new SKImageInfo(width, height, Bands.Colors, SKAlphaType.Opaque));
    }

    void Play(TimeSpan time)
    {
        game.Host.Step(time);
        if (game.Host.Frames.GetFrameCount() % FramesPerPicture == 0)
            frameBuffer.Show(game.Host.Painter, pixels.GetPixels(), pixels.RowBytes, pixels.Width, pixels.Height);
        bool covered = game.Run(isCovered);
        if (start is { } since) frames.Add((Cost.Since(since), covered));
        if (covered) Thread.Sleep(time); // between two scenes memory goes back to the machine, and that takes real time
        game.AwaitAnswers();
        if (start != null) start = Cost.Now;
    }

    /// <summary>The frames that are played meanwhile, but for those of a change of scene.</summary>
    public List<Cost> Measure(Action play)
    {
        frames.Clear();
        start = Cost.Now;
        play();
        start = null;
        return Measured(covered: false);
    }

    List<Cost> Measured(bool covered) => [.. frames.Where(frame => frame.IsCovered == covered).Select(frame => frame.Cost)];

    /// <param name="prepare">Is called before each frame, with its number.</param>
    public List<Cost> Measure(int count, Action<int> prepare) => Measure(() =>
    {
        for (int frame = 0; frame < count; frame++)
        {
            prepare(frame);
            game.Step();
        }
    });

    /// <summary>A finger throws a list about a height of the canvas: for each number so many times up, or down if it is negative.</summary>
    public List<Cost> Scroll(float height, params int[] throws)
    {
        int[] ways = [.. throws.SelectMany(times => Enumerable.Repeat(Math.Sign(times), Math.Abs(times)))];
        return Measure(ways.Length * FramesOfThrow, frame =>
        {
            int at = frame % FramesOfThrow;
            var phase = at == 0 ? TouchPhase.Began : at == FramesOfFinger - 1 ? TouchPhase.Ended : TouchPhase.Moved;
            if (at < FramesOfFinger) game.Touch(phase, new(500, height + ways[frame / FramesOfThrow] * FingerStep * (at - FramesOfFinger / 2)));
        });
    }

    /// <summary>Prints what a screen costs while it opens, and then while it stands or its list is thrown about a height.</summary>
    public void Visit(string screen, Action open, float? scrollAt = null)
    {
        var opening = Measure(() =>
        {
            open();
            game.Step(Opening);
        });
        Report($"{screen} loads", Measured(covered: true));
        Report($"{screen} opens", opening);
        if (scrollAt is { } height) Report($"{screen} scrolls", Scroll(height, 2, -2));
        var standing = Measure(() => game.Step(Standing));
        if (scrollAt is null) Report($"{screen} stands", standing);
    }

    public static void PrintHead(string title) =>
        Console.WriteLine($"{title,-30} mean: ms  processor    bytes   longest: ms  processor  compiling   above {SlowFrame} ms   process MB");

    public static void Print(string name, List<Cost> costs)
    {
        if (costs.Count == 0) return;
        var longest = costs.MaxBy(cost => cost.Milliseconds);
        Console.WriteLine($"  {name,-28} {costs.Average(cost => cost.Milliseconds),8:F1} {costs.Average(cost => cost.ProcessorMilliseconds),10:F1}"
            + $" {costs.Average(cost => cost.Bytes),8:F0} {longest.Milliseconds,13:F1} {longest.ProcessorMilliseconds,10:F1}"
            + $" {longest.CompilingMilliseconds,10:F1} {costs.Count(cost => cost.Milliseconds > SlowFrame),5} of {costs.Count,4}"
            + $" {Environment.WorkingSet >> 20,12}");
    }

    public void Dispose()
    {
        frameBuffer.Dispose();
        pixels.Dispose();
    }
}
