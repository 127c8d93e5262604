using Game.InGame.Battle;
using static Art.Ink;

namespace Game.Battle.Views;

partial class BattleSkillCutin
{
    /// <summary>The angle, in degrees, at which the band and the name rise to the right.</summary>
    const float Slant = 13;
    const float BandHeight = 916, PlateHeight = 146;
    /// <summary>
    /// The figure's height from its feet, which the band hides, to the top of its hat. Scaling by this height makes small heroes large too, and cuts
    /// none off at the edge of the screen.
    /// </summary>
    const float FigureHeight = 1690, FeetBelowBand = 346;

    Sketch band = null!;
    EffectView rush = null!;
    FigureView figure = null!;
    Label skillName = null!;
    Timeline timeline = null!;

    protected override void Build()
    {
        base.Build();
        var shade = Node.Add("Shade").CoverCanvas().AddBackdrop(Hex("140a28").WithAlpha(160));

        var slanted = Node.Add("Slanted").At(Canvas.Width / 2f, Canvas.Height / 2f);
        slanted.Turn = Slant;
        var opening = slanted.Add("Opening");
        band = opening.Add("Stripe").AddStripe(BandHeight);
        rush = opening.Add("Rush").Add<EffectView>();
        rush.Overflows = true;

        // The hero is masked by the band's lower edge, but stands upright.
        var above = slanted.Add("Above");
        above.Pivot = new(.5f, 0);
        above.Size = new(4 * Canvas.Width, Canvas.Height);
        above.Position = new(0, -BandHeight / 2);
        above.Mask = new();
        figure = above.Add("Figure").Add<FigureView>();
        figure.Overflows = true;
        figure.Node.Turn = -Slant;

        var plate = slanted.Add("Plate");
        plate.Position = new(0, -BandHeight / 2);
        plate.Add("Stripe").AddStripe(PlateHeight).Drawing = new NamePlate();
        skillName = plate.Add("SkillName").At(0, 0, 940, PlateHeight).Add<Label>();

        // Because of the slant, the middle of the plate is to the right of the screen's middle.
        float nameMiddle = -BandHeight / 2 * MathF.Tan(float.DegreesToRadians(Slant));
        timeline = Node.Add<Timeline>();
        timeline.Add(Clip, 1.24f)
            .Keys(alpha => shade.Node.Alpha = alpha, (0, 0), (.15f, 1), (1.1f, 1), (1.24f, 0))
            // The last value is below 0 because the curve is flat at its end: thin lines would stay across the screen until the skill's effect begins.
            .Keys(open => opening.Scale = plate.Scale = new(1, Math.Max(0, open)), Eases.OutCubic, (0, 0), (.18f, 1), (1.1f, 1), (1.24f, -.05f))
            .Keys(x => figure.Node.Position = new(x, -FeetBelowBand), Eases.InOutSine, (0, -1000), (.24f, -180), (.52f, -350), (.95f, -290), (1.1f, 100))
            .Keys(x => skillName.Node.Position = new(nameMiddle + x, 0), Eases.OutCubic, (.06f, 1200), (.3f, 14), (1, -14))
            // The name is scaled all the time because scaled text is cached, and slanted text that only moves is not.
            .Keys(size => skillName.Node.Scale = new(size), Eases.Linear, (0, .94f), (1.1f, 1.02f))
            .Event(1, FadeEvent);
    }

    void SetColor(PieceColor attribute)
    {
        var color = Look.OfAttribute((int)attribute);
        band.Drawing = new Band(color);
        skillName.Style = Styles.Banner with { Edge = Art.Ink.Dark(color, 1), EdgeWidth = .24f };
    }

    /// <summary>Returns rows that extend beyond the drawing and its margin, so that their ends are not visible.</summary>
    static SKPath Rows(float top, float height) => Box(-4 * Stripe.PieceWidth, top, 9 * Stripe.PieceWidth, height, 0);

    sealed record Band(SKColor Color) : Drawing
    {
        public override float Margin => 16;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Art.Ink(canvas);
            ink.Fill(Rows(-13, height + 26), Look.Gold);
            ink.Fill(Rows(-5, height + 10), Line);
            var inside = Rows(0, height);
            ink.Fill(inside, Down(inside.Bounds, Light(Color, 1.5f), Light(Color, .6f), Color, Look.Deep(Color)));
        }
    }

    sealed record NamePlate : Drawing
    {
        public override float Margin => 4;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Art.Ink(canvas);
            ink.Fill(Rows(0, height), Look.Glass);
            ink.Fill(Rows(4, 5), Look.Gold);
            ink.Fill(Rows(height - 9, 5), Look.Gold);
        }
    }
}
