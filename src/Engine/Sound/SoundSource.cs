namespace Tavix.Engine;

/// <summary>
/// A sound channel: it plays one clip, which can loop, and any number of short clips over it. Time is real time, with or without a speaker.
/// </summary>
public sealed class SoundSource : Component
{
    /// <summary>The speaker may lag behind, so a sound is kept for this many seconds after its end.</summary>
    const float EndMargin = .5f;

    sealed record Playing(SoundClip Clip, TimeSpan Since, bool Loops, float Scale, IPlayingSound? Sound);

    readonly List<Playing> oneShots = [];
    Playing? main;

    /// <summary>The clip of this channel. Setting another one stops the current clip.</summary>
    public SoundClip? Clip
    {
        get;
        set
        {
            if (value == field) return;
            End(ref main);
            field = value;
        }
    }

    public bool Loops { get; set; }

    public float Volume
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            if (main is not null) SetVolume(main);
            oneShots.ForEach(SetVolume);
        }
    } = 1;

    /// <summary>Whether its clip is playing.</summary>
    public bool IsPlaying => main is { } playing && (playing.Loops || Passed(playing) < playing.Clip.Length);

    /// <summary>Seconds since the beginning of its clip.</summary>
    public float Position => main switch
    {
        null => 0,
        { Loops: true } => Passed(main) % main.Clip.LoopLength,
        _ => Math.Min(Passed(main), main.Clip.Length),
    };

    /// <summary>Plays its clip from the beginning.</summary>
    public void Play()
    {
        End(ref main);
        if (Clip is { } clip) main = Begin(clip, Loops, 1);
    }

    /// <summary>Plays a clip once, over everything else.</summary>
    public void PlayOnce(SoundClip clip, float scale = 1) => oneShots.Add(Begin(clip, false, scale));

    public void Stop()
    {
        End(ref main);
        foreach (var playing in oneShots) playing.Sound?.Dispose();
        oneShots.Clear();
    }

    protected override void OnFrame()
    {
        if (main is { Loops: true, Sound: null } && Host.Speaker is not null) Play(); // the speaker was connected after the music had begun
        for (int i = oneShots.Count - 1; i >= 0; i--)
        {
            if (Passed(oneShots[i]) < oneShots[i].Clip.Length + EndMargin) continue;
            oneShots[i].Sound?.Dispose();
            oneShots.RemoveAt(i);
        }
    }

    protected override void OnDisabled() => Stop();
    protected override void OnDestroyed() => Stop(); // it may have played without ever being enabled

    Playing Begin(SoundClip clip, bool loops, float scale) => new(clip, Host.RealTime.Now, loops, scale, Host.Speaker?.Play(clip, loops, Volume * scale));

    static void End(ref Playing? playing)
    {
        playing?.Sound?.Dispose();
        playing = null;
    }

    void SetVolume(Playing playing) => playing.Sound?.Volume = Volume * playing.Scale;

    float Passed(Playing playing) => (float)(Host.RealTime.Now - playing.Since).TotalSeconds;
}
