using Game.Master.Core;

namespace Game.InGame.Battle;

/// <summary>Counts what the stars of a quest, the missions and the server ask about a battle.</summary>
public sealed class Conditions
{
    readonly int[] erasedPieces = new int[BattleUtility.Colors.Length], useItemCount = new int[BattleUtility.MaxItem];
    readonly ILookup<PieceColor, BattleHero> heroes;

    internal Conditions(IEnumerable<BattleHero?> heroes) => this.heroes = heroes.OfType<BattleHero>().ToLookup(hero => hero.Color);

    public int HeroDeath { get; private set; }
    public int ContinueCount { get; private set; }
    public int UseSkillCount { get; private set; }
    public bool KillBossWithSkill { get; private set; }
    /// <summary>By item slot.</summary>
    public IReadOnlyList<int> UseItemCount => useItemCount;
    /// <summary>By colour, 1 to 5 at 0 to 4.</summary>
    public IReadOnlyList<int> ErasedPieces => erasedPieces;
    public int MaxErasedBlocksInOneTurn { get; private set; }
    public int MaxComboInOneTurn { get; private set; }

    internal void Continue() => ContinueCount++;

    internal void UseItem(int index) => useItemCount[index]++;

    /// <summary>Takes up what one input came to, for the enemies whom it met.</summary>
    internal void Count(BattleResult result, IReadOnlyList<BattleChara?> enemies, int fallen)
    {
        HeroDeath += fallen;
        if (result.HeroSkillResult != null) UseSkillCount++;

        int erased = 0;
        foreach (var step in result.MatchAndBoard)
            foreach (var attack in step.CombatResult)
            {
                erased++;
                erasedPieces[(int)attack.Piece.Color - 1]++;
            }
        MaxErasedBlocksInOneTurn = Math.Max(MaxErasedBlocksInOneTurn, erased);
        MaxComboInOneTurn = Math.Max(MaxComboInOneTurn, result.MatchAndBoard.Count);

        BattleEffectResult?[] uses = [result.HeroSkillResult, result.ItemResult, .. result.EnemiesSkillResults];
        KillBossWithSkill |= enemies.OfType<BattleEnemyQuest>().Any(enemy =>
            enemy is { IsBoss: true, IsKilled: true } && uses.Any(use => use?.EnemyResults[enemy.Index]?.HpChange < 0));
    }

    public bool Check(NormalAreaQuestRecord.Condition condition) => condition.Id switch
    {
        1 => ContinueCount <= condition.Num,
        2 => UseSkillCount >= condition.Num,
        3 => UseSkillCount <= condition.Num,
        4 => KillBossWithSkill,
        5 => HeroDeath <= condition.Num,
        6 => useItemCount.Sum() >= condition.Num,
        7 => useItemCount.Sum() <= condition.Num,
        >= 8 and <= 12 => heroes[(PieceColor)(condition.Id - 7)].Count() >= condition.Num,
        >= 13 and <= 17 => heroes[(PieceColor)(condition.Id - 12)].Count() <= condition.Num,
        _ => false,
    };
}
