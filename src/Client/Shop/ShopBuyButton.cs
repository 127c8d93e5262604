namespace Game.Shop;

/// <summary>The kind of price on a buy button: money, gems or nothing.</summary>
public enum ShopPayType { Currency, Gem, Free }

/// <summary>The button with a price. It can also be pressed if the player has too few gems, but then only plays an error sound.</summary>
public sealed class ShopBuyButton : Component
{
    bool canBuy;

    public GelButton Btn { get; private set; } = null!;

    /// <summary>The button's look while the player can pay.</summary>
    public Role Role { get; set; } = Role.Secondary;

    protected override void Build() => Btn = Node.Add<GelButton>();

    public void OnBuy(Action action) => Btn.OnClickExt(() =>
    {
        SoundEffects.Play(canBuy ? UiSound.Select : UiSound.Error);
        if (canBuy) action();
    });

    /// <summary>Sets a price in gems. If it is 0, the offer is free.</summary>
    public void Set(int price)
    {
        if (price <= 0) Set(ShopPayType.Free, "", canBuy: true);
        else Set(ShopPayType.Gem, $"{price}", Player.BaseComp.Gems >= price);
    }

    /// <param name="value">The price. Free offers show a fixed text instead.</param>
    public void Set(ShopPayType payType, string value, bool canBuy)
    {
        this.canBuy = canBuy;
        Btn.Symbol = payType == ShopPayType.Gem ? Symbols.Gem : null;
        Btn.Text = payType == ShopPayType.Free ? Localize("Label_shop_no_price") : value;
        Btn.Role = !canBuy ? Role.Disabled : payType == ShopPayType.Free ? Role.Primary : Role;
    }
}
