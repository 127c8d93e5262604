/*
 * Carries out one use of a skill by a hero or an enemy. Run checks that the skill can be used,
 * spends the user's mana and then works through the parts in order, each giving an effect,
 * healing, draining mana or dealing damage. Targets found for the first part on a side are
 * remembered for later parts, so that a skill stays on the same fighters. Fighters change at once,
 * so a later part sees what earlier ones did, and the result records each change beside it. An
 * instance holds the state of a single use and must not be used again.
 */
using Game.Master.Core;
using static Game.InGame.Battle.BattleUtility;

namespace Game.InGame.Battle;

/// <summary>One use of a skill. Its parts change the fighters directly, one after another; the result only describes what happened.</summary>
sealed class BattleSkill
{
    readonly BattleCombat combat;
    readonly BattleChara user;
    readonly BattleSkillResult result;
    /// <summary>
    /// Each side has its own memory, so a part that heals the user's side does not disturb the
    /// targets among the opponents.
    /// </summary>
    readonly TargetMemory own = new(), opposing = new();

    BattleSkill(BattleCombat combat, BattleChara user)
    {
        this.combat = combat;
        this.user = user;
        result = new(user);
    }

    /// <summary>Uses a fighter's skill; returns null if the fighter has none or cannot use it now.</summary>
    public static BattleSkillResult? Run(BattleCombat combat, BattleChara? user) =>
        user != null && combat.CanUseSkill(user) ? new BattleSkill(combat, user).Run(combat.GetSkill(user)!.SubSkills) : null;

    BattleSkillResult Run(IReadOnlyList<BattleSubSkill> parts)
    {
        // Mana is cleared before the parts run, so mana that a part gives to the user is kept.
        user.ClearMp();
        result.Of(user).SetMpChange(-Magnificiant);
        List<BattleChara>? main = null;
        foreach (var part in parts)
        {
            var targets = FindTargets(part.TargetType);
            // The first part's targets count as the skill's targets for marking. This is never
            // null after the loop, because GetSkill only returns skills with at least one part.
            main ??= targets;
            // A part has either a buff or a damage record, never both, which is why SubDamage
            // cannot be null in the other branch.
            if (part.SubBuff is { } buff) result.UseBuffSkill(buff, targets);
            else UseDamageSkill(part.SubDamage!, targets);
        }
        result.MarkTargets(main!);
        // Read after the last part, so that it includes returned damage and absorbed hit points.
        result.UserHp = user.CalcCurrHp;
        return result;
    }

    /// <summary>The first targets of each side.</summary>
    sealed class TargetMemory
    {
        public TargetType Main = TargetType.None;
        public List<BattleChara>? Targets;
    }

    /// <summary>
    /// Main and Targets are set by the first part on a side and then stay. With the parts OpSingle,
    /// OpAll, OpSingle, the first finds one enemy, the second searches the whole side without
    /// overwriting the memory, and the third gets the first enemy again instead of a new random
    /// one.
    /// </summary>
    List<BattleChara> FindTargets(TargetType type)
    {
        var memory = IsOwnSide(type) ? own : opposing;
        if (!IsTargetReset(memory.Main, type)) return memory.Targets!;
        if (memory.Main == TargetType.None) memory.Main = type;
        var targets = Search(type);
        memory.Targets ??= targets;
        return targets;
    }

    /// <summary>
    /// Whether a part needs new targets. Later parts keep the targets of the first part, unless they are for a whole side and the first was not.
    /// </summary>
    static bool IsTargetReset(TargetType mainType, TargetType currType) =>
        mainType == TargetType.None || currType is TargetType.MyAll or TargetType.OpAll && mainType != currType;

    /// <summary>
    /// This relies on the order of TargetType: members for the user's own side must stay before
    /// OpSingle.
    /// </summary>
    static bool IsOwnSide(TargetType type) => type < TargetType.OpSingle;

    List<BattleChara> Search(TargetType type)
    {
        // Own and opposing are relative to the user, so an enemy's OpSingle searches the heroes.
        bool isHero = IsOwnSide(type) ? user.IsHero : !user.IsHero;
        return type switch
        {
            TargetType.MySelf => [user],
            TargetType.MySingle => combat.GetSingleChara(isHero),
            TargetType.MySingleSide => combat.GetMySingleSide(user),
            TargetType.OpSingle => combat.GetSingleChara(isHero, GetWantedOpponent()),
            TargetType.OpSingleSide => combat.GetSingleSide(isHero, GetWantedOpponent()),
            TargetType.MyAll or TargetType.OpAll => combat.GetAll(isHero),
            _ => [],
        };
    }

    /// <summary>Heroes aim at the enemy that the player chose, enemies at the first hero with Taunt.</summary>
    int GetWantedOpponent() => user.IsHero ? combat.TargetIndex : combat.GetAll(isHero: true).Find(hero => hero.Has(BuffType.Taunt))?.Index ?? -1;

