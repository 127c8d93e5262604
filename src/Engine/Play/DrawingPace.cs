namespace Tavix.Engine;

/// <summary>
/// How often a game is played and drawn. It spares the battery: a game that only idles is drawn no more often than a small share of one processor
/// allows.
/// </summary>
public sealed class DrawingPace
{
    const float FramesPerSecond = 60;
    const double IdleShare = .17;
    /// <summary>How much the latest frame counts in the average. Some systems tell processor time only in steps of a whole frame.</summary>
    const double Weight = .1;

    /// <summary>Just under seven frames: a slow machine still keeps within a quarter of a processor, and what sways never stutters more than that.</summary>
    static readonly TimeSpan LongestPause = TimeSpan.FromMilliseconds(110);

    TimeSpan cost, drawnAt;

    /// <summary>How long a frame lasts: longer than usual where the display would not show all of them.</summary>
    /// <param name="refreshRate">How often the display refreshes in a second; 0 if that is not known.</param>
    public static TimeSpan FrameTime(float refreshRate) =>
        TimeSpan.FromSeconds(1 / (refreshRate is > 0 and < FramesPerSecond ? refreshRate : FramesPerSecond));

    public bool IsDue(GameHost game)
    {
        var pause = game.RealTime.Now - drawnAt;
        if (!game.IsLively && pause < cost / IdleShare && pause < LongestPause) return false;
        drawnAt = game.RealTime.Now;
        return true;
    }

    public void Measure(Action draw)
    {
        var before = Environment.CpuUsage.TotalTime;
        draw();
        cost += (Environment.CpuUsage.TotalTime - before - cost) * Weight;
    }
}
