using Art;
using static Art.Ink;

namespace Game.Gacha;

/// <summary>
/// The figure of the show: the sky, the mirror and the star seed, with a clip for each step. Positions in its world are relative to the middle of the
/// glass, with y up, in units of the near view. The far view shows it at half that size.
/// </summary>
sealed partial class MirrorFigure : Component
{
    /// <summary>The bones to which effects can be attached.</summary>
    public const string Ball = "g_ball1", Glass = "glass";
    public const string EffectEvent = "VFX", SoundEvent = "SE";

    const float FarScale = .5f, FarY = 1370, NearY = 900, Ground = 1560, SeedSize = 300;

    static readonly Vector2 SeedRest = new(0, -100);

    Node world = null!, moon = null!, clouds = null!, ball = null!, glass = null!, petals = null!, arc = null!, glare = null!, confetti = null!;
    Fill mood = null!, shade = null!, flash = null!;
    Mirror mirror = null!;
    Sketch seed = null!, halo = null!;
    TurningRays rays = null!;
    Vector2 cloudsRest, moonRest;

    public Timeline Timeline { get; private set; } = null!;

    protected override void Build()
    {
        BuildSky();
        shade = AddVeil("Shade", Look.Night);
        world = Node.Add("World");
        rays = world.Add("Rays").Add<TurningRays>();
        mirror = world.Add("Mirror").Add<Mirror>();
        glare = AddWide(world.Add("Glare").At(0, 0, 900, 900), new Glow(Look.White));
        petals = world.Add("Petals");
        for (int i = 0; i < 10; i++) petals.Add("Petal").At(0, 0, 34 + i % 3 * 8, 34 + i % 3 * 8).AddSketch(new Petal(Hex("ffc0dc")));
        BuildComets();
        ball = world.Add(Ball);
        halo = ball.Add("Halo").At(0, 0, 620, 620).AddSketch(new Glow(Look.White));
        seed = ball.Add("Seed").At(0, 0, SeedSize, SeedSize).AddSketch(new Seed());
        halo.Overflows = seed.Overflows = true;
        mirror.Body.IsZoomed = halo.IsZoomed = true;
        glass = world.Add(Glass);
        glass.Scale = new(1.7f);
        confetti = world.Add("Confetti");
        flash = AddVeil("Flash", Look.White);

        Timeline = Node.Add<Timeline>();
        AddIntros();
        AddWait();
        AddBursts();
        Timeline.Events.Listen(this, OnEvent);
    }

    void BuildSky()
    {
        Node.Add("Sky").FromTop(0, 0, Canvas.Width, Ground + 200).AddRepeatedBackdrop(new EveningSky());
        mood = AddVeil("Mood", SKColors.Transparent);
        Twinkle.Scatter(Node, (120, 170, 50), (620, 120, 40), (930, 330, 64), (480, 330, 36), (90, 700, 44), (990, 760, 40));
        moon = AddWide(Node.Add("Moon").At(190, 330, 420, 420), new Moon());
        moonRest = moon.Position;
        arc = AddWide(Node.Add("Rainbow").At(Canvas.Width / 2, Ground - 60, 1300, 1300), new RainbowArc());
        clouds = CloudFloor.AddTo(Node, Ground);
        cloudsRest = clouds.Position;
    }

    Fill AddVeil(string name, SKColor color) => Node.Add(name).CoverCanvas().AddBackdrop(color);

    /// <summary>Adds a drawing that is also visible beside the canvas in a wide window.</summary>
    static Node AddWide(Node node, Drawing drawing)
    {
        var sketch = node.AddSketch(drawing);
        sketch.Overflows = true;
        return node;
    }

    protected override void OnDisabled() => confetti.DestroyChildren();

    /// <summary>Returns a bone. Without a name, it is the root.</summary>
    public Node Bone(string name) => name switch { Ball => ball, Glass => glass, _ => world };

