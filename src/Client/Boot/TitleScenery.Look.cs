using Art;
using static Art.Ink;
using Picture = Tavix.Engine.Picture;

namespace Game.Boot;

partial class TitleScenery
{
    /// <summary>The width of the whole scenery. It extends beyond both sides of the canvas for the widest windows.</summary>
    const float Width = 4800;
    const float Middle = Canvas.Width / 2f, LandTop = 820, SunY = 700;
    /// <summary>Below this height, the land hides the sky.</summary>
    const float Horizon = 1140;

    static readonly (float X, float Y, float Size)[] CloudPlaces =
    [
        (120, 640, 70), (960, 590, 84), (60, 980, 90), (1030, 1010, 80), (300, 90, 46), (840, 70, 54), (-330, 300, 62), (-720, 700, 96), (-1080, 170, 50),
        (-1480, 540, 78), (1440, 260, 66), (1760, 720, 92), (2130, 130, 52), (2540, 480, 74), (180, -230, 60), (900, -420, 72), (-600, -300, 54),
    ];

    /// <summary>The heroes and their places, from the back to the front.</summary>
    static readonly (int Id, float X, float Y, float Scale)[] HeroPlaces =
    [
        (10002, 352, 1404, 1.58f), (10006, 716, 1384, 1.66f), (10001, 170, 1684, 1.76f), (10005, 880, 1680, 1.66f), (11001, 494, 1752, 1.86f),
    ];

    readonly List<(Node Node, float Size)> clouds = [];
    readonly List<FigureView> heroes = [];
    Node rays = null!, garden = null!, name = null!, flower = null!, sprout = null!;

    protected override void Build()
    {
        Node.Add("Sky").CoverCanvas().AddBackdrop(new SunnySky());
        AddRays();
        foreach (var (x, y, size) in CloudPlaces) AddCloud(x, y, size);
        garden = AddPicture(Node, "Garden", Middle, 826);
        AddLand();
        foreach (var (id, x, y, scale) in HeroPlaces)
        {
            var hero = Node.Add($"Hero{id}").At(x, y, 0, 0).Add<FigureView>();
            hero.Node.Scale = new(scale);
            hero.Overflows = true;
            hero.Speed = .85f + .06f * heroes.Count; // so that they do not breathe in step
            hero.Show(AssetAddress.CharacterModel(id));
            heroes.Add(hero);
        }
        name = Node.Add("Logo").At(Middle, 330, 0, 0);
        AddPicture(name, "Name", 0, 0);
        flower = AddPicture(name, "Flower", 163, -183);
        sprout = AddPicture(name, "Sprout", -286, -156);
    }

    static Node AddPicture(Node parent, string name, float x, float y)
    {
        var picture = parent.Add(name).At(x, y, 0, 0).Add<Picture>();
        picture.Node.Add<AssetSlot<Sprite>>().Load([$"Title/{name}"], sprite =>
        {
            picture.Sprite = sprite;
            picture.SetNativeSize();
        });
        return picture.Node;
    }

    /// <summary>Adds the sun's rays. The mask keeps the part behind the land from being drawn.</summary>
    void AddRays()
    {
        var above = Node.Add("AboveLand").FromTop(Middle - Width / 2, Horizon - Width, Width, Width);
        above.Mask = new Mask();
        rays = above.Add("Rays").At(Width / 2, Width - Horizon + SunY, 2 * Rays.Radius, 2 * Rays.Radius);
        rays.Add<Rays>().Overflows = true;
    }

    void AddCloud(float x, float y, float size)
    {
        var cloud = Node.Add("Cloud").At(x, y, 5 * size, 3 * size).AddSketch(new Cloud());
        cloud.Overflows = true;
        clouds.Add((cloud.Node, size));
    }

    /// <summary>
    /// Adds the land, which also fills the margins at the sides and below. The mask keeps the transparent upper edge of the drawing from being
    /// stretched over the sky.
    /// </summary>
    void AddLand()
    {
        var below = Node.Add("Land").FromTop(Middle - 2 * Width, LandTop, 4 * Width, 2 * Width);
        below.Mask = new Mask();
        below.Add("Drawing").FromTop(1.5f * Width, 0, Width, Canvas.Height - LandTop).AddBackdrop(new Land());
    }

