using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>A bubble over a building with a resource to collect. The position of its node is the tip of the bubble.</summary>
public sealed class CollectBubble : PressArea
{
    const float Width = 100, Height = 112, Rise = 8, Seconds = .9f;

    Sketch bubble = null!, symbol = null!;
    Badge badge = null!;

    public Symbol? Symbol { get => (Symbol?)symbol.Drawing; set => symbol.Drawing = value; }

    /// <summary>Whether the player's store is full.</summary>
    public bool IsFull
    {
        get => badge.Text != "";
        set
        {
            bubble.Drawing = new Bubble(value);
            badge.Text = value ? "!" : "";
        }
    }

    protected override void Build()
    {
        Node.Pivot = new(.5f, 0);
        Node.Size = new(Width, Height);
        var floating = Node.Add("Bubble").FromTop(0, 0, Width, Height);
        bubble = floating.AddSketch();
        symbol = floating.Add("Icon").At(50, 45, 92, 92).AddSketch();
        badge = floating.Add("Badge").At(90, 8).Add<Badge>();
        IsFull = false;
        floating.DoMoveBy(new(0, Rise), Seconds).With(Eases.InOutSine).Swing();
    }

    sealed record Bubble(bool IsFull) : Drawing
    {
        public override float Margin => 12;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            var bubble = Path("M0,44 C0,-14 100,-14 100,44 C100,74 78,90 62,93 L50,112 L38,93 C22,90 0,74 0,44Z");
            ink.Fill(Move(bubble, 0, 7), Line.WithAlpha(60));
            ink.Shape(bubble, Hex(IsFull ? "ffe08a" : "fffaf2"), Look.Outline, 6, 3);
        }
    }
}

/// <summary>The progress of work on something in the garden: its symbol, the remaining time and the remaining share.</summary>
public sealed class ProgressTag : Component
{
    Sketch symbol = null!;
    Label time = null!;
    Gauge gauge = null!;

    public Symbol? Symbol { get => (Symbol?)symbol.Drawing; set => symbol.Drawing = value; }

    protected override void Build()
    {
        Node.Size = new(248, 80);
        Node.AddSketch(new Glass(32, 232, Rim: false));
        symbol = Node.Add("Icon").At(36, 40, 84, 84).AddSketch();
        time = Node.Add("Time").At(152, 25, 160, 42).AddLabel(new(Look.Small, Look.White));
        gauge = Node.Add("Gauge").FromTop(82, 48, 146, 17).Add<Gauge>();
    }

    /// <param name="left">The remaining share: 1 at the start, 0 at the end.</param>
    public void Show(string timeLeft, float left)
    {
        time.Text = timeLeft;
        gauge.Value = left;
    }
}

/// <summary>A building or a decoration that fills its node, without the empty border of its picture.</summary>
public sealed record Fitted(Sprite Sprite) : Drawing
{
    /// <summary>Pixels with a lower alpha, such as shadows and glows, do not count.</summary>
    const byte Faintest = 190;

    public override float Margin => 24;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var whole = SKRectI.Ceiling(SKRect.Create(-Sprite.Size.X / 2, -Sprite.Size.Y / 2, Sprite.Size.X, Sprite.Size.Y), outwards: true);
        var seen = Extent.Of(pen => pen.Show(Sprite, 1), 1, whole, Faintest);
        if (seen.IsEmpty) return;
        float scale = Math.Min(width / seen.Width, height / seen.Height);
        var ink = new Ink(canvas);
        ink.At(width / 2 - seen.MidX * scale, height / 2 - seen.MidY * scale, () => ink.Show(Sprite, scale));
    }
}
