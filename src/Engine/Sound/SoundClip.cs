using NVorbis;

namespace Tavix.Engine;

/// <summary>A sound as an asset, made from an Ogg Vorbis file. Short ones are kept as samples; music is decoded while it plays.</summary>
public sealed class SoundClip
{
    /// <summary>In seconds.</summary>
    const int LongestKept = 10;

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

    /// <summary>Whether it can be read without work.</summary>
    internal bool IsDecoded => samples is not null;

    internal long Bytes => file.Length + (samples?.Length ?? 0) * sizeof(float);

    VorbisReader Decode()
    {
        try { return new(new MemoryStream(file, false)); }
        catch (Exception e) when (e is not OutOfMemoryException) { throw new InvalidDataException("This is no sound that can be read.", e); }
    }

    /// <summary>Gives the samples of a clip in pieces; a looping one leads from its end into its beginning without a gap.</summary>
    public sealed class Reader(SoundClip clip, bool loops) : IDisposable
    {
        VorbisReader? decoder;
        int next;

        /// <summary>Fills a buffer as far as there are samples.</summary>
        public int Read(Span<float> buffer)
        {
            int read = 0;
            for (bool hasRewound = false; read < buffer.Length;)
            {
                int more = ReadOn(buffer[read..]);
                if (more == 0 && (!loops || hasRewound)) break;
                hasRewound = more == 0;
                if (hasRewound) Rewind();
                read += more;
            }
            return read;
        }

        int ReadOn(Span<float> buffer)
        {
            if (clip.samples is not { } samples) return (decoder ??= clip.Decode()).ReadSamples(buffer);
            var piece = samples.AsSpan(next, Math.Min(buffer.Length, samples.Length - next));
            piece.CopyTo(buffer);
            next += piece.Length;
            return piece.Length;
        }

        void Rewind()
        {
            next = 0;
            decoder?.SamplePosition = 0;
        }

        public void Dispose() => decoder?.Dispose();
    }
}
