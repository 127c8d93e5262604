using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>Darkens a card that something else already uses, and names who, if that is known.</summary>
public sealed class UsedShade : Component
{
    UsedMark mark = null!;

    protected override void Build()
    {
        Node.Add<Sketch>().Drawing = new Shade();
        mark = Node.Add("Mark").Add<UsedMark>();
        Node.Active = false;
    }

    /// <summary>An empty text only darkens it; null lights the card up again.</summary>
    public void Show(string? by)
    {
        Node.Active = by is not null;
        mark.Text = by ?? "";
    }

    protected override void Arrange()
    {
        mark.Longest = Node.Size.X - 10;
        mark.Node.At(Node.Size.X / 2, Node.Size.Y * .46f);
    }

    sealed record Shade : Drawing
    {
        public override float Margin => 5;

        public override void Draw(SKCanvas canvas, float width, float height) =>
            new Ink(canvas).Fill(Box(-5, -5, width + 10, height + 10, 28), Look.Glass.WithAlpha(165));
    }
}
