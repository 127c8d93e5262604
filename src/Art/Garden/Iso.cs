using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>Isometric building blocks. x runs down-right, y down-left, z up; one cell is 64 x 32 units on screen.</summary>
public sealed class Iso(Ink ink)
{
    public Ink Ink => ink;
    public static (float X, float Y) At(float x, float y, float z = 0) => ((x - y) * 32, (x + y) * 16 - z);

    public void Quad(SKColor color, float line, float soft, params (float, float)[] p) => ink.Shape(Soft(soft, p), color, line, 0, 1.6f);

    /// <summary>A box from (x, y, z), w cells along x, d along y and h units high; the left wall is lit, the right one in shade.</summary>
    public void Block(float x, float y, float z, float width, float d, float height, SKColor color, SKColor? top = null)
    {
        var hull = Soft(3, At(x, y, z + height), At(x + width, y, z + height), At(x + width, y, z), At(x + width, y + d, z), At(x, y + d, z),
            At(x, y + d, z + height));
        ink.Stroke(hull, Line, 8);
        ink.Fill(hull, Dark(color));
        Quad(color, 1.2f, 2, At(x, y + d, z + height), At(x + width, y + d, z + height), At(x + width, y + d, z), At(x, y + d, z));
        Quad(Dark(color, .9f), 1.2f, 2, At(x + width, y + d, z + height), At(x + width, y, z + height), At(x + width, y, z), At(x + width, y + d, z));
        Quad(top ?? Light(color, .8f), 1.2f, 2, At(x, y, z + height), At(x + width, y, z + height), At(x + width, y + d, z + height),
            At(x, y + d, z + height));
    }

    /// <summary>Draws on the left wall (facing y) or the right wall (facing x) in upright wall units from its bottom left corner.</summary>
    public void Left(float x, float y, float z, Action draw) => Wall(x, y, z, 0.5f, draw);
    public void Right(float x, float y, float z, Action draw) => Wall(x, y, z, -0.5f, draw);
    void Wall(float x, float y, float z, float slope, Action draw)
    {
        var (px, py) = At(x, y, z);
        ink.Canvas.Save();
        ink.Canvas.Translate(px, py);
        ink.Canvas.Concat(new SKMatrix(1, 0, 0, slope, 1, 0, 0, 0, 1));
        draw();
        ink.Canvas.Restore();
    }

    public void Window(float u, float v, bool lit = true)
    {
        ink.Shape(Path($"M{u - 6},{-v} L{u - 6},{-v - 12} C{u - 6},{-v - 20} {u + 6},{-v - 20} {u + 6},{-v - 12} L{u + 6},{-v}Z"),
            lit ? Hex("ffe17a") : Hex("6fb8e8"), 3, 2);
        ink.Stroke(Path($"M{u},{-v} L{u},{-v - 17} M{u - 5},{-v - 8} L{u + 5},{-v - 8}"), Hex("8a5636"), 2);
    }

    public void Door(float u, float width, float height, SKColor color)
    {
        var path = Path($"M{u - width / 2},0 L{u - width / 2},{-height * .6f} " +
        $"C{u - width / 2},{-height * 1.1f} {u + width / 2},{-height * 1.1f} {u + width / 2},{-height * .6f} " +
        $"L{u + width / 2},0Z");
        ink.Stroke(path, Line, 11);
        ink.Stroke(path, Hex("f4e3c0"), 6);
        ink.Shape(path, color, 2, 2);
        ink.Fill(Oval(u + width * .25f, -height * .38f, 2, 2), Hex("ffd75e"));
    }

    /// <summary>A gable roof with its ridge along x, seen from its long left slope and the right gable wall.</summary>
    public void Gable(float x, float y, float z, float width, float d, float height, SKColor roof, SKColor wall, float eave = .18f,
        SKColor? ridge = null)
    {
        float m = y + d / 2, x0 = x - eave, x1 = x + width + eave, drop = 2 * eave * height / d;
        Quad(Dark(wall, .9f), 4, 2, At(x + width, y, z), At(x + width, y + d, z), At(x + width, m, z + height));
        Quad(Dark(roof, 1.2f), 4, 3, At(x1, m, z + height + 5), At(x1, y - eave, z - drop + 5), At(x1, y - eave, z - drop - 3),
            At(x1, m, z + height - 7));
        var slope = new[] { At(x0, m, z + height + 5), At(x1, m, z + height + 5), At(x1, y + d + eave, z - drop + 3),
            At(x0, y + d + eave, z - drop + 3) };
        var path = Soft(4, slope);
        ink.Shape(path, roof, 4, 0, 2);
        ink.Inside(path, () =>
        {
            for (int i = 1; i < 5; i++)
            {
                float t = i / 5f, yy = m + (d / 2 + eave) * t, zz = z + height + 5 + (-drop - height - 2) * t;
                for (float xx = x0 + (i % 2) * .14f; xx < x1; xx += .28f)
                {
                    var (a, b) = (At(xx, yy, zz), At(xx + .28f, yy, zz));
                    ink.Stroke(Path($"M{a.X},{a.Y} Q{(a.X + b.X) / 2},{(a.Y + b.Y) / 2 + 6} {b.X},{b.Y}"), Dark(roof, 1.1f), 2.4f);
                }
            }
        });
        Quad(ridge ?? Light(roof, .5f), 3, 3, At(x0, m, z + height + 10), At(x1, m, z + height + 10), At(x1, m, z + height + 2),
            At(x0, m, z + height + 2));
    }

