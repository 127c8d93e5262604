namespace Game.Shop;

/// <summary>What the purchase dialogs share: the offer's picture with its description, and the price as the only answer.</summary>
public abstract class DialogShopConfirm : DialogBehaviour
{
    /// <summary>Where picture and description end.</summary>
    protected const float HeadHeight = 350;

    const float IconSide = 210, ButtonWidth = 500;

    DialogPanel panel = null!;
    Label descText = null!;

    /// <summary>The place of the picture.</summary>
    protected Node Icon { get; private set; } = null!;
    protected ShopBuyButton BuyBtn { get; private set; } = null!;

    protected override void Build()
    {
        base.Build();
        panel = AddPanel();
        panel.HasClose = true;
        Icon = Root.Add("Item").At(190, 210, IconSide, IconSide);
        descText = Root.Add("Description").FromTop(330, 96, 490, 228).AddLabel(Styles.Large.Left());
        descText.Wraps = true;
        BuyBtn = Root.Add("ButtonConfirm").Add<ShopBuyButton>();
        BuyBtn.Role = Role.Primary;
    }

    protected override void Init() => BuyBtn.OnBuy(OnBuyBtnClicked);

    protected abstract void OnBuyBtnClicked();

    /// <param name="extraHeight">The height of what stands between the description and the price.</param>
    protected void Show(string name, string description, int price, float extraHeight = 0)
    {
        Fit(HeadHeight + extraHeight + DialogPanel.Foot + Look.Gap);
        panel.Title = name;
        descText.Text = description;
        BuyBtn.Node.FromTop((DialogPanel.Width - ButtonWidth) / 2, Root.Size.Y - 190, ButtonWidth, GelButton.Large);
        BuyBtn.Set(price);
    }
}
