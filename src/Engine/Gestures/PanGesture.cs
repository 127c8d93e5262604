using System.Numerics;

namespace Tavix.Engine;

/// <summary>One or more fingers that move in the same direction.</summary>
public sealed class PanGesture : Gesture
{
    /// <summary>The seconds over which the speed is measured.</summary>
    const float Memory = .05f;

    int count;

    /// <summary>The least number of fingers.</summary>
    public int Fingers { get; init; } = 1;
    /// <summary>How far they must move before it begins, in inches.</summary>
    public float Threshold { get; init; } = .2f;

    /// <summary>Where they came down.</summary>
    public Vector2 Start { get; private set; }
    /// <summary>How far they moved in the last frame. When they are lifted while moving, it is their last movement before that.</summary>
    public Vector2 Delta { get; private set; }
    /// <summary>In units per second.</summary>
    public Vector2 Velocity { get; private set; }

    internal override void Frame(IReadOnlyList<Finger> fingers)
    {
        int now = 0;
        Vector2 focus = default;
        foreach (var finger in fingers)
        {
            if (finger.HasEnded) continue;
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
        count = now; // another finger changes the centre, but must not move the view
    }

    void Move(Vector2 focus)
    {
        float passed = (float)Area.Host.RealTime.Delta.TotalSeconds;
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
