using System.Numerics;

namespace Tavix.Engine;

/// <summary>A finger that touches the screen, or just left it. The mouse is finger 0 while its button is down.</summary>
public sealed class Finger(long id)
{
    /// <summary>The second mouse button moves the ground like two fingers, and presses nothing.</summary>
    public const long SecondButton = -2;
    /// <summary>No finger: code clicks something.</summary>
    internal const long None = -1;

    public long Id => id;
    /// <summary>For how many fingers it counts.</summary>
    public int Weight => id == SecondButton ? 2 : 1;
    public TouchPhase Phase { get; internal set; }
    /// <summary>On the canvas, as all places of a finger.</summary>
    public Vector2 At { get; internal set; }
    /// <summary>Where it came down.</summary>
    public Vector2 Start { get; internal set; }
    /// <summary>What it has moved since it was heard of before.</summary>
    public Vector2 By { get; internal set; }
    /// <summary>When it came down, in real time.</summary>
    public TimeSpan Since { get; internal set; }

    /// <summary>What it came down on.</summary>
    internal TouchArea? Hit { get; set; }
    /// <summary>What it presses.</summary>
    internal TouchArea? Pressed { get; set; }
    /// <summary>What it drags.</summary>
    internal TouchArea? Dragged { get; set; }
    internal bool HasLeft => Phase is TouchPhase.Ended or TouchPhase.Canceled;
}
