using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>Images at half their size, for what is shown so small that lines between the pixels would get lost.</summary>
sealed class HalfImages
{
    readonly ConditionalWeakTable<SKImage, SKImage> all = [];

    /// <summary>The copy lives as long as the image.</summary>
    public SKImage Of(SKImage image) => all.GetValue(image, Make);

    /// <summary>An odd size is rounded up, and half of the last pixel stays unused.</summary>
    public static SKImage Make(SKImage image) => Stripes.NewImage(new((image.Width + 1) / 2, (image.Height + 1) / 2), canvas =>
    {
        canvas.Scale(.5f);
        using var shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Src };
        canvas.DrawPaint(paint);
    });
}
