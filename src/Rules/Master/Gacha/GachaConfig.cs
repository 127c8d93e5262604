using Msg;

namespace Game.Master.Gacha;

public partial class GachaConfigRecord
{
    /// <summary>The tutorial has a banner of its own, which nobody sees later.</summary>
    public bool IsTutorial => Type == 1;

    /// <summary>Some banners take only gems that were paid for.</summary>
    public ObjType GemType => PaidGemOnly == 1 ? ObjType.PaidGem : ObjType.FreeGem;

    /// <summary>Gems or tickets for one draw or for ten; a number of 0 for what this banner does not take.</summary>
    public ObjData GetPrice(GachaPlayType play, GachaCostType cost) => (cost, play) switch
    {
        (GachaCostType.Gem, GachaPlayType.OneGacha) => new() { Type = GemType, Num = Gem1 },
        (GachaCostType.Gem, _) => new() { Type = GemType, Num = Gem2 },
        (GachaCostType.GeneralItem, GachaPlayType.OneGacha) => new() { Type = ObjType.GeneralItem, Id = TokenId, Num = TokenNum },
        (GachaCostType.GeneralItem, _) => new() { Type = ObjType.GeneralItem, Id = Token2Id, Num = Token2Num },
        _ => new(),
    };
}
