namespace Game.Character;

public static class CharaVoice
{
    /// <summary>Plays a voice line of the hero, if there is one.</summary>
    /// <param name="interrupts">Whether to stop a line that is still playing.</param>
    public static void PlayVoice(this CharacterTableRecord hero, VoiceType voiceType, bool interrupts = false)
    {
        if (interrupts) Stop();
        if (hero.GetVoice(voiceType) is { Length: > 0 } clip) SoundManager.Existing?.Play(AudioType.VOICE, clip);
    }

    public static void Stop() => SoundManager.Existing?.Stop(AudioType.VOICE);
}
