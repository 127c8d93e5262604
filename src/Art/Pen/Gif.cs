/*
 * Encodes bitmaps as the bytes of a GIF. Write gathers the visible colours of all frames, lets
 * Palette reduce them to at most 255, and writes the header, the colour table and then each frame
 * as palette indexes packed by Compress. ColorGroup is the unit that Palette splits and finally
 * averages. Everything is written in the order the format demands, and BinaryWriter's
 * little-endian numbers are what it expects.
 */
using SkiaSharp;

namespace Art;

/// <summary>Writes an animated GIF that loops for ever, with one shared palette and a transparent background.</summary>
static class Gif
{
    /// <summary>The first of its colours is the transparent one.</summary>
    const int PaletteSize = 256;

    static readonly Func<SKColor, byte>[] Channels = [color => color.Red, color => color.Green, color => color.Blue];

    /// <summary>
    /// There must be at least one frame, and all must have the size of the first, since only that
    /// size is written.
    /// </summary>
    public static byte[] Write(IReadOnlyList<SKBitmap> frames, int hundredthsPerFrame)
    {
        var pixels = frames.Select(frame => frame.Pixels).ToList();
        var palette = Palette(pixels.SelectMany(frame => frame).Where(IsSeen), PaletteSize - 1);
        // Shared by all frames, so that the costly search runs once for each group of similar
        // colours.
        var nearest = new Dictionary<int, byte>();
        short width = (short)frames[0].Width, height = (short)frames[0].Height;

        var file = new MemoryStream();
        using var to = new BinaryWriter(file);
        to.Write("GIF89a"u8);
        to.Write(width);
        to.Write(height);
        to.Write([0xf7, 0, 0]); // a palette of 256 colours follows
        for (int i = 0; i < PaletteSize; i++)
        {
            // Index -1 and those past the end give the default colour, so entry 0 and unused ones
            // are filled and the table keeps its 256 entries.
            var color = palette.ElementAtOrDefault(i - 1);
            to.Write([color.Red, color.Green, color.Blue]);
        }
        to.Write([0x21, 0xff, 11, .. "NETSCAPE2.0"u8, 3, 1, 0, 0, 0]); // loop for ever
        foreach (var frame in pixels)
        {
            to.Write([0x21, 0xf9, 4, 0x09]); // cleared after it is shown, with a transparent colour
            to.Write((short)hundredthsPerFrame);
            to.Write([0, 0, 0x2c, 0, 0, 0, 0]); // which is colour 0; then a picture at (0, 0)
            to.Write(width);
            to.Write(height);
            to.Write((byte)0);
            Compress(to, [.. frame.Select(IndexOf)]);
        }
        to.Write((byte)0x3b);
        return file.ToArray();

        byte IndexOf(SKColor color)
        {
            if (!IsSeen(color)) return 0;
            // Six bits per channel form the key, so colours that differ only in the lowest two
            // bits share an entry; the first one met decides which.
            int similar = color.Red >> 2 << 12 | color.Green >> 2 << 6 | color.Blue >> 2;
            if (!nearest.TryGetValue(similar, out byte index))
                nearest[similar] = index = (byte)(1 + Enumerable.Range(0, palette.Count).MinBy(i => Distance(palette[i], color)));
            return index;
        }
    }

    /// <summary>
    /// A GIF pixel is either opaque or transparent, so alpha is cut in the middle: 127 vanishes,
    /// 128 becomes solid.
    /// </summary>
    static bool IsSeen(SKColor color) => color.Alpha >= 128;

    static int Distance(SKColor first, SKColor second)
    {
        int red = first.Red - second.Red, green = first.Green - second.Green, blue = first.Blue - second.Blue;
        return red * red * 2 + green * green * 4 + blue * blue * 3;
    }

    /// <summary>Median cut: the group of colours that matters most is halved until there are enough.</summary>
    static List<SKColor> Palette(IEnumerable<SKColor> pixels, int size)
    {
        // Colours are first merged into steps of 8 per channel, each represented by its first
        // colour and its number of pixels, which keeps the sorting below small.
        var counted = pixels.GroupBy(color => (color.Red >> 3, color.Green >> 3, color.Blue >> 3)).Select(same => (same.First(), same.Count()));
        List<ColorGroup> groups = [new([.. counted])];
        // A group with a single colour has no spread and is worth 0, so it is the maximum only
        // when nothing is left to split. The palette is then smaller than asked for.
        while (groups.Count < size && groups.MaxBy(group => group.Worth) is { Colors.Length: > 1 } largest)
        {
            groups.Remove(largest);
            groups.AddRange(largest.Halves());
        }
        return groups.ConvertAll(group => group.Mean());
    }

