using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>Images at half their size, for what is shown so small that lines between the pixels would get lost.</summary>
sealed class HalfImages
{
    readonly ConditionalWeakTable<SKImage, SKImage> all = [];

    /// <summary>The copy lives as long as the image. Any thread may ask for it.</summary>
    public SKImage Of(SKImage image) => all.GetValue(image, static image => Shrinking.Reduce(image, 2, PixelMemory.NewImage));

    /// <summary>Disposes of an image with its copies, which would else wait for the garbage collector.</summary>
    public void Discard(SKImage image)
    {
        if (all.Remove(image, out var half)) Discard(half);
        image.Dispose();
    }
}
