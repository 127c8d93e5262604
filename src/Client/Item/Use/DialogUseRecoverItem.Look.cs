/*
 * Draws the stamina bar and its numbers. The other half of the class calls ShowStamina from
 * Refresh every second.
 */
namespace Game.Item;

partial class DialogUseRecoverItem
{
    const float Middle = 310, BarLeft = TextLeft + 76, BarWidth = TextWidth - 80;

    Gauge bar = null!;
    Amount barValue = null!;

    protected override float Height => 580;
    protected override float TextHeight => 176;

    protected override void Build()
    {
        base.Build();
        Root.Add("Stamina").At(TextLeft + 30, Middle, 80, 80).AddSketch(Symbols.Stamina);
        barValue = Root.Add("Value").FromTop(BarLeft, Middle - 50, BarWidth, 52).Add<Amount>();
        barValue.Style = Styles.Large.Left();
        bar = Root.Add("Bar").FromTop(BarLeft, Middle + 12, BarWidth, 28).Add<Gauge>();
    }

    /// <param name="gain">What the food will add.</param>
    void ShowStamina(int stamina, int max, int gain, bool isUsable)
    {
        // The cast comes before the division, since whole numbers would cut the share to 0: 30 of
        // 120 must give 0.25.
        bar.Value = (float)stamina / max;
        bar.Gain = (float)gain / max;
        bar.Color = isUsable ? Look.Life : Look.Progress;
        // The colour goes to the current stamina alone, not to the maximum.
        barValue.Show((isUsable ? TextTags.Colored($"{stamina}", Look.GrowthEnough) : $"{stamina}") + $"/{max}", isUsable);
    }
}
