/*
 * Writes the usable items, their offers, stickers, gift packs, gem packs, area rewards and passes
 * as table lines. AddTo handles the items and stickers itself and leaves the packs, rewards and
 * passes to AddPacks. An item's id ties its lines together: its tens give the type, and its offer
 * has the same id. The contents of gift packs and gem packs end up in one common table.
 */
using Game.Shop;
using Msg;
using static Game.Balance.CityKnobs;

namespace Game.Balance;

/// <summary>Usable items, and all that the shop offers.</summary>
static class ShopTables
{
    public static void AddTo(MadeFiles files)
    {
        files.Add(UsefulItems.Select(Describe), nameof(UsefulItems));
        // The three resources get ids 1 to 3 in this order and differ only in icon and text, not
        // in strength.
        files.Add(new[] { "rice", "iron", "mana" }.Select((resource, i) => new BoosterEffectLine
        {
            Id = i + 1, IconId = $"Icons/Booster/{resource}", Param1 = BoostMakes, Param2 = BoostHolds, Desc = $"Boost_{i + 1}_info",
        }), nameof(BoostMakes), nameof(BoostHolds));
        // Must select the same items as the ShopId in Describe, which is -1 for an item without an
        // offer.
        files.Add(UsefulItems.Where(item => item.Offer != null).Select(item => Describe(item, item.Offer!)), nameof(UsefulItems), nameof(PopularItems));
        files.Add(GemPrices, nameof(GemPrices));
        // Ids, names and pictures follow the position in Stickers, so inserting one in the middle
        // shifts those after it.
        files.Add(Stickers.Select((sticker, i) => new StampShopLine
        {
            Id = i + 1,
            DisplayId = $"Sticker_{i + 1}_name",
            StampName = $"Stamp/sticker_{i + 1}",
            StampWidth = 300,
            StampHeight = 300,
            StampAnimation = sticker.Moves ? 1 : 0,
            StampSe = sticker.Sound,
        }), nameof(Stickers));
        AddPacks(files);
    }

    /// <summary>
    /// Item 23 is of type 2, so a type has room for ten items.
    /// </summary>
    static int TypeOf(UsefulItem item) => item.Id / 10;

    static GeneralLine Describe(UsefulItem item) => new()
    {
        Id = item.Id,
        NameId = $"Useful_{item.Id}_name",
        Rarity = item.Stars,
        IconId = $"Icons/General/{item.Icon}",
        Type = TypeOf(item),
        EffectType = Convert.ToInt32(item.Effect),
        EffectParam1 = item.Size,
        ShopId = item.Offer == null ? -1 : item.Id,
        InfoTextId = $"Useful_{item.Text}_info",
        GetInfoTextId = $"Useful_where_{TypeOf(item)}",
    };

    /// <summary>
    /// The order falls as the id rises: item 23 gets 977 and item 24 gets 976. The tab follows from
    /// the type, and types without a tab of their own go to Others.
    /// </summary>
    static ResourcesShopLine Describe(UsefulItem item, Offer offer) => new()
    {
        Id = item.Id,
        Order = 1000 - item.Id,
        Price = offer.Gems,
        MaxPurchaseNum = offer.Max,
        ResetMode = (int)offer.Period,
        ChildTag = (int)((GeneralItemType)TypeOf(item) switch
        {
            GeneralItemType.SpeedUp => ShopResourceSubType.Boost,
            GeneralItemType.Boost => ShopResourceSubType.Buff,
            GeneralItemType.AddResource => ShopResourceSubType.Resource,
            _ => ShopResourceSubType.Others,
        }),
        ObjType = (int)ObjType.GeneralItem,
        ObjId = item.Id,
        ObjNum = 1,
        Pop = PopularItems.Contains(item.Id) ? 1 : 0,
    };

    static void AddPacks(MadeFiles files)
    {
        files.Add(GiftPacks.Select(pack => new GiftPackListLine
        {
            PackId = pack.Id,
            PackName = $"{pack.Text}_name",
            PackInfo = $"{pack.Text}_info",
            Order = 10 - pack.Id,
            Price = pack.Price,
            MaxPurchaseNum = pack.Max,
            ResetMode = (int)pack.Period,
            Pop = pack.IsPopular ? 1 : 0,
            Place = 1,
        }), nameof(GiftPacks));
        // Splits a gem pack into its paid and its free gems, and leaves out a kind of which it has
        // none.
        var gems = from pack in GemPacks
                   from thing in new[] { new ObjData { Type = ObjType.PaidGem, Num = pack.Paid }, new ObjData { Type = ObjType.FreeGem, Num = pack.Free } }
                   where thing.Num > 0
                   select (pack.Id, Thing: thing);
        // Seq runs on through both kinds of pack. They share the PackId column, so a gift pack and
        // a gem pack with the same id would have their contents mixed.
        files.Add(GiftPacks.SelectMany(pack => pack.Things.Select(thing => (pack.Id, Thing: thing))).Concat(gems).Select((inside, i) => new GiftPackItemLine
        {
            Seq = i + 1, PackId = inside.Id, ItemType = (int)inside.Thing.Type, ItemId = inside.Thing.Id, ItemNum = inside.Thing.Num,
        }), nameof(GiftPacks), nameof(GemPacks));
        files.Add(GemPacks.Select((pack, i) => new GemsShopNewLine
        {
            PcId = i + 1, PackId = pack.Id, PackIdFirstPurchase = pack.Id, GemName = $"{pack.Text}_name", GemIcon = pack.Icon, Pop = pack.IsPopular ? 1 : 0,
        }), nameof(GemPacks));
        // The gems grow with the area's id: area 3 gives three times FundGems.
        files.Add(BattleKnobs.Areas.Select(area => new GrowthFundLine
        {
            Id = area.Id, Area = area.Id, ItemType = (int)ObjType.FreeGem, ItemNum = FundGems * area.Id, TextType = area.Id == 1 ? 2 : 1,
        }), nameof(FundGems));
        // The thing of a pass fills both the Buy columns and the first reward, but its number goes
        // only into Num1.
        files.Add(MonthlyPasses.Select((pass, i) => new VipPassLine
        {
            Id = i + 1,
            Price = pass.Price,
            Day = 30,
            BuyType = (int)pass.Thing.Type,
            BuyId = pass.Thing.Id,
            Type1 = (int)pass.Thing.Type,
            Id1 = pass.Thing.Id,
            Num1 = pass.Thing.Num,
            ObjName = $"Pass_{i + 1}_name",
            ObjInfo = $"pass_info1_00{i + 1}",
            ObjInfo2 = $"pass_info2_00{i + 1}",
            Pop = pass.IsPopular ? 1 : 0,
        }), nameof(MonthlyPasses));
    }
}
