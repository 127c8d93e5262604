using Game.Master.Core;

namespace Game.InGame.Battle;

/// <summary>What the use of a skill or an item did to one fighter.</summary>
public sealed class BattleSkillCharaResult
{
    bool hasLanded, hasMissed;

    public DamageReaction Reaction { get; private set; }
    public int HpChange { get; private set; }
    public int MpChange { get; private set; }
    /// <summary>Lasting effects that were given.</summary>
    public List<int> BuffMasterIds { get; } = [];
    /// <summary>Whether the fighter was a target, and not just affected.</summary>
    public bool IsTarget { get; internal set; }
    public bool IsHit { get; private set; }
    /// <summary>Whether all blows missed. Lasting effects never miss, and count as hits.</summary>
    public bool IsMissed => hasMissed && !hasLanded;
    public bool IsCritical { get; private set; }
    public int StrongWeak { get; private set; }

    internal void SetHpChange(int change, DamageReaction reaction = DamageReaction.None, bool isHit = true, bool isCritical = false, int strongWeak = 0)
    {
        HpChange += change;
        IsHit |= isHit;
        hasLanded |= isHit;
        hasMissed |= !isHit;
        Reaction = reaction;
        IsCritical = isCritical;
        StrongWeak = strongWeak;
    }

    internal void SetMpChange(int change, DamageReaction reaction = DamageReaction.None, bool isHit = false)
    {
        MpChange += change;
        IsHit |= isHit;
        Reaction = reaction;
    }

    internal void AddBuff(int buffId)
    {
        BuffMasterIds.Add(buffId);
        IsHit = true;
    }
}

/// <summary>What the use of a skill or an item did to both sides; null for fighters who were not affected.</summary>
public abstract class BattleEffectResult
{
    readonly BattleSkillCharaResult?[] heroes = new BattleSkillCharaResult?[BattleUtility.MaxHero];
    readonly BattleSkillCharaResult?[] enemies = new BattleSkillCharaResult?[BattleUtility.MaxEnemy];

    public IReadOnlyList<BattleSkillCharaResult?> HeroResults => heroes;
    public IReadOnlyList<BattleSkillCharaResult?> EnemyResults => enemies;

    internal BattleSkillCharaResult Of(BattleChara chara) => (chara.IsHero ? heroes : enemies)[chara.Index] ??= new();

    internal void MarkTargets(IEnumerable<BattleChara> targets)
    {
        foreach (var target in targets)
            if ((target.IsHero ? heroes : enemies)[target.Index] is { } result) result.IsTarget = true;
    }

    internal void UseBuffSkill(BuffLibraryRecord buff, IEnumerable<BattleChara> targets)
    {
        foreach (var target in targets)
        {
            if (target.IsKilled) continue;
            switch ((BuffType)buff.BuffType)
            {
                case BuffType.Purge: target.RemoveBuff(isBuff: true); break;
                case BuffType.Cleanse: target.RemoveBuff(isBuff: false); break;
                default:
                    target.AddBuff(new(buff));
                    Of(target).AddBuff(buff.SkillId);
                    break;
            }
        }
    }
}

public sealed class BattleSkillResult(BattleChara user) : BattleEffectResult
{
    public BattleChara SkillUser => user;
    /// <summary>The user's remaining hit points, after counterattacks and healing.</summary>
    public int UserHp { get; internal set; }
    /// <summary>The effects that each fighter had after an enemy's skill, as other enemies may have acted since; null for a hero's skill.</summary>
    public IReadOnlyDictionary<BattleChara, BattleBuff[]>? BuffsAfter { get; internal set; }
    /// <summary>The kind and amount of the last damage that went back to the user.</summary>
    public bool IsGetReflect { get; private set; }
    public bool IsGetCounter { get; private set; }
    public int CounterDamage { get; private set; }

    internal void SetCounterDamage(int damage, bool isReflect)
    {
        CounterDamage = damage;
        IsGetReflect = isReflect;
        IsGetCounter = !isReflect;
    }
}

public sealed class BattleItemResult(BattleItemInfo info, int targetIndex) : BattleEffectResult
{
    public BattleItemInfo Info => info;
    public int TargetIndex => targetIndex;
    /// <summary>The attack bonus of pieces; 0 for none.</summary>
    public int PieceAtkUp { get; internal set; }
    /// <summary>Whether a new board must be drawn.</summary>
    public bool IsShuffle { get; internal set; }
    /// <summary>The additional turns that each enemy has to wait.</summary>
    public int[] EnemyTurnDelay { get; } = new int[BattleUtility.MaxEnemy];
}
