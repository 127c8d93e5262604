namespace Tavix.Engine;

/// <summary>Something that the player operates with a finger. This class keeps its state; derived classes or attached nodes show it.</summary>
public abstract class Control : TouchArea
{
    TimeSpan ignoresFrom, ignoresUntil;
    bool ignoresUntilMove;

    /// <summary>Whether it can be used. See <see cref="Node.Interactable"/> for a whole group.</summary>
    public bool Interactable
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            OnChanged();
        }
    } = true;

    /// <summary>The finger that pressed it first. Further fingers have no effect.</summary>
    protected Finger? Holder { get; private set; }

    /// <summary>Whether a finger holds it, even if that has moved off since.</summary>
    public bool IsHeld => Holder is not null;

    /// <summary>Whether the finger that holds it is over it.</summary>
    public bool IsPressed
    {
        get;
        private set
        {
            if (value == field) return;
            field = value;
            OnChanged();
        }
    }

    protected internal override bool Reacts => Interactable && !IgnoresClicks && base.Reacts;

    /// <summary>Whether clicks are ignored for now, because the player could not see yet what they would do.</summary>
    bool IgnoresClicks => Host.RealTime.Now < ignoresUntil && !(ignoresUntilMove && Host.Touches.MovedAt > ignoresFrom);

    /// <summary>
    /// Ignores clicks for some seconds without a change of its look, for a control that appears where the player may just be clicking something else.
    /// </summary>
    /// <param name="untilMove">Whether this ends as soon as the pointer moves.</param>
    public void IgnoreClicks(float seconds, bool untilMove = false)
    {
        ignoresFrom = Host.RealTime.Now;
        ignoresUntil = ignoresFrom + TimeSpan.FromSeconds(seconds);
        ignoresUntilMove = untilMove;
    }

    /// <summary>
    /// Ignores clicks until the pointer moves, or for a moment. The control appears where the player may just be clicking, and the second half of a double
    /// click would do what the player has not read yet.
    /// </summary>
    public void IgnoreHastyClicks(float seconds = 1) => IgnoreClicks(seconds, untilMove: true);

    /// <summary>Called when its appearance may have to change: it was pressed, released, enabled or set.</summary>
    protected virtual void OnChanged() { }

    protected internal override void OnPressed(Finger finger)
    {
        if (Holder is not null) return;
        Holder = finger;
        IsPressed = true;
    }

    protected internal override void OnMoved(Finger finger)
    {
        if (finger == Holder) IsPressed = HitTest(finger.At);
    }

    protected internal override void OnReleased(Finger finger, bool inside)
    {
        if (finger == Holder) EndPress(inside && Reacts);
    }

    protected override void OnDisabled()
    {
        if (Holder is not null) EndPress(false);
    }

    void EndPress(bool inside)
    {
        Holder = null;
        IsPressed = false;
        OnPressEnded(inside);
    }

    /// <summary>Called when the finger was lifted, or was taken over by something else.</summary>
    /// <param name="inside">Whether the finger was lifted over this control, which is a click.</param>
    protected virtual void OnPressEnded(bool inside) { }
}
