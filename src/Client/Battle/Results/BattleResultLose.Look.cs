using Art;
using SkiaSharp;
using Tavix.Asset;
using Tavix.Engine;
using static Art.Ink;
using static Tavix.Language.StringLocalization;

namespace Game.Battle.Results;

partial class BattleResultLose
{
    const float Middle = Canvas.Width / 2, PlaceWidth = 1440, HillWidth = 2400, HillTop = 1190, HeroHeight = 860, Feet = 1400;
    const int RaindropCount = 40;

    StandingHero hero = null!;

    protected override bool IsRetryLikely => true;

    protected override void BuildPicture()
    {
        AddBackdrop("Night", new Sky(Hex("2a1f58"), Hex("5a3a8a")));
        var place = Node.Add("Place").At(Middle, Canvas.Height / 2, PlaceWidth, Canvas.Height).Add<Tavix.Engine.Picture>();
        place.FillsMargins = true;
        place.Show("Story/Place/meadow-dusk");
        AddBackdrop("Gloom", new Sky(Hex("2a1f58").WithAlpha(170), Hex("5a3a8a").WithAlpha(80), Hex("2a1f58").WithAlpha(210)));
        Node.Add("Rain").FromTop(0, 0, Canvas.Width, Feet).Add<Shower>().Begin(RaindropCount, _ => new Raindrop(), speed: 900);
        AddBackdrop("Hill", new BareHill()).Node.FromTop(Middle - HillWidth / 2, HillTop, HillWidth, Canvas.Height - HillTop);
        hero = Node.Add("Hero").At(Middle, Feet - HeroHeight / 2, 0, HeroHeight).Add<StandingHero>();
        Node.Add("Shout").At(Middle, 330).Add<Shout>().Show(Localize("Label_battle_lost"), Hex("f4f6ff"), Hex("8a8fe0"), Hex("3a3a8a"));
    }

    sealed record Raindrop : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height) => new Ink(canvas).Stroke(Path("M26,5 L18,39"), Hex("c8d4ff").WithAlpha(110), 4);
    }

    /// <summary>Where the team has dropped its arms.</summary>
    sealed record BareHill : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            canvas.Translate(width / 2, 0);
            var hill = Path("M-1220,190 C-900,190 -760,150 -560,100 C-280,-10 280,-10 560,100 C760,150 900,190 1220,190 L1220,750 L-1220,750Z");
            ink.Fill(Move(hill, 0, -6), Hex("8a74c8"));
            ink.Fill(hill, Down(new SKRect(0, 0, 1, height), Hex("6a58a8"), Hex("463a86"), Hex("2c2260")));
            foreach (var (x, y) in new[] { (-430f, 250f), (440, 310), (-210, 370), (220, 400) }) ink.At(x, y, new Iso(ink).Flowers, 1.7f);
            ink.At(-390, 140, () => Arms.Draw(ink, "sword", Hex("ffc93c"), Hex("e8554a")), 1.9f, turn: 62);
            ink.At(190, 280, () => Arms.Draw(ink, "staff", Hex("ffc93c"), Hex("e8554a")), 1.8f, turn: 70);
        }
    }
}
