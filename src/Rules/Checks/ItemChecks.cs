using Game.Master.Core;
using Game.Players;

namespace Msg;

public partial class UseGeneralItemCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        if (ItemNum < 1) return Result.InvalidRequest;
        return player.CheckPrice(ObjType.GeneralItem, ItemNum, ItemId).Then(CheckUse(player));
    }

    Result CheckUse(PlayerState player)
    {
        if (player.Tables.Core.General.Find(ItemId) is not { } item) return Result.MasterDataError;
        var type = (GeneralItemType)item.Type;
        // Tickets, tokens and speed-up items are used with requests of their own.
        if (type is not (GeneralItemType.RecoverStamina or GeneralItemType.Boost or GeneralItemType.AddResource)) return Result.InvalidRequest;
        // A boost replaces the running one, so all but one of several would be lost.
        if (type == GeneralItemType.Boost && ItemNum > 1) return Result.InvalidRequest;
        bool canBeFull = type == GeneralItemType.RecoverStamina && !item.IsRecover(RecoverItemEffectType.QUest_Over);
        return canBeFull ? CheckStaminaItem(player.QuestComp, item) : Result.Ok;
    }

    /// <summary>At exactly the maximum, only food that may exceed it has any effect.</summary>
    static Result CheckStaminaItem(QuestComponent quest, GeneralRecord food)
    {
        int room = quest.MaxQuestStamina - quest.QuestStamina;
        return room > 0 || room == 0 && food.IsRecover(RecoverItemEffectType.Quest) ? Result.Ok : Result.StaminaIsAlreadyFull;
    }
}

public partial class ShopPurchaseItemCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        if (Type != ShopPurchaseItemType.Resource || Num < 1) return Result.InvalidRequest;
        if (player.Tables.Shop.ResourcesShop.Find(Id) == null) return Result.MasterDataError;
        return player.CheckPrice(ObjType.FreeGem, (long)Price(player) * Num).Then(Num > Stock(player) ? Result.ShopExceedMaxPurchaseNum : Result.Ok);
    }

    /// <summary>The gems for one piece of the goods.</summary>
    public int Price(PlayerState player) => Math.Max(0, player.Tables.Shop.ResourcesShop[Id].Price);

    /// <summary>How many pieces the player may still buy until the goods' next reset.</summary>
    public int Stock(PlayerState player) => player.ItemComp.GetShopResourceStockNum(player.Tables.Shop.ResourcesShop[Id]);
}
