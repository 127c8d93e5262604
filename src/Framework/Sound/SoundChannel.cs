using Tavix.Engine;

namespace Tavix.Sound;

/// <summary>A single playback of a sound.</summary>
readonly record struct SoundPlayingData(float Length, TimeSpan Start)
{
    public float RemainTime(TimeSpan now) => Length - (float)(now - Start).TotalSeconds;
}

/// <summary>The channel for music, effects or voices: its source, its loaded clips, and the sounds that are playing.</summary>
sealed class SoundChannel(SoundSource source)
{
    readonly Dictionary<string, List<SoundPlayingData>> playing = [];

    public SoundSource Source => source;
    public Dictionary<(AudioGroup Group, string Address), SoundClip> Clips { get; } = [];

    /// <summary>How many different sounds are playing.</summary>
    public int Count => playing.Count;

    public IReadOnlyList<SoundPlayingData> Playing(string key) => playing.GetValueOrDefault(key) ?? [];

    public void PlayOnce(string key, SoundClip clip, float scale)
    {
        source.PlayOnce(clip, scale);
        if (!playing.TryGetValue(key, out var plays)) playing.Add(key, plays = []);
        plays.Add(new(clip.Length, source.Host.RealTime.Now));
    }

    public void Stop()
    {
        source.Clip = null;
        source.Stop();
        playing.Clear();
    }

    /// <summary>Removes the sounds that have ended.</summary>
    public void Frame(TimeSpan now)
    {
        foreach (var (key, plays) in playing)
        {
            for (int i = plays.Count - 1; i >= 0; i--)
                if (plays[i].RemainTime(now) <= 0) plays.RemoveAt(i);
            if (plays.Count == 0) playing.Remove(key);
        }
    }
}
