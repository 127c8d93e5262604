using Msg;

namespace Game.Master.Gacha;

/// <summary>A hero whom a banner shows and brings more often. The name plate is at (X, Y), measured from the middle of the big picture.</summary>
public readonly record struct FeaturedChara(int CharaId, int Rarity, int X, int Y);

public partial class GachaConfigRecord
{
    /// <summary>Up to three heroes.</summary>
    public IEnumerable<FeaturedChara> Featured => new FeaturedChara[]
    {
        new(Chara1Id, Chara1Rarity, Chara1NameX, Chara1NameY),
        new(Chara2Id, Chara2Rarity, Chara2NameX, Chara2NameY),
        new(Chara3Id, Chara3Rarity, Chara3NameX, Chara3NameY),
    }.Where(hero => hero.CharaId > 0);

    /// <summary>The tutorial has a banner of its own, which is not shown later.</summary>
    public bool IsTutorial => Type == 1;

    /// <summary>Some banners take only gems that were paid for.</summary>
    public ObjType GemType => PaidGemOnly == 1 ? ObjType.PaidGem : ObjType.FreeGem;

    /// <summary>Returns the price of one draw or of ten, in gems or in tickets. Its number is 0 if the banner does not accept this payment.</summary>
    public ObjData GetPrice(GachaPlayType play, GachaCostType cost) => (cost, play) switch
    {
        (GachaCostType.Gem, GachaPlayType.OneGacha) => new() { Type = GemType, Num = Gem1 },
        (GachaCostType.Gem, _) => new() { Type = GemType, Num = Gem2 },
        (GachaCostType.GeneralItem, GachaPlayType.OneGacha) => new() { Type = ObjType.GeneralItem, Id = TokenId, Num = TokenNum },
        (GachaCostType.GeneralItem, _) => new() { Type = ObjType.GeneralItem, Id = Token2Id, Num = Token2Num },
        _ => new(),
    };
}
