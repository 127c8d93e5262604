using NVorbis;

namespace Tavix.Engine;

/// <summary>A sound as an asset, made from an Ogg Vorbis file. Short ones are kept as samples; music is decoded while it plays.</summary>
public sealed class SoundClip
{
    /// <summary>In seconds.</summary>
    const int LongestKept = 10;

    /// <summary>A clip that is to loop has so many seconds of its beginning once more at its end.</summary>
    const float Seam = .05f;

    readonly byte[] file;
    readonly float[]? samples;

    public SoundClip(byte[] file)
    {
        this.file = file;
        using var reader = Decode();
        Channels = reader.Channels;
        Rate = reader.SampleRate;
        Length = reader.TotalSamples / (float)Rate;
        if (Length > LongestKept) return;
        samples = new float[reader.TotalSamples * Channels];
        int read = 0;
        for (int more = 1; more > 0 && read < samples.Length; read += more) more = reader.ReadSamples(samples, read, samples.Length - read);
    }

    public int Channels { get; }
    /// <summary>Samples a second, of each channel.</summary>
    public int Rate { get; }
    /// <summary>In seconds.</summary>
    public float Length { get; }
    /// <summary>The seconds from one beginning to the next when it loops.</summary>
    public float LoopLength => Length - Seam;

    /// <summary>Whether it can be read without work.</summary>
    internal bool IsDecoded => samples is not null;

    internal long Bytes => file.Length + (samples?.Length ?? 0) * sizeof(float);

    VorbisReader Decode()
    {
        try { return new(new MemoryStream(file, false)); }
        catch (Exception e) when (e is not OutOfMemoryException) { throw new InvalidDataException("This is no sound that can be read.", e); }
    }

    /// <summary>
    /// Gives the samples of a clip in pieces. When it loops, the <see cref="Seam"/> at its end fades into its beginning. The codec alters the two in
    /// different ways, so that end to end they would click.
    /// </summary>
    public sealed class Reader(SoundClip clip, bool loops) : IDisposable
    {
        readonly float[] seam = new float[loops ? (int)MathF.Round(Seam * clip.Rate) * clip.Channels : 0];
        VorbisReader? decoder;
        int next;
        bool hasLooped;

        /// <summary>Fills a buffer as far as there are samples.</summary>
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

        /// <summary>Goes on up to the seam.</summary>
        int ReadTurn(Span<float> buffer)
        {
            int start = next, left = (int)MathF.Round(clip.Length * clip.Rate) * clip.Channels - seam.Length - start;
            int read = left <= 0 ? 0 : ReadOn(buffer[..Math.Min(buffer.Length, left)]);
            if (hasLooped)
                for (int i = 0; i < read && start + i < seam.Length; i++)
                    buffer[i] = float.Lerp(seam[start + i], buffer[i], (start + i) / (float)seam.Length);
            return read;
        }

        int ReadOn(Span<float> buffer)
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
            for (int read = 0, more = 1; more > 0 && read < seam.Length; read += more) more = ReadOn(seam.AsSpan(read));
            hasLooped = true;
            next = 0;
            decoder?.SamplePosition = 0;
        }

        public void Dispose() => decoder?.Dispose();
    }
}
