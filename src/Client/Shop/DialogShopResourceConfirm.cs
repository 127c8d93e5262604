/*
 * Set works out how many units the player can take, fills the inherited dialog through Show, and
 * adds a slider only if that number is above one. The slider and the buy button share num, which
 * starts at 1, so a dialog without a slider buys a single unit. The purchase request is sent from
 * the callback given to BuyConfirm.
 */
using Game.Item;
using Game.Master.Shop;

namespace Game.Shop;

/// <summary>Buys goods. If the gems and the stock are enough for two or more, the player can choose the number.</summary>
public sealed class DialogShopResourceConfirm : DialogShopConfirm
{
    const float PickerHeight = 270, Room = DialogPanel.Width - 2 * DialogPanel.Inset;

    ResourcesShopRecord record = null!;
    ShopUI shopUi = null!;
    Action? onBuySuccessful;
    int num = 1;

    public void Set(ResourcesShopRecord record, Action? onBuySuccessful, ShopUI shopUi)
    {
        this.record = record;
        this.onBuySuccessful = onBuySuccessful;
        this.shopUi = shopUi;
        var type = (ObjType)record.ObjType;
        // A price of 0 or less counts as one unit, which also avoids dividing by zero. With 1000
        // gems, a price of 300 and a stock of 2, affordable is 3 and most is 2.
        int affordable = record.Price <= 0 ? 1 : Player.BaseComp.Gems / record.Price;
        int most = Math.Min(affordable, Player.ItemComp.GetShopResourceStockNum(record));
        Icon.Add<ItemInfoUI>().Set(type, record.ObjId, record.ObjNum);
        Show(ItemTexts.Name(type, record.ObjId), ItemTexts.Desc(type, record.ObjId), record.Price, most > 1 ? PickerHeight : 0);
        if (most > 1) AddPicker(most);
    }

    void AddPicker(int most)
    {
        Root.AddRule(DialogPanel.Inset, HeadHeight + 20, Room);
        var sliderEx = Root.Add("Amount").FromTop(DialogPanel.Inset, HeadHeight + 130, Room, AmountSlider.Height).Add<SliderEx>();
        sliderEx.OnSliderValueChangedCallback = value =>
        {
            // The cast drops the fraction, so 2.9 becomes 2.
            num = Math.Min((int)value, most);
            BuyBtn.Set(record.Price * num);
        };
        sliderEx.Set(1, most, 1, alwaysShowValueText: true);
    }

    protected override void OnBuyBtnClicked() =>
        shopUi.BuyConfirm(record.Price * num, () => ShopRequests.DoBuy(record.Id, num, Manager, () => Answer(onBuySuccessful)));
}
