namespace Tavix.Engine;

/// <summary>
/// Decides how often a game is updated and drawn. To save power, an idle game is drawn only as often as a small share of one processor allows.
/// </summary>
public sealed class DrawingPace
{
    const float FramesPerSecond = 60;
    const double IdleShare = .17;
    /// <summary>The weight of the last frame in the average. Some systems measure processor time only in steps of a whole frame.</summary>
    const double Weight = .1;

    /// <summary>
    /// Just under seven frames: shorter pauses would load a slow machine, longer ones would make idle animations stutter.
    /// </summary>
    static readonly TimeSpan MaxPause = TimeSpan.FromMilliseconds(110);

    TimeSpan cost, drawnAt;

    /// <summary>Returns the duration of a frame, which is longer than usual if the display cannot show that many frames.</summary>
    /// <param name="refreshRate">How often the display refreshes per second; 0 if that is unknown.</param>
    public static TimeSpan FrameTime(float refreshRate) =>
        TimeSpan.FromSeconds(1 / (refreshRate is > 0 and < FramesPerSecond ? refreshRate : FramesPerSecond));

    public bool IsDue(GameHost game)
    {
        var pause = game.RealTime.Now - drawnAt;
        if (!game.IsActive && pause < cost / IdleShare && pause < MaxPause) return false;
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
