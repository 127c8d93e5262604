/*
 * Checks the sound files in content/sound against the code that describes them and against limits
 * for loudness, silence and looping. Effects are compared sample by sample with what their
 * description produces, songs only by a checksum of their notes. Load and Read decode a file with
 * the engine's own reader, so the tests measure what a player would hear. Only the first test
 * looks at the packed addresses.
 */
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Art;
using Game.Pack;
using Tavix.Engine;

namespace Pack.Tests;

/// <summary>The sounds as the engine decodes them.</summary>
public class SoundTests
{
    [Fact]
    public void Every_sound_that_is_described_is_rendered_and_packed()
    {
        var described = Sounds.All.Keys.Concat(Songs.All.Select(song => song.Name)).Select(name => "Sound/" + name);
        // Comparing the sorted lists finds a described sound that is not packed as well as a
        // packed one that nothing describes.
        Assert.Equal(described.Order(), Project.Addresses(typeof(SoundClip)).Order());
    }

    /// <summary>The script writes these checksums of the songs that it renders.</summary>
    [Fact]
    public void Every_song_is_rendered_again_after_a_change()
    {
        string[] rendered = File.ReadAllLines(Project.PathOf("content/sound/songs.sha256"));
        Assert.All(Songs.All, song =>
        {
            // The hash, two spaces and the file name must equal a whole line of the file, so the
            // spacing matters.
            string described = $"{Convert.ToHexStringLower(SHA256.HashData(SoundSources.Play(song).Write()))}  {song.Name}.mid";
            Assert.True(rendered.Contains(described), $"{song.Name} was changed. Run content/sound/render.sh {song.Name}");
        });
    }

    /// <summary>Compares the files with the sounds that their descriptions produce. They may differ only by the losses of the compression.</summary>
    [Fact]
    public void Every_effect_and_voice_is_rendered_again_after_a_change() => Assert.All(Sounds.All, sound =>
    {
        const int WavHeader = 44;
        // The squared differences may add up to 15 percent of the energy of the description. Half
        // a decibel allows the energy itself to be about 12 percent higher or 11 percent lower.
        const float MaxLost = .15f, MaxDecibels = .5f;
        var clip = Load(sound.Key);
        // The 16-bit samples are scaled to the range of the decoded ones: 16384 becomes .5.
        float[] described = [.. MemoryMarshal.Cast<byte, short>(sound.Value().Write().AsSpan(WavHeader)).ToArray().Select(sample => sample / 32768f)];
        // The array has the length of the description, so a shorter file leaves zeros at the end
        // and a longer one is cut off. The length is therefore compared separately below, to
        // within .03 seconds.
        float[] rendered = new float[described.Length];
        using var reader = new SoundClip.Reader(clip, loops: false);
        reader.Read(rendered);
        float energy = described.Sum(sample => sample * sample), lost = described.Zip(rendered, (was, now) => (was - now) * (was - now)).Sum();
        float louder = 10 * MathF.Log10(rendered.Sum(sample => sample * sample) / energy);
        bool hasLength = Math.Abs(clip.Length - described.Length / (float)clip.Rate) < .03f;
        Assert.True(hasLength && lost < MaxLost * energy && Math.Abs(louder) < MaxDecibels,
            $"{sound.Key} was changed. Run content/sound/render.sh {sound.Key}");
    });

    [Fact]
    public void Effects_begin_at_once_do_not_clip_and_fade_to_silence() => Assert.All(Sounds.All.Keys, name =>
    {
        var clip = Load(name);
        float[] samples = Read(clip, loops: false, (int)MathF.Round(clip.Length * clip.Rate));
        Assert.InRange(Peak(samples), .05f, .98f);
        // The first audible sample must come within an eighth of a second, which is sample 6000 at
        // a rate of 48000. If there is none, FindIndex gives -1 and the range fails too.
        Assert.InRange(Array.FindIndex(samples, sample => Math.Abs(sample) > .003f), 0, clip.Rate / 8);
        Assert.InRange(Peak(samples[^48..]), 0, .01f);
    });

    [Fact]
    public void Music_does_not_clip_and_leads_into_its_beginning_without_a_gap_or_a_click() => Assert.All(Songs.All, song =>
    {
        var clip = Load(song.Name);
        // The index of the first sample after the jump back. It is rounded to whole frames before
        // it is multiplied by the channels, so that it falls on the first channel.
        int turn = (int)Math.Round((double)clip.LoopLength * clip.Rate) * clip.Channels;
        // At 48000 and two channels, around is 4800 samples, a twentieth of a second, and instant
        // is 16, which is eight frames.
        int around = clip.Rate / 20 * clip.Channels, instant = 8 * clip.Channels;
        float[] samples = Read(clip, loops: true, turn + around);
        Assert.InRange(Peak(samples), .2f, .98f);
        // The bend in the eight frames after the jump may not exceed the largest one shortly
        // before or after it. Measuring against the music nearby avoids a fixed limit, which would
        // be too strict for sharp sounds and too loose for soft ones.
        Assert.InRange(LargestBend(turn, instant), 0, Math.Max(LargestBend(turn - around, around), LargestBend(turn + instant, around - instant)));

        // Returns the largest third difference of the samples. It is much larger than usual where a sample does not continue those before it, as at a cut.
        float LargestBend(int start, int count) => Enumerable.Range(start, count).Max(at => Math.Abs(
            samples[at] - 3 * samples[at - clip.Channels] + 3 * samples[at - 2 * clip.Channels] - samples[at - 3 * clip.Channels]));
    });

    [Fact]
    public void Music_has_its_beginning_once_more_at_its_end() => Assert.All(Songs.All, song =>
    {
        var clip = Load(song.Name);
        int whole = (int)MathF.Round(clip.Length * clip.Rate) * clip.Channels, turn = (int)MathF.Round(clip.LoopLength * clip.Rate) * clip.Channels;
        // Both pieces have whole - turn samples: the start of the file, and what follows the end
        // of the loop.
        float[] samples = Read(clip, loops: false, whole), beginning = samples[..(whole - turn)], end = samples[turn..];
        float apart = beginning.Zip(end, (first, last) => (first - last) * (first - last)).Sum();
        // Equal pieces differ by 0, while unrelated ones differ by about the sum of their
        // energies. Half of that sum separates the two and leaves room for the losses of
        // compression.
        Assert.InRange(apart, 0, (beginning.Sum(sample => sample * sample) + end.Sum(sample => sample * sample)) / 2);
    });

    static SoundClip Load(string name) => new(File.ReadAllBytes(Project.PathOf($"content/sound/{name}.ogg")));

    static float[] Read(SoundClip clip, bool loops, int count)
    {
        float[] samples = new float[count];
        using var reader = new SoundClip.Reader(clip, loops);
        // A reader that does not loop must still fill the array, so a file that decodes to fewer
        // samples than its length promises fails here.
        Assert.Equal(count, reader.Read(samples));
        return samples;
    }

    static float Peak(float[] samples) => Math.Max(samples.Max(), -samples.Min());
}
