using Game.Master.Core;

namespace Game.InGame.Battle;

/// <summary>Counts what the stars of a quest, the missions and the server ask about a battle.</summary>
public sealed class Conditions
{
    readonly int[] erasedPieces = new int[BattleUtility.Colors.Length];
    readonly int[] useItemCount = new int[BattleUtility.MaxItem];
    readonly ILookup<PieceColor, BattleHero> heroes;

    internal Conditions(IEnumerable<BattleHero?> heroes) => this.heroes = heroes.OfType<BattleHero>().ToLookup(hero => hero.Color);

    public int HeroDeath { get; private set; }
    public int ContinueCount { get; private set; }
    public int UseSkillCount { get; private set; }
    public bool KillBossWithSkill { get; private set; }
    /// <summary>How often the item in each slot was used.</summary>
    public IReadOnlyList<int> UseItemCount => useItemCount;
    /// <summary>How many pieces of each colour were erased; colour 1 is at index 0.</summary>
    public IReadOnlyList<int> ErasedPieces => erasedPieces;
    public int MaxErasedBlocksInOneTurn { get; private set; }
    public int MaxComboInOneTurn { get; private set; }
    /// <summary>The erase steps of the latest turn.</summary>
    public int CurrentCombo { get; private set; }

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
        if (result.MatchAndBoard.Count > 0) CurrentCombo = result.MatchAndBoard.Count;
        MaxComboInOneTurn = Math.Max(MaxComboInOneTurn, CurrentCombo);

        BattleEffectResult?[] uses = [result.HeroSkillResult, result.ItemResult, .. result.EnemiesSkillResults];
        KillBossWithSkill |= enemies.OfType<BattleEnemyQuest>().Any(enemy =>
            enemy is { IsBoss: true, IsKilled: true } && uses.Any(use => use?.EnemyResults[enemy.Index]?.HpChange < 0));
    }

    public bool Check(NormalAreaQuestRecord.Condition condition) => condition.Kind switch
    {
        StarCondition.ContinuesAtMost => ContinueCount <= condition.Num,
        StarCondition.SkillsAtLeast => UseSkillCount >= condition.Num,
        StarCondition.SkillsAtMost => UseSkillCount <= condition.Num,
        StarCondition.BossBySkill => KillBossWithSkill,
        StarCondition.FallenAtMost => HeroDeath <= condition.Num,
        StarCondition.ItemsAtLeast => useItemCount.Sum() >= condition.Num,
        StarCondition.ItemsAtMost => useItemCount.Sum() <= condition.Num,
        >= StarCondition.RedAtLeast and <= StarCondition.PurpleAtLeast => CountHeroes(condition.Kind - StarCondition.RedAtLeast) >= condition.Num,
        >= StarCondition.RedAtMost and <= StarCondition.PurpleAtMost => CountHeroes(condition.Kind - StarCondition.RedAtMost) <= condition.Num,
        _ => false,
    };

    int CountHeroes(int colorIndex) => heroes[BattleUtility.Colors[colorIndex]].Count();
}
