using Art;
using SkiaSharp;
using Tavix.Engine;
using Tavix.Widgets;
using static Art.Ink;

namespace Game.Battle.Results;

// What the skies of the result screens are made of.

/// <summary>Light that goes out from the node, and slowly turns. It is plain wedges: a turning picture of that size would take half a frame.</summary>
sealed class Sunrays : Visual
{
    const int Count = 18;
    const float Length = 3000, GlowSize = 1000, DegreesPerSecond = 4;

    readonly SKPaint light = new() { Color = SKColors.White.WithAlpha(64), IsAntialias = true };
    readonly SKPath wedges = Scenery.Rays(0, 0, Length, Count);

    /// <summary>How far below the node clouds begin to hide it.</summary>
    public float Depth { get; set; } = Length;

    protected override SKRect Extent => new(-Length, -Length, Length, Depth);

    protected override void Build()
    {
        FillsMargins = true;
        Node.Add("Glow").At(0, 0, GlowSize, GlowSize).Add<Sketch>().Drawing = new Glow(Hex("fff6cc").WithAlpha(210));
    }

    protected override void Draw(Painter painter)
    {
        var canvas = painter.Open(Extent);
        canvas.ClipRect(Extent);
        canvas.RotateDegrees((float)(Host.Time.Now.TotalSeconds * DegreesPerSecond % 360));
        canvas.DrawPath(wedges, light);
    }

    protected override void OnDestroyed()
    {
        light.Dispose();
        wedges.Dispose();
    }
}

/// <summary>A sea of clouds from about the node down to the foot of the screen, with a hollow in its middle.</summary>
sealed class CloudBank : Component
{
    const float Width = 2400, Crest = 240;

    protected override void Build() => Node.Add("Puffs").FromTop(-Width / 2, -Crest, Width, Crest + Canvas.Height * .62f).AddBackdrop(new Puffs());

    sealed record Puffs : Drawing
    {
        const float Step = 145, Radius = 92;

        /// <summary>How high they lie, from the middle outwards.</summary>
        static readonly float[] Rises = [0, 10, 50, 110, 80, 120, 70, 100, 60];

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var puffs = Enumerable.Range(1 - Rises.Length, 2 * Rises.Length - 1)
                .Select(i => new Puff(width / 2 + i * Step, Crest - Rises[Math.Abs(i)], Radius));
            Scenery.DrawCloudBank(canvas, [.. puffs], bottom: height);
        }
    }
}

/// <summary>Small things that fall through the node without end: confetti, rain.</summary>
sealed class Shower : Component
{
    const float Size = 44;

    float speed;
    bool tumbles;
    TimeSpan start;

    /// <param name="speed">Of the slowest, in units a second.</param>
    public void Begin(int count, Func<int, Drawing> look, float speed, bool tumbles = false)
    {
        this.speed = speed;
        this.tumbles = tumbles;
        start = Host.Time.Now;
        for (int i = 0; i < count; i++) Node.Add("Drop").At(0, 0, Size, Size).Add<Sketch>().Drawing = look(i);
        OnFrame();
    }

    protected override void OnFrame()
    {
        float time = (float)(Host.Time.Now - start).TotalSeconds, way = Node.Size.Y + 2 * Size;
        for (int i = 0; i < Node.Children.Count; i++)
        {
            float luck = View.Chance(i, 1);
            float fallen = (View.Chance(i, 2) * way + time * speed * (1 + luck * .6f)) % way;
            float drift = tumbles ? 26 * MathF.Sin(time * 2 + i) : (way / 2 - fallen) * .2f;
            var drop = Node.Children[i].At(View.Chance(i, 3) * Node.Size.X + drift, fallen - Size);
            if (tumbles) drop.Turn = i * 47 + time * 500 * (luck - .5f);
        }
    }
}
