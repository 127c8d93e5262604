namespace Game.Item;

/// <summary>A hero's state before a reward. It shows whether the reward brings the hero or only shards.</summary>
public readonly record struct CharaDataForCheck(int CharaId, int Rarity, int ShardNum)
{
    /// <summary>Returns all heroes that the player owns, by id. It has to be called before the request that gives the reward.</summary>
    public static Dictionary<int, CharaDataForCheck> GetCharaRarityDict(PlayerState player) =>
        player.CharaComp.CharaList.ToDictionary(hero => hero.MasterId, hero => new CharaDataForCheck(hero.MasterId, hero.Rarity, hero.ShardNum));
}
