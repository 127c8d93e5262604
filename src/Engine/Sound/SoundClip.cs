using NVorbis;

namespace Tavix.Engine;

/// <summary>A sound as an asset, made from an Ogg Vorbis file. Short sounds are kept as samples; music is decoded while it plays.</summary>
public sealed class SoundClip
{
    /// <summary>The longest sound that is kept as samples, in seconds.</summary>
    const int MaxDecodedSeconds = 10;

    /// <summary>The beginning of a looping clip is repeated at its end, for this many seconds.</summary>
    const float LoopOverlap = .05f;

    readonly byte[] file;
    readonly float[]? samples;

    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    public SoundClip(byte[] file)
    {
        OggPages.Check(file);
        this.file = file;
        using var reader = Decode();
        Channels = reader.Channels;
        Rate = reader.SampleRate;
        Length = reader.TotalSamples / (float)Rate;
        if (Length > MaxDecodedSeconds) return;
        samples = new float[reader.TotalSamples * Channels];
        int read = 0;
        for (int more = 1; more > 0 && read < samples.Length; read += more) more = reader.ReadSamples(samples, read, samples.Length - read);
    }

    public int Channels { get; }
    /// <summary>Samples per second of each channel.</summary>
    public int Rate { get; }
    /// <summary>In seconds.</summary>
    public float Length { get; }
    /// <summary>The seconds between two beginnings when it loops.</summary>
    public float LoopLength => Length - LoopOverlap;

    /// <summary>Whether it can be read without decoding.</summary>
    internal bool IsDecoded => samples is not null;

    internal long Bytes => file.Length + (samples?.Length ?? 0) * sizeof(float);

    VorbisReader Decode()
    {
        try { return new(new MemoryStream(file, false)); }
        catch (Exception e) when (e is not OutOfMemoryException) { throw new InvalidDataException("This is no sound that can be read.", e); }
    }

    /// <summary>
    /// Reads the samples of a clip in pieces. In a loop, the <see cref="LoopOverlap"/> at the end is blended into the beginning. The codec changes the two
    /// differently, so that joining them directly would cause a click.
    /// </summary>
    public sealed class Reader(SoundClip clip, bool loops) : IDisposable
    {
        readonly float[] seam = new float[loops ? (int)MathF.Round(LoopOverlap * clip.Rate) * clip.Channels : 0];
        VorbisReader? decoder;
        int next;
        bool hasLooped;

        /// <summary>Fills a buffer as far as there are samples, and returns their number.</summary>
        public int Read(Span<float> buffer)
        {
            int read = 0;
            while (read < buffer.Length)
            {
                int more = ReadTurn(buffer[read..]);
                if (more == 0 && !(loops && next > 0)) break;
                if (more == 0) Rewind();
                read += more;
            }
            return read;
        }

        /// <summary>Reads on, up to the seam at most.</summary>
        int ReadTurn(Span<float> buffer)
        {
            int start = next, left = (int)MathF.Round(clip.Length * clip.Rate) * clip.Channels - seam.Length - start;
            int read = left <= 0 ? 0 : ReadNext(buffer[..Math.Min(buffer.Length, left)]);
            if (hasLooped)
                for (int i = 0; i < read && start + i < seam.Length; i++)
                    buffer[i] = float.Lerp(seam[start + i], buffer[i], (start + i) / (float)seam.Length);
            return read;
        }

        int ReadNext(Span<float> buffer)
        {
            int read;
            if (clip.samples is { } samples)
            {
                read = Math.Min(buffer.Length, samples.Length - next);
                samples.AsSpan(next, read).CopyTo(buffer);
            }
            else read = (decoder ??= clip.Decode()).ReadSamples(buffer);
            next += read;
            return read;
        }

        void Rewind()
        {
            for (int read = 0, more = 1; more > 0 && read < seam.Length; read += more) more = ReadNext(seam.AsSpan(read));
            hasLooped = true;
            next = 0;
            decoder?.SamplePosition = 0;
        }

        public void Dispose() => decoder?.Dispose();
    }
}
