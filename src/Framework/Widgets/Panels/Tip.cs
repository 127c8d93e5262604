using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>
/// An explanation beside something; for an item, with its name and stars. The
/// position of its node is the tip of its beak, from which it grows upwards.
/// </summary>
public sealed class Tip : Component
{
    const float Edge = 32, Beak = 26;

    static readonly TextStyle NameStyle = Styles.Large.Left();
    static readonly TextStyle TextStyle = Styles.Body.Left();

    Sketch paper = null!, stars = null!;
    Label name = null!, text = null!;

    protected override void Build()
    {
        Node.Pivot = new(.5f, 0);
        paper = Node.AddSketch();
        name = Node.Add("Name").AddLabel(NameStyle);
        stars = Node.Add("Stars").AddSketch();
        text = Node.Add("Text").Add<Label>();
        text.Wraps = true;
    }

    /// <param name="beak">How far the beak is from the centre. It is moved where the tip would otherwise leave the screen.</param>
    /// <param name="hangs">Whether the beak is at the top, so that it grows downwards.</param>
    public void Show(float width, string text, string name = "", int stars = 0, float beak = 0, bool hangs = false)
    {
        float head = name == "" ? 0 : stars > 0 ? 104 : 54, room = width - 2 * Edge;
        this.name.Text = name;
        this.text.Text = text;
        this.text.Style = name == "" ? TextStyle : TextStyle with { Color = Look.Soft };
        this.text.Node.Size = new(room, 0);
        float lines = this.text.PreferredHeight;
        float top = hangs ? Beak : 0;
        Node.Pivot = new(.5f + beak / width, hangs ? 1 : 0);
        Node.Size = new(width, lines + head + 52 + Beak);
        paper.Drawing = new Bubble(beak, hangs);
        this.name.Node.FromTop(Edge, top + 20, room, 56);
        this.stars.Drawing = stars > 0 ? new Stars(stars) : null;
        this.stars.Node.At(Edge + stars * 16, top + 96, stars * 32, 38);
        this.text.Node.FromTop(Edge, top + 26 + head, room, lines);
    }

    sealed record Bubble(float Tip, bool Hangs) : Drawing
    {
        public override float Margin => 12;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            float low = height - Beak, tip = width / 2 + Tip;
            var box = Box(0, 0, width, low, 26);
            var bubble = box.Op(Poly((tip - 24, low - 8), (tip + 24, low - 8), (tip, height)), SKPathOp.Union) ?? box;
            if (Hangs) bubble = Map(bubble, SKMatrix.CreateScale(1, -1, 0, height / 2));
            ink.Fill(Move(bubble, 0, 8), Line.WithAlpha(60));
            ink.Stroke(bubble, Line, 8);
            ink.Fill(bubble, Down(bubble.Bounds, Hex("fffdf6"), Hex("fff1d6")));
        }
    }
}
