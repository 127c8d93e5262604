/*
 * Adds the slider for the amount and two previews that share one place: a tray with the gain, and
 * a bar with the mana store. Build hides both, and RefreshPreview later shows the one that suits
 * the resource.
 */
namespace Game.Item;

partial class DialogUseResourceItem
{
    const float Room = DialogPanel.Width - 2 * DialogPanel.Inset, Middle = DialogPanel.Width / 2, PreviewMiddle = 620;

    SliderEx slider = null!;
    Node gain = null!, store = null!;
    Sketch resourceIcon = null!;
    Label resourceNumText = null!;
    Gauge bar = null!;

    protected override float Height => 900;

    protected override void Build()
    {
        base.Build();
        slider = Root.Add("Amount").At(Middle, 484, Room, AmountSlider.Height).Add<SliderEx>();
        gain = Root.Add("Gain").At(Middle, PreviewMiddle, 420, 92);
        gain.AddSketch(new Tray(46));
        resourceIcon = gain.Add("Icon").At(90, 44, 84, 84).AddSketch();
        resourceNumText = gain.Add("Num").FromTop(150, 0, 250, 92).AddLabel(Styles.Title.Left());
        store = Root.Add("Store").At(Middle, PreviewMiddle, 620, 92);
        store.AddSketch(new Tray(46));
        store.Add("Icon").At(66, 44, 84, 84).AddSketch(Symbols.Mana);
        bar = store.Add("Bar").FromTop(124, 26, 460, 40).Add<Gauge>();
        bar.Color = Look.Mana;
        gain.Active = store.Active = false;
    }

    void ShowGain(Symbol symbol, int amount)
    {
        gain.Active = true;
        resourceIcon.Drawing = symbol;
        resourceNumText.Text = "×" + CommonFunc.ConvertNumber(amount);
    }

    /// <summary>
    /// The bar stops at full while the text gives the real sum: with 1200 mana and a limit of 1000,
    /// the bar's value is 1 and the text reads 1200/1000.
    /// </summary>
    void ShowMana(long mana, int max)
    {
        store.Active = true;
        bar.Value = Math.Min(1, (float)mana / max);
        bar.Text = $"{mana}/{max}";
    }
}
