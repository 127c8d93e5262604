/*
 * Lays out the banner and draws its background. Build creates the countdown and the buttons, and
 * the other methods of the class attach the clicks, the price and the time to them, so it must run
 * first. Positions on the right are derived from the node's width, while the height is fixed and
 * also serves the list as the cell's size.
 */
using Art;
using static Art.Ink;

namespace Game.Shop;

partial class GrowthFundBanner
{
    public const float Height = 330;

    /// <summary>
    /// Distances are measured from the right edge: in a banner 1000 wide the figures stand at 670
    /// and 830.
    /// </summary>
    static readonly (int HeroId, float FromRight)[] Heroes = [(10015, 330), (10018, 170)];

    Countdown remainTimeText = null!;
    GelButton moreBtn = null!;
    ShopBuyButton buyBtn = null!;
    InfoButton infoBtn = null!;

    protected override void Build()
    {
        float width = Node.Size.X;
        Node.AddSketch(new Meadow());
        foreach (var (heroId, fromRight) in Heroes)
        {
            var hero = Node.Add("Hero").At(width - fromRight, Height - 18).Add<FigureView>();
            hero.Node.Scale = new(.92f);
            hero.Show(AssetAddress.CharacterModel(heroId));
        }
        Node.Add("Title").FromTop(34, 24, 480, 72).AddLabel(Styles.LightTitle.Left(), Localize("Label_shop_fund"));
        var time = Node.Add("Time");
        time.Pivot = new(0, .5f);
        remainTimeText = time.At(34, 140).Add<Countdown>();
        moreBtn = Node.Add("ButtonMore").FromTop(34, 198, 320, GelButton.Medium).AddButton(Role.Primary, Localize("Label_shop_more"));
        // It has the same place and size as the button above. Set activates just one of the two,
        // so they do not overlap on screen.
        buyBtn = Node.Add("ButtonJoin").FromTop(34, 198, 320, GelButton.Medium).Add<ShopBuyButton>();
        buyBtn.Role = Role.Primary;
        infoBtn = Node.Add("ButtonInfo").At(width - 50, 50, InfoButton.OnCorner, InfoButton.OnCorner).Add<InfoButton>();
    }

    sealed record Meadow : Drawing
    {
        public override float Margin => 6;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            var frame = Box(0, 0, width, height, 26);
            ink.Stroke(frame, Line, 9);
            // Filling after the stroke covers whatever part of the outline lies inside the frame.
            ink.Fill(frame, Down(frame.Bounds, Hex("58b8d8"), Hex("a8e8b0")));
            ink.Inside(frame, () =>
            {
                ink.Fill(Scenery.Rays(width - 200, 240, 900, 12), SKColors.White.WithAlpha(50));
                ink.Fill(Oval(width - 200, 420, 520, 150), Hex("6cc158"));
            });
        }
    }
}
