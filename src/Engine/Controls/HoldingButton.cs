using R3;

namespace Tavix.Engine;

/// <summary>A button that can also be held. As soon as it has listeners for long presses, a long press no longer clicks.</summary>
public class HoldingButton : Button
{
    Subject<Button>? longPresses, longReleases;
    /// <summary>When the press becomes a long one, unless the finger moves off before.</summary>
    TimeSpan? longAt;
    bool wasLong;

    /// <summary>Emits when a finger has stayed on the button for <see cref="LongPressDuration"/>.</summary>
    public Observable<Button> LongPresses
    {
        get
        {
            IsWired = true;
            return longPresses ??= new();
        }
    }

    /// <summary>Emits when the finger of a long press is lifted, wherever it is.</summary>
    public Observable<Button> LongReleases => longReleases ??= new();
    /// <summary>In seconds of real time.</summary>
    public float LongPressDuration { get; set; } = .75f;
    /// <summary>Makes a long press no click even without listeners for long presses.</summary>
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

    protected override void OnPressEnded(bool inside)
    {
        bool ends = wasLong;
        longAt = null;
        wasLong = false;
        if (ends) longReleases?.OnNext(this);
        else base.OnPressEnded(inside);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        longPresses?.OnCompleted();
        longReleases?.OnCompleted();
    }
}
