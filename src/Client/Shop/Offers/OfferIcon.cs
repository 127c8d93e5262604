using Art;
using Game.Master.Shop;

namespace Game.Shop;

/// <summary>
/// The picture of an offer that is not an item: gems, a box or a calendar. A box and a calendar have the first thing that they contain in the corner.
/// </summary>
public sealed class OfferIcon : Component
{
    const int Rarity = 3;

    static readonly Symbol Gift = Symbol.Of(ink => Icons.Picture(ink, "wrapped-gift", 76));

    AssetSlot<Sprite> picture = null!;
    ItemIcon icon = null!;

    protected override void Build()
    {
        picture = Node.Add<AssetSlot<Sprite>>();
        icon = Node.Add<ItemIcon>();
    }

    public void Show(GemsShopNewRecord gems) => picture.Load([$"UI/Shop/{gems.GemIcon}"], sprite => icon.Show(sprite, Rarity));
    public void Show(GiftPackListRecord pack) => Show(Gift, OfferContents.OfPack(pack.PackId).FirstOrDefault());
    public void Show(VipPassRecord pass, string count = "") => Show(new CalendarLeaf(pass.Day), pass.GetReward().FirstOrDefault(), count);

    void Show(Symbol main, ObjData? thing, string count = "")
    {
        string[] keys = thing is null ? []
            : thing.Type is ObjType.FreeGem or ObjType.PaidGem ? [AssetAddress.Gem]
            : AssetAddress.Icon(thing, Player.Tables.Core);
        picture.Load(keys, sprite => icon.Show(new WithCorner(main, sprite), Rarity, count));
    }

    sealed record WithCorner(Symbol Main, Symbol? Corner) : Symbol
    {
        public override void Paint(Ink ink)
        {
            ink.At(-6, -5, () => Main.Paint(ink), .76f);
            if (Corner is not null) ink.At(21, 19, () => Corner.Paint(ink), .46f);
        }
    }
}
