/*
 * Checks whether a hero can gain levels, rank or rarity. Each check first finds the hero, then
 * compares its state with the limits in the tables, and looks at the cost last, so a hero at its
 * limit gets that code even if the player could not pay either.
 */
using Game.Players;

namespace Msg;

public partial class LevelUpCharaCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        // A record with level 0 counts as a hero the player does not have.
        if (player.Chara.GetChara(MasterId) is not { Level: > 0 } chara) return Result.CharaNotExists;
        if (TargetLevel <= chara.Level) return Result.LevelUpTargetLevelIsInvalid;
        if (TargetLevel > player.Tables.Chara.GetCharaMaxLevel(chara.Rarity, chara.CharaRank)) return Result.YouCantLevelUpToTargetLevel;
        if (player.Chara.GetLevelUpPrice(chara, TargetLevel) is not var (rice, mana)) return Result.InternalError;
        // Rice is checked first, and its code is returned if it falls short; mana decides only
        // when there is enough rice.
        return player.CheckPrice(ObjType.Rice, rice) is not Result.Ok and var code ? code : player.CheckPrice(ObjType.Mana, mana);
    }
}

public partial class RankUpCharaCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        var growth = player.Tables.Chara;
        if (player.Chara.GetChara(MasterId) is not { Level: > 0 } chara) return Result.CharaNotExists;
        if (chara.CharaRank >= growth.MaxRank) return Result.CharaAlreadyInMaxRank;
        int shards = growth.GetRankUpRequiredShard(chara.CharaRank);
        // A requirement of 0 or less is an error, because any number of shards would satisfy it.
        return shards <= 0 ? Result.InternalError : chara.ShardNum < shards ? Result.CharaShardNotEnough : Result.Ok;
    }
}

public partial class RarityUpCharaCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        var growth = player.Tables.Chara;
        if (player.Chara.GetChara(MasterId) is not { Level: > 0 } chara) return Result.CharaNotExists;
        if (chara.Rarity >= growth.MaxRarity) return Result.CharaAlreadyInMaxRarity;
        if (player.Tables.Core.CharacterTable.Find(MasterId) is not { } kind) return Result.InternalError;
        if (growth.GetRarityUpInfo(chara.Rarity, kind.Attribute) is not { } next) return Result.YouCantRarityUpThisCharaMore;
        // Rice and items form one list, and the first that falls short gives the code.
        return player.CheckPrice([new() { Type = ObjType.Rice, Num = next.RequiredRice }, .. next.RequiredItems]);
    }
}
