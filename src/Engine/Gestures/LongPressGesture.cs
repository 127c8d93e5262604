using System.Numerics;

namespace Tavix.Engine;

/// <summary>A finger that stays in one place for some time. The gesture begins then, and ends when the finger is lifted.</summary>
public sealed class LongPressGesture : Gesture
{
    Finger? finger;

    /// <summary>The seconds for which it must stay.</summary>
    public float Duration { get; init; } = .6f;
    /// <summary>How far it may move, in inches.</summary>
    public float MaxMove { get; init; } = .2f;

    internal override void Frame(IReadOnlyList<Finger> fingers)
    {
        if (fingers is not [{ HasEnded: false } one])
        {
            if (State != GestureState.Idle) Cancel();
            return;
        }
        Focus = one.At;
        if (one != finger)
        {
            finger = one;
            Change(GestureState.Possible);
        }
        if (State != GestureState.Possible) return;
        if (Vector2.Distance(one.At, one.Start) > InUnits(MaxMove)) Change(GestureState.Idle);
        else if (Now - one.Since >= TimeSpan.FromSeconds(Duration)) Change(GestureState.Began);
    }
}
