using Game.Home;

namespace Game.City;

/// <summary>The view of the garden. It pans and zooms by moving and scaling its node, which lies under a node in the middle of the view.</summary>
public sealed class CityCamera : Component
{
    public const float MinScale = .7f, StartScale = 1.3f;
    /// <summary>
    /// The greatest scale in a small window and in any window, and the pixels per unit beyond which the pictures would be blurred.
    /// </summary>
    const float MaxScaleOfSmallWindow = 3, MaxScaleOfLargeWindow = 1.5f, SharpDensity = 2;

    const float GlideTime = 1.35f, WheelTime = .12f, NudgeTime = .25f, MarksTime = .2f;
    /// <summary>The exponent of the easing: at time t, 1 − (1 − t)⁶ of the way is done.</summary>
    const int GlidePower = 6;
    /// <summary>
    /// The smallest scale of the ring's buttons on the screen, so that a finger can still hit them, and the largest one, so that the ring fits between
    /// the panels.
    /// </summary>
    const float MinUiScale = .86f, MaxUiScale = 1.2f;
    /// <summary>
    /// The free part of the canvas, measured from its lower edge: from the top of the home screen's lower panels to the player's picture.
    /// </summary>
    const float FreeBottom = 500, FreeTop = Canvas.Height - 290;
    /// <summary>The free part beside the canvas in a wide window, where the dock is the only panel.</summary>
    const float FreeBottomBeside = Canvas.Height - FooterPanel.DockEdge, FreeTopBeside = Canvas.Height;

    World world = null!;
    Tween? glide, zooming;
    float aimedScale, markShare = 1;

    /// <summary>The point of the garden in the middle of the view.</summary>
    public Vector2 Middle { get; private set; }

    public float CitySize => Node.Scale.X;

    /// <summary>The scale to which the player can zoom in.</summary>
    public float MaxScale => Math.Clamp(SharpDensity / Host.Painter.PixelsPerUnit, MaxScaleOfLargeWindow, MaxScaleOfSmallWindow);

    /// <summary>The scale of rings and headers in the garden. It is smaller when the garden is zoomed in.</summary>
    public float UiSize => CitySize < StartScale ? Math.Max(1, MinUiScale / CitySize) : Math.Min(.8f, MaxUiScale / CitySize);

    /// <summary>
    /// The scale of the marks above the objects. They keep their size on the screen, but shrink when the garden is zoomed out, as they would hide it.
    /// </summary>
    public float MarkSize => markShare * MathF.Sqrt(Math.Min(1, CitySize / StartScale)) / CitySize;

    /// <summary>The middle of the view stays within these cells.</summary>
    public CellArea Border { get; set; }

    protected override void Build() => world = Node.Add<World>();

    public void Show(Vector2 middle, float scale) => Place(middle, Math.Clamp(scale, MinScale, MaxScale));

    void Place(Vector2 middle, float scale)
    {
        Middle = Border.Clamp(middle);
        Node.Scale = new(scale);
        Node.Position = -Middle * CitySize;
    }

    /// <summary>Moves the garden by a distance on the canvas.</summary>
    public void MoveMap(Vector2 way)
    {
        var wanted = Middle - way / CitySize;
        Place(wanted, CitySize);
        if (CityController.IsTraced) Host.Log.Trace($"Adjust move map {(wanted - Middle) * CitySize}");
    }

    /// <summary>Lets the garden glide on after a fling. The distance is the same at any frame rate.</summary>
    /// <param name="velocity">In canvas units per second.</param>
    public void Acceleration(Vector2 velocity)
    {
        var way = velocity * GlideTime / GlidePower;
        float done = 0;
        Stop();
        glide = Host.Tweens.Start(this, GlideTime, share =>
        {
            MoveMap(way * (share - done));
            done = share;
        }).With(static time => 1 - MathF.Pow(1 - time, GlidePower));
    }

    public void Stop() => glide?.Kill();

    /// <summary>Zooms by a factor around a point of the canvas. Several steps of the wheel in quick succession add up.</summary>
    public void ZoomAt(Vector2 point, float factor)
    {
        aimedScale = Math.Clamp((zooming is { IsDone: false } ? aimedScale : CitySize) * factor, MinScale, MaxScale);
        var offset = Node.Parent!.FromCanvas(point);
        zooming?.Kill();
        zooming = Host.Tweens.Start(this, CitySize, aimedScale, WheelTime, scale => Show(Middle + offset / CitySize - offset / scale, scale));
    }

    public Tween Zoom(float scale, float seconds) => ZoomTo(Math.Clamp(scale, MinScale, MaxScale), seconds);

    /// <summary>Zooms until an area fills the window, even if it is so large that the player could not zoom out as far.</summary>
    public Tween ZoomToFill(CellArea cells, float seconds)
    {
        var reach = Vector2.Max(Vector2.Abs(new Vector2(cells.Left.X, cells.Front.Y) - Middle), Vector2.Abs(new Vector2(cells.Right.X, cells.Back.Y) - Middle));
        var middle = Node.Parent!.CanvasPosition;
        var room = new Vector2(middle.X, Math.Min(middle.Y, Canvas.Height - middle.Y)) + new Vector2(world.Margins.Width, world.Margins.Height);
        return ZoomTo(Math.Min(StartScale, Math.Min(room.X / reach.X, room.Y / reach.Y)), seconds);
    }

    Tween ZoomTo(float scale, float seconds)
    {
        zooming?.Kill();
        return Host.Tweens.Start(this, CitySize, scale, seconds, now => Place(Middle, now)).As("zoom");
    }

    /// <summary>Shows or hides the marks above all objects.</summary>
    public void ShowMarks(bool areShown) => Host.Tweens.Start(this, markShare, areShown ? 1 : 0, MarksTime, share => markShare = share).As("marks");

    public Tween Focus(Vector2 place, float seconds)
    {
        var from = Middle;
        Stop();
        return Host.Tweens.Start(this, seconds, share => Place(Vector2.Lerp(from, place, share), CitySize)).As("focus");
    }

    /// <summary>
    /// Moves the view just enough for a menu below a point of the garden to be completely visible, between the edges of the window and the footer.
    /// </summary>
    /// <param name="room">The menu's size at a scale of 1: to each side of the point, and below it.</param>
    public void MakeRoom(Vector2 place, Vector2 room)
    {
        room *= UiSize * CitySize;
        MakeRoom(place, room.X, below: room.Y, above: 0);
    }

    /// <summary>Moves the view just enough for a point of the garden to have this much free space around it. Returns null if it has it already.</summary>
    public Tween? MakeRoom(Vector2 place, float side, float below, float above)
    {
        var at = Node.ToCanvas(place);
        var wanted = Fit(at, side, below, above);
        return wanted == at ? null : Focus(Middle + (at - wanted) / CitySize, NudgeTime);
    }

    /// <summary>Returns the nearest point of the canvas that has this much free space around it, inside the window and clear of the panels.</summary>
    public Vector2 Fit(Vector2 point, float side, float below, float above)
    {
        float edge = side - world.Margins.Width, x = Math.Clamp(point.X, edge, Canvas.Width - edge);
        bool isBeside = x + side <= 0 || x - side >= Canvas.Width;
        var (bottom, top) = isBeside ? (FreeBottomBeside, FreeTopBeside) : (FreeBottom, FreeTop);
        return new(x, Math.Clamp(point.Y, bottom + below, top - above));
    }
}
