using System.Numerics;

namespace Tavix.Engine;

/// <summary>One or more fingers that move over the ground together.</summary>
public sealed class PanGesture : Gesture
{
    /// <summary>Seconds over which the speed is taken.</summary>
    const float Memory = .05f;

    int count;

    /// <summary>The fewest fingers that it takes.</summary>
    public int Fingers { get; init; } = 1;
    /// <summary>How far they move before it begins, in inches.</summary>
    public float Threshold { get; init; } = .2f;

    /// <summary>Where they came down.</summary>
    public Vector2 Start { get; private set; }
    /// <summary>How far they moved in the latest frame. When they leave in full flight it tells what they did just before.</summary>
    public Vector2 Delta { get; private set; }
    /// <summary>Units in a second.</summary>
    public Vector2 Velocity { get; private set; }

    internal override void Frame(IReadOnlyList<Finger> fingers)
    {
        int now = 0;
        Vector2 focus = default;
        foreach (var finger in fingers)
        {
            if (finger.HasLeft) continue;
            now += finger.Weight;
            focus += finger.At * finger.Weight;
        }
        if (now < Fingers)
        {
            if (State != GestureState.Idle) Cancel();
            count = 0;
            return;
        }
        focus /= now;
        if (now == count) Move(focus);
        else if (State is GestureState.Idle or GestureState.Possible or GestureState.Ended)
        {
            Start = focus;
            Delta = default;
            Velocity = default;
            Change(GestureState.Possible);
        }
        Focus = focus;
        count = now; // another finger moves the middle, but not the ground
    }

    void Move(Vector2 focus)
    {
        float passed = (float)Area.Host.RealTime.Passed.TotalSeconds;
        if (State == GestureState.Possible)
        {
            if (Vector2.Distance(focus, Start) < InUnits(Threshold)) return;
            Delta = focus - Focus;
            Focus = focus;
            Change(GestureState.Began);
        }
        else if (State is GestureState.Began or GestureState.Executing)
        {
            Delta = focus - Focus;
            Focus = focus;
            if (passed > 0) Velocity = Vector2.Lerp(Delta / passed, Velocity, MathF.Exp(-passed / Memory));
            if (Delta != default) Change(GestureState.Executing);
        }
    }
}
