namespace Game.Shop;

/// <summary>Base of the purchase dialogs: the picture and description of the offer, and a single button with the price.</summary>
public abstract class DialogShopConfirm : DialogBehaviour
{
    /// <summary>The lower edge of the picture and the description.</summary>
    protected const float HeadHeight = 350;

    const float IconSide = 210, ButtonWidth = 500;

    DialogPanel panel = null!;
    Label descText = null!;

    /// <summary>The area for the picture.</summary>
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
        BuyBtn.Btn.IgnoreHastyClicks();
    }

    protected override void Init() => BuyBtn.OnBuy(OnBuyBtnClicked);

    protected abstract void OnBuyBtnClicked();

    /// <param name="extraHeight">The height of the contents between the description and the price.</param>
    protected void Show(string name, string description, int price, float extraHeight = 0)
    {
        Fit(HeadHeight + extraHeight + DialogPanel.Foot + Look.Gap);
        panel.Title = name;
        descText.Text = description;
        BuyBtn.Node.FromTop((DialogPanel.Width - ButtonWidth) / 2, Root.Size.Y - 190, ButtonWidth, GelButton.Large);
        BuyBtn.Set(price);
    }
}
