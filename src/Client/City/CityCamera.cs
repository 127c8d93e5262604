namespace Game.City;

/// <summary>The view of the garden. It pans and zooms by moving and scaling its node, whose parent is the middle of the view.</summary>
public sealed class CityCamera : Component
{
    public const float MinScale = .7f, MaxScale = 1.5f, StartScale = 1.3f;

    const float GlideTime = 1.35f, WheelTime = .12f, NudgeTime = .25f;
    /// <summary>A fling loses its speed with the fifth power of the time that is left, so its way goes with the sixth.</summary>
    const int GlidePower = 6;
    /// <summary>The buttons of a ring are never drawn at less of their size than this, so that a finger finds them.</summary>
    const float SmallestUi = .86f;
    /// <summary>On the canvas, from its lower edge: where the home screen's lower panels end, and where the player's picture begins.</summary>
    const float FreeBottom = 500, FreeTop = Canvas.Height - 290;

    World world = null!;
    Tween? glide, zooming;
    float aimedScale;

    /// <summary>The place of the garden that lies in the middle of the view.</summary>
    public Vector2 Middle { get; private set; }

    public float CitySize => Node.Scale.X;

    /// <summary>The scale of rings and headers in the garden: smaller when it is seen from near.</summary>
    public float UiSize => CitySize < StartScale ? Math.Max(1, SmallestUi / CitySize) : .8f;

    /// <summary>The middle of the view stays in these cells.</summary>
    public CellArea Border { get; set; }

    protected override void Build() => world = Node.Add<World>();

    public void Show(Vector2 middle, float scale)
    {
        Middle = Border.Clamp(middle);
        Node.Scale = new(Math.Clamp(scale, MinScale, MaxScale));
        Node.Position = -Middle * CitySize;
    }

    /// <summary>Moves the garden by a way on the canvas.</summary>
    public void MoveMap(Vector2 way)
    {
        var wanted = Middle - way / CitySize;
        Show(wanted, CitySize);
        if (CityController.IsTraced) Host.Log.Trace($"Adjust move map {(wanted - Middle) * CitySize}");
    }

    /// <summary>Lets the garden glide on after a fling, equally far at any frame rate.</summary>
    /// <param name="velocity">In units of the canvas a second.</param>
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

    /// <summary>Zooms by a factor, and keeps what lies at a point of the canvas there. Steps of the wheel that follow each other add up.</summary>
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

    /// <summary>Moves just so far that what opens below a place of the garden is neither cut by the window nor covered by the footer.</summary>
    /// <param name="room">What that takes to each side of the place and below it, at its usual size.</param>
    public void MakeRoom(Vector2 place, Vector2 room)
    {
        room *= UiSize * CitySize;
        var at = Node.ToCanvas(place);
        var wanted = Fit(at, room.X, below: room.Y, above: 0);
        if (wanted != at) Focus(Middle + (at - wanted) / CitySize, NudgeTime);
    }

    /// <summary>The nearest point of the canvas around which so much room is neither cut by the window nor covered by the panels.</summary>
    public Vector2 Fit(Vector2 point, float side, float below, float above)
    {
        side -= world.Margins.Width;
        return new(Math.Clamp(point.X, side, Canvas.Width - side), Math.Clamp(point.Y, FreeBottom + below, FreeTop - above));
    }
}
