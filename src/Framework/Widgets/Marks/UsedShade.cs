using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>Darkens a card that is already used elsewhere, and says by what, if that is known.</summary>
public sealed class UsedShade : Component
{
    const float Padding = 12;

    Node mark = null!;
    Label label = null!;

    protected override void Build()
    {
        Node.AddSketch(new Shade());
        mark = Node.Add("Mark");
        mark.Pivot = new(.5f, 0); // so that it grows upwards, away from the numbers on the card
        mark.AddSketch(new Sticker(Hex("fff3c8"), 24));
        label = mark.Add("Label").AddLabel(Styles.Small);
        Node.Active = false;
    }

    /// <summary>Darkens the card. An empty text shows no name; null removes the shade. A long text takes several lines.</summary>
    public void Show(string? by)
    {
        Node.Active = by is not null;
        label.Text = by ?? "";
        mark.Active = label.Text != "";
        if (mark.Active) Arrange();
    }

    protected override void Arrange()
    {
        float room = Math.Max(0, Node.Size.X - 2 * Padding - 4);
        label.Wraps = false;
        float width = MathF.Ceiling(Math.Min(room, label.PreferredSize.X + Padding));
        label.Wraps = true;
        label.Node.Size = new(width, Node.Size.Y);
        mark.At(Node.Size.X / 2, Node.Size.Y * .46f + 22, width + 2 * Padding, MathF.Ceiling(label.PreferredHeight) + Padding);
        label.Node.Position = mark.Middle;
    }

    sealed record Shade : Drawing
    {
        public override float Margin => 5;

        public override void Draw(SKCanvas canvas, float width, float height) =>
            new Ink(canvas).Fill(Box(-5, -5, width + 10, height + 10, 28), Look.Glass.WithAlpha(165));
    }
}
