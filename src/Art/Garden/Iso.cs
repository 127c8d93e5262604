/*
 * Projects points of the garden onto the picture and builds boxes, roofs, towers and lawns there
 * from flat shapes. At does the projection: one cell along x moves (32, 16), one along y (-32,
 * 16), and z is subtracted because the picture's y grows downwards. The shapes go straight to one
 * Ink without depth sorting, so callers draw the things at the back first. Put, Left and Right
 * move the origin for a drawing action, in which Window and Door can then be used in plain units.
 */
using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>Draws isometric shapes. x runs to the lower right, y to the lower left, and z up; one cell is 64 x 32 units on the screen.</summary>
public sealed class Iso(Ink ink)
{
    public Ink Ink => ink;

    /// <summary>Returns the place of a point of the garden in the picture.</summary>
    public static (float X, float Y) At(float x, float y, float z = 0) => ((x - y) * 32, (x + y) * 16 - z);

    /// <summary>Draws something flat whose (0, 0) is a point of the garden.</summary>
    public void Put(float x, float y, float z, Action draw)
    {
        var (across, down) = At(x, y, z);
        ink.At(across, down, draw);
    }

    void Quad(SKColor color, float line, float rounding, params (float, float)[] corners) =>
        ink.Shape(Soft(rounding, corners), color, line, 0, 1.6f);

    /// <summary>
    /// Draws a box from (x, y, z). Width along x and depth along y are in cells, the height in units. The left wall is lit, the right one in shade.
    /// </summary>
    public void Block(float x, float y, float z, float width, float depth, float height, SKColor color, SKColor? top = null)
    {
        // This is the silhouette of the three visible sides. For a box of 1 x 1 cells and height
        // 40 at the origin it runs (0, -40), (32, -24), (32, 16), (0, 32), (-32, 16), (-32, -24).
        // The line is painted first, so the fill covers its inner half and 4 units remain outside.
        var hull = Soft(3, At(x, y, z + height), At(x + width, y, z + height), At(x + width, y, z), At(x + width, y + depth, z), At(x, y + depth, z),
            At(x, y + depth, z + height));
        ink.Stroke(hull, Line, 8);
        // This dark fill shows where the rounded corners of the three faces leave gaps.
        ink.Fill(hull, Dark(color));
        Quad(color, 1.2f, 2, At(x, y + depth, z + height), At(x + width, y + depth, z + height), At(x + width, y + depth, z), At(x, y + depth, z));
        Quad(Dark(color, .9f), 1.2f, 2, At(x + width, y + depth, z + height), At(x + width, y, z + height), At(x + width, y, z),
            At(x + width, y + depth, z));
        Quad(top ?? Light(color, .8f), 1.2f, 2, At(x, y, z + height), At(x + width, y, z + height), At(x + width, y + depth, z + height),
            At(x, y + depth, z + height));
    }

    /// <summary>Draws on the left wall, which faces y, in upright units from its lower left corner. The right wall faces x.</summary>
    public void Left(float x, float y, float z, Action draw) => Wall(x, y, z, 0.5f, draw);
    /// <summary>
    /// Both walls begin at the near edge: a box at (x, y) has its left wall at (x, y + depth) and
    /// its right wall at (x + width, y + depth). Along a wall 32 units make a cell, and up is
    /// negative.
    /// </summary>
    public void Right(float x, float y, float z, Action draw) => Wall(x, y, z, -0.5f, draw);

    void Wall(float x, float y, float z, float slope, Action draw)
    {
        var (px, py) = At(x, y, z);
        ink.Canvas.Save();
        ink.Canvas.Translate(px, py);
        // This shear adds slope * x to y and keeps uprights upright. A cell along a wall goes 32
        // across and 16 down on the left wall or up on the right one, hence .5 and -.5: (64, 0) on
        // the right wall lands 32 units higher. It follows the translation so that it starts from
        // the corner.
        ink.Canvas.Concat(new SKMatrix(1, 0, 0, slope, 1, 0, 0, 0, 1));
        draw();
        ink.Canvas.Restore();
    }

    /// <summary>
    /// The middle is x, and up is the height of the sill. The arch rises from 12 three quarters of
    /// the way to its handles at 20, so it peaks at 18 and the bar of 17 stays inside.
    /// </summary>
    public void Window(float x, float up)
    {
        ink.Shape(Path($"M{x - 6},{-up} L{x - 6},{-up - 12} C{x - 6},{-up - 20} {x + 6},{-up - 20} {x + 6},{-up - 12} L{x + 6},{-up}Z"),
            Hex("ffe17a"), 3, 2);
        ink.Stroke(Path($"M{x},{-up} L{x},{-up - 17} M{x - 5},{-up - 8} L{x + 5},{-up - 8}"), Hex("8a5636"), 2);
    }

