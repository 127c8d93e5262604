/*
 * Checks the use of items and purchases in the resource shop. The amount is checked first, since
 * later steps rely on it being at least 1.
 */
using Game.Master.Core;
using Game.Players;

namespace Msg;

public partial class UseGeneralItemCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        if (ItemNum < 1) return Result.InvalidRequest;
        if (player.Tables.Core.General.Find(ItemId) is not { } item) return Result.MasterDataError;
        var type = (GeneralItemType)item.Type;
        if (type is not (GeneralItemType.RecoverStamina or GeneralItemType.Boost or GeneralItemType.AddResource)) return Result.InvalidRequest;
        if (player.CheckPrice(ObjType.GeneralItem, ItemNum, ItemId) is not Result.Ok and var code) return code;
        // Full stamina matters only for a stamina item without the QUest_Over effect; others can
        // be used regardless.
        bool canBeFull = type == GeneralItemType.RecoverStamina && !item.IsRecover(RecoverItemEffectType.QUest_Over);
        return canBeFull && player.Quest.QuestStamina >= player.Quest.MaxQuestStamina ? Result.StaminaIsAlreadyFull : Result.Ok;
    }
}

public partial class ShopPurchaseItemCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        if (Type != ShopPurchaseItemType.Resource || Num < 1) return Result.InvalidRequest;
        if (player.Tables.Shop.ResourcesShop.Find(Id) is not { } goods) return Result.MasterDataError;
        // The multiplication is done in long: 50,000 gems times 50,000 is 2.5 billion, too much
        // for an int. A negative price counts as 0.
        if (player.CheckPrice(ObjType.FreeGem, (long)Math.Max(0, goods.Price) * Num) is not Result.Ok and var code) return code;
        return Num > player.Item.GetShopResourceStockNum(goods) ? Result.ShopExceedMaxPurchaseNum : Result.Ok;
    }
}
