namespace Tavix.Engine;

/// <summary>
/// Something that the player works with a finger. It knows what state it is in; its looks are up to those who derive from it,
/// or to nodes that they hang on it.
/// </summary>
public abstract class Control : TouchArea
{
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

    /// <summary>The finger that came down on it first. Others change nothing.</summary>
    protected Finger? Holder { get; private set; }

    /// <summary>Whether there is such a finger, also one that has slid off.</summary>
    public bool IsHeld => Holder is not null;

    /// <summary>Whether that finger is on it.</summary>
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

    protected internal override bool Reacts => Interactable && base.Reacts;

    /// <summary>Its looks may have to change: it was pressed, let go, switched or set.</summary>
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
        if (finger == Holder) LetGo(inside && Reacts);
    }

    protected override void OnDisabled()
    {
        if (Holder is not null) LetGo(false);
    }

    void LetGo(bool inside)
    {
        Holder = null;
        IsPressed = false;
        OnLetGo(inside);
    }

    /// <summary>The finger left, or was taken away from it.</summary>
    /// <param name="inside">Whether it left here, as one that means to click does.</param>
    protected virtual void OnLetGo(bool inside) { }
}
