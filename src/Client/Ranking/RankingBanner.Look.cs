/*
 * Builds the banner of one ranking and draws its ground. Build adds the widgets but no ground;
 * ApplyStyle supplies it from the category, which must be set by then, and adapts the button and
 * the mask to whether the ranking is running. The ground draws its colours and emblem itself, so a
 * new category needs only a case in Draw.
 */
using Art;
using static Art.Ink;

namespace Game.Ranking;

partial class RankingBanner
{
    public const float Height = 500;
    const float Radius = 36, Left = 40;

    Sketch ground = null!;
    Label nameText = null!, statusText = null!;
    Tag descText = null!;
    GelButton goBtn = null!;
    Node maskGo = null!;
    Badge warningIcon = null!;

    protected override void Build()
    {
        ground = Node.AddSketch();
        nameText = Node.Add("Name").FromTop(Left + 8, 42, 560, 96).AddLabel(Styles.LightHuge.Left());
        var period = Node.Add("Period");
        // The pivot at the left centre keeps the tag's left edge in place however long its text
        // is. MaxWidth leaves the same space at both sides.
        period.Pivot = new(0, .5f);
        descText = period.At(Left, 184).Add<Tag>();
        descText.MaxWidth = Node.Size.X - 2 * Left;
        statusText = Node.Add("Status").FromTop(Left + 8, 244, 560, 60).AddLabel(Styles.LightLarge.Left() with { Color = Look.Cream });
        goBtn = Node.Add("ButtonGo").FromTop(Left, Height - 144, 330, GelButton.Medium).AddButton(Role.Primary, Localize("Label_ranking_open"));
        // The mask comes after the texts and the button so that it dims them too, while the
        // warning badge is added later and stays bright.
        maskGo = Node.Add("Mask").FromTop(0, 0, Node.Size.X, Height);
        maskGo.AddSketch(new Glass(Radius, Alpha: 130, Rim: false));
        warningIcon = Node.Add("Warning").At(Node.Size.X - 24, 16).Add<Badge>();
    }

    void ApplyStyle(bool isRunning)
    {
        ground.Drawing = new Ground(category);
        goBtn.Role = isRunning ? Role.Primary : Role.Secondary;
        maskGo.Active = !isRunning;
    }

    sealed record Ground(RankingCaetory Category) : Drawing
    {
        const float EmblemX = 810, EmblemY = 340;

        public override float Margin => 16;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            // Categories other than Player and Guild share the last case, with the flag.
            var (color, emblem) = Category switch
            {
                RankingCaetory.Player => (Look.Ribbon, Symbols.Trophy),
                RankingCaetory.Guild => (Hex("8a5fd6"), Symbols.Guild),
                _ => (Hex("2f9c95"), Symbols.Flag),
            };
            var banner = Box(0, 0, width, height, Radius);
            ink.Fill(Move(banner, 0, 10), Line.WithAlpha(70));
            // The outline is stroked before the fill, which covers its inner half and leaves about
            // 4.5 visible outside.
            ink.Stroke(banner, Line, 9);
            ink.Fill(banner, Down(banner.Bounds, Light(color, .7f), color, Dark(color, .7f)));
            using var light = Scenery.RayLight(EmblemX, EmblemY, 680, SKColors.White.WithAlpha(90));
            // The rays reach 680 from the emblem, far past the edges, so they are clipped to the
            // banner. The emblem is painted over their centre.
            ink.Inside(banner, () => ink.Fill(Scenery.Rays(EmblemX, EmblemY, 680, count: 16), light));
            ink.At(EmblemX, EmblemY, () => emblem.Paint(ink), 2.7f);
            // The gold line lies 6 inside, and its radius is 6 smaller, so the corners stay
            // parallel.
            ink.Stroke(Box(6, 6, width - 12, height - 12, Radius - 6), Look.Gold, 4);
        }
    }
}
