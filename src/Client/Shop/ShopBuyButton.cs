namespace Game.Shop;

/// <summary>What a buy button asks for: money, gems, or nothing.</summary>
public enum ShopPayType { Currency, Gem, Free }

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
        if (price <= 0) Set(ShopPayType.Free, "", canBuy: true);
        else Set(ShopPayType.Gem, $"{price}", Player.BaseComp.Gems >= price);
    }

    /// <param name="value">The price. What is free has a text of its own in its place.</param>
    public void Set(ShopPayType payType, string value, bool canBuy)
    {
        this.canBuy = canBuy;
        Btn.Symbol = payType == ShopPayType.Gem ? Symbols.Gem : null;
        Btn.Text = payType == ShopPayType.Free ? Localize("Label_shop_no_price") : value;
        Btn.Role = !canBuy ? Role.Disabled : payType == ShopPayType.Free ? Role.Primary : Role;
    }
}
