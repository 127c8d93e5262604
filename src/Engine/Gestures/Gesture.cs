using System.Numerics;
using R3;

namespace Tavix.Engine;

public enum GestureState
{
    /// <summary>No finger is down, or the gesture has been ruled out.</summary>
    Idle,
    /// <summary>A finger is down, and can still become this gesture.</summary>
    Possible,
    Began,
    Executing,
    Ended,
}

/// <summary>A meaningful movement of one or more fingers. Add it to a <see cref="GestureArea"/>.</summary>
public abstract class Gesture : IDisposable
{
    readonly Subject<GestureState> changes = new();

    public GestureState State { get; private set; }
    /// <summary>The centre of all its fingers, on the canvas.</summary>
    public Vector2 Focus { get; protected set; }
    /// <summary>Emits its state when that changes, and in every frame in which it executes.</summary>
    public Observable<GestureState> Changes => changes;

    protected GestureArea Area { get; private set; } = null!;
    protected TimeSpan Now => Area.Host.RealTime.Now;
    /// <summary>Whether it can still be recognised, so that other gestures have to wait.</summary>
    internal virtual bool IsOpen => State is GestureState.Possible or GestureState.Began or GestureState.Executing;

    internal void Begin(GestureArea area) => Area = area;

    /// <summary>Updates the gesture once a frame, with the fingers on the area.</summary>
    internal abstract void Frame(IReadOnlyList<Finger> fingers);

    /// <summary>Called when the fingers were taken over by something else.</summary>
    internal virtual void Cancel()
    {
        if (State is GestureState.Began or GestureState.Executing) Change(GestureState.Ended);
        Change(GestureState.Idle);
    }

    protected void Change(GestureState state)
    {
        if (state == State && state != GestureState.Executing) return;
        State = state;
        if (state != GestureState.Idle) changes.OnNext(state);
    }

    protected float InUnits(float inches) => inches * Area.Host.Touches.UnitsPerInch;

    public void Dispose() => changes.OnCompleted();
}
