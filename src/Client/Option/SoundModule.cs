using SkiaSharp;
using Tavix.Engine;
using Tavix.Inputs;
using Tavix.Sound;
using Tavix.Utility;
using Tavix.Widgets;
using static Tavix.Language.StringLocalization;

namespace Game.Option;

/// <summary>How loud music, effects and voices are, and one switch for all.</summary>
public sealed class SoundModule : OptionModuleBase
{
    /// <summary>The volumes from nothing to all.</summary>
    const int Steps = 4;

    static readonly TextStyle NameStyle = new(33, Look.Dark, Align: SKTextAlign.Left), AllStyle = new(31, Look.Soft);

    Switch all = null!;

    protected override string TitleId => "Label_options_sound";
    protected override Symbol Symbol => Symbols.Speaker;
    protected override float BodyHeight => 312;

    static SoundManager Sound => SoundManager.Instance;

    protected override void Build()
    {
        base.Build();
        AddSlider(0, "Label_options_music", OptionUtility.OptionBgmVolume, volume =>
        {
            Sound.BgmVolume = OptionUtility.OptionBgmVolume = volume;
            Sound.ReStartBGM();
        });
        AddSlider(1, "Label_options_effects", OptionUtility.OptionSeVolume, volume =>
        {
            Sound.SeVolume = OptionUtility.OptionSeVolume = volume;
            Sound.Play(AudioType.SE, "ui_select_a");
        });
        AddSlider(2, "Label_options_voices", OptionUtility.OptionVoiceVolume, volume =>
        {
            Sound.VoiceVolume = OptionUtility.OptionVoiceVolume = volume;
            Sound.Play(AudioType.VOICE, "voice_attack1_13002");
        });
        AddLabel("Label_options_all", AllStyle, 805, 84, 150);
        all = Body.Add("SoundOnOff").At(880, 172).Add<Switch>();
        all.SetSilently(Sound.Volume > 0);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        all.Changes.Listen(this, _ =>
        {
            OptionUtility.OptionVolumeOnOff = all.IsOn;
            Sound.Volume = all.IsOn ? 1 : 0;
            Sound.Play(AudioType.SE, all.IsOn ? "ui_select_a" : "ui_cancel");
        });
    }

    void AddSlider(int row, string textId, float volume, Action<float> onChanged)
    {
        float top = 12 + 98 * row;
        AddLabel(textId, NameStyle, 32, top + 24, 154);
        var slider = Body.Add(textId).FromTop(192, top, 590, AmountSlider.Height).Add<SliderEx>();
        slider.Set(0, Steps, MathF.Floor(volume * Steps), isShowValueText: false);
        slider.OnSliderValueChangedCallback = step => onChanged(step / Steps);
    }

    void AddLabel(string textId, TextStyle style, float x, float y, float width)
    {
        var label = Body.Add("Name").FromTop(x, y, width, 48).Add<Label>();
        (label.Style, label.Text) = (style, Localize(textId));
    }
}
