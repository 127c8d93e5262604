/*
 * Dragging, the Less and More buttons and Value all act on one inner slider, whose change listener
 * stamps the time, shows the number and runs the callback. OnFrame hides the number once ShowTime
 * has passed. Set stores the two display flags that decide whether the number appears and stays.
 */
using System.Globalization;
using Tavix.Engine;
using Tavix.Inputs;
using Tavix.Sound;
using Tavix.Widgets;

namespace Tavix.Controls;

/// <summary>Selects an integer by dragging or step by step. The number is shown for a moment after each change, always or never.</summary>
public sealed class SliderEx : Component
{
    const double ShowTime = 1;

    AmountSlider slider = null!;
    TimeSpan changedAt;
    bool showValueText, alwaysShowValueText;

    public Action<float>? OnSliderValueChangedCallback { get; set; }

    public float Value { get => slider.Slider.Value; set => slider.Slider.Value = value; }

    protected override void Build()
    {
        slider = Node.Add("Amount").Add<AmountSlider>();
        slider.Slider.WholeSteps = true;
    }

    protected override void Arrange() => slider.Node.FromTop(0, 0, Node.Size.X, Node.Size.Y);

    protected override void OnCreated()
    {
        slider.Less.OnClickExt(() => Value--, UiSound.Less);
        slider.More.OnClickExt(() => Value++, UiSound.More);
        slider.Slider.Changes.Listen(this, value =>
        {
            changedAt = Host.RealTime.Now;
            ShowText(showValueText || alwaysShowValueText);
            OnSliderValueChangedCallback?.Invoke(value);
        });
    }

    /// <summary>Sets range and value, and notifies listeners once, even if the value has not changed.</summary>
    public void Set(float min, float max, float value, bool alwaysShowValueText = false, bool isShowValueText = true)
    {
        // The flags are stored first, because the slider's own Set can run the listener, which
        // reads them.
        this.alwaysShowValueText = alwaysShowValueText;
        showValueText = isShowValueText;
        float before = Value;
        slider.Slider.Set(min, max, value);
        // The listener reports a changed value, so only an unchanged one is reported here, such as
        // 5 set to 5.
        if (Value == before) OnSliderValueChangedCallback?.Invoke(Value);
        // Comes last to remove a number that the listener has just shown, unless it is to stay.
        ShowText(alwaysShowValueText);
    }

    protected override void OnFrame()
    {
        // FormatValue doubles as the visible state: null means that no number is shown.
        if (!alwaysShowValueText && slider.FormatValue is not null && (Host.RealTime.Now - changedAt).TotalSeconds >= ShowTime) ShowText(false);
    }

    void ShowText(bool visible) => slider.FormatValue = visible ? static value => value.ToString(CultureInfo.InvariantCulture) : null;
}
