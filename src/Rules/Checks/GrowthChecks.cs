/*
 * Checks the three ways a hero grows: level, rank and rarity. Each check first makes sure that the
 * player has the hero, then that the hero is below its limit, then finds the cost of the step in
 * the tables, and finally compares that cost with what the player holds. The order decides which
 * reason is reported when several apply.
 */
using Game.Character;
using Game.Players;

namespace Msg;

public partial class LevelUpCharaCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        // The pattern fails for a missing hero and for one at level 0, so both count as not owned.
        if (player.CharaComp.GetChara(MasterId) is not { Level: > 0 } chara) return Result.CharaNotExists;
        if (TargetLevel <= chara.Level) return Result.LevelUpTargetLevelIsInvalid;
        // The limit depends on rarity and rank together, so raising either one can change the
        // answer.
        if (TargetLevel > player.Tables.Chara.GetCharaMaxLevel(chara.Rarity, chara.CharaRank)) return Result.YouCantLevelUpToTargetLevel;
        if (player.CharaComp.GetLevelUpPrice(chara, TargetLevel) is not var (rice, mana)) return Result.InternalError;
        return player.CheckPrice(ObjType.Rice, rice).Then(player.CheckPrice(ObjType.Mana, mana));
    }
}

public partial class RankUpCharaCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        if (player.CharaComp.GetChara(MasterId) is not { Level: > 0 } chara) return Result.CharaNotExists;
        if (chara.CharaRank >= CharacterUtility.GetCharaMaxRank(player.Tables)) return Result.CharaAlreadyInMaxRank;
        // Records are keyed here by the rank to be reached: a hero at rank 2 needs the record with
        // Rank 3.
        var next = player.Tables.Core.RankUpSetting.Records.Values.FirstOrDefault(step => step.Rank == chara.CharaRank + 1);
        if (next == null) return Result.InternalError;
        // Shards are counted on the hero itself, not through CheckPrice. Holding exactly the
        // required number is enough.
        return chara.ShardNum < next.RankupItem ? Result.CharaShardNotEnough : Result.Ok;
    }
}

public partial class RarityUpCharaCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        if (player.CharaComp.GetChara(MasterId) is not { Level: > 0 } chara) return Result.CharaNotExists;
        if (chara.Rarity >= CharacterUtility.GetCharaMaxRarity(player.Tables.Core)) return Result.CharaAlreadyInMaxRarity;
        if (player.Tables.Core.CharacterTable.Find(MasterId) is not { } kind) return Result.InternalError;
        if (player.Tables.Chara.GetRarityUpInfo(chara.Rarity, kind.Attribute) is not { } next) return Result.YouCantRarityUpThisCharaMore;
        // Rice joins the items in one list, so a single call judges the whole price.
        return player.CheckPrice([new() { Type = ObjType.Rice, Num = next.RequiredRice }, .. next.RequiredItems]);
    }
}
