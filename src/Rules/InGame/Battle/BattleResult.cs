namespace Game.InGame.Battle;

/// All that came of one thing the player did. The screen shows it bit by bit while the battle itself has already gone on,
/// so nothing in it changes any more, except that fighters are named, not copied.
public sealed class BattleResult
{
    /// The steps of the cascade.
    public List<MatchBoard> MatchAndBoard { get; } = [];
    public BattleSkillResult? HeroSkillResult { get; internal set; }
    public BattleItemResult? ItemResult { get; internal set; }

    /// What the turn's end did: mana that each enemy gained, lasting effects, then what the enemies did, lowest place first.
    public int[] EnemyMpRecover { get; } = new int[BattleUtility.MaxEnemy];
    public List<BattleBuffResult> EnemiesBuffResult { get; } = [];
    public List<BattleBuffResult> HeroesBuffResult { get; } = [];
    public List<BattleSkillResult> EnemiesSkillResults { get; } = [];
    public List<BattleEnemyAttackResult> EnemyAttackResults { get; } = [];

    /// All enemies of the wave were beaten.
    public bool IsWaveSet { get; internal set; }
    /// 1 won, -1 lost, 0 when the battle goes on.
    public int GameSet { get; internal set; }
    public bool IsSetFinish => IsWaveSet || GameSet != 0;
}

/// One step of a cascade: what was erased, the board after it was filled up again, and what the erased pieces did in the order of their attacks.
public sealed record MatchBoard(MatchingResult Matched, IReadOnlyList<BattlePiece> NewBoard, IReadOnlyList<BattlePieceAttack> CombatResult);

/// What a blow met with.
[Flags]
public enum DamageReaction { None, Void = 1, Reflect = 2, Counter = 4, HpShare = 8 }

/// What one erased piece did: a blow for each enemy that it reached, or one without an enemy.
public sealed record BattlePieceAttack(BattlePiece Piece, IReadOnlyList<BattleCombatPieceResult> Results);

public sealed class BattleCombatPieceResult
{
    /// The enemy's place; -1 when nobody stood in the way.
    public int HitEnemy { get; internal init; } = -1;
    public int Damage { get; internal set; }
    public DamageReaction Reaction { get; internal set; }
    public bool IsHit { get; internal set; }
    public bool IsCritical { get; internal set; }
    /// The team has no hero of this colour.
    public bool IsNoHero { get; internal set; }
    public int StrongWeak { get; internal set; }
    public int EnemyManaRecover { get; internal set; }
    /// By hero: mana gained, and hit points lost to what struck back.
    public int[] HeroManaRecover { get; } = new int[BattleUtility.MaxHero];
    public int[] CounterDamage { get; } = new int[BattleUtility.MaxHero];
}

/// A plain blow of an enemy.
public sealed record BattleEnemyAttackResult(BattleChara Attacker, BattleChara Defender)
{
    public int Damage { get; internal init; }
    /// What the attacker took back.
    public int CounterDamage { get; internal init; }
    public int StrongWeak { get; internal init; }
    public bool IsHit { get; internal init; }
    public bool IsCritical { get; internal init; }
    public DamageReaction Reaction { get; internal init; }
}
