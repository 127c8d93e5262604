using Game.Players;
using Msg;

namespace Game.Character;

/// <summary>How far a hero can still grow, and what the next step needs and brings.</summary>
public static class CharaGrowth
{
    extension(PlayerState player)
    {
        public int GetCharaMaxLevel(CharaData chara) => player.Tables.Chara.GetCharaMaxLevel(chara.Rarity, chara.CharaRank);

        /// <summary>The result that the server would return for one step.</summary>
        public Result CheckGrowth(CharaData chara, CharaStrengthMode mode) => mode switch
        {
            CharaStrengthMode.LevelUp => new LevelUpCharaCmd { MasterId = chara.MasterId, TargetLevel = chara.Level + 1 }.Check(player).ResultCode,
            CharaStrengthMode.RankUp => new RankUpCharaCmd { MasterId = chara.MasterId }.Check(player).ResultCode,
            CharaStrengthMode.RarityUp => new RarityUpCharaCmd { MasterId = chara.MasterId }.Check(player).ResultCode,
            _ => Result.InvalidRequest,
        };

        /// <summary>Whether the player can afford any of the three steps now.</summary>
        public bool CanGrow(CharaData chara) => Enum.GetValues<CharaStrengthMode>().Any(mode => player.CheckGrowth(chara, mode) == Result.Ok);

        /// <summary>What the next star costs; null for a hero who has them all.</summary>
        public Master.CharaRarityUpInfoMaster? GetRarityUpInfo(CharaData chara) =>
            player.Tables.Core.CharacterTable.Find(chara.MasterId) is { } kind ? player.Tables.Chara.GetRarityUpInfo(chara.Rarity, kind.Attribute) : null;

        /// <summary>What the next step adds to the hero's numbers, and a rank to the level cap as well; null where there is no such step.</summary>
        public (int Hp, int Atk, int Def, int MaxLevel)? GetGain(CharaData chara, CharaStrengthMode mode)
        {
            var growth = player.Tables.Chara;
            int rank = chara.CharaRank + 1, levelsOfStar = player.Tables.Core.CharaRarity.GetLevelWith(chara, chara.Rarity + 1) - chara.Level;
            return (mode, player.Tables.Core.CharacterTable.Find(chara.MasterId)) switch
            {
                (CharaStrengthMode.LevelUp, { } kind) when chara.Level < player.GetCharaMaxLevel(chara) => (kind.GrowHp, kind.GrowAtk, kind.GrowDef, 0),
                (CharaStrengthMode.RankUp, { } kind) when rank <= growth.MaxRank =>
                    (kind.HpBase(rank), kind.AtkBase(rank), kind.DefBase(rank), growth.GetRankPlusLevel(rank) - growth.GetRankPlusLevel(rank - 1)),
                (CharaStrengthMode.RarityUp, { } kind) when player.GetRarityUpInfo(chara) != null =>
                    (levelsOfStar * kind.GrowHp, levelsOfStar * kind.GrowAtk, levelsOfStar * kind.GrowDef, 0),
                _ => null,
            };
        }
    }
}
