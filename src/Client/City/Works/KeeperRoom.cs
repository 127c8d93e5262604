/*
 * Draws a building's keeper between two layers: the wall with its furniture behind, and the desk
 * with its things in front. Build creates the layers from back to front but leaves them empty
 * until Show picks the Interior for a kind of work. Wall and Desk then paint from that same
 * record, so colours, furniture and the hero's place agree.
 */
using Art;
using static Art.Ink;

namespace Game.City;

/// <summary>The top of a building's page: its keeper behind a desk, with shelves or a hearth at the back.</summary>
public sealed class KeeperRoom : Component
{
    public const float Height = 262;

    const float Radius = 28, DeskTop = Height - 40;

    /// <summary>
    /// HeroX counts from the left of the card, but the X of each thing counts from HeroX: the
    /// crystal ball of the Study stands at 364 - 190 = 174. High and Low are the wall's colours at
    /// the top and the bottom.
    /// </summary>
    sealed record Interior(
        int HeroId, float HeroX, float HeroScale, string High, string Low, string Wood, Action<Ink, SKColor> Furnish, (string Icon, float X)[] Things);

    static readonly Interior Study = new(10005, 364, .9f, "7a5ab8", "4a3588", "a8683f", (ink, wood) => DrawShelves(ink, wood, DrawBook),
        [("crystal-ball", -190), ("scroll", -110), ("books", 130), ("candle", 210), ("alembic", 300)]);
    static readonly Interior Smithy = new(10027, 524, 1, "a8604c", "5f2f48", "8a5636", DrawHearth, [("gear", -170), ("nut-and-bolt", 170)]);
    static readonly Interior Workshop = new(10010, 364, 1, "58b0a4", "2f6f88", "c08a52", (ink, wood) => DrawShelves(ink, wood, DrawBottle),
        [("alembic", -210), ("test-tube", -132), ("honey-pot", 130), ("firecracker", 206), ("hot-beverage", 280)]);

    static readonly string[] Covers = ["e8706a", "5fa8e0", "ffc85a", "7fc08a", "c08ae8", "f0e0c8"];
    static readonly string[] Brews = ["e8506a", "4fb8e8", "6cc158", "ffc23c", "b07be8"];

    Sketch wall = null!, desk = null!;
    FigureView hero = null!;

    public static int GetKeeperId(BuildingTaskType work) => GetInterior(work).HeroId;

    /// <summary>
    /// Work without a room of its own gets the Study. GetKeeperId and Show both choose here, so
    /// they name the same hero.
    /// </summary>
    static Interior GetInterior(BuildingTaskType work) => work switch
    {
        BuildingTaskType.CraftEquipment => Smithy,
        BuildingTaskType.CraftBattleItem => Workshop,
        _ => Study,
    };

    protected override void Build()
    {
        Node.FromTop(Look.Margin, Page.Top, ListCard.Width, Height);
        wall = Node.AddSketch();
        var behindDesk = Node.Add("Keeper").FromTop(0, 0, ListCard.Width, DeskTop);
        // Cuts the hero off at the desk's top edge; Show places the figure 70 below that edge.
        behindDesk.Mask = new();
        hero = behindDesk.Add("Hero").Add<FigureView>();
        desk = Node.Add("Desk").FromTop(0, 0, ListCard.Width, Height).AddSketch();
    }

    public void Show(BuildingTaskType work)
    {
        var interior = GetInterior(work);
        wall.Drawing = new Wall(interior);
        desk.Drawing = new Desk(interior);
        hero.Node.At(interior.HeroX, DeskTop + 70);
        hero.Node.Scale = new(interior.HeroScale);
        hero.Show(AssetAddress.CharacterModel(interior.HeroId));
    }

    /// <param name="drawThing">Draws an object on a shelf at (0, 0), and returns the width that it takes.</param>
    static void DrawShelves(Ink ink, SKColor wood, Func<Ink, Random, float> drawThing)
    {
        // The fixed seed gives the same shelves at each drawing; otherwise the things would change
        // whenever the wall is painted. Both shelves share the sequence, so one more call of
        // random changes all that follows it.
        var random = new Random(7);
        foreach (float shelf in new[] { 88, 184 })
        {
            // The lambda moves the loop's own x on by the width returned, so drawThing must return
            // more than 0 or the loop would not end. The last thing may reach past the limit of
            // the loop; the room's outline clips it.
            for (float x = 26; x < ListCard.Width - 40;) ink.At(x, shelf, () => x += drawThing(ink, random));
            DrawBoard(ink, wood, -6, shelf, ListCard.Width + 12);
        }
    }

