/*
 * Turns the pieces erased in one step into damage to the enemies and mana for both sides.
 * CalculatePieceAttack goes through them row by row; for each, Attack picks the targets, Strike
 * rolls and applies the damage, and mana follows. Fighters change at once, so a later piece meets
 * them as the earlier ones left them, and the returned results only record what happened. Hits and
 * criticals are rolled on the way, so the order of pieces, targets and heroes affects the outcome.
 */
using System.Diagnostics.CodeAnalysis;
using static Game.InGame.Battle.BattleUtility;

namespace Game.InGame.Battle;

/// <summary>The player's turn: every erased piece strikes the enemies in front of its column, with all heroes of its colour.</summary>
partial class BattleCombat
{
    /// <summary>The pieces nearest to the enemies strike first; later ones hit the enemies that are still standing.</summary>
    internal List<BattlePieceAttack> CalculatePieceAttack(List<BattlePiece> erased, int combo)
    {
        var attacks = new List<BattlePieceAttack>(erased.Count);
        for (int row = Height - 1; row >= 0; row--)
            foreach (var piece in erased)
                if (piece.PosY == row) attacks.Add(new(piece, Attack(piece, combo)));
        return attacks;
    }

    List<BattleCombatPieceResult> Attack(BattlePiece piece, int combo)
    {
        var targets = GetPieceTarget(piece);
        if (targets.Count == 0)
        {
            // Without a target nothing is rolled, but the standing heroes of the colour still gain
            // mana, at a separate rate.
            var miss = new BattleCombatPieceResult();
            CalculateHeroManaRecover(piece, miss, rules.HitNonthingCharacterMana);
            return [miss];
        }
        var results = new List<BattleCombatPieceResult>(targets.Count);
        // The targets were chosen before the first strike, and damage shared through HpLink can
        // beat one of them before its turn comes.
        foreach (var target in targets)
            if (!target.IsKilled) results.Add(CalculatePieceDamage(piece, target, combo, doubleHit: targets.Count > 1));
        return results;
    }

    /// <summary>The front row of the enemies that the piece's column reaches.</summary>
    List<BattleChara> GetPieceTarget(BattlePiece piece)
    {
        List<BattleChara> front = [];
        foreach (var enemy in enemies)
        {
            if (enemy is not { IsKilled: false, Slot: { } slot } || !slot.Column.Contains(piece.PosX)) continue;
            // The list holds a single row, the lowest so far: with enemies in rows 2, 1 and 1, the
            // first is dropped and the other two remain.
            if (front.Count > 0 && slot.Row < front[0].Slot!.Row) front.Clear();
            if (front.Count == 0 || slot.Row == front[0].Slot!.Row) front.Add(enemy);
        }
        return front;
    }

    BattleCombatPieceResult CalculatePieceDamage(BattlePiece piece, BattleChara target, int combo, bool doubleHit)
    {
        var result = new BattleCombatPieceResult { HitEnemy = target.Index };
        if (target.Has(BuffType.Invincible)) result.Reaction = DamageReaction.Void;
        else Strike(piece, target, result, combo, doubleHit);
        // Mana flows even if the target is invincible. Heroes get theirs after the strike, so one
        // beaten by the strike back gets none.
        if (target.CalcMpSpeed > 0) result.EnemyManaRecover = target.AddMp(GetMana(target, rules.EnemyBeHitMana));
        CalculateHeroManaRecover(piece, result, rules.HitEnemyCharacterMana);
        return result;
    }

    void Strike(BattlePiece piece, BattleChara target, BattleCombatPieceResult result, int combo, bool doubleHit)
    {
        var (strikers, damage) = RollBlows(piece, target, result);
        // Halved before the combo bonus: 100 on two targets at combo 3 becomes 50, plus the
        // ComboCoefficient share of 50 * 2. Combo 1 adds nothing.
        if (doubleHit) damage /= 2;
        damage += GetPercent(damage * (combo - 1), rules.ComboCoefficient);
        if (result.IsHit) damage = Math.Max(damage, rules.BattleNoHeroDamage);
        if (PieceAtkUp > 0) damage += GetPercent(damage, PieceAtkUp);

        // The return skips Take, so a reflected strike leaves the target unharmed. Checking
        // strikers also avoids a division by zero.
        if (strikers > 0 && target.Has(BuffType.Reflect))
        {
            result.Reaction = DamageReaction.Reflect;
            StrikeBack(piece, result, CalculateReflectDamage(target, damage) / strikers);
            return;
        }
        if (strikers > 0 && target.Has(BuffType.Counter))
        {
            // Standing heroes add to the sum, but strikers includes beaten ones: 90 each from two
            // standing, with a third beaten, makes 180 / 3 = 60 for each of the two.
            int counter = 0;
            foreach (var hero in heroes)
                if (IsStanding(hero, piece)) counter += CalculateCounterDamage(target, hero);
            result.Reaction = DamageReaction.Counter;
            StrikeBack(piece, result, counter / strikers);
        }
        // Read before Take, which clears the target's buffs if it falls.
        if (target.Has(BuffType.HpLink)) result.Reaction |= DamageReaction.HpShare;
        (result.Damage, result.Sharers) = Take(target, damage);
    }

    /// <summary>All heroes of the piece's colour attack. Even beaten heroes add their strength.</summary>
    (int Strikers, int Damage) RollBlows(BattlePiece piece, BattleChara target, BattleCombatPieceResult result)
    {
        int strikers = 0, damage = 0;
        result.StrongWeak = ColorAttack(piece.Color, target.Color);
        foreach (var hero in heroes)
        {
            // An empty place gives null, which differs from every colour and is skipped too.
            if (hero?.Color != piece.Color) continue;
            strikers++;
            bool isHit = RollHit(hero, target);
            bool isCritical = RollCritical(hero); // rolled for a miss too: the order of the rolls is part of the rules
            if (!isHit) continue;
            result.IsHit = true;
            result.IsCritical |= isCritical;
            damage += Critical(Colored(GetDampedStrength(hero, target), result.StrongWeak), isCritical);
        }
        result.IsNoHero = strikers == 0;
        return (strikers, damage);
    }

    void StrikeBack(BattlePiece piece, BattleCombatPieceResult result, int damage)
    {
        foreach (var hero in heroes)
            if (IsStanding(hero, piece))
            {
                hero.AddHp(-damage);
                result.CounterDamage[hero.Index] = damage;
            }
    }

    void CalculateHeroManaRecover(BattlePiece piece, BattleCombatPieceResult result, int rate)
    {
        foreach (var hero in heroes)
            if (IsStanding(hero, piece) && hero.CalcMpSpeed > 0) result.HeroManaRecover[hero.Index] = hero.AddMp(GetMana(hero, rate));
    }

    static bool IsStanding([NotNullWhen(true)] BattleHero? hero, BattlePiece piece) => IsAlive(hero) && hero.Color == piece.Color;

    /// <summary>
    /// The cast keeps the product from overflowing an int. A rate and a speed of Magnificiant each
    /// yield exactly ManaBase; fractions are cut off.
    /// </summary>
    int GetMana(BattleChara chara, int rate) => (int)((long)rules.ManaBase * rate * chara.CalcMpSpeed / (Magnificiant * Magnificiant));
}
