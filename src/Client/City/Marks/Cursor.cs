using Art;
using static Art.Ink;

namespace Game.City;

/// <summary>
/// Four corners around an area of this size. While an object is being placed there is also a mat: green on free ground, red on occupied ground.
/// </summary>
/// <param name="Rim">How many cells the mat extends beyond the area on each side, so that it is visible around an object that covers the area.</param>
sealed record Cursor(int Width, int Height, bool? IsFree, float Rim) : Drawing
{
    /// <summary>In cells: the distance of the corners from the area, and the greatest length of their arms.</summary>
    const float Clearance = .18f, Arm = .95f;

    static readonly SKColor Free = Hex("7df05a"), Blocked = Hex("ff5a5a");

    public override float Margin => 24 + Rim * CellArea.CellSize.X;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        canvas.Translate(width / 2, height / 2);
        if (IsFree is { } isFree) DrawMat(ink, isFree ? Free : Blocked);
        float x = Width / 2f + Rim + Clearance, y = Height / 2f + Rim + Clearance, arm = Math.Min(Arm, Math.Min(x, y) * .6f);
        foreach (var (sideX, sideY) in new[] { (-1, -1), (1, -1), (1, 1), (-1, 1) })
        {
            using var corner = Lines(At(sideX * (x - arm), sideY * y), At(sideX * x, sideY * y), At(sideX * x, sideY * (y - arm)));
            ink.Stroke(corner, Line, 14);
            ink.Stroke(corner, Hex("fff3c4"), 7);
        }
    }

    void DrawMat(Ink ink, SKColor color)
    {
        float x = Width / 2f + Rim, y = Height / 2f + Rim;
        using var mat = Soft(8, At(-x, -y), At(x, -y), At(x, y), At(-x, y));
        var grid = SKColors.White.WithAlpha(120);
        ink.Fill(mat, color.WithAlpha(185));
        for (float n = 1 - x; n < x; n++) ink.Stroke(Lines(At(n, -y), At(n, y)), grid, 2.5f);
        for (float n = 1 - y; n < y; n++) ink.Stroke(Lines(At(-x, n), At(x, n)), grid, 2.5f);
        ink.Stroke(mat, color, 4);
    }

    static (float X, float Y) At(float x, float y)
    {
        var place = CellArea.PlaceOf(x, y);
        return (place.X, -place.Y);
    }

    static SKPath Lines(params (float X, float Y)[] points)
    {
        using var path = new SKPathBuilder();
        path.AddPoly([.. points.Select(point => new SKPoint(point.X, point.Y))], close: false);
        return path.Detach();
    }
}
