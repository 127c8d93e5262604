using R3;

namespace Tavix.Engine;

/// <summary>A button that can also be held. Once somebody listens to long presses, a press that was long is no click.</summary>
public class HoldingButton : Button
{
    Subject<Button>? longPresses, longReleases;
    /// <summary>When the press gets long, unless the finger slips off before.</summary>
    TimeSpan? longAt;
    bool wasLong;

    /// <summary>A finger has stayed here for <see cref="LongPressDuration"/>.</summary>
    public Observable<Button> LongPresses
    {
        get
        {
            IsWired = true;
            return longPresses ??= new();
        }
    }

    /// <summary>The finger of a long press has left, wherever it was by then.</summary>
    public Observable<Button> LongReleases => longReleases ??= new();
    /// <summary>In seconds of real time.</summary>
    public float LongPressDuration { get; set; } = .75f;
    /// <summary>A long press is no click, even though nobody listens to long presses.</summary>
    public bool HasOnlyShortClicks { get; set; }

    protected internal override void OnPressed(Finger finger)
    {
        base.OnPressed(finger);
        if (finger == Holder && Host.Touches.Only is null) longAt = Host.RealTime.Now + TimeSpan.FromSeconds(LongPressDuration);
    }

    protected internal override void OnMoved(Finger finger)
    {
        base.OnMoved(finger);
        if (!IsPressed) longAt = null;
    }

    protected override void OnFrame()
    {
        if (longPresses is null && !HasOnlyShortClicks || longAt is not { } at || Host.RealTime.Now < at) return;
        longAt = null;
        wasLong = true;
        longPresses?.OnNext(this);
    }

    protected override void OnLetGo(bool inside)
    {
        bool ends = wasLong;
        longAt = null;
        wasLong = false;
        if (ends) longReleases?.OnNext(this);
        else base.OnLetGo(inside);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        longPresses?.OnCompleted();
        longReleases?.OnCompleted();
    }
}
