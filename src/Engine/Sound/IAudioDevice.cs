namespace Tavix.Engine;

/// <summary>Plays the sounds of a game. A game without a speaker is silent, but its sounds take the same time.</summary>
public interface IAudioDevice : IDisposable
{
    IPlayingSound Play(SoundClip clip, bool loops, float volume);

    /// <summary>Mutes everything without stopping it.</summary>
    bool IsMuted { set; }
}

/// <summary>A sound that is being played. Disposing of it ends it.</summary>
public interface IPlayingSound : IDisposable
{
    float Volume { set; }
}
