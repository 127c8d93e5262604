using Art;
using static Art.Ink;

namespace Game.Gacha;

/// <summary>The colours that show how good a draw is.</summary>
static class StarColors
{
    public static readonly SKColor Silver = Hex("bfe0ff"), Gold = Hex("ffc93c"), Rose = Hex("ff7fb8");
    public static readonly SKColor[] Rainbow = [Hex("ff6f9c"), Hex("ffc23c"), Hex("6fe08a"), Hex("58b8ff"), Hex("b884ff")];
}

/// <summary>A spark of light with four points.</summary>
sealed record Twinkle : Drawing
{
    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        ink.At(width / 2, height / 2, () => Fx.Spark(ink, Hex("fff0b0"), width / 2));
    }

    /// <summary>Adds sparks that keep appearing and disappearing, each at its own pace.</summary>
    public static void Scatter(Node parent, params (float X, float Y, float Size)[] sparks)
    {
        foreach (var (i, (x, y, size)) in sparks.Index())
        {
            var spark = parent.Add("Twinkle").At(x, y, size, size);
            spark.AddSketch(new Twinkle());
            spark.DoScale(.15f, .7 + .17 * i).With(Eases.InOutSine).Swing();
        }
    }

    /// <summary>Flashes a spark over the middle of a node.</summary>
    public static void Flash(Node parent, float size)
    {
        var spark = parent.Add("Shine");
        spark.Size = new(size);
        spark.Scale = Vector2.Zero;
        spark.AddSketch(new Twinkle());
        spark.DoTurn(-90, .45);
        spark.DoSequence().Append(spark.DoScale(1, .12)).Append(spark.DoScale(0, .33)).Call(spark.Destroy);
    }
}

sealed record Petal(SKColor Color) : Drawing
{
    public override float Margin => 6;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        ink.At(width / 2, height / 2, () => ink.Shape(Path("M0,-15 C13,-8 13,8 0,16 C-13,8 -13,-8 0,-15Z"), Color, 2.5f, 3), height / 32);
    }
}

/// <summary>Stars and petals of all colours that burst from the middle of a node and disappear.</summary>
static class Confetti
{
    /// <summary>Turning by this angle for each piece spreads any number of them evenly.</summary>
    const float GoldenAngle = 2.39996f;

    public static void Throw(Node from, int count, float reach)
    {
        var random = GameHost.Current.Random;
        float start = random.NextSingle() * MathF.Tau;
        for (int i = 0; i < count; i++)
        {
            var piece = from.Add("Confetti");
            piece.Size = new(MathF.Sqrt(reach) * (2 + .7f * (i % 3)));
            var look = piece.AddSketch();
            look.Overflows = true;
            look.Drawing = i % 3 == 2 ? new Stars(1) : new Petal(StarColors.Rainbow[i % StarColors.Rainbow.Length]);
            var (x, y) = MathF.SinCos(start + i * GoldenAngle);
            double seconds = .8 + .6 * random.NextSingle();
            piece.DoMove(new Vector2(x * .8f, y) * reach * (.5f + .5f * random.NextSingle()), seconds).With(Eases.OutQuart);
            piece.DoTurn(720 * (random.NextSingle() - .5f), seconds);
            piece.DoScale(0, seconds).With(Eases.InQuart).OnComplete(piece.Destroy);
        }
    }
}

/// <summary>Rays around a node that extend beyond the window and keep turning. If there are several colours, they alternate.</summary>
sealed class TurningRays : Visual
{
    const int Count = 15;
    const float Radius = 4400;

    readonly SKPath ray = Poly((0, 0), OnCircle(0, Radius), OnCircle(MathF.PI / Count, Radius));
    readonly SKPaint paint = new();

    public SKColor[] Colors { get; set; } = [];
    /// <summary>In degrees per second.</summary>
    public float Speed { get; set; } = 6;
    /// <summary>The opacity, from 0 to 1. Fading the node instead would need a layer as large as the window.</summary>
    public float Strength { get; set; } = 1;

    protected override SKRect Extent => default;

    protected override void Build() => Overflows = true;

    protected override void OnFrame() => Node.Turn -= Speed * (float)Host.Time.Delta.TotalSeconds;

    protected override void Draw(Painter painter)
    {
        if (Strength <= 0 || Colors.Length == 0) return;
        var canvas = painter.Open();
        for (int i = 0; i < Count; i++)
        {
            var color = Colors[i % Colors.Length];
            paint.Color = color.WithAlpha((byte)(color.Alpha * Strength));
            canvas.DrawPath(ray, paint);
            canvas.RotateDegrees(360f / Count);
        }
    }

    protected override void OnDestroyed()
    {
        ray.Dispose();
        paint.Dispose();
    }
}
