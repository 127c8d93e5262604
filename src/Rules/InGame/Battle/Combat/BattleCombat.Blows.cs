using static Game.InGame.Battle.BattleUtility;

namespace Game.InGame.Battle;

/// <summary>Calculates hits for both sides, and the damage that goes back to the attacker.</summary>
partial class BattleCombat
{
    internal int Roll(int max) => random.RandRange(0, max);

    internal bool RollHit(BattleChara attacker, BattleChara defender) =>
        Roll(Magnificiant) <= Divide(attacker.CalcCurrHit * Magnificiant, defender.CalcCurrDgr + Magnificiant);

    internal bool RollCritical(BattleChara attacker) => Roll(Magnificiant) < attacker.CalcCurrCri;

    /// <summary>The strength of a hit before bonuses and penalties. Defence never absorbs all of it.</summary>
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

    /// <summary>The ways in which a fighter reacts to a hit.</summary>
    internal static DamageReaction GetReaction(BattleChara defender) =>
        (defender.Has(BuffType.Reflect) ? DamageReaction.Reflect : 0)
        | (defender.Has(BuffType.Counter) ? DamageReaction.Counter : 0)
        | (defender.Has(BuffType.HpLink) ? DamageReaction.HpShare : 0);

    /// <summary>The damage that the defender's shield reflects to the attacker.</summary>
    internal static int CalculateReflectDamage(BattleChara defender, int damage) => GetPercent(damage, defender.Find(BuffType.Reflect)?.ChangePercent ?? 0);

    /// <summary>The damage of a counterattack.</summary>
    internal int CalculateCounterDamage(BattleChara holder, BattleChara attacker) =>
        holder.Find(BuffType.Counter) is { } counter ? GetPercent(GetDampedStrength(holder, attacker), counter.ChangePercent) : 0;

    /// <summary>
    /// Damages the target, or its whole side if that shares damage. Returns the damage taken by the target, and the fighters who shared it.
    /// </summary>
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

    /// <summary>Each fighter's share of a hit on a target whose side shares damage.</summary>
    internal int CalculateSharedDamage(BattleChara target, int damage) => Divide(damage, Sharers(target).Count);

    /// <summary>Returns the fighters who took a share.</summary>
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
