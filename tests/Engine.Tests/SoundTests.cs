/*
 * Tests sound from the decoded samples up to the SoundSource that plays them. Clips are made from
 * two real files and read through SoundClip.Reader, and the Limiter gets a computed sine wave. The
 * remaining tests play sources in a headless game, either without a speaker or with Recorder, a
 * device that makes no sound and notes what it was asked to play.
 */
namespace Tavix.Engine.Tests;

public sealed class SoundTests
{
    static readonly byte[] Music = Load("kq7_bgm_jingle_lose"), Effect = Load("ui_select_a");

    static byte[] Load(string name) => File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "sound", name + ".ogg"));

    /// <summary>
    /// Reads in pieces of at most 9000 samples until count is reached or the reader returns 0, so
    /// the result is shorter if the clip ends first.
    /// </summary>
    static float[] Read(SoundClip clip, bool loops, int count)
    {
        using var reader = new SoundClip.Reader(clip, loops);
        float[] samples = new float[count];
        int read = 0;
        while (read < count && reader.Read(samples.AsSpan(read, Math.Min(9000, count - read))) is > 0 and var more) read += more;
        return samples[..read];
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void What_loops_fades_from_its_end_into_its_beginning(bool isMusic)
    {
        var clip = new SoundClip(isMusic ? Music : Effect);
        // The seam is the stretch at the end that is mixed with the beginning, which makes a turn
        // of the loop shorter than the clip by that much.
        int whole = CountIn(clip.Length), turn = CountIn(clip.LoopLength), seam = whole - turn;
        // Asks for more than the clip has, to see that it ends by itself, and for a little more
        // than two turns of the loop.
        float[] once = Read(clip, false, whole + 100_000), looped = Read(clip, true, 2 * turn + 6000);
        Assert.Equal(whole, once.Length);
        Assert.Equal(once[..turn], looped[..turn]);
        Assert.Equal(once[turn], looped[turn]);
        // In the middle of the seam, end and beginning count for one half each.
        Assert.Equal((once[turn + seam / 2] + once[seam / 2]) / 2, looped[turn + seam / 2], 1e-6f);
        // The beginning has already been heard during the fade, so the second turn goes on after
        // it and not from 0.
        Assert.Equal([.. once[seam..turn]], looped[(turn + seam)..(2 * turn)]);

        // Rounds to whole moments before multiplying by the channels, so a count never splits the
        // samples that belong together.
        int CountIn(float seconds) => (int)MathF.Round(seconds * clip.Rate) * clip.Channels;
    }

    [Fact]
    public void A_damaged_file_is_refused_and_not_decoded()
    {
        // Empty, one byte short, cut in half, one byte too long, with nine zeros at the end, and
        // reversed. The constructor has to refuse them, so the error comes before anything is
        // played.
        byte[][] damaged = [[], Effect[..^1], Effect[..(Effect.Length / 2)], [.. Effect, 0], [.. Effect[..^9], .. new byte[9]], [.. Music.Reverse()]];
        Assert.All(damaged, file => Assert.Throws<InvalidDataException>(() => new SoundClip(file)));
    }

    [Theory]
    [InlineData(.5f), InlineData(1.2f), InlineData(12)]
    public void The_limiter_leaves_a_soft_mix_alone_and_keeps_a_sudden_loud_one_below_its_ceiling_without_cutting_it_flat(float loudness)
    {
        const int Rate = 48000;
        // One second of a sine wave that jumps from .1 to the given loudness halfway through,
        // without warning.
        float[] samples = [.. Enumerable.Range(0, Rate).Select(i => MathF.Sin(i * .02f) * (i < Rate / 2 ? .1f : loudness))];
        var limiter = new Limiter(1, Rate);
        // Applied in blocks of 100, as a device would ask for them, so the limiter has to carry
        // its state from block to block.
        for (int start = 0; start < Rate; start += 100) limiter.Apply(samples.AsSpan(start, 100));
        Assert.Equal(Math.Min(loudness, Limiter.Ceiling), samples.Max(Math.Abs), .02f);
        // About 9 percent of a sine lies this close to its peak, some 2,160 of the 24,000 loud
        // samples. Cutting the loudest wave flat would put most of them there, far above the 3,200
        // allowed.
        Assert.InRange(samples.Count(sample => Math.Abs(sample) > .99f * Math.Min(loudness, Limiter.Ceiling)), 1, Rate / 15);
    }

    [Fact]
    public void Without_a_speaker_sounds_are_silent_and_keep_time()
    {
        using var game = Played.Game();
        var source = game.Host.Root.Add("Music").Add<SoundSource>();
        var music = new SoundClip(Music);
        source.Clip = music;
        source.Loops = true;
        Assert.False(source.IsPlaying);
        source.Play();
        game.Step(20);
        Assert.Equal(20, source.Position, .05f);
        // One whole turn later the position is the same again, so it wraps at the loop length and
        // not at the clip's full length.
        game.Step(music.LoopLength);
        Assert.Equal(20, source.Position, .05f);

        source.Loops = false;
        source.Play();
        game.Step(music.Length - 1);
        Assert.True(source.IsPlaying);
        game.Step(2);
        Assert.False(source.IsPlaying);
    }

    /// <summary>
    /// Its sounds do not end by themselves: HasEnded becomes true when the source disposes them, so
    /// the tests can see when it lets go.
    /// </summary>
    sealed class Recorder : IAudioDevice
    {
        public sealed class Played : IPlayingSound
        {
            public float Volume { get; set; }
            public bool HasEnded { get; private set; }
            public void Dispose() => HasEnded = true;
        }

        public List<Played> All { get; } = [];
        public bool IsMuted { get; set; }

        public IPlayingSound Play(SoundClip clip, bool loops, float volume)
        {
            All.Add(new Played { Volume = volume });
            return All[^1];
        }

        public void Dispose() { }
    }

    [Fact]
    public void Music_that_began_without_a_speaker_plays_as_soon_as_there_is_one()
    {
        using var game = Played.Game();
        var source = game.Host.Root.Add("Music").Add<SoundSource>();
        source.Clip = new SoundClip(Music);
        source.Loops = true;
        source.Play();
        game.Step(1);
        var speaker = new Recorder();
        game.Host.Speaker = speaker;
        game.Step(1);
        // Exactly one sound has been started, and it is still held.
        Assert.False(Assert.Single(speaker.All).HasEnded);
    }

    [Fact]
    public void All_sounds_of_a_source_follow_its_volume_until_they_have_died_away()
    {
        using var game = Played.Game();
        var speaker = new Recorder();
        game.Host.Speaker = speaker;
        var source = game.Host.Root.Add("Effects").Add<SoundSource>();
        var effect = new SoundClip(Effect);
        source.Volume = .5f;
        source.Clip = effect;
        source.Play();
        source.PlayOnce(effect, .5f);
        source.Volume = .2f;
        // The single sound keeps its own factor of .5 when the source's volume changes, so .2
        // gives .1.
        Assert.Equal([.2f, .1f], speaker.All.Select(h => h.Volume));

        game.Step(effect.Length + 1);
        // The source disposes the single sound once its time is over, but keeps the one from Play
        // until its node is destroyed.
        Assert.Equal([false, true], speaker.All.Select(h => h.HasEnded));
        source.Node.Destroy();
        Assert.True(speaker.All[0].HasEnded);
    }
}
