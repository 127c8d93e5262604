using Game.Option;
using Game.Sdk;

namespace Game.Boot;

/// <summary>The scene that exists behind all others for the whole run, and opens the first one.</summary>
public sealed class GlobalSceneController : SceneController
{
    protected override void OnStart()
    {
        _ = NMBApplication.Instance; // creating it reports the start of the game
        var sound = SoundManager.Instance;
        sound.Volume = OptionUtility.OptionVolumeOnOff ? 1 : 0;
        sound.BgmVolume = OptionUtility.OptionBgmVolume;
        sound.SeVolume = OptionUtility.OptionSeVolume;
        sound.VoiceVolume = OptionUtility.OptionVoiceVolume;
        TransitionManager.Instance.ChangeScene(SceneType.TitleScene);
    }
}
