using Art;
using Tavix.Engine;

namespace Pack.Tests;

/// <summary>The sounds as the engine decodes them.</summary>
public class SoundTests
{
    [Fact]
    public void Every_sound_that_is_described_is_rendered_and_packed()
    {
        var described = Sounds.All.Keys.Concat(Songs.All.Select(song => song.Name)).Select(name => "Sound/" + name);
        Assert.Equal(described.Order(), Project.Addresses(typeof(SoundClip)).Order());
    }

    [Fact]
    public void Effects_begin_at_once_do_not_clip_and_fade_to_silence() => Assert.All(Sounds.All.Keys, name =>
    {
        var clip = Load(name);
        float[] samples = Read(clip, (int)(clip.Length * clip.Rate));
        Assert.InRange(Peak(samples), .05f, .98f);
        Assert.InRange(Array.FindIndex(samples, sample => Math.Abs(sample) > .003f), 0, clip.Rate / 8);
        Assert.InRange(Peak(samples[^48..]), 0, .01f);
    });

    [Fact]
    public void Music_does_not_clip_and_leads_into_its_beginning_without_a_gap_or_a_click() => Assert.All(Songs.All, song =>
    {
        var clip = Load(song.Name);
        int turn = (int)Math.Round((double)clip.Length * clip.Rate) * clip.Channels;
        int around = clip.Rate / 20 * clip.Channels;
        float[] samples = Read(clip, turn + around);
        Assert.InRange(Peak(samples), .2f, .98f);
        Assert.Equal(samples[..around], samples[turn..]);

        float Step(int at) => Math.Abs(samples[at] - samples[at - clip.Channels]);
        float before = Enumerable.Range(turn - around, around).Max(Step);
        float after = Enumerable.Range(turn + clip.Channels, around - clip.Channels).Max(Step);
        Assert.InRange(Enumerable.Range(turn, clip.Channels).Max(Step), 0, Math.Max(before, after));
    });

    static SoundClip Load(string name) => new(File.ReadAllBytes(Project.PathOf($"content/sound/{name}.ogg")));

    static float[] Read(SoundClip clip, int count)
    {
        float[] samples = new float[count];
        using var reader = new SoundClip.Reader(clip, loops: true);
        Assert.Equal(count, reader.Read(samples));
        return samples;
    }

    static float Peak(float[] samples) => Math.Max(samples.Max(), -samples.Min());
}
