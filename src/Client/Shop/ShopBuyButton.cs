namespace Game.Shop;

/// <summary>The button with a price. It can be pressed also when the gems are too few, and then only sounds an error.</summary>
public sealed class ShopBuyButton : Component
{
    bool canBuy;

    public GelButton Btn { get; private set; } = null!;

    /// <summary>Its look while the player can pay.</summary>
    public Role Role { get; set; } = Role.Secondary;

    protected override void Build() => Btn = Node.Add<GelButton>();

    public void OnBuy(Action action) => Btn.OnClickExt(() =>
    {
        SoundEffects.Play(canBuy ? UiSound.Select : UiSound.Error);
        if (canBuy) action();
    });

    /// <summary>A price in gems. Without one it is free.</summary>
    public void Set(int price)
    {
        if (price <= 0) Show(null, Localize("Label_shop_no_price"), Role.Primary);
        else Show(Symbols.Gem, $"{price}", Player.BaseComp.Gems >= price ? Role : Role.Disabled);
    }

    /// <summary>A price in money.</summary>
    public void SetCurrency(string price) => Show(null, price, Role);

    void Show(Symbol? symbol, string text, Role role)
    {
        canBuy = role != Role.Disabled;
        Btn.Symbol = symbol;
        Btn.Text = text;
        Btn.Role = role;
    }
}
