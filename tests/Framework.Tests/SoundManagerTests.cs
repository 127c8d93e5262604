/*
 * Checks which sounds the sound manager plays, how loud and for how long, by standing in as the
 * game's audio device. The manager's calls arrive at IAudioDevice.Play, which puts an entry into
 * "heard"; disposing of the entry takes it out, so the list holds what sounds at the moment, not
 * what was ever started. The constructor packs one sound file under several names into a temporary
 * folder and gives it to the game as assets. Tests ask for sounds through Play, let time pass with
 * Step and then read the list.
 */
using Tavix.Engine;
using Tavix.Sound;
using static Tavix.Sound.AudioType;

namespace Framework.Tests;

public sealed class SoundManagerTests : IAudioDevice
{
    static readonly string[] Names = ["garden", "battle", "shop", "a", "b", "c", "d"];

    /// <summary>
    /// Records are equal by value, volume included, so Remove takes out the first equal entry,
    /// which need not be this very one. The number of entries and their clips come out the same.
    /// </summary>
    sealed record Played(SoundClip Clip, List<Played> All) : IPlayingSound
    {
        public float Volume { get; set; }
        public void Dispose() => All.Remove(this);
    }

    readonly string folder = Directory.CreateTempSubdirectory("sounds").FullName;
    readonly List<Played> heard = [];
    readonly HeadlessGame game;

