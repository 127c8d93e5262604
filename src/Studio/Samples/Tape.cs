namespace Game.Samples;

/// <summary>Replaces the speaker in an automated game, and mixes its sounds into a recording as the game's clock moves.</summary>
public sealed class Tape : IAudioDevice
{
    public const int Rate = 48000, Channels = 2;

    readonly List<Track> tracks = [];
    readonly Limiter limiter = new(Channels, Rate);

    public bool IsMuted { set { } }

    public IPlayingSound Play(SoundClip clip, bool loops, float volume)
    {
        tracks.Add(new(this, clip, loops) { Volume = volume });
        return tracks[^1];
    }

    /// <summary>
    /// Records the game frame by frame while <paramref name="goesOn"/> returns true. That function receives the seconds so far, and may act.
    /// </summary>
    public float[] Record(HeadlessGame game, Func<double, bool> goesOn)
    {
        List<float> heard = [];
        var start = game.Host.RealTime.Now;
        for (double seconds = 0; goesOn(seconds);)
        {
            game.Step();
            seconds = (game.Host.RealTime.Now - start).TotalSeconds;
            float[] piece = new float[(int)(seconds * Rate) * Channels - heard.Count];
            tracks.ForEach(track => track.AddTo(piece));
            limiter.Apply(piece);
            heard.AddRange(piece);
        }
        return [.. heard];
    }

    public void Dispose() { }

    sealed class Track(Tape tape, SoundClip clip, bool loops) : IPlayingSound
    {
        readonly SoundClip.Reader reader = clip.Rate == Rate ? new(clip, loops) : throw new NotSupportedException($"A sound has {clip.Rate} Hz.");

        public float Volume { get; set; }

        public void AddTo(float[] mix)
        {
            float[] own = new float[mix.Length / Channels * clip.Channels];
            reader.Read(own);
            for (int i = 0; i < mix.Length; i++) mix[i] += Volume * own[i * clip.Channels / Channels];
        }

        public void Dispose()
        {
            tape.tracks.Remove(this);
            reader.Dispose();
        }
    }
}
