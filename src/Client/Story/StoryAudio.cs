namespace Game.Story;

/// <summary>The sounds of a story. At its end, music and volumes are restored.</summary>
public sealed class StoryAudio : IDisposable
{
    readonly SoundManager sound = SoundManager.Instance;
    /// <summary>The game's music that the story has replaced; empty if there was none.</summary>
    string? gameMusic;
    (float Music, float Voice)? volumesBeforeMuting;

    /// <summary>Whether the story is muted. The clicks of its buttons can still be heard.</summary>
    public bool IsMuted
    {
        get => volumesBeforeMuting != null;
        set
        {
            if (value == IsMuted) return;
            if (volumesBeforeMuting is { } before)
            {
                (sound.BgmVolume, sound.VoiceVolume) = before;
                volumesBeforeMuting = null;
            }
            else
            {
                volumesBeforeMuting = (sound.BgmVolume, sound.VoiceVolume);
                sound.BgmVolume = sound.VoiceVolume = 0;
            }
        }
    }

    public void Play(SoundRow row)
    {
        if (row.Kind == StorySound.Music)
        {
            NoteGameMusic();
            sound.PlayBGM(row.Name, AudioGroup.SCENARIO);
        }
        else if (!IsMuted) sound.Play(row.Kind == StorySound.Voice ? AudioType.VOICE : AudioType.SE, row.Name, group: AudioGroup.SCENARIO);
    }

    public void PlayPageTurn()
    {
        if (!IsMuted) SoundEffects.Play(UiSound.Select);
    }

    public void PauseGameMusic()
    {
        NoteGameMusic();
        sound.Stop(AudioType.BGM);
    }

    void NoteGameMusic() => gameMusic ??= sound.CurrentBgmClipName;

    public void Dispose()
    {
        if (sound.IsDestroyed) return;
        IsMuted = false;
        if (gameMusic == "") sound.Stop(AudioType.BGM);
        else if (gameMusic != null) sound.PlayBGM(gameMusic);
        gameMusic = null;
        sound.UnLoadAudio(AudioGroup.SCENARIO);
    }
}
