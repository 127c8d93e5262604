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

    public bool Check(NormalAreaQuestRecord.Condition condition) => (Kind)condition.Id switch
    {
        Kind.ContinuesAtMost => ContinueCount <= condition.Num,
        Kind.SkillsAtLeast => UseSkillCount >= condition.Num,
        Kind.SkillsAtMost => UseSkillCount <= condition.Num,
        Kind.BossBySkill => KillBossWithSkill,
        Kind.FallenAtMost => HeroDeath <= condition.Num,
        Kind.ItemsAtLeast => useItemCount.Sum() >= condition.Num,
        Kind.ItemsAtMost => useItemCount.Sum() <= condition.Num,
        >= Kind.RedAtLeast and <= Kind.PurpleAtLeast => HeroesOf(condition, first: Kind.RedAtLeast) >= condition.Num,
        >= Kind.RedAtMost and <= Kind.PurpleAtMost => HeroesOf(condition, first: Kind.RedAtMost) <= condition.Num,
        _ => false,
    };

    int HeroesOf(NormalAreaQuestRecord.Condition condition, Kind first) => heroes[BattleUtility.Colors[condition.Id - (int)first]].Count();

    /// <summary>What a quest's star asks for, numbered as in the table of quests.</summary>
    enum Kind
    {
        ContinuesAtMost = 1, SkillsAtLeast, SkillsAtMost, BossBySkill, FallenAtMost, ItemsAtLeast, ItemsAtMost,
        RedAtLeast, BlueAtLeast, GreenAtLeast, YellowAtLeast, PurpleAtLeast,
        RedAtMost, BlueAtMost, GreenAtMost, YellowAtMost, PurpleAtMost,
    }
}
