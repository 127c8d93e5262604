using System.Numerics;

namespace Tavix.Engine;

/// <summary>
/// One or more quick taps at the same place.
/// It is <see cref="GestureState.Possible"/> when a finger comes down, and ends with the last tap.
/// </summary>
public sealed class TapGesture : Gesture
{
    int taps;
    bool isComplete, wereSeveral;
    Finger? finger;
    Vector2 start;
    TimeSpan limit;

    public int Taps { get; init; } = 1;
    /// <summary>The longest time that a finger may stay down, in seconds.</summary>
    public float MaxTapTime { get; init; } = .4f;
    /// <summary>The longest time until the next tap, in seconds.</summary>
    public float MaxPause { get; init; } = .25f;
    /// <summary>How far a finger may move, and how far apart two taps may be, in inches.</summary>
    public float MaxMove { get; init; } = .3f;
    /// <summary>A gesture with more taps. It has to fail before this one is recognised.</summary>
    public TapGesture? WaitsFor { get; init; }

    internal override bool IsOpen => taps > 0 || base.IsOpen;

    /// <summary>Whether the latest taps were recognised, as this gesture or as one with more taps.</summary>
    bool HasCounted => State == GestureState.Ended || WaitsFor is { HasCounted: true };

    internal override void Frame(IReadOnlyList<Finger> fingers)
    {
        wereSeveral = fingers.Count > 1 || wereSeveral && fingers.Count > 0;
        if (isComplete) Decide();
        else if (wereSeveral) Cancel();
        else if (fingers is [var one])
        {
            if (one != finger) Press(one);
            if (one == finger && State == GestureState.Possible) Follow(one);
        }
        else if (taps > 0 && Now > limit) Cancel();
    }

    void Press(Finger one)
    {
        if (taps > 0 && IsFar(one))
        {
            Cancel(); // the earlier taps are over; this one is recognised from the next frame on
            return;
        }
        finger = one;
        Focus = start = one.At;
        limit = one.Since + TimeSpan.FromSeconds(MaxTapTime);
        Change(GestureState.Possible);
    }

    void Follow(Finger one)
    {
        Focus = one.At;
        // A finger that was lifted since the last frame may have been lifted in time, so a slow frame must not cancel the tap.
        if (Now > limit && !one.HasEnded || IsFar(one))
        {
            Cancel();
            return;
        }
        if (!one.HasEnded) return;
        isComplete = ++taps == Taps;
        limit = Now + TimeSpan.FromSeconds(MaxPause);
        Change(GestureState.Idle);
        if (isComplete) Decide();
    }

    bool IsFar(Finger one) => Vector2.Distance(one.At, start) > InUnits(MaxMove);

    void Decide()
    {
        if (WaitsFor is { IsOpen: true }) return;
        taps = 0;
        isComplete = false;
        if (WaitsFor is not { HasCounted: true }) Change(GestureState.Ended);
    }

    internal override void Cancel()
    {
        taps = 0;
        isComplete = false;
        base.Cancel();
    }
}
