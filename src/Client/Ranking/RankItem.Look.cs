/*
 * Defines the look of a ranking row, both in the list and as the player's own row at the foot of a
 * page. Build adds the widgets without positions, and Arrange places them from the node's width.
 * Set then fills them and chooses the tint of the background from RankColors.
 */
using Game.Social;
using static Art.Ink;

namespace Game.Ranking;

partial class RankItem
{
    /// <summary>
    /// Both tops are canvas coordinates; the own row starts at 1734, 30 below the edge of its
    /// ground.
    /// </summary>
    public const float Height = 150, OwnTop = FootTop + 30;
    const float FootTop = 1704, TextLeft = 246, ButtonWidth = 204, PointsWidth = 200;

    /// <summary>The colours of the first three ranks, and of all others.</summary>
    static readonly SKColor[] RankColors = [Hex("80FFB803"), Hex("80AAB0B6"), Hex("808B5E50"), Hex("80E7E5E3")];

    Sketch bgImg = null!;
    Picture clownIcon = null!;
    FaceIcon playerIcon = null!;
    Label rankText = null!, mainText = null!, subText = null!, pointText = null!;
    Node trophy = null!;
    PressArea playerInfoBtn = null!;
    GelButton infoBtn = null!;

    /// <summary>Adds the player's own row, on the plum-coloured ground at the bottom of a page.</summary>
    public static RankItem AddAtFoot(Node page)
    {
        // The ground is added before the row so that it lies behind it. The caller still has to
        // call Set on the returned row.
        page.Add("Foot").FromTop(0, FootTop, Canvas.Width, Canvas.Height - FootTop).AddBackdrop(new Foot());
        return page.Add("MyRank").FromTop(Look.Margin, OwnTop, Canvas.Width - 2 * Look.Margin, Height).Add<RankItem>();
    }

    protected override void Build()
    {
        bgImg = Node.AddSketch();
        playerInfoBtn = Node.Add<PressArea>();
        clownIcon = Node.Add("Medal").Add<Picture>();
        rankText = Node.Add("Rank").AddLabel(Styles.Large);
        playerIcon = Node.Add("Icon").Add<FaceIcon>();
        mainText = Node.Add("Name").AddPlainLabel(Styles.Large.Left());
        subText = Node.Add("League").AddLabel(Styles.Small.Left());
        trophy = Node.Add("Trophy");
        trophy.AddSketch(Symbols.Trophy);
        pointText = Node.Add("Points").AddLabel(Styles.Large.Left());
        infoBtn = Node.Add("ButtonProfile").AddButton(Role.Secondary);
    }

    protected override void Arrange()
    {
        // The button and the points are anchored to the right edge, the rest to the left. In a row
        // 1000 wide, the button starts at 778 and the points' column at 578, with the number from
        // 640 to 772.
        float buttonLeft = Node.Size.X - ButtonWidth - 18, pointsLeft = buttonLeft - PointsWidth;
        clownIcon.Node.At(62, Height / 2, 112, 112);
        // Number and medal share one centre; Set hides the number if the rank has a medal.
        rankText.Node.At(62, Height / 2, 104, 60);
        playerIcon.Node.At(174, Height / 2, 112, 112);
        // The name can extend above the trophies, which are on the lower line.
        mainText.Node.FromTop(TextLeft, 18, buttonLeft - TextLeft - Look.Gap, 60);
        subText.Node.FromTop(TextLeft, 80, pointsLeft - TextLeft, 48);
        trophy.At(pointsLeft + 30, 106, 64, 64);
        pointText.Node.FromTop(pointsLeft + 62, 78, PointsWidth - 68, 56);
        infoBtn.Node.FromTop(buttonLeft, (Height - GelButton.Small) / 2, ButtonWidth, GelButton.Small);
    }

    sealed record TintedRow(SKColor Tint) : Drawing
    {
        public override float Margin => 10;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            // The common row is drawn first and the tint is laid over it, so its colour depends on
            // both.
            new Row().Draw(canvas, width, height);
            var ink = new Art.Ink(canvas);
            var paper = Box(0, 0, width, height, 22);
            ink.Fill(paper, Tint);
            ink.Edge(paper, 0, 5, SKColors.White.WithAlpha(150));
        }
    }
}
