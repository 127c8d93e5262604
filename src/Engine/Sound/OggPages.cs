using System.Buffers.Binary;

namespace Tavix.Engine;

/// <summary>
/// Checks an Ogg file before it is decoded. The decoder skips damaged pages, and with a wrong length on the last one it can read for ever.
/// </summary>
static class OggPages
{
    const int HeaderSize = 27, FlagsAt = 5, PositionAt = 6, ChecksumAt = 22, CountAt = 26;
    const byte LastPage = 4;
    /// <summary>A segment that is shorter than this ends a packet.</summary>
    const byte FullSegment = 255;
    /// <summary>The most samples that a packet adds to each channel.</summary>
    const long MaxPacketSamples = 8192;
    const uint Polynomial = 0x04c11db7;

    static readonly uint[] Checksums = [.. Enumerable.Range(0, 256).Select(value => GetChecksum((uint)value << 24))];

    /// <exception cref="InvalidDataException">The file is damaged or incomplete.</exception>
    public static void Check(ReadOnlySpan<byte> file)
    {
        long packets = 0, samples = 0;
        byte flags = 0;
        while (!file.IsEmpty)
        {
            int size = SizeOf(file);
            if (size > file.Length) throw new InvalidDataException("This sound is incomplete.");
            var page = file[..size];
            if (GetChecksum(page) != BinaryPrimitives.ReadUInt32LittleEndian(page[ChecksumAt..])) throw new InvalidDataException("This sound is damaged.");
            foreach (byte segment in page.Slice(HeaderSize, page[CountAt])) packets += segment < FullSegment ? 1 : 0;
            samples = BinaryPrimitives.ReadInt64LittleEndian(page[PositionAt..]);
            flags = page[FlagsAt];
            file = file[size..];
        }
        if ((flags & LastPage) == 0) throw new InvalidDataException("This sound is incomplete.");
        if (samples <= 0 || samples > packets * MaxPacketSamples) throw new InvalidDataException($"This sound cannot have {samples} samples.");
    }

    static int SizeOf(ReadOnlySpan<byte> page)
    {
        if (!page.StartsWith("OggS"u8)) throw new InvalidDataException("This is no sound that can be read.");
        if (page.Length < HeaderSize || page.Length < HeaderSize + page[CountAt]) return int.MaxValue;
        int size = HeaderSize + page[CountAt];
        foreach (byte segment in page.Slice(HeaderSize, page[CountAt])) size += segment;
        return size;
    }

    /// <summary>The checksum of a page covers the page itself, with zeros in place of the checksum.</summary>
    static uint GetChecksum(ReadOnlySpan<byte> page)
    {
        uint sum = 0;
        for (int i = 0; i < page.Length; i++)
        {
            byte value = i is >= ChecksumAt and < ChecksumAt + sizeof(uint) ? (byte)0 : page[i];
            sum = (sum << 8) ^ Checksums[(sum >> 24) ^ value];
        }
        return sum;
    }

    static uint GetChecksum(uint sum)
    {
        for (int bit = 0; bit < 8; bit++) sum = (sum & 0x8000_0000) != 0 ? (sum << 1) ^ Polynomial : sum << 1;
        return sum;
    }
}
