namespace Game.Character;

public static class CharaVoice
{
    /// <summary>Lets a hero say his line for a moment, if he has one.</summary>
    /// <param name="interrupts">Stops whoever is speaking first.</param>
    public static void PlayVoice(this CharacterTableRecord hero, VoiceType voiceType, bool interrupts = false)
    {
        if (interrupts) Stop();
        if (hero.GetVoice(voiceType) is { Length: > 0 } clip) SoundManager.Existing?.Play(AudioType.VOICE, clip);
    }

    public static void Stop() => SoundManager.Existing?.Stop(AudioType.VOICE);
}