    void UseDamageSkill(SkillDamageHealRecord part, List<BattleChara> targets)
    {
        foreach (var target in targets)
        {
            // A remembered list can hold fighters whom an earlier part has killed.
            if (target.IsKilled) continue;
            if (part.IsHeal) Heal(part, target);
            else if (part.IsHp) Damage(part, target);
            else DrainMana(part, target);
        }
    }

    void Heal(SkillDamageHealRecord part, BattleChara target)
    {
        // A percentage takes the place of the fixed DamageValue; the two are not added.
        int amount = part.HealTargetPercent > 0 ? GetPercent(part.IsHp ? target.CalcMaxHp : Magnificiant, part.HealTargetPercent) : part.DamageValue;
        if (part.IsHp) ChangeHp(target, target.GetChangeOfBuff(BuffType.HealChange, amount));
        else result.Of(target).SetMpChange(target.AddMp(target.GetChangeOfBuff(BuffType.MpHealChange, amount)));
    }

    void DrainMana(SkillDamageHealRecord part, BattleChara target)
    {
        bool isVoid = target.Has(BuffType.Invincible);
        // The hit is only rolled if the target is not invincible, so an invincible target uses up
        // no random number. A void or missed drain is recorded as 0.
        int drained = !isVoid && combat.RollHit(user, target) ? part.DamageValue : 0;
        result.Of(target).SetMpChange(target.AddMp(-drained), isVoid ? DamageReaction.Void : DamageReaction.None);
    }

    /// <summary>Damages the target. The user absorbs a share of the damage, and a fixed amount even if there was none.</summary>
    void Damage(SkillDamageHealRecord part, BattleChara target)
    {
        // Stays 0 if the target is invincible, is missed or reflects the blow, so that only
        // AbsorbValue is left to absorb.
        int damage = 0;
        if (target.Has(BuffType.Invincible)) ChangeHp(target, 0, DamageReaction.Void);
        else if (!combat.RollHit(user, target)) ChangeHp(target, 0, isHit: false);
        else damage = Strike(part, target);
        // With 800 damage, an AbsorbPercentage of 2500 per ten thousand and an AbsorbValue of 50,
        // the user gains 250. If the damage was shared, it is one member's share that counts, not
        // the sum.
        int absorbed = part.AbsorbValue + GetPercent(damage < 0 ? -damage : damage, part.AbsorbPercentage);
        result.Of(user).SetHpChange(absorbed);
        user.AddHp(absorbed);
    }

    /// <summary>Returns the damage taken.</summary>
    int Strike(SkillDamageHealRecord part, BattleChara target)
    {
        // A part without an attribute ignores colours and passes 0. Otherwise the colours of the
        // two fighters decide, not the value of SkillAttribute.
        int strongWeak = part.SkillAttribute != 0 ? ColorAttack(user.Color, target.Color) : 0;
        int damage = combat.Colored(part.DamageValue + GetPercent(combat.GetStrength(user, target), part.DamagePercentage), strongWeak);
        bool isCritical = combat.RollCritical(user);
        damage = combat.Critical(damage, isCritical);

        var reaction = BattleCombat.GetReaction(target);
        // Reflection is checked first and ends the blow: the user takes the damage, the target
        // loses nothing, and no counterattack or sharing follows. The HpShare flag is removed
        // because no linked member is hurt.
        if (reaction.IsReflect)
        {
            ApplyReturnedDamage(BattleCombat.CalculateReflectDamage(target, damage), isReflect: true);
            ChangeHp(target, 0, reaction & ~DamageReaction.HpShare, isCritical: isCritical, strongWeak: strongWeak);
            return 0;
        }
        // A counterattack does not stop the blow; the target still takes its damage below.
        if (reaction.IsCounter) ApplyReturnedDamage(combat.CalculateCounterDamage(target, user), isReflect: false);
        if (!reaction.IsShare)
        {
            ChangeHp(target, -damage, reaction, isCritical: isCritical, strongWeak: strongWeak);
            return damage;
        }
        // From here on damage is the share of each member. ApplySharedDamage changes the hit
        // points, so the loop only writes results, and colour and critical are shown on the actual
        // target alone.
        damage = combat.CalculateSharedDamage(target, damage);
        foreach (var member in combat.ApplySharedDamage(target, damage))
        {
            if (member == target) result.Of(member).SetHpChange(-damage, reaction, isCritical: isCritical, strongWeak: strongWeak);
            else result.Of(member).SetHpChange(-damage, DamageReaction.HpShare);
        }
        return damage;
    }

    void ApplyReturnedDamage(int damage, bool isReflect)
    {
        // This loss is recorded as counter damage and not in the user's HpChange, so adding up
        // HpChange alone does not give UserHp.
        user.AddHp(-damage);
        result.SetCounterDamage(damage, isReflect);
    }

    void ChangeHp(BattleChara chara, int change, DamageReaction reaction = DamageReaction.None,
        bool isHit = true, bool isCritical = false, int strongWeak = 0)
    {
        // The requested change is recorded, even if it is larger than the hit points that were
        // left.
        result.Of(chara).SetHpChange(change, reaction, isHit, isCritical, strongWeak);
        chara.AddHp(change);
        if (change < 0) chara.WakeUp();
    }
}
