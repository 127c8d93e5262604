using System.Numerics;
using R3;

namespace Tavix.Engine;

public enum GestureState
{
    /// <summary>Nothing happens, or it is too late for this gesture.</summary>
    Idle,
    /// <summary>A finger came down; it may become this gesture.</summary>
    Possible,
    Began,
    Executing,
    Ended,
}

/// <summary>A movement of one or more fingers that has a meaning. Add it to a <see cref="GestureArea"/>.</summary>
public abstract class Gesture : IDisposable
{
    readonly Subject<GestureState> changes = new();

    public GestureState State { get; private set; }
    /// <summary>The middle of all its fingers, on the canvas.</summary>
    public Vector2 Focus { get; protected set; }
    /// <summary>Its state, whenever that changes, and in every frame in which it executes.</summary>
    public Observable<GestureState> Changes => changes;

    protected GestureArea Area { get; private set; } = null!;
    protected TimeSpan Now => Area.Host.RealTime.Now;
    /// <summary>Whether it still may become something, so that others have to wait.</summary>
    internal virtual bool IsOpen => State is GestureState.Possible or GestureState.Began or GestureState.Executing;

    internal void Begin(GestureArea area) => Area = area;

    /// <summary>Looks at the fingers of the area once a frame.</summary>
    internal abstract void Frame(IReadOnlyList<Finger> fingers);

    /// <summary>The fingers were taken away.</summary>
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
