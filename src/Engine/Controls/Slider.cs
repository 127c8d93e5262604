using System.Numerics;
using R3;

namespace Tavix.Engine;

/// <summary>
/// Selects a number from a range, by dragging or by a tap on the track. The track is its node, from left to right or from the bottom up.
/// </summary>
public class Slider : Control
{
    readonly Subject<float> changes = new(), releases = new();
    float value, before;
    bool isDragged;

    /// <summary>Sets both ends and the value at once, and notifies listeners at most once.</summary>
    public void Set(float min, float max, float value)
    {
        Min = min;
        Max = Math.Max(min, max);
        OnChanged();
        Value = value;
    }

    public float Min { get; private set; }
    public float Max { get; private set; } = 1;
    public bool WholeSteps { get; set; }
    public bool IsVertical { get; set; }
    /// <summary>The distance between the ends of the range and those of its node: half a handle, so that the handle stays inside.</summary>
    public float Inset { get; set; }

    /// <summary>The value, limited to the range. Listeners are notified of every change, also of one by code.</summary>
    public float Value
    {
        get => value;
        set
        {
            if (Move(value)) changes.OnNext(this.value);
        }
    }

    /// <summary>The value's place in the range, from 0 to 1, for the display.</summary>
    public float Fraction => Max > Min ? (value - Min) / (Max - Min) : 0;

    public Observable<float> Changes => changes;
    /// <summary>Emits the value when the finger is lifted.</summary>
    public Observable<float> Releases => releases;

    bool Move(float to)
    {
        to = Math.Clamp(WholeSteps ? MathF.Round(to) : to, Min, Max);
        if (to == value) return false;
        value = to;
        OnChanged();
        return true;
    }

    protected internal override void OnPressed(Finger finger)
    {
        base.OnPressed(finger);
        if (finger != Holder) return;
        before = value;
        Follow(finger);
    }

    protected internal override void OnMoved(Finger finger)
    {
        base.OnMoved(finger);
        if (finger == Holder) Follow(finger);
    }

    protected internal override bool TakesDrag(Finger finger)
    {
        var way = Vector2.Abs(finger.At - finger.Start);
        return IsVertical ? way.Y >= way.X : way.X >= way.Y;
    }

    protected internal override void OnDragBegan(Finger finger) => isDragged = true;

    protected internal override void OnDragEnded(Finger finger)
    {
        if (finger.Phase == TouchPhase.Canceled) isDragged = false;
    }

    /// <summary>The value is restored if the finger turns out to scroll the view around the slider, or if the player leaves the window.</summary>
    protected override void OnPressEnded(bool inside)
    {
        if (inside || isDragged) releases.OnNext(value);
        else Value = before;
        isDragged = false;
    }

    void Follow(Finger finger)
    {
        var at = Node.FromCanvas(finger.At) + Node.Pivot * Node.Size;
        float way = IsVertical ? at.Y : at.X, length = (IsVertical ? Node.Size.Y : Node.Size.X) - 2 * Inset;
        if (length > 0) Value = Min + Math.Clamp((way - Inset) / length, 0, 1) * (Max - Min);
    }

    protected override void OnDestroyed()
    {
        changes.OnCompleted();
        releases.OnCompleted();
    }
}
