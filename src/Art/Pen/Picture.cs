using SkiaSharp;
using static Art.Ink;
using Sprite = Tavix.Engine.Sprite;

namespace Art;

/// <summary>
/// A picture in units, drawn around its pivot. For an icon this is the centre, for things
/// in the garden the centre of their cells, and for a scene the upper left corner.
/// </summary>
public sealed record Picture(float Width, float Height, float PivotX, float PivotY, Action<Ink> Draw)
{
    /// <summary>Pixels per unit, as many as the largest display of the picture needs.</summary>
    public float Detail { get; init; } = 1;

    /// <summary>Returns an icon. It is drawn for a frame of 100 units, which leaves a margin for its outline.</summary>
    public static Picture Icon(Action<Ink> draw, float size = 192, float scale = 1.84f) =>
        new(size, size, size / 2, size / 2, ink => ink.At(0, 0, () => draw(ink), scale));

    /// <summary>Returns a picture that fills its rectangle.</summary>
    public static Picture Scene(float width, float height, Action<Ink> draw) =>
        new(width, height, 0, 0, ink => ink.Inside(Box(0, 0, width, height, 0), () => draw(ink)));

    /// <summary>Returns something that stands on a square of cells, with room for its height above them.</summary>
    public static Picture Standing(int cells, float height, Action<Ink> draw) =>
        new(cells * 64 + 40, cells * 16 + height + 20, cells * 32 + 20, height, draw) { Detail = 2 };

    public Sprite ToSprite()
    {
        using var pixels = Bake();
        pixels.SetImmutable(); // so that the image can share them
        return new(SKImage.FromBitmap(pixels), new(Width, Height), new(PivotX, PivotY));
    }

    public SKBitmap Bake()
    {
        var bitmap = new SKBitmap((int)MathF.Ceiling(Width * Detail), (int)MathF.Ceiling(Height * Detail));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(Detail);
        canvas.Translate(PivotX, PivotY);
        Draw(new Ink(canvas));
        return bitmap;
    }
}
