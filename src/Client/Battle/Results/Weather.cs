using Art;
using static Art.Ink;

namespace Game.Battle.Results;

// The parts of the skies on the result screens.

/// <summary>
/// Rays that spread from the node and turn slowly. They are drawn as plain wedges, because turning a picture of that size would take half a frame.
/// </summary>
sealed class Sunrays : Visual
{
    const int Count = 18;
    const float Length = 4400, GlowSize = 1000, DegreesPerSecond = 4;

    readonly SKPaint light = new() { Color = SKColors.White.WithAlpha(64), IsAntialias = true };
    readonly SKPath wedges = Scenery.Rays(0, 0, Length, Count);

    /// <summary>How far below the node the clouds begin to hide the rays.</summary>
    public float Depth { get; set; } = Length;

    protected override SKRect Extent => new(-Length, -Length, Length, Depth);

    protected override void Build()
    {
        FillsMargins = true;
        Node.Add("Glow").At(0, 0, GlowSize, GlowSize).AddSketch(new Glow(Hex("fff6cc").WithAlpha(210)));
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

/// <summary>A sea of clouds from around the node down to the bottom of the screen, with a hollow in the middle.</summary>
sealed class CloudBank : Component
{
    const float Step = 145, Radius = 92, Crest = 240;
    /// <summary>The clouds are drawn in sections, enough for the widest window. The sections overlap a little, so that no seam is visible.</summary>
    const int PuffsInStretch = 9, StretchesToEachSide = 3;
    const float StretchWidth = PuffsInStretch * Step, Overlap = 8, Reach = (StretchesToEachSide + .5f) * StretchWidth;

    /// <summary>The heights of the puffs, from the middle outwards: first those of the hollow, then the others, which repeat.</summary>
    static readonly float[] Hollow = [0, 10, 50], Rises = [110, 80, 120, 70, 100, 60, 90];

    protected override void Build()
    {
        var depth = Node.Add("Depth").FromTop(-Reach, 0, 2 * Reach, Reach).Add<Fill>();
        depth.Color = Scenery.CloudDepth;
        depth.Overflows = true;
        for (int i = -StretchesToEachSide; i <= StretchesToEachSide; i++)
        {
            var puffs = Node.Add("Puffs").At(i * StretchWidth, (Radius - Crest) / 2, StretchWidth + Overlap, Crest + Radius).AddSketch();
            puffs.Drawing = new Stretch(i * PuffsInStretch);
            puffs.Overflows = true;
        }
    }

    static float RiseOf(int place) => place < Hollow.Length ? Hollow[place] : Rises[(place - Hollow.Length) % Rises.Length];

    /// <param name="Middle">The number of the puff in the section's middle.</param>
    sealed record Stretch(int Middle) : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            const int ToEachSide = PuffsInStretch / 2 + 1; // the puffs of the neighbouring sections reach into this one
            var puffs = Enumerable.Range(-ToEachSide, 2 * ToEachSide + 1)
                .Select(i => new Puff(width / 2 + i * Step, Crest - RiseOf(Math.Abs(Middle + i)), Radius));
            Scenery.DrawCloudBank(canvas, [.. puffs], bottom: height);
        }
    }
}

/// <summary>Small things that keep falling through the node, such as confetti or rain. In a wide window they also fall beside it.</summary>
sealed class Shower : Component
{
    const float Size = 44;

    Func<int, Drawing> look = null!;
    int count;
    float speed;
    bool tumbles;
    TimeSpan start;

    /// <param name="count">How many are falling within the width of the canvas.</param>
    /// <param name="speed">The speed of the slowest, in units per second.</param>
    public void Begin(int count, Func<int, Drawing> look, float speed, bool tumbles = false)
    {
        this.count = count;
        this.look = look;
        this.speed = speed;
        this.tumbles = tumbles;
        start = Host.Time.Now;
        OnFrame();
    }

    protected override void OnFrame()
    {
        float time = (float)(Host.Time.Now - start).TotalSeconds, way = Node.Size.Y + 2 * Size;
        float beside = Math.Min(Host.Painter.Margins.Width, Panorama.Width), width = Node.Size.X + 2 * beside;
        while (Node.Children.Count < count * width / Canvas.Width) AddDrop(Node.Children.Count);
        for (int i = 0; i < Node.Children.Count; i++)
        {
            float variation = View.Chance(i, 1);
            float fallen = (View.Chance(i, 2) * way + time * speed * (1 + variation * .6f)) % way;
            float drift = tumbles ? 26 * MathF.Sin(time * 2 + i) : (way / 2 - fallen) * .2f;
            var drop = Node.Children[i].At(View.Chance(i, 3) * width - beside + drift, fallen - Size);
            if (tumbles) drop.Turn = i * 47 + time * 500 * (variation - .5f);
        }
    }

    void AddDrop(int number) => Node.Add("Drop").At(0, 0, Size, Size).AddSketch(look(number)).Overflows = true;
}

static class Confetti
{
    const int Count = 44;

    /// <summary>Lets confetti in the colours of the pieces fall through a node.</summary>
    public static void AddConfetti(this Node node) =>
        node.Add<Shower>().Begin(Count, i => new Confetto(i % Pieces.All.Length), speed: 130, tumbles: true);

    sealed record Confetto(int Color) : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height) =>
            new Ink(canvas).Shape(Box(width / 2 - 10, height / 2 - 7, 20, 14, 3), Pieces.All[Color].Color, 2.5f, 2, 0);
    }
}
