namespace Game.Item;

partial class DialogUseRecoverItem
{
    const float BarMiddle = 310;

    Gauge bar = null!;

    protected override float Height => 580;
    protected override float TextHeight => 176;

    protected override void Build()
    {
        base.Build();
        Root.Add("Stamina").At(TextLeft + 30, BarMiddle, 80, 80).AddSketch(Symbols.Stamina);
        bar = Root.Add("Bar").FromTop(TextLeft + 76, BarMiddle - 20, TextWidth - 80, 40).Add<Gauge>();
    }

    void ShowStamina(int stamina, int max, bool isUsable)
    {
        bar.Value = isUsable ? 1 : (float)stamina / max;
        bar.Color = isUsable ? Look.Life : Look.Progress;
        bar.Text = (isUsable ? Need.Colored($"{stamina}", Look.GrowthEnough) : $"{stamina}") + $"/{max}";
    }
}
