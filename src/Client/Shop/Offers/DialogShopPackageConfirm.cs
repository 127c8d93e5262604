/*
 * Set reads the pack's contents, sizes the dialog for at most two rows of them and fills a
 * scrolling grid with one cell per thing. The fields it stores are used later by the click
 * handlers, so Set has to run before the player can press anything. Tapping a thing opens its
 * details through the shop.
 */
using Game.Item;
using Game.Master.Shop;

namespace Game.Shop;

/// <summary>Shows what a box contains. There is no request that buys one, so the button with the price only closes the dialog.</summary>
public sealed class DialogShopPackageConfirm : DialogShopConfirm
{
    const int Columns = 4;
    const float Side = 140, Gap = 36, Room = DialogPanel.Width - 2 * DialogPanel.Inset, MaxRows = 2;

    GiftPackListRecord record = null!;
    ShopUI shopUi = null!;
    Action onBuySuccessful = null!;

    public void Set(GiftPackListRecord record, Action onBuySuccessful, ShopUI shopUi)
    {
        this.record = record;
        this.onBuySuccessful = onBuySuccessful;
        this.shopUi = shopUi;
        var things = OfferContents.OfPack(record.PackId);
        int rows = GridLayout.RowsFor(things.Count, Columns);
        // A row takes 140 + 36 = 176, plus one closing gap: one row gives 212, two give 388, and
        // further rows do not make the dialog taller.
        float height = Math.Min(rows, MaxRows) * (Side + Gap) + Gap;
        Icon.Add<OfferIcon>().Show(record);
        Show(Localize(record.PackName), Localize(record.PackInfo), record.Price, height + Look.Space);

        var well = Root.Add("Contents").FromTop(DialogPanel.Inset, HeadHeight, Room, height);
        well.AddSketch(new Well());
        var content = well.Add("List").FromTop(0, 0, Room, height).Add<ScrollView>().Content;
        // The content keeps its full height, so three rows need 564 inside a view of 388 and the
        // rest is reached by scrolling.
        content.Size = new(Room, rows * (Side + Gap) + Gap);
        var grid = content.Add<GridLayout>();
        (grid.Columns, grid.CellSize, grid.Spacing, grid.Align) = (Columns, new(Side), new(Gap), new(.5f));
        foreach (var thing in things)
        {
            var itemInfo = content.Add("Thing").At(0, 0, Side, Side).Add<ItemInfoUI>();
            itemInfo.Set(thing.Type, thing.Id, thing.Num);
            itemInfo.SetCallback(ShowItemDetail);
        }
    }

    void ShowItemDetail(ObjType type, int id)
    {
        shopUi.ShoItemDetail(type, id);
        SoundEffects.Play(UiSound.Select);
    }

    /// <summary>
    /// The dialog closes before Buy runs, and the success callback is handed to Buy instead of
    /// being called here.
    /// </summary>
    protected override void OnBuyBtnClicked() => shopUi.BuyConfirm(record.Price, () =>
    {
        CloseDialog();
        shopUi.Buy(ShopUI.NoProduct, onBuySuccessful);
    });
}