    public void Door(float x, float width, float height, SKColor color)
    {
        // The arch starts at .6 of the height and its handles are at 1.1, so it peaks at .975 and
        // nearly reaches the given height. The frame is drawn before the door, which covers its
        // inner part.
        var path = Path($"M{x - width / 2},0 L{x - width / 2},{-height * .6f} " +
            $"C{x - width / 2},{-height * 1.1f} {x + width / 2},{-height * 1.1f} {x + width / 2},{-height * .6f} " +
            $"L{x + width / 2},0Z");
        ink.Wire(path, Hex("f4e3c0"), 6, 11);
        ink.Shape(path, color, 2, 2);
        ink.Fill(Oval(x + width * .25f, -height * .38f, 2, 2), Hex("ffd75e"));
    }

    /// <summary>Draws a gable roof with its ridge along x, seen from its long left slope and the right gable wall.</summary>
    public void Gable(float x, float y, float z, float width, float depth, float height, SKColor roof, SKColor wall, SKColor? ridge = null)
    {
        const float eave = .18f;
        // The roof falls by height over half the depth, so continuing it over the eave costs drop
        // more and keeps the slope straight: a height of 50 and a depth of 2 give 9 units. The
        // depth must not be 0.
        float ridgeY = y + depth / 2, x0 = x - eave, x1 = x + width + eave, drop = 2 * eave * height / depth;
        Quad(Dark(wall, .9f), 4, 2, At(x + width, y, z), At(x + width, y + depth, z), At(x + width, ridgeY, z + height));
        Quad(Dark(roof, 1.2f), 4, 3, At(x1, ridgeY, z + height + 5), At(x1, y - eave, z - drop + 5), At(x1, y - eave, z - drop - 3),
            At(x1, ridgeY, z + height - 7));
        var slope = new[] { At(x0, ridgeY, z + height + 5), At(x1, ridgeY, z + height + 5), At(x1, y + depth + eave, z - drop + 3),
            At(x0, y + depth + eave, z - drop + 3) };
        var path = Soft(4, slope);
        ink.Shape(path, roof, 4, 0, 2);
        ink.Inside(path, () =>
        {
            for (int i = 1; i < 5; i++)
            {
                // A row moves down the slope with its share; at 1 it would reach y + depth + eave
                // and z - drop + 3, the lower edge of the slope.
                float share = i / 5f, rowY = ridgeY + (depth / 2 + eave) * share, rowZ = z + height + 5 + (-drop - height - 2) * share;
                // Odd rows start half a tile later, and the clip trims the tiles that run over the
                // edge.
                for (float tileX = x0 + (i % 2) * .14f; tileX < x1; tileX += .28f)
                {
                    var (from, to) = (At(tileX, rowY, rowZ), At(tileX + .28f, rowY, rowZ));
                    ink.Stroke(Path($"M{from.X},{from.Y} Q{(from.X + to.X) / 2},{(from.Y + to.Y) / 2 + 6} {to.X},{to.Y}"), Dark(roof, 1.1f), 2.4f);
                }
            }
        });
        Quad(ridge ?? Light(roof, .5f), 3, 3, At(x0, ridgeY, z + height + 10), At(x1, ridgeY, z + height + 10), At(x1, ridgeY, z + height + 2),
            At(x0, ridgeY, z + height + 2));
    }