    /// <summary>A round tower; the centre is (x, y) and r is in cells.</summary>
    public void Tower(float x, float y, float z, float radius, float height, SKColor wall, SKColor roof, float cone)
    {
        var (middle, cy) = At(x, y, z);
        float rx = radius * 45, ry = rx / 2;
        var body = Path($"M{middle - rx},{cy} A{rx},{ry} 0 0 0 {middle + rx},{cy} L{middle + rx},{cy - height} L{middle - rx},{cy - height}Z");
        ink.Shape(body, wall, 4, 0);
        ink.Inside(body, () =>
        {
            using var paint = new SKPaint
            {
                Shader = SKShader.CreateLinearGradient(new(middle - rx, 0), new(middle + rx, 0), [Light(wall, .5f), wall, Dark(wall, 1.2f)],
                    [0, .45f, 1], SKShaderTileMode.Clamp),
            };
            ink.Canvas.DrawRect(middle - rx, cy - height - 4, rx * 2, height + ry + 8, paint);
            for (int i = 0; i * 14 < height; i++)
                ink.Stroke(Path($"M{middle - rx + (i % 2 * 14) + 4},{cy - i * 14 - 6 + ry * .5f} l8,2 " +
                    $"M{middle + rx * .2f + (i % 2 * 8)},{cy - i * 14 - 2 + ry * .9f} l8,-1"), Dark(wall, 1.1f), 2.4f);
        });
        float ex = rx * 1.28f, ey = ry * 1.28f, top = cy - height;
        var hat = Path($"M{middle - ex},{top} A{ex},{ey} 0 0 0 {middle + ex},{top} " +
        $"C{middle + ex * .45f},{top - cone * .42f} {middle + ex * .14f},{top - cone * .7f} {middle},{top - cone} " +
        $"C{middle - ex * .14f},{top - cone * .7f} {middle - ex * .45f},{top - cone * .42f} {middle - ex},{top}Z");
        ink.Shape(hat, roof, 4, 0, 2);
        ink.Inside(hat, () =>
        {
            using var paint = new SKPaint
            {
                Shader = SKShader.CreateLinearGradient(new(middle - ex, 0), new(middle + ex, 0), [Light(roof, .7f), roof, Dark(roof, 1.3f)],
                    [0, .4f, 1], SKShaderTileMode.Clamp),
            };
            ink.Canvas.DrawRect(middle - ex, top - cone, ex * 2, cone + ey + 4, paint);
            for (int i = 1; i < 4; i++)
                ink.Stroke(Path($"M{middle - ex},{top - cone * .2f * i} A{ex},{ey} 0 0 0 {middle + ex},{top - cone * .2f * i}"), Dark(roof, 1.1f), 2.6f);
        });
        ink.Shape(Oval(middle, top - cone - 3, 5, 5), Hex("ffd75e"), 3, 2);
    }

    public void Tree(float x, float y, float scale, SKColor leaf)
    {
        var (middle, cy) = At(x, y);
        ink.At(middle, cy, () =>
        {
            ink.Fill(Oval(2, 2, 22, 9), Hex("2a5a3a").WithAlpha(90));
            ink.Shape(Path("M-5,2 L-4,-20 L5,-20 L7,2Z"), Hex("9a6238"), 3.5f, 3);
            ink.Shape(Path("M-22,-22 C-34,-30 -28,-46 -18,-48 C-18,-64 8,-70 16,-56 C30,-56 34,-36 24,-26 C16,-14 -12,-12 -22,-22Z"), leaf, 4, 8);
            ink.Fill(Path("M-16,-42 C-12,-54 -4,-58 4,-58 C-2,-52 -8,-48 -10,-40Z"), Light(leaf, 1.6f).WithAlpha(170));
        }, scale);
    }

    public void Ground(float x, float y, float width, float d, SKColor grass, SKColor earth, bool checks = true)
    {
        const float deep = 14;
        ink.Stroke(Soft(5, At(x, y), At(x + width, y), At(x + width, y, -deep), At(x + width, y + d, -deep), At(x, y + d, -deep), At(x, y + d)), Line, 8);
        Quad(earth, 1, 3, At(x, y + d), At(x + width, y + d), At(x + width, y + d, -deep), At(x, y + d, -deep));
        Quad(Dark(earth, .9f), 1, 3, At(x + width, y + d), At(x + width, y), At(x + width, y, -deep), At(x + width, y + d, -deep));
        var top = Soft(3, At(x, y), At(x + width, y), At(x + width, y + d), At(x, y + d));
        ink.Fill(top, grass);
        if (checks) ink.Inside(top, () =>
        {
            for (int i = 0; i < width; i++)
                for (int j = 0; j < d; j++)
                    if ((i + j) % 2 == 0)
                        ink.Fill(Poly(At(x + i, y + j), At(x + i + 1, y + j), At(x + i + 1, y + j + 1), At(x + i, y + j + 1)), Light(grass, .38f));
        });
        ink.Stroke(Path($"M{At(x, y + d).X},{At(x, y + d).Y} L{At(x + width, y + d).X},{At(x + width, y + d).Y} " +
            $"L{At(x + width, y).X},{At(x + width, y).Y}"), Light(grass, 1f), 2.5f);
    }

    /// <summary>A tuft of four small flowers.</summary>
    public void Flowers()
    {
        foreach (var (x, y, color) in new[] { (-14f, 2f, "ff7f93"), (0f, -5f, "ffd24a"), (13f, 3f, "c77df0"), (-2f, 7f, "fff6ea") })
        {
            ink.Fill(Oval(x, y + 5, 8, 3.5f), Hex("3f8a42").WithAlpha(150));
            ink.Shape(Oval(x, y, 6.5f, 6), Hex(color), 2.6f, 2, 0);
            ink.Fill(Oval(x, y, 2, 2), Hex("fff3b0"));
        }
    }
}
