using System.Numerics;

namespace Tavix.Engine;

/// <summary>Two fingers that move apart or together, or the wheel.</summary>
public sealed class PinchGesture : Gesture
{
    /// <summary>The scale factor for one step of the wheel.</summary>
    const float WheelScale = 1.1f;

    float start, distance;

    /// <summary>How much their distance must change before it begins, in inches.</summary>
    public float Threshold { get; init; } = .15f;
    /// <summary>The scale factor since the last report; 1 means no change.</summary>
    public float Scale { get; private set; } = 1;

    internal override void Frame(IReadOnlyList<Finger> fingers)
    {
        if (fingers is not [{ HasEnded: false } one, { HasEnded: false } other])
        {
            if (distance > 0) Cancel();
            distance = 0;
            return;
        }
        Focus = (one.At + other.At) / 2;
        float now = Math.Max(1, Vector2.Distance(one.At, other.At));
        if (distance == 0)
        {
            start = distance = now;
            Change(GestureState.Possible);
        }
        else if (State != GestureState.Possible)
        {
            Scale = now / distance;
            distance = now;
            if (Scale != 1) Change(GestureState.Executing);
        }
        else if (Math.Abs(now - start) >= InUnits(Threshold))
        {
            Scale = 1;
            distance = now;
            Change(GestureState.Began);
        }
    }

    internal override void Cancel()
    {
        Scale = 1;
        base.Cancel();
    }

    internal bool Turn(Vector2 at, float steps)
    {
        if (distance > 0) return false;
        Focus = at;
        Scale = 1;
        Change(GestureState.Began);
        Scale = MathF.Pow(WheelScale, steps);
        Change(GestureState.Executing);
        Cancel();
        return true;
    }
}
