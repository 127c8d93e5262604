/*
 * Fills an offer cell from a gem record. Set looks up the pack for a first purchase, adds up its
 * paid and free gems and writes them into the note.
 */
using Game.Master.Shop;

namespace Game.Shop;

/// <summary>Gems for money. The button buys nothing, because nothing in the game can be bought with money.</summary>
public sealed class ShopGemView : ShopOfferView
{
    OfferIcon icon = null!;

    protected override string Info => "";

    protected override void Build()
    {
        base.Build();
        icon = Icon.Add<OfferIcon>();
        // Info is empty for gems, so there is nothing for this button to show.
        InfoBtn.Node.Active = false;
    }

    public ShopGemView Set(GemsShopNewRecord gemRecord, ShopUI shopUi)
    {
        var contents = OfferContents.OfPack(gemRecord.PackIdFirstPurchase);
        int paid = Sum(ObjType.PaidGem), free = Sum(ObjType.FreeGem);
        icon.Show(gemRecord);
        Show(shopUi, gemRecord.PackId, Localize(gemRecord.GemName));
        // The second line appears only if free gems exist: 100 paid and 0 free give one line.
        ShowNote(Localize(Words.GemCount, paid) + (free > 0 ? "\n" + Localize(Words.FreeGemCount, free) : ""));
        SetSpecialEventUI(isFirstPurchase: true);
        BuyBtn.Set(ShopPayType.Currency, "￥2500", canBuy: true);
        return this;

        // Several entries of one type are added together, and a missing type gives 0.
        int Sum(ObjType type) => contents.Where(thing => thing.Type == type).Sum(thing => thing.Num);
    }

    protected override void OnBuyBtnClicked() { }
}
