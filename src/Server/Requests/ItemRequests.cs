/*
 * Carries out purchases in the shop and the use of general items, in both cases taking the payment
 * before giving anything. Use picks the effect by the item's type: stamina, a resource pack or a
 * boost. Packs and boosts also count towards the profile and, through CountDaily, the daily
 * missions.
 */
using Game.Master.Core;
using Game.Players;
using Game.Utility;
using Msg;

namespace Game.Server;

/// <summary>Sells the shop's goods and uses general items. The requests' own checks have already passed.</summary>
sealed class ItemRequests : IFeature
{
    public static void Register(Requests requests, World world)
    {
        requests.On<ShopPurchaseItemCmd, ShopPurchaseItemReply>(Purchase);
        requests.On<UseGeneralItemCmd, UseGeneralItemReply>(Use);
    }

    static ShopPurchaseItemReply Purchase(ShopPurchaseItemCmd cmd, PlayerState player)
    {
        var goods = player.Tables.Shop.ResourcesShop[cmd.Id];
        // Widening to long before multiplying keeps a large purchase from overflowing an int; the
        // goods below are multiplied the same way.
        player.Pay(ObjType.FreeGem, (long)cmd.Price(player) * cmd.Num);
        player.Give((ObjType)goods.ObjType, (long)goods.ObjNum * cmd.Num, goods.ObjId);
        var bought = player.ItemComp.ShopPurchaseRecordList;
        // A first purchase starts from 0. The sum is made as a long and stops at int.MaxValue
        // instead of wrapping to a negative count.
        int total = (int)Math.Min((long)(bought[goods.Id]?.CurNum ?? 0) + cmd.Num, int.MaxValue);
        bought.Put(new() { Id = goods.Id, CurNum = total, LastPurchaseTime = player.CurrentServerTime });
        return new() { CurPurchaseNum = total };
    }

    static UseGeneralItemReply Use(UseGeneralItemCmd cmd, Member me)
    {
        var player = me.State;
        var item = player.Tables.Core.General[cmd.ItemId];
        player.Pay(ObjType.GeneralItem, cmd.ItemNum, item.Id);
        switch ((GeneralItemType)item.Type)
        {
            case GeneralItemType.RecoverStamina: RestoreStamina(player.QuestComp, item, cmd.ItemNum); break;
            case GeneralItemType.AddResource: UseResourcePack(player, item, cmd.ItemNum); break;
            case GeneralItemType.Boost: Boost(me, item); break;
        }
        return new();
    }

    /// <summary>
    /// A null from GetStaminaFrom means that no amount could be found for this item, and becomes a
    /// refusal.
    /// </summary>
    static void RestoreStamina(QuestComponent quest, GeneralRecord food, int num) =>
        quest.ChangeQuestStamina(quest.GetStaminaFrom(food, num) ?? throw new Refusal(Result.MasterDataError));

    static void UseResourcePack(PlayerState player, GeneralRecord pack, int num)
    {
        long amount = (long)pack.EffectParam1 * num;
        // Experience is not a resource, so it returns before the counts of packs and the daily
        // mission.
        if ((ResourceItemEffectType)pack.EffectType == ResourceItemEffectType.PlayerExp)
        {
            player.Give(ObjType.Exp, amount);
            return;
        }
        var resource = (ResourceType)pack.EffectType;
        player.Give(resource.ToObjType(), amount);
        player.Profile.CountPacks(resource, num);
        CountDaily(player, DailyMissionType.UseAddResourceItemTimes, resource, num);
    }

    /// <summary>
    /// Starts a boost, which replaces the active one. Production counts a boost from the last harvest, so what is ready is harvested first. Mana for which
    /// there is no room stays as it is.
    /// </summary>
    static void Boost(Member me, GeneralRecord item)
    {
        var player = me.State;
        var resource = (ResourceType)item.EffectType;
        var effect = player.Tables.Core.BoosterEffect[item.EffectType];
        CityRequests.CollectResource(new() { Resource = resource }, player);
        // Notes what the harvest left behind. ToList is needed because a lazy query would run only
        // in the loop below, when the new boost is already active and could change the numbers.
        var left = player.CityComp.BuildingList.Select(building => (Building: building, Ready: player.CityComp.GetResourceCollectionInfo(building)))
            .Where(place => place.Ready.Type == resource).ToList();
        player.BoostItemEffectList.Put(new()
        {
            EffectType = (BoostItemEffectType)item.EffectType,
            EndTime = GetBoostEnd(item, me.LatestTime),
            BoostValue1 = effect.Param1,
            BoostValue2 = effect.Param2,
            SourceItemId = item.Id,
        });
        // Writes the noted amounts back, so that the new boost does not alter what was ready
        // before it began.
        foreach (var (building, ready) in left) player.CityComp.SetCollectableNum(building, ready.CollectableNum);
        player.Profile.CountBoost(resource);
        CountDaily(player, DailyMissionType.UseBoostItemTimes, resource, 1);
    }

    /// <summary>
    /// EffectParam1 is in hours: 8 gives an end eight hours after the beginning.
    /// </summary>
    public static long GetBoostEnd(GeneralRecord item, long beginning) => beginning + item.EffectParam1 * DateTimeEx.OneHourMilliseconds;

    /// <summary>Counts used items for a daily mission. If that asks for one resource, only items of this resource count.</summary>
    static void CountDaily(PlayerState player, DailyMissionType type, ResourceType resource, int num)
    {
        // The first mission of this type decides. If it asks for iron, an item for rice does not
        // count. If there is no such mission, or its Value2 is none of the three resources, the
        // items count whatever their resource.
        var asked = (ResourceType?)player.Tables.Core.DailyMission.Records.Values.FirstOrDefault(mission => mission.Type == (int)type)?.Value2;
        bool asksForOne = asked is ResourceType.Rice or ResourceType.Iron or ResourceType.Mana;
        if (!asksForOne || asked == resource) player.MissionComp.CountDailyMission(type, num);
    }
}
