using System.Numerics;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>What visuals draw with, in the space of their node. Their colour, flash and fading are laid over all of it.</summary>
partial class Painter
{
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear), Shrunk = new(SKFilterMode.Linear, SKMipmapMode.Linear), Exact = new(SKFilterMode.Nearest);

    readonly SKPaint paint = new() { IsAntialias = true }, layer = new();
    readonly Tones tones = new();

    Matrix3x2 matrix;
    SKColor tint;
    SKColorFilter? filter;
    float alpha, flash, grey;
    bool hasOpened;

    /// <summary>The visual has another size or turn on the screen than when it was last drawn.</summary>
    bool isStretching;
    bool isOnPixels;
    /// <summary>The visual's edges are being drawn on into the margins.</summary>
    bool isSpread;

    /// <summary>Filled by a visual, and drawn with <see cref="Draw(SKImage, bool)"/>.</summary>
    public Batch Batch { get; } = new();

    void Draw(Visual visual, Matrix3x2 own, float seen, float greyness)
    {
        matrix = own * view;
        if (matrix.GetDeterminant() == 0) return;
        (tint, flash, grey, alpha) = (visual.Tint, visual.Flash, greyness, seen * visual.Tint.Alpha / 255);
        isSpread = onlyMargins && visual.FillsMargins;
        if (isOfWindow) Watch(visual, own);
        canvas.SetMatrix(ToSkia(matrix));
        paint.BlendMode = visual.Glows ? SKBlendMode.Plus : SKBlendMode.SrcOver;
        int saved = canvas.SaveCount;
        try { visual.Draw(this); }
        catch (Exception e)
        {
            host.Log.Error(visual.ToString(), e);
            hasOpened = true;
            Batch.Clear();
        }
        if (hasOpened) canvas.RestoreToCount(saved);
        hasOpened = false;
    }

    /// <summary>What stands is sharpest on whole pixels, and so is much faster. What moves quickly does not show the difference; what glides slowly would.</summary>
    void Watch(Visual visual, Matrix3x2 own)
    {
        var by = own - visual.LastMatrix;
        isStretching = visual.LastMatrix != default && by is not { M11: 0, M12: 0, M21: 0, M22: 0 };
        isOnPixels = !isStretching && (by.Translation == default || Math.Max(Math.Abs(by.M31), Math.Abs(by.M32)) * window.Scale >= 1);
        visual.LastMatrix = own;
    }

    /// <summary>Opens the canvas for a visual that draws by itself.</summary>
    /// <param name="extent">What it may touch, if that is known.</param>
    public SKCanvas Open(SKRect extent = default)
    {
        hasOpened = true;
        Ready();
        if (alpha == 1 && filter is null && paint.BlendMode == SKBlendMode.SrcOver) canvas.Save();
        else OpenLayer(extent, paint);
        (tint, alpha, flash, grey, paint.BlendMode) = (SKColors.White, 1, 0, 0, SKBlendMode.SrcOver);
        return canvas;
    }

    /// <summary>Lets all that the visual draws after this fade as one picture, as things that overlap must.</summary>
    public void FadeAsOne(SKRect extent)
    {
        if (alpha == 1) return;
        hasOpened = true;
        layer.BlendMode = paint.BlendMode;
        OpenLayer(extent, alpha);
        (alpha, paint.BlendMode, layer.BlendMode) = (1, SKBlendMode.SrcOver, SKBlendMode.SrcOver);
    }

    void OpenLayer(SKRect extent, float alpha)
    {
        layer.Color = Fade(SKColors.White, alpha);
        OpenLayer(extent, layer);
    }

    void OpenLayer(SKRect extent, SKPaint paint)
    {
        if (extent.IsEmpty) canvas.SaveLayer(paint);
        else canvas.SaveLayer(extent, paint);
    }

    public void Fill(SKRect place, SKColor color)
    {
        Ready().Color = Fade(color, alpha);
        if (isSpread) canvas.DrawPaint(paint);
        else canvas.DrawRect(place, paint);
    }

    /// <summary>Leaves only this place for all that the visual draws from now on.</summary>
    public void Clip(SKRect place)
    {
        hasOpened = true;
        canvas.Save();
        canvas.ClipRect(place);
    }

    public void Clip(SKRoundRect place)
    {
        hasOpened = true;
        canvas.Save();
        canvas.ClipRoundRect(place, antialias: true);
    }

    public void Draw(SKImage image, SKRect place)
    {
        Ready();
        if (isSpread) Spread(image, place);
        else if (isOnPixels && HasPixelsOf(image, place))
        {
            // Pixel on pixel: sharper than between them, and a mere copy.
            canvas.SetMatrix(SKMatrix.CreateTranslation(MathF.Round(matrix.M31 + place.Left * matrix.M11), MathF.Round(matrix.M32 + place.Top * matrix.M22)));
            canvas.DrawImage(image, 0, 0, Exact, paint);
            canvas.SetMatrix(ToSkia(matrix));
        }
        else canvas.DrawImage(image, place, SamplingOf(image, place), paint);
    }

    public void Draw(SKImage image, SKRect place, Gradient gradient)
    {
        Ready();
        OpenLayer(place, paint);
        canvas.DrawImage(image, place, SamplingOf(image, place));
        layer.Color = SKColors.White;
        layer.BlendMode = SKBlendMode.Modulate;
        gradient.Draw(canvas, place, layer);
        layer.BlendMode = SKBlendMode.SrcOver;
        canvas.Restore();
    }

    /// <summary>Whether another copy of an image would look no better: it moves, or has the right size.</summary>
    internal bool IsBestAsIs(SKImage image, SKRect place) => HasPixelsOf(image, place) || !isOnPixels || !IsUpright;

    bool IsUpright => matrix is { M12: 0, M21: 0, M11: > 0, M22: > 0 };

    bool HasPixelsOf(SKImage image, SKRect place) =>
        Alive(image) && IsUpright && MathF.Abs(image.Width - place.Width * matrix.M11) < 1 && MathF.Abs(image.Height - place.Height * matrix.M22) < 1;

    /// <summary>Draws cells of an image that were put into the <see cref="Batch"/>.</summary>
    public void Draw(SKImage image, bool glows = false)
    {
        if (Batch.IsEmpty) return;
        Ready();
        int smaller = 1;
        for (float scale = Batch.Scale * MathF.Sqrt(MathF.Abs(matrix.GetDeterminant())); Alive(image) && scale * smaller < .6f && smaller < 8; smaller *= 2)
            image = host.Own<HalfImages>().Of(image);
        var mode = paint.BlendMode;
        if (glows) paint.BlendMode = SKBlendMode.Plus;
        Batch.Draw(canvas, image, smaller, Smooth, paint);
        paint.BlendMode = mode;
    }

    /// <summary>Draws a look that is kept as an image.</summary>
    public void Draw(Drawing drawing, SKRect place, ref KeptDrawing? known)
    {
        if (!isSpread && canvas.QuickReject(SKRect.Inflate(place, drawing.Margin, drawing.Margin))) return;
        host.Drawings.Use(drawing, place.Size, isOnPixels && IsUpright && matrix.M11 == matrix.M22 ? matrix.M11 : window.Scale, ref known);
        if (!isOfWindow) host.Drawings.Paint();
        place.Inflate(drawing.Margin, drawing.Margin);
        Draw(known!.Image, place);
    }

    /// <summary>Draws a text. While it is stretched, it is an image: letters of a new size cost more than the rest of a frame.</summary>
    internal void Draw(TextLayout text, SKRect place, ref KeptDrawing? still)
    {
        if (isStretching)
        {
            if (still is null)
            {
                still = new(new Letters(text), place.Size, Math.Max(window.Scale, MathF.Sqrt(Math.Abs(matrix.GetDeterminant()))));
                still.Paint();
            }
            place.Inflate(text.Margin, text.Margin);
            Draw(still.Image, place);
            return;
        }
        still?.Dispose();
        still = null;
        if (text.IsEdged) FadeAsOne(SKRect.Inflate(place, text.Margin, text.Margin));
        Ready();
        text.Draw(canvas, paint, place.Left, place.Top, alpha);
    }

    sealed record Letters(TextLayout Text) : Drawing
    {
        public override float Margin => Text.Margin;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            using var paint = new SKPaint { IsAntialias = true };
            Text.Draw(canvas, paint, 0, 0, 1);
        }
    }

    /// <summary>Draws an image whose edges go on for ever.</summary>
    void Spread(SKImage image, SKRect place)
    {
        var toPlace = SKMatrix.CreateScaleTranslation(place.Width / image.Width, place.Height / image.Height, place.Left, place.Top);
        using var shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth, toPlace);
        paint.Shader = shader;
        canvas.DrawPaint(paint);
        paint.Shader = null;
    }

    /// <summary>Makes the paint ready for something that has colours of its own.</summary>
    SKPaint Ready()
    {
        paint.Color = Fade(SKColors.White, alpha);
        var needed = tones.Of(tint, flash, grey);
        if (needed != filter) paint.ColorFilter = filter = needed;
        return paint;
    }

    /// <summary>To ask anything of an image that is gone would end the program.</summary>
    static bool Alive(SKImage image) => image.Handle != 0 ? true : throw new ObjectDisposedException(null, "The image that it shows is gone.");

    SKSamplingOptions SamplingOf(SKImage image, SKRect place) => Alive(image) && place.Width * (MathF.Abs(matrix.M11) + MathF.Abs(matrix.M12)) < image.Width * .6f ? Shrunk : Smooth;

    internal static SKColor Fade(SKColor color, float alpha) => alpha == 1 ? color : color.WithAlpha((byte)(color.Alpha * alpha + .5f));
}
