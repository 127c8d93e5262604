/*
 * Holds the player's stock of an item and carries out a single use of it. Run takes one from the
 * stock, creates a BattleItem for that use and lets Use apply the effects to the fighters and the
 * combat. Targets are searched once, and every effect of the item works on that same list. What
 * happened is collected in a BattleItemResult, which is returned after the fighters have already
 * changed.
 */
using Game.Master.Core;
using static Game.InGame.Battle.BattleUtility;

namespace Game.InGame.Battle;

/// <summary>A kind of item that the player brought, and how many are left.</summary>
public sealed class BattleItemInfo
{
    public int Index { get; }
    public ItemSettingRecord Master { get; }
    public int ItemCount { get; internal set; }
    public TargetType TargetType => (TargetType)Master.TargetType;
    /// <summary>The item's healing or damage; null if it has none.</summary>
    public SkillDamageHealRecord? Function { get; }
    public IReadOnlyList<BuffLibraryRecord> Buffs { get; }

    internal BattleItemInfo(int index, CoreTables tables, BattleRuntimeItemData data)
    {
        Index = index;
        Master = tables.ItemSetting[data.MasterId];
        // The stock is capped by the item's own limit: bringing 12 of an item with MaxNum 10
        // leaves 10 for the battle.
        ItemCount = Math.Min(data.Count, Master.MaxNum);
        if (Master.ItemFunction > 0) Function = tables.SkillDamageHeal[Master.ItemFunction];
        // Either buff id may be 0 for none, so the list has zero to two entries, in the order in
        // which they are applied.
        Buffs = [.. new[] { Master.Buff1, Master.Buff2 }.Where(id => id > 0).Select(id => tables.BuffLibrary[id])];
    }
}

/// <summary>The number of the target from which an item's effect is calculated.</summary>
public enum ReferenceType { None, MyAtk, MyDef, MyHp }

/// <summary>One use of an item. There is no attacker, so an item never misses, ignores colours and causes no counterattack.</summary>
sealed class BattleItem
{
    readonly BattleCombat combat;
    readonly BattleItemResult result;

    BattleItem(BattleCombat combat, BattleItemResult result)
    {
        this.combat = combat;
        this.result = result;
    }

    /// <summary>Uses an item; returns null if none is left.</summary>
    public static BattleItemResult? Run(BattleCombat combat, BattleItemInfo? item, int targetIndex)
    {
        // The pattern also rejects a null item, so an empty item place and a used-up stock both
        // end here with nothing changed.
        if (item is not { ItemCount: > 0 }) return null;
        // The item is spent before its targets are known, so it is gone even if the search finds
        // nobody.
        item.ItemCount--;
        var result = new BattleItemResult(item, targetIndex);
        new BattleItem(combat, result).Use(item, targetIndex);
        return result;
    }

    void Use(BattleItemInfo item, int targetIndex)
    {
        var targets = FindTargets(item.TargetType, targetIndex);
        if (item.Function is { } function) UseDamageItem(function, targets);
        foreach (var buff in item.Buffs) result.UseBuffSkill(buff, targets);
        if (item.Master.EnemyAp > 0) UseApDelay(item.Master.EnemyAp, targets);
        if (item.Master.PieceUpRate > 0)
        {
            // These assignments replace a bonus that is still running; neither the rate nor the
            // turns add up.
            combat.PieceAtkUp = item.Master.PieceUpRate;
            combat.PieceAtkUpTurn = item.Master.PieceUpTurn;
            result.PieceAtkUp = item.Master.PieceUpRate;
        }
        result.IsShuffle = item.Master.Shuffle > 0;
        // This must come after the effects, because MarkTargets only marks fighters who already
        // have an entry in the result, and the effects create those entries.
        result.MarkTargets(targets);
    }

    /// <summary>The player chooses among either side; without a choice the target is random.</summary>
    List<BattleChara> FindTargets(TargetType type, int targetIndex) => type switch
    {
        TargetType.MySingle or TargetType.OpSingle => combat.GetSingleChara(type == TargetType.MySingle, targetIndex),
        TargetType.MySingleSide or TargetType.OpSingleSide => combat.GetSingleSide(type == TargetType.MySingleSide, targetIndex),
        TargetType.MyAll or TargetType.OpAll => combat.GetAll(type == TargetType.MyAll),
        _ => [],
    };

    void UseDamageItem(SkillDamageHealRecord part, List<BattleChara> targets)
    {
        foreach (var target in targets)
        {
            if (target.IsKilled) continue;
            // For hit points the percentage is taken from a number of the target, as an item has
            // no user to take it from. For mana it is taken from Magnificiant.
            int reference = part.IsHp ? GetReferenceValue((ReferenceType)part.DamageReference, target) : Magnificiant;
            int amount = part.DamageValue + GetPercent(reference, part.DamagePercentage);
            if (part.IsHeal)
            {
                // A healing percentage replaces the amount calculated above instead of adding to
                // it. With 2000 maximum hit points and 2500 per ten thousand, the amount is 500
                // whatever DamageValue says.
                if (part.HealTargetPercent > 0) amount = GetPercent(part.IsHp ? target.CalcMaxHp : Magnificiant, part.HealTargetPercent);
                Change(part, target, target.GetChangeOfBuff(BuffType.HealChange, amount), DamageReaction.None);
            }
            else if (target.Has(BuffType.Invincible)) Change(part, target, 0, DamageReaction.Void);
            else if (part.IsHp && target.Has(BuffType.HpLink))
            {
                // The share is what each linked member loses. ApplySharedDamage takes it from
                // them, so the loop only records it; calling Change here would subtract it twice.
                int share = combat.CalculateSharedDamage(target, amount);
                foreach (var member in combat.ApplySharedDamage(target, share)) result.Of(member).SetHpChange(-share, DamageReaction.HpShare);
            }
            else Change(part, target, -amount, DamageReaction.None);
        }
    }

    void Change(SkillDamageHealRecord part, BattleChara target, int change, DamageReaction reaction)
    {
        if (!part.IsHp)
        {
            // The result gets the value that AddMp returns, not the requested change. isHit is
            // passed because SetMpChange assumes false by default.
            result.Of(target).SetMpChange(target.AddMp(change), reaction, isHit: true);
            return;
        }
        result.Of(target).SetHpChange(change, reaction);
        target.AddHp(change);
        // Only a real loss wakes the target; healing and the 0 of an invincible target do not.
        if (change < 0) target.WakeUp();
    }

    static int GetReferenceValue(ReferenceType reference, BattleChara target) => reference switch
    {
        ReferenceType.MyAtk => target.CalcCurrAtk,
        ReferenceType.MyDef => target.CalcCurrDef,
        ReferenceType.MyHp => target.CalcMaxHp,
        _ => 0,
    };

    void UseApDelay(int turns, List<BattleChara> targets)
    {
        foreach (var target in targets)
            if (!target.IsHero)
            {
                // Heroes among the targets are passed over, since EnemyTurnDelay has places for
                // enemies only and is indexed by their place.
                target.AddTurn(turns);
                result.EnemyTurnDelay[target.Index] = turns;
            }
    }
}
