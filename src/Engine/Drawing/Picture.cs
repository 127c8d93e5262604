using System.Numerics;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>The side from which a picture is filled.</summary>
public enum FillFrom { Left, Right, Top, Bottom }

/// <summary>Shows a sprite that fills its node.</summary>
public sealed class Picture : Visual
{
    /// <summary>How far a panorama is drawn beyond the window, so that rounding never shows its edge.</summary>
    const float Bleed = 8;

    CachedDrawing? kept;
    Print? print;

    public Sprite? Sprite
    {
        get;
        set
        {
            field = value;
            print = null;
        }
    }

    /// <summary>The borders of the sprite, in units. They keep their size, and only the part between them is stretched.</summary>
    public SKRect Edges
    {
        get;
        set
        {
            field = value;
            print = null;
        }
    }

    /// <summary>Makes it as large as fits into the node without distortion.</summary>
    public bool KeepsAspect { get; set; }
    /// <summary>How much of it is visible, from 0 to 1, for progress bars.</summary>
    public float FillAmount { get; set => field = Math.Clamp(value, 0, 1); } = 1;
    public FillFrom FillFrom { get; set; }
    /// <summary>
    /// Set this for a landscape that lies in the middle of the canvas and is wider than most windows: only the visible part is scaled and kept.
    /// </summary>
    public bool IsPanorama { get; set; }
    /// <summary>A gradient over the sprite.</summary>
    public Gradient? Gradient { get; set; }

    /// <summary>Gives the node the size and pivot of the sprite.</summary>
    public void SetNativeSize()
    {
        if (Sprite is not { } sprite) return;
        Node.Pivot = new(sprite.Pivot.X / sprite.Size.X, 1 - sprite.Pivot.Y / sprite.Size.Y);
        Node.Size = sprite.Size;
    }

    protected internal override void Draw(Painter painter)
    {
        if (Sprite is not { } sprite || FillAmount == 0) return;
        var image = Painter.ThrowIfDisposed(sprite.Image);
        var place = KeepsAspect ? Fit(sprite.Size) : Node.Bounds;
        if (FillAmount < 1) painter.Clip(Filled(place));
        if (Gradient is { } gradient) painter.Draw(image, place, gradient);
        else if (Edges.IsEmpty && painter.IsBestAsIs(image, place)) painter.Draw(image, place);
        else if (IsPanorama) DrawMiddle(painter, sprite, place);
        else painter.Draw(print ??= new(sprite, Edges), place, ref kept);
    }

    void DrawMiddle(Painter painter, Sprite sprite, SKRect place)
    {
        float hidden = Math.Max(0, MathF.Floor((place.Width - Canvas.Width) / 2 - painter.Margins.Width - Bleed));
        if (print?.Hidden != hidden) print = new(sprite, Edges, hidden);
        painter.Draw(print, SKRect.Inflate(place, -hidden, 0), ref kept);
    }

    SKRect Fit(Vector2 size)
    {
        var room = Node.Bounds;
        float scale = Math.Min(room.Width / size.X, room.Height / size.Y);
        return SKRect.Create(room.MidX - size.X * scale / 2, room.MidY - size.Y * scale / 2, size.X * scale, size.Y * scale);
    }

    SKRect Filled(SKRect whole)
    {
        float width = whole.Width * FillAmount, height = whole.Height * FillAmount;
        return FillFrom switch
        {
            FillFrom.Left => whole with { Right = whole.Left + width },
            FillFrom.Right => whole with { Left = whole.Right - width },
            FillFrom.Top => whole with { Bottom = whole.Top + height },
            _ => whole with { Top = whole.Bottom - height },
        };
    }

    /// <summary>The sprite at another size, scaled with a better filter than a frame has time for.</summary>
    /// <param name="Hidden">The width that is left out on the left and on the right, in units.</param>
    sealed record Print(Sprite Sprite, SKRect Edges, float Hidden = 0) : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var image = Sprite.Image;
            float unit = image.Width / Sprite.Size.X;
            if (Edges.IsEmpty)
            {
                canvas.DrawFinely(image, new(-Hidden, 0, width + Hidden, height));
                return;
            }
            int Pixels(float units) => (int)(units * unit);
            var middle = new SKRectI(Pixels(Edges.Left), Pixels(Edges.Top), image.Width - Pixels(Edges.Right), image.Height - Pixels(Edges.Bottom));
            canvas.Scale(1 / unit);
            canvas.DrawImageNinePatch(image, middle, new SKRect(0, 0, width * unit, height * unit), SKFilterMode.Linear);
        }
    }
}
