using Game.Master.Shop;

namespace Game.Shop;

/// <summary>Describes the contents of packs and passes.</summary>
public static class OfferContents
{
    static MasterSet Tables => Player.Tables;

    public static List<ObjData> OfPack(int packId) =>
    [
        .. Tables.Shop.GiftPackItem.Records.Values.Where(item => item.PackId == packId)
            .Select(item => new ObjData { Type = (ObjType)item.ItemType, Id = item.ItemId, Num = item.ItemNum }),
    ];

    /// <summary>Returns one of the six texts about a pass, with the amounts of its rewards. For any other id the text is empty.</summary>
    public static string GetPassInfo(VipPassRecord pass, string textId)
    {
        int? gems = pass.GetReward().FirstOrDefault(reward => reward.Type is ObjType.FreeGem or ObjType.PaidGem)?.Num;
        return textId switch
        {
            Words.RicePassTotal => Total(GetResourceNum(pass, ResourceType.Rice), "N0"),
            Words.IronPassTotal => Total(GetResourceNum(pass, ResourceType.Iron), "N0"),
            Words.GemPassTotal => Total(gems, "0"),
            Words.RicePassDaily => Daily(GetResourceNum(pass, ResourceType.Rice), "N0"),
            Words.IronPassDaily => Daily(GetResourceNum(pass, ResourceType.Iron), "N0"),
            Words.GemPassDaily => Daily(gems, "0"),
            _ => "",
        };

        string Total(int? daily, string format) => daily is { } num ? Localize(textId, (num * pass.Day).ToString(format)) : "";
        string Daily(int? daily, string format) => Localize(textId, pass.Day, (daily ?? 0).ToString(format));
    }

    /// <summary>Returns how much of a resource a pass gives per day, from the first reward that contains it.</summary>
    static int? GetResourceNum(VipPassRecord pass, ResourceType resource)
    {
        foreach (var reward in pass.GetReward().Where(reward => reward.Type == ObjType.GeneralItem))
            if (Tables.Core.General.Find(reward.Id) is { Type: (int)GeneralItemType.AddResource } pack && pack.EffectType == (int)resource)
                return pack.EffectParam1 * reward.Num;
        return null;
    }
}
