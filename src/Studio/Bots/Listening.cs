namespace Game.Bots;

/// <summary>Observes the sounds of a game.</summary>
public static class Listening
{
    /// <summary>Returns the name of the current music.</summary>
    public static string Music(this HeadlessGame game) => game.Run(() => SoundManager.Instance.CurrentBgmClipName);

    /// <summary>Records the names of all sound effects in a list, in place of playing them.</summary>
    /// <param name="heard">The list to add to, if the order relative to other entries matters.</param>
    public static List<string> RecordSounds(this HeadlessGame game, List<string>? heard = null)
    {
        heard ??= [];
        game.Run(() => ServiceLocator<ISoundEffects>.SetLocator(new Recorder(heard)));
        return heard;
    }

    sealed class Recorder(List<string> heard) : ISoundEffects
    {
        public void Play(string clipName) => heard.Add(clipName);
    }
}
