using System.Numerics;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>The methods with which visuals draw, in the space of their node. Tint, flash and transparency are applied to everything.</summary>
partial class Painter
{
    /// <summary>An image that is drawn smaller than this would lose thin lines, and is drawn from a smaller copy.</summary>
    const float MinScale = .6f;
    /// <summary>A growing image is painted again only when it is stretched by more than this.</summary>
    const float MaxStretch = 1.25f;
    const int MaxReduction = 8;

    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear), Exact = new(SKFilterMode.Nearest);

    readonly SKPaint paint = new() { IsAntialias = true }, layer = new();
    readonly Tones tones = new();

    // The state of the visual that is being drawn:
    Matrix3x2 matrix;
    SKColor tint;
    SKColorFilter? filter;
    float alpha, flash, grey;
    /// <summary>Whether it has left clips or layers on the canvas.</summary>
    bool hasOpened;
    /// <summary>Whether its size or turn on the screen has changed since the last frame.</summary>
    bool isStretching;
    /// <summary>Whether its images can be moved to whole pixels.</summary>
    bool isOnPixels;
    /// <summary>Whether its edges are being extended into the margins.</summary>
    bool isSpread;

    /// <summary>Whether this frame has so little to paint that a visual can add drawings that could wait.</summary>
    public bool HasTimeLeft => host.Drawings.HasTimeLeft;

    /// <summary>A reusable batch for visuals, drawn with <see cref="Draw(SKImage, bool)"/>.</summary>
    public Batch Batch { get; } = new();

    void Draw(Visual visual, Matrix3x2 own, float seen, float greyness)
    {
        matrix = own * view;
        matrix.Translation += worldShift;
        if (matrix.GetDeterminant() == 0) return;
        tint = visual.Tint;
        flash = visual.Flash;
        grey = greyness;
        alpha = seen * visual.Tint.Alpha / 255;
        isSpread = onlyMargins && visual.FillsMargins;
        if (isOfWindow) ChooseSampling(visual, own);
        canvas.SetMatrix(ToSkia(matrix));
        paint.BlendMode = visual.Glows ? SKBlendMode.Plus : SKBlendMode.SrcOver;
        int saved = canvas.SaveCount, outside = around;
        try { visual.Draw(this); }
        catch (Exception e)
        {
            host.Log.Error(visual.ToString(), e);
            hasOpened = true;
            Batch.Clear();
        }
        if (hasOpened) canvas.RestoreToCount(saved);
        hasOpened = false;
        around = outside;
    }

    /// <summary>Adds something that is drawn to the hashes of the bands that it touches. Every method that draws must call this.</summary>
    /// <param name="what">A hash of what is drawn, which must differ for everything that looks different.</param>
    void AddToHash(SKRect place, int what)
    {
        int how = HashCode.Combine(around, matrix, tint, alpha, flash, grey, paint.BlendMode, isOnPixels);
        int all = HashCode.Combine(how, place, what);
        float middle = place.MidX * matrix.M12 + place.MidY * matrix.M22 + matrix.M32;
        float reach = (Math.Abs(place.Width * matrix.M12) + Math.Abs(place.Height * matrix.M22)) / 2;
        if (isSpread) Fingerprints.AddEverywhere(all);
        else Fingerprints.Add(middle - reach, middle + reach, all);
    }

    /// <summary>
    /// Finds out how the visual moves. At rest it is drawn on whole pixels, which is sharpest and much faster. This is also done in a quick motion, where
    /// the difference cannot be seen, but not in a slow one.
    /// </summary>
    void ChooseSampling(Visual visual, Matrix3x2 own)
    {
        const float RoundingError = .002f;
        own.Translation -= worldOrigin; // a visual that rests in a world counts as at rest, even while the world moves
        var by = own - visual.LastMatrix;
        float way = Math.Max(Math.Abs(by.M31), Math.Abs(by.M32));
        isStretching = visual.LastMatrix != default && by is not { M11: 0, M12: 0, M21: 0, M22: 0 };
        isOnPixels = !isStretching && (way < RoundingError || way * window.Scale >= 1 || IsInLiveWorld && visual.LastMatrix == default);
        if (!onlyMargins) visual.LastMatrix = own; // both passes of a frame must see the same motion
    }

    /// <summary>Opens the canvas for a visual that draws directly. Its content is unknown here, so it is drawn again in every frame.</summary>
    /// <param name="extent">The area that it may touch; without it, the whole window.</param>
    public SKCanvas Open(SKRect extent = default)
    {
        hasOpened = true;
        if (extent.IsEmpty) Fingerprints.AddEverywhere(Random.Shared.Next());
        else AddToHash(extent, Random.Shared.Next());
        Ready();
        if (alpha == 1 && filter is null && paint.BlendMode == SKBlendMode.SrcOver) canvas.Save();
        else OpenLayer(extent, paint);
        tint = SKColors.White;
        alpha = 1;
        flash = grey = 0;
        paint.BlendMode = SKBlendMode.SrcOver;
        return canvas;
    }

    /// <summary>Makes everything that the visual draws after this fade as one picture. Things that overlap need this.</summary>
    public void BeginGroup(SKRect extent)
    {
        if (alpha == 1) return;
        hasOpened = true;
        layer.BlendMode = paint.BlendMode;
        OpenLayer(extent, alpha);
        alpha = 1;
        paint.BlendMode = layer.BlendMode = SKBlendMode.SrcOver;
    }

    void OpenLayer(SKRect extent, float alpha)
    {
        layer.Color = Fade(SKColors.White, alpha);
        around = HashCode.Combine(around, alpha, layer.BlendMode);
        OpenLayer(extent, layer);
    }

    void OpenLayer(SKRect extent, SKPaint paint)
    {
        if (extent.IsEmpty) canvas.SaveLayer(paint);
        else canvas.SaveLayer(extent, paint);
    }

    public void Fill(SKRect place, SKColor color)
    {
        AddToHash(place, color.GetHashCode());
        Ready().Color = Fade(color, alpha);
        if (isSpread) canvas.DrawPaint(paint);
        else canvas.DrawRect(place, paint);
    }

    /// <summary>Clips everything that the visual draws after this to a rectangle.</summary>
    public void Clip(SKRect place)
    {
        hasOpened = true;
        canvas.Save();
        canvas.ClipRect(place);
        around = HashCode.Combine(around, place);
    }

    public void Clip(SKRoundRect place)
    {
        hasOpened = true;
        canvas.Save();
        canvas.ClipRoundRect(place, antialias: true);
        around = HashCode.Combine(around, place.Rect, place.GetRadii(SKRoundRectCorner.UpperLeft), place.GetRadii(SKRoundRectCorner.LowerRight));
    }

    public void Draw(SKImage image, SKRect place)
    {
        AddToHash(place, IdOf(image));
        Ready();
        if (isOnPixels && HasPixelsOf(image, place))
        {
            // Pixel on pixel, the image is sharper than between pixels, and drawing it is a plain copy.
            var corner = Vector2.Round(Vector2.Transform(new(place.Left, place.Top), matrix));
            canvas.SetMatrix(SKMatrix.CreateTranslation(corner.X, corner.Y));
            if (isSpread) Spread(image, image.Info.Rect, Exact);
            else canvas.DrawImage(image, 0, 0, Exact, paint);
            canvas.SetMatrix(ToSkia(matrix));
        }
        else if (isSpread) Spread(image, place, Smooth);
        else if (IsInLiveWorld) Stretch(image, place);
        else Shrink(image, place, paint);
    }

    public void Draw(SKImage image, SKRect place, Gradient gradient)
    {
        AddToHash(place, HashCode.Combine(IdOf(image), gradient));
        Ready();
        OpenLayer(place, paint);
        Shrink(image, place, null);
        layer.Color = SKColors.White;
        layer.BlendMode = SKBlendMode.Modulate;
        gradient.Draw(canvas, place, layer);
        layer.BlendMode = SKBlendMode.SrcOver;
        canvas.Restore();
    }

    /// <summary>Whether another copy of an image would look no better, since it has the right size or is being scaled.</summary>
    internal bool IsBestAsIs(SKImage image, SKRect place) =>
        HasPixelsOf(image, place) || !IsInLiveWorld && (!IsUpright || !isOnPixels && matrix.M11 != window.Scale);

    bool IsUpright => matrix is { M12: 0, M21: 0, M11: > 0, M22: > 0 };

    /// <summary>The number of pixels per unit of the visual.</summary>
    float Density => MathF.Sqrt(MathF.Abs(matrix.GetDeterminant()));

    bool HasPixelsOf(SKImage image, SKRect place) =>
        IsUpright && MathF.Abs(image.Width - place.Width * matrix.M11) < 1 && MathF.Abs(image.Height - place.Height * matrix.M22) < 1;

    /// <summary>Draws the cells of an image that were added to the <see cref="Batch"/>.</summary>
    public void Draw(SKImage image, bool glows = false)
    {
        if (Batch.IsEmpty) return;
        AddToHash(Batch.Extent, HashCode.Combine(IdOf(image), Batch.Fingerprint(), glows));
        Ready();
        image = CopyFor(image, Batch.Scale * Density, out int smaller);
        var mode = paint.BlendMode;
        if (glows) paint.BlendMode = SKBlendMode.Plus;
        // Glowing cells have soft edges and cover many pixels, so smoothing them is not worth the time.
        Batch.Draw(canvas, image, smaller, glows ? Exact : Smooth, paint);
        paint.BlendMode = mode;
    }

    /// <summary>Makes the smaller copies of a large image on another thread. The image must not be disposed of before the task ends.</summary>
    public Task Prepare(SKImage image) => Background.Run(() => host.Drawings.Halves.Of(host.Drawings.Halves.Of(image)));

    /// <summary>Disposes of a large image and its smaller copies. Any thread may call this once the image is no longer shown.</summary>
    public void Discard(SKImage image) => host.Drawings.Halves.Discard(image);

    /// <summary>Draws a drawing from its kept image.</summary>
    /// <param name="isZoomed">Whether it is kept at its own size, whatever its current scale is.</param>
    public void Draw(Drawing drawing, SKRect place, ref CachedDrawing? known, bool isZoomed = false)
    {
        if (!isSpread && canvas.QuickReject(SKRect.Inflate(place, drawing.Margin, drawing.Margin))) return;
        bool keepsScale = !isZoomed && isOnPixels && IsUpright && matrix.M11 == matrix.M22;
        float density = DensityFor(drawing, place.Size, known, keepsScale);
        if (IsCovered && host.Drawings.IsBusy && !host.Drawings.Has(drawing, place.Size, density))
        {
            incompleteFrame = host.Frames.GetFrameCount();
            return;
        }
        host.Drawings.Use(drawing, place.Size, density, ref known);
        place.Inflate(drawing.Margin, drawing.Margin);
        Draw(known!.Image, place);
    }

    /// <summary>Returns the pixels per unit with which a drawing is kept in this frame.</summary>
    float DensityFor(Drawing drawing, SKSize size, CachedDrawing? known, bool keepsScale)
    {
        if (known is not null && !known.Shows(drawing, size)) known = null;
        if (isRough && known is not null) return known.Density;
        if (IsInLiveWorld) return DensityInWorld(drawing, size, known, keepsScale);
        if (keepsScale) return matrix.M11;
        return known is not null && Density <= known.Density * MaxStretch ? known.Density : window.Scale;
    }

    /// <summary>
    /// Draws a text. While it is being scaled it is drawn as an image, since letters of a new size take longer than the rest of a frame.
    /// </summary>
    /// <param name="corner">The upper left corner of its node.</param>
    internal void Draw(TextLayout text, SKPoint corner, ref CachedDrawing? still)
    {
        if (text.Runs.Count == 0) return;
        var place = text.ExtentAt(corner);
        if (isStretching)
        {
            if (still is null)
            {
                still = new(new Letters(text), place.Size, Math.Max(window.Scale, Density));
                host.Drawings.Paint((still, still.GetStripes()));
            }
            Draw(still.Image, place);
            return;
        }
        still?.Dispose();
        still = null;
        if (text.IsEdged) BeginGroup(place);
        AddToHash(place, (int)text.Runs[0].Letters.UniqueId);
        Ready();
        text.Draw(canvas, paint, corner.X, corner.Y, alpha);
    }

    sealed record Letters(TextLayout Text) : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            using var paint = new SKPaint { IsAntialias = true };
            Text.Draw(canvas, paint, -Text.Extent.Left, -Text.Extent.Top, 1);
        }
    }

    /// <summary>Draws an image and extends its edges without limit.</summary>
    void Spread(SKImage image, SKRect place, SKSamplingOptions sampling)
    {
        var toPlace = SKMatrix.CreateScaleTranslation(place.Width / image.Width, place.Height / image.Height, place.Left, place.Top);
        using var shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, sampling, toPlace);
        paint.Shader = shader;
        canvas.DrawPaint(paint);
        paint.Shader = null;
    }

    /// <summary>Prepares the paint for something that has its own colours.</summary>
    SKPaint Ready()
    {
        paint.Color = Fade(SKColors.White, alpha);
        var needed = tones.Of(tint, flash, grey);
        if (needed != filter) paint.ColorFilter = filter = needed;
        return paint;
    }

    /// <summary>Returns the image, or throws if it was disposed of. Any call on a disposed image would crash the program.</summary>
    internal static SKImage ThrowIfDisposed(SKImage image) =>
        image.Handle != 0 ? image : throw new ObjectDisposedException(null, "The shown image was disposed of.");

    static int IdOf(SKImage image) => (int)ThrowIfDisposed(image).UniqueId;

    /// <summary>Draws an image at any size, from a smaller copy if necessary.</summary>
    void Shrink(SKImage image, SKRect place, SKPaint? paint)
    {
        if (canvas.QuickReject(place)) return;
        var copy = CopyFor(image, Math.Max(place.Width / image.Width, place.Height / image.Height) * Density, out int smaller);
        canvas.DrawImage(copy, Shrinking.PartOf(image, smaller), place, isForBlur ? Exact : Smooth, paint);
    }

    /// <summary>Returns the image itself, or a smaller copy that loses no lines at a scale.</summary>
    SKImage CopyFor(SKImage image, float scale, out int smaller)
    {
        for (smaller = 1; !isForBlur && scale * smaller < MinScale && smaller < MaxReduction; smaller *= 2) image = host.Drawings.HalfOf(image);
        return image;
    }

    internal static SKColor Fade(SKColor color, float alpha) => alpha == 1 ? color : color.WithAlpha((byte)(color.Alpha * alpha + .5f));
}