    public SoundManagerTests()
    {
        byte[] effect = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "sound", "ui_select_a.ogg"));
        var sounds = Names.Select(n => new PackedAsset("Sound/" + n, AssetFormat.Of(typeof(SoundClip)), effect));
        AssetFolder.Write(folder, "", [([], sounds)]);
        game = new(new FontStack(), host =>
        {
            host.Speaker = this;
            host.Assets.Add(new AssetFolder(folder));
            host.Scenes.Persistent.Add<SoundManager>();
        });
    }

    SoundManager Sounds => game.Run(() => SoundManager.Instance);

    bool IAudioDevice.IsMuted { set { } }

    IPlayingSound IAudioDevice.Play(SoundClip clip, bool loops, float volume)
    {
        heard.Add(new(clip, heard) { Volume = volume });
        return heard[^1];
    }

    /// <summary>
    /// The folder goes first because game.Dispose calls this method again; the missing folder is
    /// what ends that second call.
    /// </summary>
    void IDisposable.Dispose()
    {
        if (!Directory.Exists(folder)) return; // the game has already called this, since it disposes of its speaker
        Directory.Delete(folder, true);
        game.Dispose();
    }

    /// <summary>
    /// Asks for all names, separated by spaces, before any time passes, so that they compete for
    /// the same places. The short step then lets them load and start.
    /// </summary>
    void Play(AudioType type, string names, bool restrict = false, string group = "")
    {
        foreach (string name in names.Split(' ')) Sounds.Play(type, name, restrict, group);
        game.Step(.05);
    }

    /// <summary>
    /// Restricted effects are limited to three of a name: "a b a b a" has three a and two b, so all
    /// five sound. In the group "hits" the names are counted together and three remain. Of five
    /// voices with four names three are heard, but five with only two names all are.
    /// </summary>
    [Theory]
    [InlineData(SE, "a a a a a", false, "", 5)]
    [InlineData(SE, "a a a a a", true, "", 3)]
    [InlineData(SE, "a b a b a", true, "", 5)]
    [InlineData(SE, "a b a b a", true, "hits", 3)]
    [InlineData(VOICE, "a b c d a", false, "", 3)]
    [InlineData(VOICE, "a a a a b", false, "", 5)]
    public void The_number_of_simultaneous_sounds_is_limited(AudioType type, string names, bool restrict, string group, int count)
    {
        Play(type, names, restrict, group);
        Assert.Equal(count, heard.Count);
        Assert.True(Sounds.IsPlaying(type));
        // The clip has ended by now, which must free the places: the next request is heard alone.
        game.Step(1);
        Assert.False(Sounds.IsPlaying(type));
        Play(type, "a", restrict, group);
        Assert.Single(heard);
    }

    [Fact]
    public void Equal_effects_of_the_interface_that_start_together_play_once()
    {
        Play(SE, "a"); // loads it
        game.Step(2);
        Assert.Equal(1, Collect());
        // A frame later the same effect still counts as starting together with the first, so
        // nothing is added. Only after a further .04 seconds does a second one join the first,
        // which is still sounding.
        Assert.Equal(1, Collect());
        game.Step(.04);
        Assert.Equal(2, Collect());

        // Asks four times within one frame and returns how many sounds are playing, not how many
        // have started.
        int Collect()
        {
            game.Run(() =>
            {
                for (int i = 0; i < 4; i++) SoundEffects.Play("a");
            });
            game.Step();
            return heard.Count;
        }
    }

    /// <summary>The one piece of music that is heard, by its name.</summary>
    string Music => Names[Array.FindIndex(Names, n => Assert.Single(heard).Clip == game.Load<SoundClip>("Sound/" + n))];

    [Fact]
    public void Music_changes_by_fading_out_and_in()
    {
        Play(BGM, "garden");
        Assert.Equal(("garden", 1), (Music, heard[0].Volume));
        Play(BGM, "battle");
        // Together with the .05 in Play this is .25 seconds, half of a fade-out of half a second.
        // At .75 the new music is halfway through its fade-in, and at 1.25 it has full volume.
        game.Step(.2);
        Assert.Equal("garden", Music);
        Assert.Equal(.5f, heard[0].Volume, .1f);
        game.Step(.5);
        Assert.Equal("battle", Music);
        Assert.Equal(.5f, heard[0].Volume, .1f);
        game.Step(.5);
        Assert.Equal(1, heard[0].Volume);

        Sounds.Volume = 0;
        // With nothing audible there is no fade to wait for: the new music is there after the .05
        // seconds in Play.
        Play(BGM, "shop");
        Assert.Equal("shop", Music);
    }

    [Theory]
    [InlineData("battle shop"), InlineData("battle shop garden"), InlineData("battle none shop"), InlineData("shop battle shop")]
    public void The_music_that_was_asked_for_last_always_plays(string requests)
    {
        Play(BGM, "garden");
        foreach (string name in requests.Split(' '))
        {
            Play(BGM, name);
            game.Step(.2);
        }
        Sounds.FadeIn(.3f); // a fade from elsewhere must not hold up the change
        game.Step(2);
        Assert.Equal(requests.Split(' ')[^1], Music);
        Assert.Equal(1, heard[0].Volume);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_change_that_is_given_up_in_its_fade_leaves_the_next_music_audible(bool isStopped)
    {
        Play(BGM, "garden");
        Play(BGM, "battle");
        game.Step(.2);
        // The fade has brought the volume to about a half. Whether it is ended by Stop or just by
        // the next request, the new music must start at full volume.
        if (isStopped) Sounds.Stop(BGM);
        Sounds.PlayBGM("shop", isFadeInOut: false);
        game.Step(2);
        Assert.Equal(("shop", 1), (Music, heard[0].Volume));
    }

    [Fact]
    public void Music_effects_and_voices_have_volumes_of_their_own_and_one_in_common()
    {
        (Sounds.BgmVolume, Sounds.SeVolume, Sounds.VoiceVolume) = (.8f, .5f, .2f);
        Play(BGM, "garden");
        Play(SE, "a");
        Play(VOICE, "b");
        // Entries stand in the order of starting: music, effect, voice. The effect has .5 × .5 =
        // .25.
        Assert.Equal([.8f, .25f, .2f], heard.Select(sound => sound.Volume)); // the volume of effects is applied twice
        // Must reach sounds that are already playing, not just later ones.
        Sounds.Volume = 0;
        Assert.All(heard, sound => Assert.Equal(0, sound.Volume));
    }

    [Fact]
    public void A_fade_that_is_broken_off_goes_on_from_where_it_was()
    {
        bool wasSilent = false;
        Sounds.FadeOut(1, () => wasSilent = true);
        game.Step(.5);
        double back = 0;
        // Half of the fade-out is done, so the way back takes half of the fade-in's second, .5.
        // The callback of the fade that was broken off must not run.
        Sounds.FadeIn(1, () => back = game.Host.RealTime.Now.TotalSeconds);
        double start = game.Host.RealTime.Now.TotalSeconds;
        game.Step(2);
        Assert.False(wasSilent);
        Assert.Equal(.5, back - start, .05);
    }

    [Fact]
    public void A_sound_that_was_missing_is_looked_for_again()
    {
        string bundle = Directory.GetFiles(folder, "*.bundle")[0];
        // Renaming hides the bundle from the first search. The second request succeeds only if
        // that failure was not remembered.
        File.Move(bundle, bundle + ".away");
        Play(SE, "a");
        Assert.Empty(heard);
        File.Move(bundle + ".away", bundle);
        Play(SE, "a");
        Assert.Single(heard);
    }
}
