using System.Numerics;

namespace Tavix.Engine;

/// <summary>
/// Recognises gestures on its node. Buttons below the node still click, but a drag that begins on them counts as a gesture. The wheel pinches, and
/// the second mouse button moves like two fingers. Switch it off with <see cref="Component.Active"/>.
/// </summary>
public sealed class GestureArea : TouchArea
{
    readonly List<Finger> fingers = [];
    readonly List<Gesture> gestures = [];

    public T Add<T>(T gesture) where T : Gesture
    {
        gesture.Begin(this);
        gestures.Add(gesture);
        Keep(gesture);
        return gesture;
    }

    internal override bool TakesSeveral => gestures.Exists(static gesture => gesture is PinchGesture);

    protected internal override bool TakesPress(Finger finger) => finger.Weight > 1;
    protected internal override void OnPressed(Finger finger) => fingers.Add(finger);
    protected internal override void OnReleased(Finger finger, bool inside) => Release(finger);

    protected internal override bool TakesDrag(Finger finger) => true;

    protected internal override void OnDragBegan(Finger finger)
    {
        if (!fingers.Contains(finger)) fingers.Add(finger);
    }

    protected internal override void OnDragEnded(Finger finger) => Release(finger);

    /// <summary>
    /// Ends all gestures when a finger was taken over by something else. Gestures notice a lifted finger by themselves in this frame.
    /// </summary>
    void Release(Finger finger)
    {
        if (finger.Phase != TouchPhase.Ended) Cancel();
    }

    protected internal override bool OnWheel(Vector2 at, float steps)
    {
        bool pinches = false;
        foreach (var gesture in gestures)
            if (gesture is PinchGesture pinch) pinches |= pinch.Turn(at, steps);
        return pinches;
    }

    protected override void OnFrame()
    {
        for (int i = 0; i < gestures.Count; i++) gestures[i].Frame(fingers);
        fingers.RemoveAll(static f => f.HasEnded);
    }

    protected override void OnDisabled() => Cancel();

    void Cancel()
    {
        fingers.Clear();
        for (int i = 0; i < gestures.Count; i++) gestures[i].Cancel();
    }
}