    sealed record SunnySky() : Sky(Hex("3f8fe8"), Hex("7fcdf6"), Hex("ffe9c0"), Hex("ffc9a0"))
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            base.Draw(canvas, width, height);
            new Ink(canvas).Glow(width / 2, 760, width / 2, Hex("fff6cc").WithAlpha(190), add: false);
        }
    }

    /// <summary>The sun's rays. They are drawn as shapes in every frame, which is faster than rotating an image of their size.</summary>
    sealed class Rays : Visual
    {
        public const float Radius = 1500;
        const float EvenRadius = Radius * Scenery.EvenLight;
        const int Count = 16;

        static readonly SKColor Light = SKColors.White.WithAlpha(42);

        readonly SKPath inner = Scenery.Rays(0, 0, EvenRadius, Count), outer = Scenery.Rays(0, 0, Radius, Count, hole: EvenRadius);
        readonly SKPaint even = new() { Color = Light }, fading = new() { Shader = Scenery.RayLight(0, 0, Radius, Light) };

        /// <summary>Most of the visible part has a single colour, which is many times faster to draw than a gradient.</summary>
        protected override void Draw(Painter painter)
        {
            var canvas = painter.Open();
            canvas.DrawPath(inner, even);
            canvas.DrawPath(outer, fading);
        }
    }

    sealed record Cloud : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height) =>
            Fx.Cloud(new Ink(canvas), width / 2, height / 2, width / 5, SKColors.White.WithAlpha(225));
    }

    /// <summary>The bank of clouds below the garden, and the hills in front of it.</summary>
    sealed record Land : Drawing
    {
        /// <summary>The left half of the bank, up to its middle.</summary>
        static readonly Puff[] Puffs =
        [
            new(-1840, 1130, 150), new(-1610, 1080, 140), new(-1400, 1130, 120), new(-1200, 1060, 150), new(-990, 1110, 125),
            new(-790, 1050, 140), new(-580, 1090, 120), new(-400, 1040, 130), new(-210, 990, 140), new(-20, 1010, 130),
            new(120, 1040, 120), new(250, 1090, 110), new(390, 1120, 110), new(540, 1130, 120),
        ];

        static readonly (float X, float Y, float Scale, string Leaf)[] Trees =
        [
            (-1500, 1470, 2.6f, "ffb85a"), (-1020, 1400, 2.4f, "58b25a"), (-860, 1440, 3, "ff9fb8"), (-1250, 1690, 4, "58b25a"),
            (-330, 1590, 3.8f, "ff9fb8"), (-560, 1700, 4.4f, "58b25a"), (1950, 1410, 2.6f, "ff9fb8"), (2110, 1440, 3, "58b25a"),
            (2620, 1480, 2.6f, "ff9fb8"), (1400, 1580, 3.8f, "58b25a"), (1640, 1710, 4.4f, "ffb85a"), (2330, 1700, 4, "ff9fb8"),
        ];

        static readonly (float X, float Y)[] Flowers =
        [
            (50, 1470), (1026, 1452), (60, 1730), (1018, 1724), (-180, 1800), (-420, 1860), (-760, 1620), (-930, 1790), (-1480, 1820),
            (1250, 1810), (1500, 1860), (1850, 1610), (2020, 1800), (2560, 1830),
        ];

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            canvas.Translate(width / 2 - Middle, -LandTop);
            var mirrored = Puffs[..^1].Reverse().Select(puff => puff with { X = Canvas.Width - puff.X });
            Scenery.DrawCloudBank(canvas, [.. Puffs, .. mirrored], bottom: Canvas.Height);
            DrawHill(ink, "M-1900,1430 C-1500,1430 -1300,1310 -900,1320 C-500,1330 -300,1450 200,1460 L880,1460 C1380,1450 1580,1330 1980,1320 "
                + "C2380,1310 2580,1430 2980,1430", Hex("b9ea8e"), Hex("6cc470"));
            DrawHill(ink, "M-1900,1600 C-1400,1600 -1100,1540 -700,1540 C-380,1540 -220,1480 -20,1400 C200,1290 860,1280 1100,1400 "
                + "C1300,1490 1460,1540 1780,1540 C2180,1540 2480,1600 2980,1600", Hex("a4e070"), Hex("5cb858"));
            foreach (var (x, y, scale, leaf) in Trees) ink.At(x, y, () => Plants.Tree(ink, Hex(leaf)), scale);
            foreach (var (x, y) in Flowers) ink.At(x, y, () => Plants.Flowers(ink), 1.7f);
            foreach (var (_, x, y, scale) in HeroPlaces) ink.Fill(Oval(x, y + 2 * scale, 76 * scale, 16 * scale), Line.WithAlpha(90));
        }

        static void DrawHill(Ink ink, string ridge, SKColor top, SKColor middle)
        {
            var hill = Path(ridge + " L2980,1960 L-1900,1960Z");
            ink.Stroke(hill, Line, 10);
            ink.Fill(hill, Down(new SKRect(0, 1300, 1, Canvas.Height), top, middle, Hex("2f7d5e")));
            ink.Edge(hill, 0, 10, Hex("d6f7a0"));
        }
    }
}
