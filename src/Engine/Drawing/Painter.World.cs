using System.Numerics;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>How what lies in a <see cref="World"/> is drawn.</summary>
partial class Painter
{
    /// <summary>Keeps what stands exactly between two pixels from hopping with every rounding error.</summary>
    const float PixelBias = .013f;

    /// <summary>The world of the layer that is being drawn, if any.</summary>
    World? world;
    /// <summary>Where its origin lies on the canvas, and how far that is from a whole pixel of the window.</summary>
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

    /// <summary>The pixels for each unit with which a drawing in the world is kept in this frame.</summary>
    /// <param name="known">The image that was kept of this very drawing, if there is one.</param>
    float DensityInWorld(Drawing drawing, SKSize size, KeptDrawing? known, bool keepsScale)
    {
        if (known is null) return keepsScale ? matrix.M11 : DensityInMotion();
        // What pops up is first seen tiny, and would stay that coarse until it rests.
        bool hasOutgrown = !keepsScale && Density > known.Density * MostStretch;
        if (hasOutgrown && !world!.IsZooming && host.Drawings.HasTimeLeft) return Math.Max(known.Density, world.RestDensity);
        if (!keepsScale || world!.IsZooming || known.Density == matrix.M11) return known.Density;
        return host.Drawings.HasTimeLeft || host.Drawings.Has(drawing, size, matrix.M11) ? matrix.M11 : known.Density;
    }

    /// <summary>Zooming out brings whole rows of new drawings into view. Until the zoom rests they are coarser, and take a quarter of the time.</summary>
    float DensityInMotion() => world!.IsZooming && Density < world.RestDensity ? world.RestDensity / 2 : world.RestDensity;

    /// <summary>Smoothed edges would show as seams between the pieces of a ground, and cost more than all the rest.</summary>
    void Stretch(SKImage image, SKRect place)
    {
        paint.IsAntialias = false;
        canvas.DrawImage(image, place, world!.IsZooming ? Exact : Smooth, paint);
        paint.IsAntialias = true;
    }
}
