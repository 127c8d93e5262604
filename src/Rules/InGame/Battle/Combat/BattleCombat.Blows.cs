using static Game.InGame.Battle.BattleUtility;

namespace Game.InGame.Battle;

/// <summary>What all blows are made of, whoever deals them, and what comes back from them.</summary>
partial class BattleCombat
{
    internal int Roll(int max) => random.RandRange(0, max);

    internal bool RollHit(BattleChara attacker, BattleChara defender) =>
        Roll(Magnificiant) <= Divide(attacker.CalcCurrHit * Magnificiant, defender.CalcCurrDgr + Magnificiant);

    internal bool RollCritical(BattleChara attacker) => Roll(Magnificiant) < attacker.CalcCurrCri;

    /// <summary>A blow before everything that makes it stronger or weaker. Some of it always goes through.</summary>
    internal int GetStrength(BattleChara attacker, BattleChara defender)
    {
        int attack = attacker.CalcCurrAtk;
        return Math.Max(attack - GetPercent(defender.CalcCurrDef, rules.BattleDamageFormulaParam1), GetPercent(attack, rules.BattleDamageFormulaParam2));
    }

    int GetDampedStrength(BattleChara attacker, BattleChara defender) => GetPercent(GetStrength(attacker, defender), rules.BattleDamageFormulaParam3);

    internal int Colored(int damage, int strongWeak) => strongWeak switch
    {
        1 => GetPercent(damage, rules.BattleGoodAttributeCoefficient),
        -1 => GetPercent(damage, rules.BattleBadAttributeCoefficient),
        _ => damage,
    };

    internal int Critical(int damage, bool isCritical) => isCritical ? GetPercent(damage, rules.BattleCriticalCoefficient) : damage;

    /// <summary>All that answers a blow against a fighter.</summary>
    internal static DamageReaction GetReaction(BattleChara defender) =>
        (defender.Has(BuffType.Reflect) ? DamageReaction.Reflect : 0)
        | (defender.Has(BuffType.Counter) ? DamageReaction.Counter : 0)
        | (defender.Has(BuffType.HpLink) ? DamageReaction.HpShare : 0);

    /// <summary>What the defender's shield throws back at whoever struck him.</summary>
    internal static int CalculateReflectDamage(BattleChara defender, int damage) => GetPercent(damage, defender.Find(BuffType.Reflect)?.ChangePercent ?? 0);

    /// <summary>What a fighter who strikes back deals.</summary>
    internal int CalculateCounterDamage(BattleChara holder, BattleChara attacker) =>
        holder.Find(BuffType.Counter) is { } counter ? GetPercent(GetDampedStrength(holder, attacker), counter.ChangePercent) : 0;

    /// <summary>The blow reaches its target, or the whole side that shares it. Answers what the target lost, and who shared it.</summary>
    (int Damage, IReadOnlyList<BattleChara> Sharers) Take(BattleChara target, int damage)
    {
        if (target.Has(BuffType.HpLink))
        {
            int share = CalculateSharedDamage(target, damage);
            return (share, ApplySharedDamage(target, share));
        }
        target.AddHp(-damage);
        target.WakeUp();
        return (damage, []);
    }

    /// <summary>Each one's share of a blow against somebody whose side bears it together.</summary>
    internal int CalculateSharedDamage(BattleChara target, int damage) => Divide(damage, Sharers(target).Count);

    /// <summary>Answers who has borne a share.</summary>
    internal List<BattleChara> ApplySharedDamage(BattleChara target, int share)
    {
        var sharers = Sharers(target);
        foreach (var member in sharers)
        {
            member.AddHp(-share);
            member.WakeUp();
        }
        return sharers;
    }

    List<BattleChara> Sharers(BattleChara target) => GetAll(target.IsHero).FindAll(member => !member.Has(BuffType.Invincible));
}
