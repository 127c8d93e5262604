using Game.Bots;
using SkiaSharp;
using Tavix.Engine;
using Tavix.Scene;

namespace Bench;

/// <summary>
/// Draws every frame of a game as a window does, and measures it. A frame is measured from the end of the previous one, so it includes the actions of
/// a bot in between, but not the waiting for the server and for assets, during which a window would continue.
/// </summary>
sealed class Meter : IDisposable
{
    /// <summary>The milliseconds that a frame may take while a screen opens, and afterwards.</summary>
    public const double MaxOpening = 50, MaxStanding = 16;

    const int Width = 720, Height = 1280, FramesOfThrow = 30, FramesOfFinger = 8, FingerStep = 70, Throws = 4;

    /// <summary>Compiles the game's code first. In a real game this is done before the player leaves the title.</summary>
    static readonly Task Compiled = Game.EarlyCompiler.Run(after: TimeSpan.Zero);

    readonly HeadlessGame game;
    readonly FrameBuffer frameBuffer = new();
    readonly List<Cost> frames = new(1 << 12), loading = [];
    readonly Func<bool> isLoading = () => TransitionManager.Existing is { IsLoadingScene: true };
    SKBitmap pixels = new();
    Cost? start;

    public Meter(HeadlessGame game, int width = Width, int height = Height)
    {
        this.game = game;
        Compiled.Wait();
        Resize(width, height);
        game.WaitsForThreads = false;
        game.PlayFrame = Play;
        game.Step(Playing.Rest); // the player looks at the screen before doing anything
    }

    /// <summary>Draws as seldom as a window in which the player does nothing. Without this, every frame is drawn.</summary>
    public DrawingPace? Pace { get; init; }

    /// <summary>The frames of the last measurement that were covered by the loading screen between two scenes.</summary>
    public IReadOnlyList<Cost> Loading => loading;

    public void Resize(int width, int height)
    {
        pixels.Dispose();
        pixels = new(new SKImageInfo(width, height, Bands.Colors, SKAlphaType.Opaque));
    }

    void Play(TimeSpan time)
    {
        game.Host.Step(time);
        if (Pace is null) Draw();
        else if (Pace.IsDue(game.Host)) Pace.Measure(Draw);
        bool loads = game.Run(isLoading);
        if (start is { } since) (loads ? loading : frames).Add(Cost.Since(since));
        if (loads) Thread.Sleep(time); // between two scenes memory is returned to the system, which takes real time
        game.WaitForThreads();
        if (start != null) start = Cost.Now;
    }

    void Draw() => frameBuffer.Show(game.Host.Painter, pixels.GetPixels(), pixels.RowBytes, pixels.Width, pixels.Height);

    /// <summary>Returns the frames that are played during an action, without those of <see cref="Loading"/>.</summary>
    public List<Cost> Measure(Action play)
    {
        frames.Clear();
        loading.Clear();
        start = Cost.Now;
        play();
        start = null;
        return [.. frames];
    }

    /// <param name="prepare">Called before each frame, with its number.</param>
    public List<Cost> Measure(int count, Action<int> prepare) => Measure(() =>
    {
        for (int frame = 0; frame < count; frame++)
        {
            prepare(frame);
            game.Step();
        }
    });

    /// <summary>Swipes quickly over a list at a height of the canvas, twice up and twice down.</summary>
    public List<Cost> Scroll(float height) => Measure(Throws * FramesOfThrow, frame =>
    {
        int at = frame % FramesOfThrow, way = frame / FramesOfThrow < Throws / 2 ? FingerStep : -FingerStep;
        var phase = at == 0 ? TouchPhase.Began : at == FramesOfFinger - 1 ? TouchPhase.Ended : TouchPhase.Moved;
        if (at < FramesOfFinger) game.Touch(phase, new(500, height + way * (at - FramesOfFinger / 2)));
    });

    public static void PrintHead(string title) =>
        Console.WriteLine($"{title,-30} mean: ms  processor    bytes   longest: ms  processor  compiling   late frames   process MB");

    /// <param name="limit">The milliseconds above which a frame is late.</param>
    public static void Print(string name, IReadOnlyList<Cost> costs, double limit = MaxStanding)
    {
        if (costs.Count == 0) return;
        var longest = costs.MaxBy(cost => cost.Milliseconds);
        Console.WriteLine($"  {name,-28} {costs.Average(cost => cost.Milliseconds),8:F1} {costs.Average(cost => cost.ProcessorMilliseconds),10:F1}"
            + $" {costs.Average(cost => cost.Bytes),8:F0} {longest.Milliseconds,13:F1} {longest.ProcessorMilliseconds,10:F1}"
            + $" {longest.CompilingMilliseconds,10:F1} {costs.Count(cost => cost.Milliseconds > limit),5} of {costs.Count,4}"
            + $" {Environment.WorkingSet >> 20,12}");
    }

    public void Dispose()
    {
        frameBuffer.Dispose();
        pixels.Dispose();
    }
}
