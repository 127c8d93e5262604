using System.Numerics;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>An animated picture as an asset: its frames, and how often they are played; 0 for ever.</summary>
public sealed record GifImageData(GifFrame[] Frames, int LoopCount, Vector2 Size)
{
    /// <summary>The duration of frames that have none of their own.</summary>
    const float UsualSeconds = .1f;

    public static GifImageData Read(byte[] file)
    {
        using var codec = SKCodec.Create(new MemoryStream(file)) ?? throw new InvalidDataException("This is no moving picture.");
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height);
        int count = Math.Max(1, codec.FrameCount);
        if ((long)info.Width * info.Height * count > AssetFormat.MaxPixels)
            throw new InvalidDataException($"A moving picture of {count} × {info.Width} × {info.Height} pixels is too large.");
        var frames = new GifFrame[count];
        for (int i = 0; i < count; i++)
        {
            using var pixels = new SKBitmap(info);
            var result = codec.GetPixels(info, pixels.GetPixels(), new SKCodecOptions(i));
            if (result is not (SKCodecResult.Success or SKCodecResult.IncompleteInput)) throw new InvalidDataException($"Frame {i + 1} cannot be read.");
            pixels.SetImmutable();
            int milliseconds = codec.FrameInfo.ElementAtOrDefault(i).Duration;
            frames[i] = new(new(SKImage.FromBitmap(pixels), new(info.Width, info.Height), default), milliseconds > 0 ? milliseconds / 1000f : UsualSeconds);
        }
        return new(frames, codec.RepetitionCount + 1, new(info.Width, info.Height)); // the codec returns -1 for endless
    }
}

/// <param name="Seconds">How long the frame is shown.</param>
public sealed record GifFrame(Sprite Picture, float Seconds);
