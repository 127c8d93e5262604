/*
 * Builds three volume sliders and a switch for all sound. The switch starts from the stored
 * option, and later changes go to TurnSound, which updates the sliders' look, the stored option
 * and the sound manager. The sliders store their own volumes, which the switch leaves as they are.
 */
namespace Game.Option;

/// <summary>The volumes of music, effects and voices, and a switch for all of them.</summary>
public sealed class SoundModule : OptionModuleBase
{
    const float MutedAlpha = .6f;

    Node volumes = null!;
    Switch soundOnOff = null!;

    protected override string TitleId => "Label_options_sound";
    protected override Symbol Symbol => Symbols.Speaker;
    protected override float BodyHeight => 348;

    protected override void Build()
    {
        base.Build();
        // A node of its own for the sliders, so that EnableVolumes can block and grey them
        // together while the switch beside them stays usable.
        volumes = Body.Add("Volumes").FromTop(0, 0, Body.Size.X, BodyHeight);
        AddSlider(0, "Label_options_music", AudioType.BGM);
        AddSlider(1, "Label_options_effects", AudioType.SE);
        AddSlider(2, "Label_options_voices", AudioType.VOICE);
        AddLabel("Label_options_all", Styles.SoftBody, 805, 100, 150);
        soundOnOff = Body.Add("SoundOnOff").At(880, 188).Add<Switch>();
        // Shows the stored state before OnCreated starts to listen, so opening the options neither
        // saves nor plays anything.
        soundOnOff.SetSilently(OptionUtility.OptionVolumeOnOff);
        EnableVolumes(soundOnOff.IsOn);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        soundOnOff.Changes.Listen(this, toggle => TurnSound(toggle.IsOn));
    }

    void TurnSound(bool on)
    {
        EnableVolumes(on);
        OptionUtility.OptionVolumeOnOff = on;
        SoundManager.Instance.Volume = on ? 1 : 0;
        // Comes after the volume is set, so that the sound for switching on is not played at
        // volume 0.
        SoundEffects.Play(on ? UiSound.Select : UiSound.Cancel);
    }

    /// <summary>Without sound, the volumes cannot be set, and look like that.</summary>
    void EnableVolumes(bool isOn)
    {
        volumes.Interactable = isOn;
        volumes.Grey = isOn ? 0 : 1;
        volumes.Alpha = isOn ? 1 : MutedAlpha;
    }

    void AddSlider(int row, string textId, AudioType type)
    {
        // The rows begin at 24, 126 and 228.
        float top = 24 + 102 * row;
        // The label goes into Body, not into volumes, so it is not greyed with the sliders.
        AddLabel(textId, Styles.Body.Left(), 32, top + 24, 154);
        volumes.Add(textId).FromTop(192, top, 590, AmountSlider.Height).Add<SoundSlider>().Set(type);
    }

    void AddLabel(string textId, TextStyle style, float x, float y, float width) =>
        Body.Add("Name").FromTop(x, y, width, 48).AddLabel(style, Localize(textId));
}
