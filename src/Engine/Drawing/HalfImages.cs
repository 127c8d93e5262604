using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>Images at half their size, for cells that are shown so small that lines between the pixels would get lost.</summary>
sealed class HalfImages
{
    readonly ConditionalWeakTable<SKImage, SKImage> all = [];

    public SKImage Of(SKImage image) => all.GetValue(image, static image => Stripes.NewImage(new((image.Width + 1) / 2, (image.Height + 1) / 2),
        canvas => canvas.DrawImage(image, SKRect.Create(image.Width / 2f, image.Height / 2f), new SKSamplingOptions(SKFilterMode.Linear))));
}