    /// <summary>Draws a round tower. Its centre is (x, y), and the radius is in cells.</summary>
    public void Tower(float x, float y, float z, float radius, float height, SKColor wall, SKColor roof, float cone)
    {
        var (midX, midY) = At(x, y, z);
        // In this projection a circle with a radius of one cell reaches 32 * √2, about 45 units,
        // to each side and half of that up and down.
        float rx = radius * 45, ry = rx / 2;
        // The arc passes through the bottom, which is the near rim. The top can stay flat because
        // the roof's rim hangs over it.
        var body = Path($"M{midX - rx},{midY} A{rx},{ry} 0 0 0 {midX + rx},{midY} L{midX + rx},{midY - height} L{midX - rx},{midY - height}Z");
        ink.Shape(body, wall, 4, 0);
        ink.Inside(body, () =>
        {
            using var paint = new SKPaint
            {
                Shader = SKShader.CreateLinearGradient(new(midX - rx, 0), new(midX + rx, 0), [Light(wall, .5f), wall, Dark(wall, 1.2f)],
                    [0, .45f, 1], SKShaderTileMode.Clamp),
            };
            ink.Canvas.DrawRect(midX - rx, midY - height - 4, rx * 2, height + ry + 8, paint);
            // There is one row of stones for each 14 units begun, so a height of 60 gives 5 rows.
            for (int i = 0; i * 14 < height; i++)
                ink.Stroke(Path($"M{midX - rx + (i % 2 * 14) + 4},{midY - i * 14 - 6 + ry * .5f} l8,2 " +
                    $"M{midX + rx * .2f + (i % 2 * 8)},{midY - i * 14 - 2 + ry * .9f} l8,-1"), Dark(wall, 1.1f), 2.4f);
        });
        float eaveX = rx * 1.28f, eaveY = ry * 1.28f, top = midY - height;
        var hat = Path($"M{midX - eaveX},{top} A{eaveX},{eaveY} 0 0 0 {midX + eaveX},{top} " +
            $"C{midX + eaveX * .45f},{top - cone * .42f} {midX + eaveX * .14f},{top - cone * .7f} {midX},{top - cone} " +
            $"C{midX - eaveX * .14f},{top - cone * .7f} {midX - eaveX * .45f},{top - cone * .42f} {midX - eaveX},{top}Z");
        ink.Shape(hat, roof, 4, 0, 2);
        ink.Inside(hat, () =>
        {
            using var paint = new SKPaint
            {
                Shader = SKShader.CreateLinearGradient(new(midX - eaveX, 0), new(midX + eaveX, 0), [Light(roof, .7f), roof, Dark(roof, 1.3f)],
                    [0, .4f, 1], SKShaderTileMode.Clamp),
            };
            ink.Canvas.DrawRect(midX - eaveX, top - cone, eaveX * 2, cone + eaveY + 4, paint);
            // The rings have the full width of the eaves, and the clip cuts them to the narrower
            // cone.
            for (int i = 1; i < 4; i++)
                ink.Stroke(Path($"M{midX - eaveX},{top - cone * .2f * i} A{eaveX},{eaveY} 0 0 0 {midX + eaveX},{top - cone * .2f * i}"),
                    Dark(roof, 1.1f), 2.6f);
        });
        ink.Shape(Oval(midX, top - cone - 3, 5, 5), Hex("ffd75e"), 3, 2);
    }

    /// <summary>Draws a chequered lawn on a slab of earth.</summary>
    public void Ground(float x, float y, float width, float depth, SKColor grass, SKColor earth)
    {
        // The earth hangs below z = 0, so that things on the lawn can stand at z = 0.
        const float Thickness = 14;
        var outline = Soft(5, At(x, y), At(x + width, y), At(x + width, y, -Thickness), At(x + width, y + depth, -Thickness),
            At(x, y + depth, -Thickness), At(x, y + depth));
        ink.Stroke(outline, Line, 8);
        Quad(earth, 1, 3, At(x, y + depth), At(x + width, y + depth), At(x + width, y + depth, -Thickness), At(x, y + depth, -Thickness));
        Quad(Dark(earth, .9f), 1, 3, At(x + width, y + depth), At(x + width, y), At(x + width, y, -Thickness), At(x + width, y + depth, -Thickness));
        var top = Soft(3, At(x, y), At(x + width, y), At(x + width, y + depth), At(x, y + depth));
        ink.Fill(top, grass);
        ink.Inside(top, () =>
        {
            // A width of 2.5 still runs for i = 0, 1 and 2, and the clip removes what extends
            // beyond the lawn.
            for (int i = 0; i < width; i++)
                for (int j = 0; j < depth; j++)
                    if ((i + j) % 2 == 0)
                        ink.Fill(Poly(At(x + i, y + j), At(x + i + 1, y + j), At(x + i + 1, y + j + 1), At(x + i, y + j + 1)), Light(grass, .38f));
        });
        ink.Stroke(Path($"M{At(x, y + depth).X},{At(x, y + depth).Y} L{At(x + width, y + depth).X},{At(x + width, y + depth).Y} " +
            $"L{At(x + width, y).X},{At(x + width, y).Y}"), Light(grass, 1f), 2.5f);
    }
}
