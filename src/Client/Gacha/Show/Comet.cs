using Art;

namespace Game.Gacha;

/// <summary>
/// The tail of something that flies along a route, with the sparks that it leaves behind. It is computed only from the position of the head.
/// </summary>
sealed class Comet : Visual
{
    const int Pieces = 110;
    /// <summary>The distance between two sparks along the route.</summary>
    const float SparkStep = 130;

    readonly SKPaint paint = new() { IsAntialias = true, StrokeCap = SKStrokeCap.Round };
    readonly SKPath spark = Ink.Poly(Ink.Corners(8, 1, .2f));

    public Curve Route { get; set; } = null!;
    /// <summary>The position of the head, from 0 at the start of the route to 1 at its end. Beyond 1, the rest of the tail reaches the end.</summary>
    public float Way { get; set; }
    /// <summary>The length of the tail, as a share of the route.</summary>
    public float Tail { get; set; }
    public float Width { get; set; }
    public SKColor Color { get; set; }

    public Vector2 Head => Route.At(Math.Clamp(Way, 0, 1));

    protected override SKRect Extent => default;

    protected override void Build() => Overflows = true;

    protected override void Draw(Painter painter)
    {
        if (Way <= 0 || Way - Tail >= 1) return;
        var canvas = painter.Open();
        DrawTail(canvas, Color, Width, Tail);
        DrawTail(canvas, Ink.Mix(Color, SKColors.White, .55f), Width * .55f, Tail * .8f);
        DrawTail(canvas, SKColors.White, Width * .3f, Tail * .6f);
        DrawSparks(canvas);
    }

    void DrawTail(SKCanvas canvas, SKColor color, float width, float length)
    {
        paint.Color = color;
        for (int i = 0; i < Pieces; i++)
        {
            float from = Math.Max(0, Way - length * (i + 1) / Pieces), to = Math.Min(1, Way - length * i / Pieces);
            if (from >= to) continue;
            paint.StrokeWidth = width * (1 - (float)i / Pieces);
            canvas.DrawLine(At(from), At(to), paint);
        }
    }

    void DrawSparks(SKCanvas canvas)
    {
        paint.Color = SKColors.White;
        int count = (int)(Route.Length / SparkStep);
        for (int i = 0; i < count; i++)
        {
            float place = (float)i / count, age = (Way - place) / Tail;
            if (age is <= 0 or >= 1) continue;
            var (x, y) = Ink.OnCircle(View.Chance(i, 1) * MathF.Tau, Width * (.6f + 1.8f * age));
            canvas.Save();
            canvas.Translate(At(place) + new SKPoint(x, y));
            canvas.Scale(Width * (.15f + .35f * View.Chance(i, 2)) * MathF.Sin(age * MathF.PI));
            canvas.DrawPath(spark, paint);
            canvas.Restore();
        }
    }

    SKPoint At(float way)
    {
        var point = Route.At(way);
        return new(point.X, -point.Y);
    }

    protected override void OnDestroyed()
    {
        paint.Dispose();
        spark.Dispose();
    }
}
