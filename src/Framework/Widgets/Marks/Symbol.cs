using Art;
using SkiaSharp;
using Tavix.Engine;

namespace Tavix.Widgets;

/// <summary>
/// A small picture on a button, in a frame or before a number. It is drawn around (0, 0) in a square of 100 units, of which most symbols fill 80. The
/// drawn symbols are in <see cref="Signs"/> and <see cref="Symbols"/>; a sprite can be used as a symbol too.
/// </summary>
public abstract record Symbol : Drawing
{
    const float Square = 100;

    public override float Margin => 4;

    public abstract void Paint(Ink ink);

    public sealed override void Draw(SKCanvas canvas, float width, float height)
    {
        canvas.Translate(width / 2, height / 2);
        canvas.Scale(Math.Min(width, height) / Square);
        Paint(new Ink(canvas));
    }

    public static Symbol Of(Action<Ink> paint) => new Drawn(paint);

    public static implicit operator Symbol?(Sprite? sprite) => sprite is null ? null : new Shown(sprite);

    sealed record Drawn(Action<Ink> Pen) : Symbol
    {
        public override void Paint(Ink ink) => Pen(ink);
    }

    sealed record Shown(Sprite Sprite) : Symbol
    {
        public override void Paint(Ink ink) => ink.Show(Sprite, Square / Math.Max(Sprite.Size.X, Sprite.Size.Y));
    }
}

public static class SpritePainting
{
    /// <summary>Draws a sprite with its centre at (0, 0).</summary>
    public static void Show(this Ink ink, Sprite sprite, float scale)
    {
        var (width, height) = (sprite.Size.X * scale, sprite.Size.Y * scale);
        ink.Canvas.DrawFinely(sprite.Image, SKRect.Create(-width / 2, -height / 2, width, height));
    }

    /// <summary>
    /// Fills a rectangle with a sprite. If the proportions differ, the sprite extends
    /// beyond the sides, or more beyond the lower edge than beyond the upper one.
    /// </summary>
    public static void Cover(this Ink ink, Sprite? sprite, SKRect place)
    {
        if (sprite is null) return;
        float scale = Math.Max(place.Width / sprite.Size.X, place.Height / sprite.Size.Y), over = sprite.Size.Y * scale - place.Height;
        ink.At(place.MidX, place.MidY + over * .3f, () => ink.Show(sprite, scale));
    }
}
