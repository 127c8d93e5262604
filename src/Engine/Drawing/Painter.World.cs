using System.Numerics;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>Draws the contents of a <see cref="World"/>.</summary>
partial class Painter
{
    /// <summary>Keeps images that lie exactly between two pixels from jumping with every rounding error.</summary>
    const float PixelBias = .013f;

    /// <summary>The world of the layer that is being drawn, if any.</summary>
    World? world;
    /// <summary>The world's origin on the canvas, and its distance from a whole pixel of the window.</summary>
    Vector2 worldOrigin, worldShift;

    bool IsInLiveWorld => world is not null && isOfWindow;

    void Enter(World? entered)
    {
        if (entered == world) return;
        world = entered;
        worldOrigin = worldShift = default;
        if (!IsInLiveWorld) return;
        var toCanvas = world!.Node.ToScreen;
        var toPixels = toCanvas * view;
        worldOrigin = toCanvas.Translation;
        worldShift = Vector2.Round(toPixels.Translation) - toPixels.Translation + new Vector2(PixelBias);
        world.Margins = Margins;
        if (!world.IsZooming || world.RestDensity == 0) world.RestDensity = toPixels.M11;
    }

    /// <summary>Returns the pixels per unit with which a drawing in the world is kept in this frame.</summary>
    /// <param name="known">The kept image of this drawing, if there is one.</param>
    float DensityInWorld(Drawing drawing, SKSize size, CachedDrawing? known, bool keepsScale)
    {
        if (known is null) return keepsScale ? matrix.M11 : DensityInMotion();
        // A thing that pops up is first drawn tiny, and would stay that coarse until it rests.
        bool hasOutgrown = !keepsScale && Density > known.Density * MaxStretch;
        if (hasOutgrown && !world!.IsZooming && host.Drawings.HasTimeLeft) return Math.Max(known.Density, world.RestDensity);
        if (!keepsScale || world!.IsZooming || known.Density == matrix.M11) return known.Density;
        return host.Drawings.HasTimeLeft || host.Drawings.Has(drawing, size, matrix.M11) ? matrix.M11 : known.Density;
    }

    /// <summary>
    /// The density for new drawings. Zooming out brings many of them into view, so they
    /// are painted at half the density, in a quarter of the time, until the zoom ends.
    /// </summary>
    float DensityInMotion() => world!.IsZooming && Density < world.RestDensity ? world.RestDensity / 2 : world.RestDensity;

    /// <summary>
    /// Draws an image without smoothed edges. These would show as seams between the tiles of the ground, and take longer than everything else.
    /// </summary>
    void Stretch(SKImage image, SKRect place)
    {
        paint.IsAntialias = false;
        canvas.DrawImage(image, place, world!.IsZooming ? Exact : Smooth, paint);
        paint.IsAntialias = true;
    }
}
