namespace Game.Battle.Results;

/// <summary>The amount of something that was won or lost. It counts up while the player watches.</summary>
public sealed class GainTray : Component
{
    public const float Width = 310, Height = 116;
    const float AmountLeft = 116;

    Sketch symbol = null!;
    Label label = null!;
    int amount;
    int? before;

    float AmountWidth => Node.Size.X - AmountLeft - 30;

    protected override void Build()
    {
        Node.AddSketch(new Tray(Height / 2));
        symbol = Node.Add("Symbol").At(62, Height / 2, 105, 105).AddSketch();
        label = Node.Add("Amount").FromTop(AmountLeft, 0, AmountWidth, Height).AddLabel(Styles.Title);
    }

    /// <param name="before">The amount that the player had before. If it is given, the tray also shows the new total.</param>
    public void Set(Symbol symbol, int amount, int? before = null)
    {
        this.before = before;
        this.symbol.Drawing = symbol;
        this.amount = amount;
        Show(0);
    }

    /// <summary>
    /// Adds the player's level, for experience. The level appears on the symbol, and the progress to the next one below the amount.
    /// </summary>
    public LevelGauge AddLevel(int expBefore)
    {
        symbol.Node.Size = new(134);
        label.Node.FromTop(AmountLeft, 10, AmountWidth, 64);
        var gauge = Node.Add("Level").FromTop(AmountLeft + 8, 78, AmountWidth - 16, 18).Add<LevelGauge>();
        gauge.Set(symbol.Node, expBefore, expBefore + amount);
        return gauge;
    }

    public Tween CountUp(double seconds) => Host.Tweens
        .Start(this, seconds, share => Show((int)Math.Round(amount * (double)share)))
        .OnComplete(() => symbol.Node.DoPunchScale(.2f, .2, swings: 1));

    void Show(int number)
    {
        string change = (number < 0 ? "−" : "+") + CommonFunc.ConvertNumber(Math.Abs(number));
        label.Text = before is { } old
            ? $"{CommonFunc.ConvertNumber(old + number)} <size=85%>{TextTags.Colored(change, amount < 0 ? Look.Bad : Look.Good)}</size>"
            : change;
    }
}
