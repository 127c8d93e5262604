using System.Numerics;

namespace Tavix.Engine;

/// <summary>A finger that touches the screen or was just lifted. The mouse is finger 0 while its button is down.</summary>
public sealed class Finger(long id)
{
    /// <summary>The second mouse button. It moves the view like two fingers, and presses nothing.</summary>
    public const long SecondButton = -2;
    /// <summary>The id for clicks that come from code.</summary>
    internal const long None = -1;

    public long Id => id;
    /// <summary>How many fingers it counts as.</summary>
    public int Weight => id == SecondButton ? 2 : 1;
    public TouchPhase Phase { get; internal set; }
    /// <summary>Its place on the canvas, as for all positions of a finger.</summary>
    public Vector2 At { get; internal set; }
    /// <summary>Where it touched the screen first.</summary>
    public Vector2 Start { get; internal set; }
    /// <summary>How far it has moved since its last event.</summary>
    public Vector2 By { get; internal set; }
    /// <summary>When it touched the screen, in real time.</summary>
    public TimeSpan Since { get; internal set; }
    /// <summary>When the pointer had last moved before that, in real time.</summary>
    public TimeSpan RestedSince { get; internal set; }
    /// <summary>When its phase was last reported, in real time. A finger that rests reports nothing.</summary>
    public TimeSpan ReportedAt { get; internal set; }

    /// <summary>What it touched first.</summary>
    internal TouchArea? Hit { get; set; }
    /// <summary>What it is pressing.</summary>
    internal TouchArea? Pressed { get; set; }
    /// <summary>What it is dragging.</summary>
    internal TouchArea? Dragged { get; set; }
    internal bool HasEnded => Phase is TouchPhase.Ended or TouchPhase.Canceled;
}
