using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>An animated arrow that shows where to press, or what leads to what. It points down, and the position of its node is its tip.</summary>
public sealed class Pointer : Component
{
    const float Nod = 18, Seconds = .8f;

    Node arrow = null!;

    protected override void Build()
    {
        arrow = Node.Add("Arrow");
        arrow.Pivot = new(.5f, 0);
        arrow.Size = new(132, 150);
        arrow.AddSketch(new Arrow());
    }

    protected override void OnFrame()
    {
        float way = (float)(Host.Time.Now.TotalSeconds / Seconds % 1);
        arrow.Position = new(0, Nod * (.5f - .5f * MathF.Cos(way * MathF.Tau)));
    }

    sealed record Arrow : Drawing
    {
        public override float Margin => 24;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            canvas.Translate(width / 2, height);
            var arrow = Soft(12, (0, 0), (-66, -66), (-30, -66), (-30, -150), (30, -150), (30, -66), (66, -66));
            ink.Fill(Move(arrow, 0, 12), Line.WithAlpha(80));
            ink.Stroke(arrow, SKColors.White, 26);
            ink.Shape(arrow, Look.Primary, 5, 10, 5);
        }
    }
}
