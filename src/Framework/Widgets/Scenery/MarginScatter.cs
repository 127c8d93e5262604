using System.Numerics;
using Tavix.Engine;

namespace Tavix.Widgets;

/// <summary>One drawing, scattered to both sides of the canvas where only a wide window shows it. All share one picture.</summary>
sealed class MarginScatter : Component
{
    /// <summary>What a desktop adds to each side of the canvas. In a window that is still wider the drawings move apart.</summary>
    const float UsualMargin = (Panorama.Width - Canvas.Width) / 2;

    readonly List<Node> scattered = [];
    float spread = 1;

    public void Fill(Drawing drawing, Vector2 size, int count, int top, int bottom)
    {
        for (int i = 0; i < count; i++)
        {
            var node = Node.Add("Scattered").At(GetX(i, size.X), top + i * .435f % 1 * (bottom - top), size.X, size.Y);
            node.Scale = new(.55f + i * 3 % 5 * .11f);
            node.AddSketch(drawing).Overflows = true;
            scattered.Add(node);
        }
    }

    protected override void OnFrame()
    {
        float margin = Host.Painter.Margins.Width, wanted = Math.Max(1, margin / UsualMargin);
        if (!float.IsFinite(margin) || wanted == spread) return;
        spread = wanted;
        foreach (var (i, node) in scattered.Index()) node.Position = node.Position with { X = GetX(i, node.Size.X) };
    }

    float GetX(int index, float width)
    {
        float beside = width * .6f + (index / 2 * 397 % 950 + index % 2 * 60) * spread;
        return index % 2 == 0 ? -beside : Canvas.Width + beside;
    }
}
