namespace Tavix.Engine;

/// <summary>Where the player hears a game. One that has none is silent, and keeps time all the same.</summary>
public interface ISpeaker : IDisposable
{
    ISounding Play(SoundClip clip, bool loops, float volume);

    /// <summary>Silences everything for a while, without stopping it.</summary>
    bool IsMuted { set; }
}

/// <summary>A sound that is being heard; disposing of it ends it.</summary>
public interface ISounding : IDisposable
{
    float Volume { set; }
}
