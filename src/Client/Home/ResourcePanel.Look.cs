namespace Game.Home;

partial class ResourcePanel
{
    public const float Height = Top + ResourceCounter.Height;

    const int Counters = 4;
    const float Top = 30, CounterWidth = (Canvas.Width - 2 * Look.Margin - (Counters - 1) * Look.Gap) / Counters;

    /// <summary>Where a gain appears and where it stops: the distances from the top of its counter to the middle of the text.</summary>
    const float GainStart = 160, GainEnd = 106;
    /// <summary>Seconds until the first icons have reached the counter, and seconds for which the gain is shown.</summary>
    const float GainDelay = .5f, GainTime = 1.6f;
    /// <summary>The dark glass behind the counters, which makes them readable over a full garden.</summary>
    const float BandHeight = 84;

    /// <summary>The iron bars, slightly smaller, as they would otherwise touch the counter before them.</summary>
    static readonly Symbol SmallIron = Symbol.Of(ink => ink.At(2, 0, () => Symbols.Iron.Paint(ink), .82f));

    ResourceCounter gems = null!, rice = null!, iron = null!, mana = null!;

    protected override void Build()
    {
        Node.Add("Band").At(Canvas.Width / 2f, Top + ResourceCounter.Height / 2, Canvas.Width - Look.Margin, BandHeight).AddSketch(new Glass(BandHeight / 2));
        gems = AddCounter(0, "Gems", Symbols.Gem);
        rice = AddCounter(1, "Rice", Symbols.Rice);
        iron = AddCounter(2, "Iron", SmallIron);
        mana = AddCounter(3, "Mana", Symbols.Mana);
    }

    /// <summary>Adds the counter for cheats, between the player's face and the shop, below the boosts.</summary>
    ItemCheat AddItemCheat() => Node.Add("ItemCheat").FromTop(218, 222, ItemCheat.Width, ResourceCounter.Height).Add<ItemCheat>();

    ResourceCounter AddCounter(int place, string name, Symbol symbol)
    {
        float left = Look.Margin + place * (CounterWidth + Look.Gap);
        var counter = Node.Add(name).FromTop(left, Top, CounterWidth, ResourceCounter.Height).Add<ResourceCounter>();
        counter.Symbol = symbol;
        return counter;
    }

    /// <summary>Shows an amount that rises to its counter and stays there for a moment.</summary>
    void ShowGain(ResourceCounter counter, int num)
    {
        var gain = counter.Node.Add("Gain").At(CounterWidth / 2, GainStart);
        gain.Add<Tag>().Text = "+" + CommonFunc.Grouped(num);
        gain.Alpha = 0;
        gain.DoFade(1, .15).After(GainDelay);
        gain.DoMoveBy(new(0, GainStart - GainEnd), .4).With(Eases.OutBack).After(GainDelay);
        Host.Tweens.Start(gain, 1, 0, .3, alpha => gain.Alpha = alpha).After(GainDelay + GainTime).OnComplete(gain.Destroy);
    }
}
