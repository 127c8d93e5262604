namespace Tavix.Engine;

/// <summary>Spares the battery: a game that only idles is drawn no more often than a small share of one processor allows.</summary>
public sealed class DrawingPace
{
    const double IdleShare = .17;
    /// <summary>How much the latest frame counts in the average. Some systems tell processor time only in steps of a whole frame.</summary>
    const double Weight = .1;

    /// <summary>Just under seven frames: a slow machine still keeps within a quarter of a processor, and what sways never stutters more than that.</summary>
    static readonly TimeSpan LongestPause = TimeSpan.FromMilliseconds(110);

    TimeSpan cost, drawnAt;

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