    sealed class ColorGroup
    {
        readonly Func<SKColor, byte> widest;
        readonly double pixels;

        /// <summary>
        /// Needs at least one colour. The order matters: Spread reads Colors, and Worth needs both
        /// the widest channel and the pixel count.
        /// </summary>
        public ColorGroup((SKColor Color, int Count)[] colors)
        {
            Colors = colors;
            pixels = colors.Sum(entry => entry.Count);
            widest = Channels.MaxBy(Spread)!;
            // The root dampens the pixel count: 100 pixels with a spread of 50 are worth 500,
            // 10,000 pixels with a spread of 8 are worth 800.
            Worth = Spread(widest) * Math.Sqrt(pixels);
        }

        public (SKColor Color, int Count)[] Colors { get; }

        /// <summary>How much is won by halving it.</summary>
        public double Worth { get; }

        public ColorGroup[] Halves()
        {
            // The split halves the number of distinct colours, not of pixels: five become two and
            // three. With at least two colours neither half is empty.
            var sorted = Colors.OrderBy(entry => widest(entry.Color)).ToArray();
            return [new(sorted[..(sorted.Length / 2)]), new(sorted[(sorted.Length / 2)..])];
        }

        public SKColor Mean() => new(Mean(Channels[0]), Mean(Channels[1]), Mean(Channels[2]));

        /// <summary>
        /// Weighted by pixels and rounded down: 10 three times and 20 once give 12.
        /// </summary>
        byte Mean(Func<SKColor, byte> channel) => (byte)(Colors.Sum(entry => channel(entry.Color) * (double)entry.Count) / pixels);

        int Spread(Func<SKColor, byte> channel) => Colors.Max(entry => channel(entry.Color)) - Colors.Min(entry => channel(entry.Color));
    }

    /// <summary>LZW with codes of 9 to 12 bits, in blocks that begin with their length.</summary>
    static void Compress(BinaryWriter to, byte[] indexes)
    {
        const int Clear = 256, End = 257, FirstCode = 258, CodeCount = 4096, NarrowestCode = 9, LongestBlock = 255;
        var bytes = new List<byte>();
        var codes = new Dictionary<int, int>();
        int held = 0, heldBits = 0, codeWidth = NarrowestCode;

        Put(Clear);
        int prefix = indexes[0];
        foreach (byte index in indexes.Skip(1))
        {
            // A known sequence is represented by its code, so a prefix of up to 12 bits and one
            // index of 8 identify any longer one.
            int sequence = prefix << 8 | index;
            if (codes.TryGetValue(sequence, out int known))
            {
                prefix = known;
                continue;
            }
            Put(prefix);
            prefix = index;
            int next = FirstCode + codes.Count;
            if (next == CodeCount)
            {
                // The clear code must go out before the width is reset, as a decoder still reads
                // it with 12 bits.
                Put(Clear);
                codes.Clear();
                codeWidth = NarrowestCode;
                continue;
            }
            codes[sequence] = next;
            // A decoder learns each sequence one code later than this loop. Widening only once 512
            // itself is assigned, not 511, keeps both at the same width.
            if (next == 1 << codeWidth) codeWidth++;
        }
        Put(prefix);
        Put(End);
        if (heldBits > 0) bytes.Add((byte)held);

        to.Write((byte)8); // bits of an index
        foreach (byte[] block in bytes.Chunk(LongestBlock)) to.Write([(byte)block.Length, .. block]);
        to.Write((byte)0);

        void Put(int code)
        {
            // Codes are packed from the lowest bit up. At most 7 bits are left over, so with a
            // code of 12 there are never more than 19 in the int.
            held |= code << heldBits;
            for (heldBits += codeWidth; heldBits >= 8; heldBits -= 8)
            {
                bytes.Add((byte)held);
                held >>= 8;
            }
        }
    }
}
