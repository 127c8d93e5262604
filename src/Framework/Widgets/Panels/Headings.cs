using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>A heading above a group on paper, with a small jewel in front of it.</summary>
public sealed class Heading : Component
{
    static readonly TextStyle Letters = Styles.Body.Left();

    Label label = null!;

    public string Text { get => label.Text; set => label.Text = value; }

    protected override void Build()
    {
        Node.AddSketch(new Jewel());
        label = Node.Add("Label").AddLabel(Letters);
    }

    protected override void Arrange() => label.Node.FromTop(36, 0, Node.Size.X - 36, Node.Size.Y);

    sealed record Jewel : Drawing
    {
        public override float Margin => 6;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            float middle = height / 2;
            new Ink(canvas).Shape(Soft(3, (10, middle - 13), (23, middle), (10, middle + 13), (-3, middle)), Look.Primary, 3, 3, 1.5f);
        }
    }
}

/// <summary>A line between two parts of a list, with a title for the next part or, without one, a star.</summary>
public sealed class Divider : Component
{
    static readonly TextStyle Letters = Styles.SoftSmall;

    Sketch rule = null!;
    Label label = null!;

    public string Text
    {
        get => label.Text;
        set
        {
            label.Text = value;
            Arrange();
        }
    }

    protected override void Build()
    {
        rule = Node.AddSketch();
        label = Node.Add("Label").AddLabel(Letters);
    }

    protected override void Arrange()
    {
        rule.Drawing = new Rule(Text == "" ? 0 : MathF.Ceiling(label.PreferredSize.X) + 48);
        label.Node.FromTop(0, 0, Node.Size.X, Node.Size.Y);
    }

    /// <param name="Room">The room for the title in the middle.</param>
    sealed record Rule(float Room) : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            float half = (width - (Room == 0 ? 72 : Room)) / 2;
            foreach (float left in new[] { 0, width - half }) ink.Fill(Box(left, height / 2 - 2, half, 4, 2), Hex("dcb98a"));
            if (Room == 0) ink.At(width / 2, height / 2, () => Things.Star(ink), 1.2f);
        }
    }
}
