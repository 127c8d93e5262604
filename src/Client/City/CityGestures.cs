using R3;

namespace Game.City;

/// <summary>
/// Gestures on the garden. A tap selects; a drag moves the selected object or, if it starts elsewhere, the view; a pinch or the wheel zooms. Two
/// fingers and the second mouse button always move the view.
/// </summary>
public sealed class CityGestures : Component
{
    /// <summary>The distance in inches from which a finger's movement is a drag and no longer a tap.</summary>
    const float Slop = .1f;

    /// <summary>
    /// For this many seconds, a second click without a pointer movement counts for the object of the first one, whatever is at that point by then: the view
    /// may have moved, and a ring has opened.
    /// </summary>
    internal const float SameSpotTime = 2;

    /// <summary>
    /// It does not wait to see whether a second tap follows. Otherwise every building would react late, and a double click would do nothing.
    /// </summary>
    readonly TapGesture tapGesture = new() { MaxMove = Slop, MaxTapTime = 1 };
    readonly PanGesture dragGesture = new() { Threshold = Slop };
    readonly PinchGesture scaleGesture = new();
    GestureArea area = null!;
    /// <summary>The object that is being dragged, and the distance from the finger to its middle.</summary>
    (CityBase Thing, Vector2 Offset)? held;
    /// <summary>
    /// The same for the object that was last clicked or dropped, and when. The view may have moved since then to make room for its ring, but as long
    /// as the pointer rests, the player still means this object.
    /// </summary>
    (CityBase Thing, Vector2 Offset, TimeSpan At)? latest;

    public bool Enabled { get => area.Active; set => area.Active = value; }

    static CityController City => CityController.Instance;
    static CityCamera Camera => City.Camera;

    protected override void Build()
    {
        area = Node.Add<GestureArea>();
        area.FillsMargins = true;
    }

    protected override void OnCreated()
    {
        area.Add(tapGesture).Changes.Listen(this, TapGestureCallback);
        area.Add(dragGesture).Changes.Listen(this, DragGestureCallback);
        area.Add(scaleGesture).Changes.Listen(this, ScaleGestureCallback);
        NoteSeveralTaps();
    }

    /// <summary>Writes double and triple taps to the log. They do no more than single ones.</summary>
    void NoteSeveralTaps()
    {
        var tripleTapGesture = area.Add(new TapGesture { Taps = 3 });
        var doubleTapGesture = area.Add(new TapGesture { Taps = 2, WaitsFor = tripleTapGesture });
        Listen(tripleTapGesture, () => "You triple tapped the platform specific label!");
        Listen(doubleTapGesture, () => $"Double tapped at {doubleTapGesture.Focus.X}, {doubleTapGesture.Focus.Y}");

        void Listen(TapGesture gesture, Func<string> describe) =>
            gesture.Changes.Where(static state => state == GestureState.Ended).Listen(this, _ => Host.Log.Trace(describe()));
    }

    /// <summary>
    /// Handles a tap. While an arrow forces the player to press a control, taps are ignored, since they could close the ring that the control belongs
    /// to.
    /// </summary>
    void TapGestureCallback(GestureState state)
    {
        if (state != GestureState.Ended) return;
        Host.Log.Trace($"Tapped at {tapGesture.Focus.X}, {tapGesture.Focus.Y}");
        if (ButtonExtension.Target is not null) return;
        if (GetLatest() is { } again && Host.RealTime.Now < again.At + TimeSpan.FromSeconds(SameSpotTime))
        {
            City.Select(again.Thing);
            latest = again with { At = Host.RealTime.Now };
        }
        else
        {
            City.Tap(tapGesture.Focus);
            latest = Reach(tapGesture.Focus);
        }
    }

    /// <summary>Returns the selected object if it is at a point of the canvas.</summary>
    (CityBase Thing, Vector2 Offset, TimeSpan At)? Reach(Vector2 point)
    {
        var place = Camera.Node.FromCanvas(point);
        return City.Selected is { } thing && (thing.Cells.Contains(CellArea.CellAt(place)) || thing.Covers(point) || thing.HasMarkAt(point))
            ? (thing, thing.Cells.Middle - place, Host.RealTime.Now) : null;
    }

    /// <summary>Returns the object that was last clicked or dropped, if it is still selected and the pointer has not moved since then.</summary>
    (CityBase Thing, Vector2 Offset, TimeSpan At)? GetLatest() =>
        latest is { } known && known.Thing == City.Selected && Host.Touches.Fingers is [var finger] && finger.RestedSince <= known.At ? latest : null;

    void ScaleGestureCallback(GestureState state)
    {
        if (state != GestureState.Executing) return;
        if (CityController.IsTraced) Host.Log.Trace($"Scaled: {scaleGesture.Scale}, Focus: {scaleGesture.Focus.X}, {scaleGesture.Focus.Y}");
        Camera.ZoomAt(scaleGesture.Focus, scaleGesture.Scale);
    }

    void DragGestureCallback(GestureState state)
    {
        switch (state)
        {
            case GestureState.Possible:
                Camera.Stop();
                break;
            case GestureState.Began:
                Host.Log.Trace($"Drag press began: {dragGesture.Focus.X}, {dragGesture.Focus.Y}");
                held = Grab(dragGesture.Start);
                held?.Thing.StartMove();
                Drag(dragGesture.Focus - dragGesture.Start);
                break;
            case GestureState.Executing:
                if (CityController.IsTraced) TraceDrag();
                Drag(dragGesture.Delta);
                break;
            case GestureState.Ended:
                Host.Log.Trace($"Drag press end: {dragGesture.Focus.X}, {dragGesture.Focus.Y}, delta: {dragGesture.Delta.X}, {dragGesture.Delta.Y}");
                if (held is null) Camera.Acceleration(dragGesture.Velocity);
                if (held is var (dropped, offset))
                {
                    latest = (dropped, offset, Host.RealTime.Now);
                    dropped.Alive?.EndMove();
                }
                held = null;
                break;
        }
    }

    void TraceDrag()
    {
        Vector2 at = dragGesture.Focus, by = dragGesture.Delta;
        Host.Log.Trace($"Drag press moved: {at.X}, {at.Y}");
        if (Host.Touches.Fingers.Count > 1) Host.Log.Trace($"Panned, Location: {at.X}, {at.Y}, Delta: {by.X}, {by.Y}");
    }

    /// <summary>
    /// Returns the selected object if the finger is on it. An object that is still being moved can be grabbed from anywhere, and jumps to the finger.
    /// </summary>
    (CityBase Thing, Vector2 Offset)? Grab(Vector2 point)
    {
        if (City.Selected is not { IsMovable: true } thing || Host.Touches.Fingers is not [{ Weight: 1 }]) return null;
        if ((GetLatest() ?? Reach(point)) is { } reached) return (thing, reached.Offset);
        return thing.IsMove ? (thing, Vector2.Zero) : null;
    }

    void Drag(Vector2 way)
    {
        if (held is not var (thing, offset)) Camera.MoveMap(way);
        else thing.Alive?.SetMovingCell(thing.Cells.MovedTo(Camera.Node.FromCanvas(dragGesture.Focus) + offset, Camera.Border));
    }
}
