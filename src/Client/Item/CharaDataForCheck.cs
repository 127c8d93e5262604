namespace Game.Item;

/// <summary>A hero as he was before a reward, which tells whether the reward brings him or only his shards.</summary>
public readonly record struct CharaDataForCheck(int CharaId, int Rarity, int ShardNum)
{
    /// <summary>All heroes that the player owns now, by id. It is taken before the request that gives the reward.</summary>
    public static Dictionary<int, CharaDataForCheck> GetCharaRarityDict(PlayerState player) =>
        player.CharaComp.CharaList.ToDictionary(hero => hero.MasterId, hero => new CharaDataForCheck(hero.MasterId, hero.Rarity, hero.ShardNum));
}
