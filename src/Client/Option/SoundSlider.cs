/*
 * Connects a slider of four steps to one stored volume. Set must be called once the component is
 * built: it chooses the volume by type, shows it and installs the callback. Each change then goes
 * to OnVolumeChanged, which stores it, passes it to the sound manager and lets the player hear it.
 */
namespace Game.Option;

/// <summary>Sets the volume of music, effects or voices, saves it, and plays something at the new volume.</summary>
public sealed class SoundSlider : Component
{
    /// <summary>The number of steps from silence to full volume.</summary>
    const int Steps = 4;

    SliderEx slider = null!;

    static SoundManager Sound => SoundManager.Instance;

    protected override void Build() => slider = Node.Add<SliderEx>();

    public void Set(AudioType type)
    {
        float volume = type switch
        {
            AudioType.BGM => OptionUtility.OptionBgmVolume,
            AudioType.SE => OptionUtility.OptionSeVolume,
            _ => OptionUtility.OptionVoiceVolume,
        };
        // Rounds down to a whole step: .5 gives step 2, and so does .6. The stored volume stays as
        // it is until the slider changes.
        slider.Set(0, Steps, MathF.Floor(volume * Steps), isShowValueText: false);
        // Installed after the first value is set, so that showing it does not save or play
        // anything.
        slider.OnSliderValueChangedCallback = step => OnVolumeChanged(type, step / Steps);
    }

    static void OnVolumeChanged(AudioType type, float volume)
    {
        switch (type)
        {
            case AudioType.BGM:
                // Assigns from right to left: the option is saved first, then the manager receives
                // the same volume.
                Sound.BgmVolume = OptionUtility.OptionBgmVolume = volume;
                Sound.ReStartBGM();
                break;
            case AudioType.SE:
                Sound.SeVolume = OptionUtility.OptionSeVolume = volume;
                Sound.Play(AudioType.SE, UiSound.Select);
                break;
            case AudioType.VOICE:
                Sound.VoiceVolume = OptionUtility.OptionVoiceVolume = volume;
                Sound.Play(AudioType.VOICE, "voice_attack1_13002");
                break;
        }
    }
}