    /// <summary>
    /// Shows the first moment of a clip. Everything that the clip does not move is reset, except for the sky, which stays as the last intro has left
    /// it.
    /// </summary>
    public void Pose(string clip)
    {
        foreach (var comet in comets) comet.Way = 0;
        shade.Node.Alpha = flash.Node.Alpha = glare.Alpha = mirror.Light.Node.Alpha = rays.Strength = seed.Flash = seed.Node.Turn = 0;
        ball.Scale = halo.Node.Scale = seed.Node.Scale = Vector2.One;
        ball.Position = SeedRest;
        foreach (var star in mirror.RimStars) Light(star, 0);
        Zoom(1);
        Circle(turn: 0, radius: 1);
        Timeline.Play(clip, speed: 0);
    }

    /// <summary>
    /// Moves the camera: 0 is the far view, 1 the near one, and higher values lead into the glass. The sky moves less than the foreground.
    /// </summary>
    void Zoom(float near)
    {
        float way = Math.Min(near, 1);
        world.At(Canvas.Width / 2, float.Lerp(FarY, NearY, way));
        world.Scale = new(float.Lerp(FarScale, 1, near));
        clouds.Position = cloudsRest + new Vector2(0, 130 * way);
        moon.Position = moonRest + new Vector2(-30, 90) * way;
        arc.At(Canvas.Width / 2, float.Lerp(Ground - 60, NearY + 60, way));
    }

    /// <summary>Places the petals on a ring inside the glass.</summary>
    /// <param name="turn">1 is a full turn.</param>
    /// <param name="radius">At 0, the petals have disappeared into the seed.</param>
    void Circle(float turn, float radius)
    {
        for (int i = 0; i < petals.Children.Count; i++)
        {
            float angle = (turn + (float)i / petals.Children.Count) * MathF.Tau;
            var petal = petals.Children[i];
            petal.Position = Vector2.Lerp(SeedRest, new(MathF.Sin(angle) * 200, MathF.Cos(angle) * 262), radius);
            petal.Turn = -2 * float.RadiansToDegrees(angle);
            petal.Scale = new(radius);
        }
    }

    static void Light(Sketch star, float strength)
    {
        star.Flash = strength * .3f;
        star.Node.Scale = new(1 + strength * .35f);
    }

    sealed record Seed : Drawing
    {
        public override float Margin => 30;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            ink.At(width / 2, height / 2, () =>
            {
                ink.Shape(Oval(0, 0, 50, 50), Hex("ffe27a"), 4, 9, 4);
                ink.Fill(Oval(-20, -24, 13, 8), Look.White.WithAlpha(220));
                ink.At(2, 4, () => Things.Star(ink), 1.2f);
                ink.Shape(Path("M0,-48 C-10,-74 -38,-78 -52,-66 C-44,-50 -22,-42 0,-48Z"), Hex("8fdc5a"), 4, 5);
                ink.Shape(Path("M0,-48 C2,-76 28,-86 46,-76 C42,-56 22,-44 0,-48Z"), Hex("6cc84e"), 4, 5);
            }, 1.9f);
        }
    }

    sealed record Moon : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            ink.Glow(width / 2, height / 2, width / 2, Hex("fff6d8").WithAlpha(110), add: false);
            using var sickle = Oval(width / 2, height / 2, 92, 92).Op(Oval(width / 2 + 36, height / 2 - 22, 78, 78), SKPathOp.Difference);
            ink.Shape(sickle, Hex("fff3c8"), 0, 8, 0);
        }
    }

    sealed record RainbowArc : Drawing
    {
        const float Band = 34;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            foreach (var (i, color) in StarColors.Rainbow.Index())
            {
                float radius = width / 2 - (i + .5f) * Band;
                new Ink(canvas).Stroke(Oval(width / 2, height / 2, radius, radius), color.WithAlpha(215), Band);
            }
        }
    }
}