    static float DrawBook(Ink ink, Random random)
    {
        float width = 16 + random.Next(14), height = 46 + random.Next(26);
        // About one book in nine is left out, which leaves a gap as wide as the book. Heights are
        // 46 to 71, less than the 96 between the shelves.
        bool isLent = random.Next(9) == 0;
        if (isLent) return width;
        ink.Shape(Box(0, -height, width, height, 3), Hex(Covers[random.Next(Covers.Length)]), 2.6f, 3);
        ink.Fill(Box(3, 10 - height, width - 6, 5, 1), Look.Gold.WithAlpha(200));
        return width + 3;
    }

    static float DrawBottle(Ink ink, Random random)
    {
        // The bottle's lowest point is 14 below its origin, so this offset stands it on the shelf.
        // The scale, .9 to 1.1, is drawn from random before the colour, as arguments are evaluated
        // before the action runs.
        ink.At(22, -14, () =>
        {
            ink.Shape(Path("M-8,-34 L8,-34 L8,-20 C24,-12 24,12 12,14 L-12,14 C-24,12 -24,-12 -8,-20Z"), Hex(Brews[random.Next(Brews.Length)]), 3.2f, 4);
            ink.Shape(Box(-10, -44, 20, 11, 3), Hex("c58f62"), 2.8f, 2);
        }, .9f + random.Next(3) * .1f);
        return 62 + random.Next(16);
    }

    static void DrawHearth(Ink ink, SKColor wood)
    {
        // Odd rows shift by half a brick. Starting at -1 fills the gap this leaves at the left,
        // and 7 rows of 38 make 266, enough for the height of 262.
        for (int row = 0; row < 7; row++)
            for (int brick = -1; brick < 12; brick++) ink.Stroke(Box(brick * 90 + row % 2 * 45, row * 38, 90, 38, 6), Hex("3d2238").WithAlpha(50), 4);
        ink.At(ListCard.Width - 170, DeskTop, () =>
        {
            var fire = Path("M-70,6 L-70,-80 C-70,-160 70,-160 70,-80 L70,6Z");
            ink.Glow(0, -70, 260, Hex("ff9a3c").WithAlpha(190), add: false);
            ink.Shape(Path("M-104,6 L-104,-90 C-104,-206 104,-206 104,-90 L104,6Z"), Hex("b5a79c"), 5, 10);
            // The fill below covers the inner half of this line, so 4.5 of its 9 stay visible.
            ink.Stroke(fire, Line, 9);
            ink.Fill(fire, Down(fire.Bounds, Hex("5a2038"), Hex("f2672e"), Hex("ffd75e")));
            ink.At(0, -46, () => Icons.Picture(ink, "fire", 104));
        });
        DrawBoard(ink, wood, 40, 58, 310);
        Action[] tools =
            [() => Tools.Sword(ink, Look.Ribbon), () => Tools.Axe(ink), () => Tools.Spear(ink, Look.Ribbon), () => Tools.Hammer(ink, Look.Ribbon)];
        foreach (var (i, draw) in tools.Index()) ink.At(82 + i * 76, 68, draw, .58f, 180);
    }

    static void DrawBoard(Ink ink, SKColor wood, float x, float y, float width)
    {
        // The shadow ends at y + 16 and the board at y + 13, so a strip of 3 shows.
        ink.Fill(Box(x, y + 8, width, 8, 3), Line.WithAlpha(70));
        ink.Shape(Box(x, y, width, 13, 4), wood, 3.5f, 3);
    }

    sealed record Wall(Interior Interior) : Drawing
    {
        /// <summary>
        /// Leaves space for the shadow, 9 lower than the room, and for the outline around it.
        /// </summary>
        public override float Margin => 16;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            var room = Box(0, 0, width, height, Radius);
            ink.Fill(Move(room, 0, 9), Line.WithAlpha(60));
            ink.Stroke(room, Line, 8);
            ink.Fill(room, Down(room.Bounds, Hex(Interior.High), Hex(Interior.Low)));
            ink.Inside(room, () =>
            {
                Interior.Furnish(ink, Hex(Interior.Wood));
                ink.Glow(Interior.HeroX, height / 2, 210, Hex("fff0c0").WithAlpha(150), add: false);
            });
            ink.Edge(room, 0, 4, SKColors.White.WithAlpha(110));
        }
    }

    sealed record Desk(Interior Interior) : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            ink.Inside(Box(0, 0, width, height, Radius), () =>
            {
                // Wider than the card and reaching below it, so that clipping removes the outline
                // at the sides and the bottom and only the top edge shows.
                ink.Shape(Box(-10, DeskTop, width + 20, 70, 6), Hex(Interior.Wood), Look.Outline, 5);
                ink.Fill(Box(0, DeskTop + 5, width, 5, 2), SKColors.White.WithAlpha(80));
                foreach (var (icon, x) in Interior.Things) ink.At(Interior.HeroX + x, DeskTop - 28, () => Icons.Picture(ink, icon, 76));
            });
        }
    }
}
