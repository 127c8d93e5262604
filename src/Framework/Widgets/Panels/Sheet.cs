/*
 * Draws a paper panel with a dark-edged header band that holds a title, an optional sort button
 * and a close button. Build creates these children, and the properties reach into them, so they
 * work only after it has run. Arrange places them, and runs again when HasSort changes.
 */
using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>
/// A panel that slides up from the lower edge for a selection. Its node is as wide
/// as the canvas and ends at its lower edge. Contents start at <see cref="Top"/>.
/// </summary>
public sealed class Sheet : Component
{
    public const float Top = 130;

    Label title = null!;

    public string Title { get => title.Text; set => title.Text = value; }
    public SortButton Sort { get; private set; } = null!;

    public bool HasSort
    {
        get => Sort.Node.Active;
        set
        {
            Sort.Node.Active = value;
            Arrange();
        }
    }

    public CloseButton Close { get; private set; } = null!;

    protected override void Build()
    {
        Node.Add<TouchArea>();
        Node.AddBackdrop(new Ground());
        title = Node.Add("Title").AddLabel(Styles.LightLarge.Left());
        Sort = Node.Add("ButtonSort").Add<SortButton>();
        Close = Node.Add("CloseButton").Add<CloseButton>();
        // Must come last: the setter calls Arrange, which needs the title and both buttons.
        HasSort = false;
    }

    protected override void Arrange()
    {
        // With the sort button the title ends at 44 + 540 = 584, just before the button at 600.
        title.Node.FromTop(44, 20, HasSort ? 540 : 850, 72);
        Sort.Node.FromTop(600, 10, 320, SortButton.Height);
        Close.Node.At(988, 58);
    }

    sealed record Ground : Drawing
    {
        public override float Margin => 24;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            ink.Fill(Box(-18, -14, width + 36, height + 80, 56), Line.WithAlpha(70));
            // The extra 80 puts the rounded lower corners, of radius 48, below the node's edge.
            var paper = Box(-6, 0, width + 12, height + 80, 48);
            ink.Stroke(paper, Line, 10);
            ink.Fill(paper, Down(new SKRect(0, 0, 1, height), Look.Paper, Look.PaperLow));
            ink.Inside(paper, () =>
            {
                ink.Fill(Box(-6, 0, width + 12, 116, 0), Down(new SKRect(0, 0, 1, 116), Look.BarTop, Look.BarLow));
                ink.Fill(Box(0, 108, width, 5, 0), Look.Gold);
                ink.Fill(Box(0, 113, width, 5, 0), Line);
            });
        }
    }
}
