using System.Numerics;

namespace Tavix.Engine;

/// <summary>A finger that stays where it is for a time. It begins then, and ends when the finger leaves.</summary>
public sealed class LongPressGesture : Gesture
{
    Finger? finger;

    /// <summary>How long it must stay, in seconds.</summary>
    public float Duration { get; init; } = .6f;
    /// <summary>How far it may move, in inches.</summary>
    public float FurthestMove { get; init; } = .2f;

    internal override void Frame(IReadOnlyList<Finger> fingers)
    {
        if (fingers is not [{ HasLeft: false } one])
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
        if (Vector2.Distance(one.At, one.Start) > InUnits(FurthestMove)) Change(GestureState.Idle);
        else if (Now - one.Since >= TimeSpan.FromSeconds(Duration)) Change(GestureState.Began);
    }
}
