using Tavix.Sound;

namespace Framework.Tests;

/// <summary>Writes down the names of the sounds that would be heard.</summary>
sealed class SoundRecorder(List<string> heard) : ISoundEffects
{
    public void Play(string clipName) => heard.Add(clipName);
}
