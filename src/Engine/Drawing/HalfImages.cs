using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>
/// Keeps copies of images at half their size. Images that are shown very small are drawn from these, since thin lines would get lost otherwise.
/// </summary>
sealed class HalfImages
{
    readonly ConditionalWeakTable<SKImage, SKImage> all = [];

    /// <summary>Returns the copy, which lives as long as the image. Any thread may call this.</summary>
    public SKImage Of(SKImage image) => all.GetValue(image, static image => Shrinking.Reduce(image, 2, PixelMemory.NewImage));

    /// <summary>Disposes of an image with its copies, which would otherwise wait for the garbage collector.</summary>
    public void Discard(SKImage image)
    {
        if (all.Remove(image, out var half)) Discard(half);
        image.Dispose();
    }
}
