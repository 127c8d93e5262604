using Art;
using Game.UI;
using static Art.Ink;

namespace Game.Battle.Results;

partial class BattleResultLose
{
    const float Middle = Canvas.Width / 2, LandWidth = 2400, HillTop = 1190, HeroHeight = 860, Feet = 1400;
    const int RaindropCount = 40;
    /// <summary>
    /// The number of bushes on each slope of the hill, and the number to each side in total, which is enough for the widest window.
    /// </summary>
    const int BushesOnSlope = 8, BushesToEachSide = 36;

    StandingHero hero = null!;

    protected override bool IsRetryLikely => true;

    protected override void BuildPicture()
    {
        Node.Add("Dusk").FromTop(Middle - LandWidth / 2, 0, LandWidth, Feet).AddBackdrop(new Dusk());
        AddHedge();
        Node.Add("Rain").FromTop(0, 0, Canvas.Width, Feet).Add<Shower>().Begin(RaindropCount, _ => new Raindrop(), speed: 900);
        Node.Add("Hill").FromTop(Middle - LandWidth / 2, HillTop, LandWidth, Canvas.Height - HillTop).AddBackdrop(new BareHill());
        hero = Node.Add("Hero").At(Middle, Feet - HeroHeight / 2, 0, HeroHeight).Add<StandingHero>();
        Node.Add("Shout").At(Middle, 330).Add<Shout>().ShowDefeat(Localize("Label_battle_lost"));
    }

    /// <summary>Adds a hedge that runs down behind the hill and along the horizon, which would otherwise be a bare line.</summary>
    void AddHedge()
    {
        for (int i = -BushesToEachSide; i <= BushesToEachSide; i++)
        {
            int down = Math.Min(Math.Abs(i), BushesOnSlope);
            var bush = Node.Add("Bush").At(Middle + i * 120, 1210 + 2.6f * down * down, 220, 220).AddSketch();
            bush.Node.Scale = new(.64f + .36f * View.Chance(i + BushesToEachSide, 1));
            bush.Drawing = new Disc(Hex(i % 2 == 0 ? "3f2f70" : "372864"));
            bush.Overflows = true;
        }
    }

    sealed record Raindrop : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height) =>
            new Ink(canvas).Stroke(Path("M26,5 L18,39"), Hex("c8d4ff").WithAlpha(110), 4);
    }

    /// <summary>
    /// The castle that was not reached, under rain clouds. Nothing stands at the sides of the picture, because they continue into the margins.
    /// </summary>
    sealed record Dusk() : Sky(Hex("3a2c70"), Hex("6a4690"), Hex("a06898"))
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            base.Draw(canvas, width, height);
            var ink = new Ink(canvas);
            canvas.Translate(width / 2, 0);
            foreach (var (x, y, size) in new[] { (-400f, 200f, 110f), (300, 400, 135), (-820, 520, 100), (860, 190, 90) })
                Fx.Cloud(ink, x, y, size, Hex("c8b8e8").WithAlpha(60));
            foreach (var (x, top) in new[] { (470f, 760f), (760, 880), (-800, 860) })
                ink.Fill(Soft(30, (x - 340, height), (x, top), (x + 340, height)), Hex("7a5498"));
            foreach (var (x, top, half) in new[] { (-600f, 850f, 52f), (-480, 690, 62), (-345, 800, 56), (-230, 930, 46) })
            {
                ink.Fill(Box(x - half, top, 2 * half, height, 0), Hex("5f428c"));
                ink.Fill(Soft(8, (x - half - 20, top + 4), (x, top - 3 * half), (x + half + 20, top + 4)), Hex("4f3680"));
                ink.Fill(Box(x - 12, top + 50, 24, 52, 12), Hex("ffc890").WithAlpha(150));
            }
        }
    }

    /// <summary>The hill where the team has dropped its weapons.</summary>
    sealed record BareHill : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            canvas.Translate(width / 2, 0);
            var hill = Path("M-1220,190 C-900,190 -760,150 -560,100 C-280,-10 280,-10 560,100 C760,150 900,190 1220,190 L1220,750 L-1220,750Z");
            ink.Fill(Move(hill, 0, -6), Hex("8a74c8"));
            ink.Fill(hill, Down(new SKRect(0, 0, 1, height), Hex("6a58a8"), Hex("463a86"), Hex("2c2260")));
            foreach (var (x, y) in new[] { (-430f, 250f), (440, 310), (-210, 370), (220, 400) }) ink.At(x, y, () => Plants.Flowers(ink), 1.7f);
            ink.At(-390, 140, () => Tools.Sword(ink, Hex("e8554a")), 1.9f, turn: 62);
            ink.At(-60, 350, () => Tools.Staff(ink, Hex("e8554a")), 1.8f, turn: 70);
        }
    }
}
