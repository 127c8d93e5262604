using System.Numerics;
using System.Text;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>An asset in the form in which a bundle stores it.</summary>
public sealed record PackedAsset(string Address, string Format, byte[] Data);

/// <summary>Writes each kind of asset into a bundle and reads it back.</summary>
public static class AssetFormat
{
    /// <summary>Increase this whenever the format of an asset changes: all assets are then packed again.</summary>
    public const int Version = 1;

    /// <summary>
    /// The most pixels of a picture with all its frames. A damaged file may claim any size, and memory is allocated before its content is read.
    /// </summary>
    internal const long MaxPixels = 64 << 20;

    /// <summary>Lossless and fast: files are a little larger, but are read at twice the speed.</summary>
    static readonly SKPngEncoderOptions Png = new(SKPngEncoderFilterFlags.Sub, 4);

    /// <summary>A kind of asset, by the name that bundles use for it.</summary>
    sealed record Format(string Name, Func<byte[], object> Read);

    static readonly Dictionary<Type, Format> Formats = new()
    {
        [typeof(Sprite)] = new("sprite", data => ReadSprite(Open(data))),
        [typeof(FigureData)] = new("figure", data => FigureFormat.Read(Open(data))),
        [typeof(EffectData)] = new("effect", data => EffectFormat.Read(Open(data))),
        [typeof(GifImageData)] = new("gif", GifImageData.Read),
        [typeof(SoundClip)] = new("sound", data => new SoundClip(data)),
        [typeof(string)] = new("text", Encoding.UTF8.GetString),
        [typeof(byte[])] = new("bytes", data => data),
    };

    static readonly Dictionary<string, Format> ByName = Formats.Values.ToDictionary(format => format.Name);

    /// <summary>Returns the name of the format for a class of assets.</summary>
    public static string Of(Type type) => Formats.GetValueOrDefault(type)?.Name ?? throw new ArgumentException($"{type.Name} is no kind of asset.");

    public static object Read(string format, byte[] data) =>
        ByName.GetValueOrDefault(format)?.Read(data) ?? throw new InvalidDataException($"{format} is no kind of asset.");

    static BinaryReader Open(byte[] data) => new(new MemoryStream(data));

    public static PackedAsset Pack(string address, object asset)
    {
        var data = new MemoryStream();
        using (var to = new BinaryWriter(data))
            switch (asset)
            {
                case Sprite sprite: Write(to, sprite); break;
                case FigureData figure: FigureFormat.Write(to, figure); break;
                case EffectData effect: EffectFormat.Write(to, effect); break;
                case string text: to.Write(Encoding.UTF8.GetBytes(text)); break;
                case byte[] bytes: to.Write(bytes); break;
                default: throw new ArgumentException($"A {asset.GetType().Name} cannot be packed: pack the file from which it is made.");
            }
        return new(address, Of(asset.GetType()), data.ToArray());
    }

    /// <summary>Returns roughly how many bytes of memory an asset takes.</summary>
    public static long SizeOf(object asset) => asset switch
    {
        Sprite sprite => sprite.Image.Info.BytesSize64,
        FigureData figure => figure.Picture.Info.BytesSize64,
        EffectData effect => effect.Picture.Info.BytesSize64,
        GifImageData gif => gif.Frames.Sum(f => f.Picture.Image.Info.BytesSize64),
        SoundClip sound => sound.Bytes,
        byte[] bytes => bytes.Length,
        string text => text.Length * sizeof(char),
        _ => 0,
    };

    static void Write(BinaryWriter to, Sprite sprite)
    {
        to.Write(sprite.Size);
        to.Write(sprite.Pivot);
        to.Write(sprite.Image);
    }

    static Sprite ReadSprite(BinaryReader from)
    {
        var size = from.ReadVector2();
        var pivot = from.ReadVector2();
        return new(from.ReadImage(), size, pivot);
    }

    internal static void Write(this BinaryWriter to, Vector2 vector)
    {
        to.Write(vector.X);
        to.Write(vector.Y);
    }

    internal static Vector2 ReadVector2(this BinaryReader from) => new(from.ReadSingle(), from.ReadSingle());

    internal static void Write(this BinaryWriter to, SKRect rect)
    {
        to.Write(new Vector2(rect.Left, rect.Top));
        to.Write(new Vector2(rect.Right, rect.Bottom));
    }

    internal static SKRect ReadRect(this BinaryReader from) => new(from.ReadSingle(), from.ReadSingle(), from.ReadSingle(), from.ReadSingle());

    internal static void Write(this BinaryWriter to, SKImage image)
    {
        using var pixels = image.PeekPixels() ?? throw new ArgumentException("Only an image in memory can be packed.");
        using var data = pixels.Encode(Png) ?? throw new ArgumentException("This image cannot be packed.");
        to.Write((int)data.Size);
        to.Write(data.Span);
    }

    /// <summary>
    /// Returns a number of following bytes, or of items with at least a byte each, after checking that so many are left. A damaged file may claim any number,
    /// and memory is allocated before the content is read.
    /// </summary>
    static int Claim(this BinaryReader from, int count)
    {
        long left = from.BaseStream.Length - from.BaseStream.Position;
        return count >= 0 && count <= left ? count : throw new InvalidDataException($"The file is damaged: it announces {count}, but has {left} bytes left.");
    }

    /// <summary>Decodes the pixels now. Otherwise this would only happen when the image is first drawn.</summary>
    internal static SKImage ReadImage(this BinaryReader from)
    {
        using var file = SKData.CreateCopy(from.ReadBytes(from.Claim(from.ReadInt32())));
        using var codec = SKCodec.Create(file) ?? throw new InvalidDataException("This is no picture.");
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height);
        if ((long)info.Width * info.Height > MaxPixels) throw new InvalidDataException($"A picture of {info.Width} × {info.Height} pixels is too large.");
        var image = PixelMemory.NewImage(codec.Info.IsOpaque ? info.WithAlphaType(SKAlphaType.Opaque) : info);
        using var pixels = image.PeekPixels();
        return codec.GetPixels(pixels.Info, pixels.GetPixels()) == SKCodecResult.Success ? image : throw new InvalidDataException("This picture is damaged.");
    }

    internal static void Write<T>(this BinaryWriter to, IReadOnlyCollection<T> items, Action<T> write)
    {
        to.Write7BitEncodedInt(items.Count);
        foreach (var item in items) write(item);
    }

    internal static T[] ReadArray<T>(this BinaryReader from, Func<T> read)
    {
        var items = new T[from.Claim(from.Read7BitEncodedInt())];
        for (int i = 0; i < items.Length; i++) items[i] = read();
        return items;
    }
}
