using Tavix.Engine;

namespace Tavix.Sound;

/// <summary>Plays sounds for events in the timeline of its node, such as "PlaySE:ui_cancel" or "PlayVoice:CLIP".</summary>
public sealed class SoundAnimEvent : Component
{
    protected override void OnCreated() => Node.Get<Timeline>()?.Events.Listen(this, OnEvent);

    public static void PlayVoice(string clipName) => SoundManager.Existing?.Play(AudioType.VOICE, clipName);

    public static void PlaySE(string clipName) => SoundEffects.Play(clipName);

    static void OnEvent(string name)
    {
        switch (name.Split(':'))
        {
            case [nameof(PlayVoice), var clipName]: PlayVoice(clipName); break;
            case [nameof(PlaySE), var clipName]: PlaySE(clipName); break;
        }
    }
}
