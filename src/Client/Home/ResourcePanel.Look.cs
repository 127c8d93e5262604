namespace Game.Home;

partial class ResourcePanel
{
    public const float Height = Top + ResourceCounter.Height;

    const int Counters = 4;
    const float Top = 30, CounterWidth = (Canvas.Width - 2 * Look.Margin - (Counters - 1) * Look.Gap) / Counters;

    /// <summary>At their full size the bars would touch the counter before them.</summary>
    static readonly Symbol SmallIron = Symbol.Of(ink => ink.At(2, 0, () => Symbols.Iron.Paint(ink), .82f));

    ResourceCounter gems = null!, rice = null!, iron = null!, mana = null!;

    protected override void Build()
    {
        gems = AddCounter(0, "Gems", Symbols.Gem);
        rice = AddCounter(1, "Rice", Symbols.Rice);
        iron = AddCounter(2, "Iron", SmallIron);
        mana = AddCounter(3, "Mana", Symbols.Mana);
    }

    /// <summary>It lies between the player's face and the shop, below the boosts.</summary>
    ItemCheat AddItemCheat() => Node.Add("ItemCheat").FromTop(218, 222, ItemCheat.Width, ResourceCounter.Height).Add<ItemCheat>();

    ResourceCounter AddCounter(int place, string name, Symbol symbol)
    {
        float left = Look.Margin + place * (CounterWidth + Look.Gap);
        var counter = Node.Add(name).FromTop(left, Top, CounterWidth, ResourceCounter.Height).Add<ResourceCounter>();
        counter.Symbol = symbol;
        return counter;
    }
}
