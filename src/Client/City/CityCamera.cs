namespace Game.City;

/// <summary>The view of the garden. It pans and zooms by moving and scaling its node, which lies under a node in the middle of the view.</summary>
public sealed class CityCamera : Component
{
    public const float MinScale = .7f, MaxScale = 1.5f, StartScale = 1.3f;

    const float GlideTime = 1.35f, WheelTime = .12f, NudgeTime = .25f;
    /// <summary>The power of the remaining time to which the distance left is proportional. The speed thus falls with the fifth power.</summary>
    const int GlidePower = 6;
    /// <summary>The smallest scale of the ring's buttons on the screen, so that a finger can still hit them.</summary>
    const float SmallestUi = .86f;
    /// <summary>
    /// The free part of the canvas, measured from its lower edge: from the top of the home screen's lower panels to the player's picture.
    /// </summary>
    const float FreeBottom = 500, FreeTop = Canvas.Height - 290;

    World world = null!;
    Tween? glide, zooming;
    float aimedScale;

    /// <summary>The point of the garden in the middle of the view.</summary>
    public Vector2 Middle { get; private set; }

    public float CitySize => Node.Scale.X;

    /// <summary>The scale of rings and headers in the garden. It is smaller when the garden is zoomed in.</summary>
    public float UiSize => CitySize < StartScale ? Math.Max(1, SmallestUi / CitySize) : .8f;

    /// <summary>The middle of the view stays within these cells.</summary>
    public CellArea Border { get; set; }

    protected override void Build() => world = Node.Add<World>();

    public void Show(Vector2 middle, float scale)
    {
        Middle = Border.Clamp(middle);
        Node.Scale = new(Math.Clamp(scale, MinScale, MaxScale));
        Node.Position = -Middle * CitySize;
    }

    /// <summary>Moves the garden by a distance on the canvas.</summary>
    public void MoveMap(Vector2 way)
    {
        var wanted = Middle - way / CitySize;
        Show(wanted, CitySize);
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

    public Tween Zoom(float scale, float seconds)
    {
        zooming?.Kill();
        return Host.Tweens.Start(this, CitySize, Math.Clamp(scale, MinScale, MaxScale), seconds, now => Show(Middle, now)).As("zoom");
    }

    public Tween Focus(Vector2 place, float seconds)
    {
        var from = Middle;
        Stop();
        return Host.Tweens.Start(this, seconds, share => Show(Vector2.Lerp(from, place, share), CitySize)).As("focus");
    }

    /// <summary>
    /// Moves the view just enough for a menu below a point of the garden to be completely visible, between the edges of the window and the footer.
    /// </summary>
    /// <param name="room">The menu's size at a scale of 1: to each side of the point, and below it.</param>
    public void MakeRoom(Vector2 place, Vector2 room)
    {
        room *= UiSize * CitySize;
        var at = Node.ToCanvas(place);
        var wanted = Fit(at, room.X, below: room.Y, above: 0);
        if (wanted != at) Focus(Middle + (at - wanted) / CitySize, NudgeTime);
    }

    /// <summary>Returns the nearest point of the canvas that has this much free space around it, inside the window and clear of the panels.</summary>
    public Vector2 Fit(Vector2 point, float side, float below, float above)
    {
        side -= world.Margins.Width;
        return new(Math.Clamp(point.X, side, Canvas.Width - side), Math.Clamp(point.Y, FreeBottom + below, FreeTop - above));
    }
}
