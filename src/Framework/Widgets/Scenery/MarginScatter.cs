using System.Numerics;
using Tavix.Engine;

namespace Tavix.Widgets;

/// <summary>Scatters copies of a drawing on both sides of the canvas, where only a wide window shows them. All share one image.</summary>
sealed class MarginScatter : Component
{
    /// <summary>The width of the margins in a full-screen window. In an even wider window the copies are spread further.</summary>
    const float UsualMargin = (Panorama.Width - Canvas.Width) / 2;

    /// <summary>The copies with their distance from the nearest edge of the canvas, which is negative on the left.</summary>
    readonly List<(Node Node, float Distance)> scattered = [];
    float spread = 1;

    public void Fill(Drawing drawing, Vector2 size, int count, int top, int bottom)
    {
        for (int i = 0; i < count; i++)
        {
            float distance = i / 2 * 397 % 950 + i % 2 * 60, beside = size.X * .6f + distance, y = top + i * .435f % 1 * (bottom - top);
            bool isLeft = i % 2 == 0;
            var node = Node.Add("Scattered").At(isLeft ? -beside : Canvas.Width + beside, y, size.X, size.Y);
            node.Scale = new(.55f + i * 3 % 5 * .11f);
            node.AddSketch(drawing).Overflows = true;
            scattered.Add((node, isLeft ? -distance : distance));
        }
    }

    protected override void OnFrame()
    {
        float wanted = Math.Max(1, Host.Painter.Margins.Width / UsualMargin);
        if (wanted == spread) return;
        foreach (var (node, distance) in scattered) node.Position += new Vector2(distance * (wanted - spread), 0);
        spread = wanted;
    }
}
