namespace Game.Bots;

/// <summary>What a bot hears of a game.</summary>
public static class Listening
{
    /// <summary>The music that plays.</summary>
    public static string Music(this HeadlessGame game) => game.Run(() => SoundManager.Instance.CurrentBgmClipName);

    /// <summary>From now on the names of all sound effects are written into a list, and none is played.</summary>
    /// <param name="heard">A list that has other entries too, if their order matters.</param>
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
