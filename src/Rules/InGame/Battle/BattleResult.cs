namespace Game.InGame.Battle;

/// <summary>
/// Everything that resulted from one action of the player. The screen shows it step by step while the battle itself has already moved on, so nothing
/// in it changes later. Fighters, however, are referenced, not copied.
/// </summary>
public sealed class BattleResult
{
    /// <summary>The steps of the cascade.</summary>
    public List<MatchBoard> MatchAndBoard { get; } = [];
    public BattleSkillResult? HeroSkillResult { get; internal set; }
    public BattleItemResult? ItemResult { get; internal set; }

    /// <summary>
    /// What happened at the end of the turn: the mana that each enemy gained, lasting effects, and then the enemies' actions, lowest place first.
    /// </summary>
    public int[] EnemyMpRecover { get; } = new int[BattleUtility.MaxEnemy];
    public List<BattleBuffResult> EnemiesBuffResult { get; } = [];
    public List<BattleBuffResult> HeroesBuffResult { get; } = [];
    /// <summary>The effects that each fighter had when the enemies began to act; null if they did not.</summary>
    public IReadOnlyDictionary<BattleChara, BattleBuff[]>? BuffsBeforeEnemies { get; internal set; }
    public List<BattleSkillResult> EnemiesSkillResults { get; } = [];
    public List<BattleEnemyAttackResult> EnemyAttackResults { get; } = [];

    /// <summary>All enemies of the wave were beaten.</summary>
    public bool IsWaveSet { get; internal set; }
    /// <summary>One of <see cref="GameSets"/>.</summary>
    public int GameSet { get; internal set; }
    public bool IsSetFinish => IsWaveSet || GameSet != GameSets.Undecided;
}

/// <summary>
/// One step of a cascade: what was erased, the board after it was filled up again, and what the erased pieces did in the order of their
/// attacks.
/// </summary>
public sealed record MatchBoard(MatchingResult Matched, IReadOnlyList<BattlePiece> NewBoard, IReadOnlyList<BattlePieceAttack> CombatResult);

/// <summary>How the defender reacted to a hit.</summary>
[Flags]
public enum DamageReaction { None, Void = 1, Reflect = 2, Counter = 4, HpShare = 8 }

public static class DamageReactionExtension
{
    extension(DamageReaction reaction)
    {
        public bool IsVoid => reaction.HasFlag(DamageReaction.Void);
        public bool IsReflect => reaction.HasFlag(DamageReaction.Reflect);
        public bool IsCounter => reaction.HasFlag(DamageReaction.Counter);
        public bool IsShare => reaction.HasFlag(DamageReaction.HpShare);
    }
}

/// <summary>What one erased piece did: a hit for each enemy that it reached, or a single one without an enemy.</summary>
public sealed record BattlePieceAttack(BattlePiece Piece, IReadOnlyList<BattleCombatPieceResult> Results);

public sealed class BattleCombatPieceResult
{
    /// <summary>The enemy's place; -1 when there was no enemy to hit.</summary>
    public int HitEnemy { get; internal init; } = -1;
    public int Damage { get; internal set; }
    /// <summary>If the damage was shared, the fighters who each lost this amount.</summary>
    public IReadOnlyList<BattleChara> Sharers { get; internal set; } = [];
    public DamageReaction Reaction { get; internal set; }
    public bool IsHit { get; internal set; }
    public bool IsCritical { get; internal set; }
    /// <summary>The team has no hero of this colour.</summary>
    public bool IsNoHero { get; internal set; }
    public int StrongWeak { get; internal set; }
    public int EnemyManaRecover { get; internal set; }
    /// <summary>By hero: the mana gained, and the hit points lost to reflected damage and counterattacks.</summary>
    public int[] HeroManaRecover { get; } = new int[BattleUtility.MaxHero];
    public int[] CounterDamage { get; } = new int[BattleUtility.MaxHero];
}

/// <summary>A normal attack by an enemy.</summary>
public sealed record BattleEnemyAttackResult(BattleChara Attacker, BattleChara Defender)
{
    public int Damage { get; internal init; }
    /// <summary>If the damage was shared, the fighters who each lost this amount.</summary>
    public IReadOnlyList<BattleChara> Sharers { get; internal init; } = [];
    /// <summary>The damage that the attacker took in return.</summary>
    public int CounterDamage { get; internal init; }
    public int StrongWeak { get; internal init; }
    public bool IsHit { get; internal init; }
    public bool IsCritical { get; internal init; }
    public DamageReaction Reaction { get; internal init; }
}
