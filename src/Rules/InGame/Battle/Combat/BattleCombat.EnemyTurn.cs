using static Game.InGame.Battle.BattleUtility;

namespace Game.InGame.Battle;

/// <summary>What follows the attacks of the player's pieces: lasting effects are applied, and the enemies whose turn it is act.</summary>
partial class BattleCombat
{
    internal void OnMatchPuzzlePhaseEnd(BattleResult result)
    {
        ClearEnemyTarget();
        if (IsAllEnemyKilled || IsAllHeroKilled) return;

        EnemyMpRecover(result);
        var acts = new bool[MaxEnemy];
        for (int i = 0; i < MaxEnemy; i++) acts[i] = enemies[i]?.TurnCountDown(bySkill: false) == true;

        // The order is part of the rules: who falls first decides the battle.
        if (UpdateBuffs(isHero: false, isBuff: false, result) || UpdateBuffs(isHero: false, isBuff: true, result)
            || UpdateBuffs(isHero: true, isBuff: true, result) || UpdateBuffs(isHero: true, isBuff: false, result)) return;
        foreach (var chara in heroes.Concat<BattleChara?>(enemies)) chara?.ClearFinishedBuff();
        result.BuffsBeforeEnemies = CopyBuffs();

        // The effects may have beaten an enemy whose turn it is, and others may be able to use their skills again.
        for (int i = 0; i < MaxEnemy; i++)
            if (!IsAlive(enemies[i])) acts[i] = false;
            else if (enemies[i] is { IsMpMax: true, IsSpeechless: false } ready) acts[i] = ready.TurnCountDown(bySkill: true);
        for (int i = 0; i < MaxEnemy; i++)
        {
            if (!acts[i]) continue;
            Act(enemies[i]!, result);
            if (IsAllHeroKilled) return;
        }

        if (--PieceAtkUpTurn <= 0) PieceAtkUp = PieceAtkUpTurn = 0;
    }

    void ClearEnemyTarget()
    {
        if (TargetIndex >= 0 && !IsAlive(enemies[TargetIndex])) TargetIndex = -1;
    }

    void EnemyMpRecover(BattleResult result)
    {
        foreach (var enemy in enemies)
            if (IsAlive(enemy)) result.EnemyMpRecover[enemy.Index] = enemy.AddMp(GetMana(enemy, rules.ChangeTurntEnemyMana));
    }

    /// <summary>Applies one side's good or bad effects and shortens them by a turn. Returns whether the whole side is beaten.</summary>
    bool UpdateBuffs(bool isHero, bool isBuff, BattleResult result)
    {
        var results = isHero ? result.HeroesBuffResult : result.EnemiesBuffResult;
        foreach (var holder in Side(isHero))
        {
            if (!IsAlive(holder)) continue;
            foreach (var buff in holder.Buffs)
            {
                if (buff.IsBuff != isBuff) continue;
                buff.TurnCountDown();
                if (buff.IsExecuteEachTurn)
                {
                    UpdateDOTBuff(holder, buff, results);
                    UpdateChaosBuff(holder, buff, results);
                }
                if (holder.IsKilled) break;
            }
        }
        foreach (var effect in results)
            if (effect.HpChange < 0) effect.BuffChara.WakeUp();
        return isHero ? IsAllHeroKilled : IsAllEnemyKilled;
    }

    /// <summary>Damage and healing over time.</summary>
    static void UpdateDOTBuff(BattleChara holder, BattleBuff buff, List<BattleBuffResult> results)
    {
        int change = GetPercent(holder.CalcMaxHp, buff.ChangePercent) + buff.ChangeValue;
        if (buff.Type == BuffType.DOT && !holder.Has(BuffType.Invincible)) change = -change;
        else if (buff.Type == BuffType.HOT) change = holder.GetChangeOfBuff(BuffType.HealChange, change);
        else return;
        holder.AddHp(change);
        results.Add(new(buff.BuffId, holder, change));
    }

    /// <summary>The holder attacks a random fighter of its own side.</summary>
    void UpdateChaosBuff(BattleChara holder, BattleBuff buff, List<BattleBuffResult> results)
    {
        if (buff.Type != BuffType.Chaos) return;
        var side = GetAll(holder.IsHero);
        var victim = side[Roll(side.Count)];
        if (victim.Has(BuffType.Invincible)) return;
        int damage = Colored(GetDampedStrength(holder, victim), ColorAttack(holder.Color, victim.Color));
        victim.AddHp(-damage);
        results.Add(new(buff.BuffId, victim, -damage));
    }

    /// <summary>Lets an enemy use its skill if it has one and its mana is full, and attack otherwise.</summary>
    void Act(BattleChara enemy, BattleResult result)
    {
        if (!enemy.IsMpMax || GetSkill(enemy) == null) EnemyAttack(enemy, result);
        else if (BattleSkill.Run(this, enemy) is { } skill)
        {
            skill.BuffsAfter = CopyBuffs();
            result.EnemiesSkillResults.Add(skill);
        }
    }

    /// <summary>Returns the effects that each fighter has now, for the screen, which shows this moment later.</summary>
    Dictionary<BattleChara, BattleBuff[]> CopyBuffs() =>
        heroes.Concat<BattleChara?>(enemies).OfType<BattleChara>().ToDictionary(chara => chara, chara => chara.Buffs.ToArray());

    void EnemyAttack(BattleChara attacker, BattleResult result)
    {
        if (attacker.IsHelpless) return;
        var standing = GetAll(isHero: true);
        var defender = standing.Find(hero => hero.Has(BuffType.Taunt)) ?? standing[Roll(standing.Count)];
        result.EnemyAttackResults.Add(defender.Has(BuffType.Invincible)
            ? new(attacker, defender) { Reaction = DamageReaction.Void }
            : Strike(attacker, defender));
    }

    BattleEnemyAttackResult Strike(BattleChara attacker, BattleChara defender)
    {
        bool isHit = RollHit(attacker, defender);
        bool isCritical = RollCritical(attacker);
        int strongWeak = ColorAttack(attacker.Color, defender.Color);
        int damage = isHit ? Critical(Colored(GetStrength(attacker, defender), strongWeak), isCritical) : 0;
        var reaction = GetReaction(defender);
        int counter = reaction.IsReflect ? CalculateReflectDamage(defender, damage) : CalculateCounterDamage(defender, attacker);
        attacker.AddHp(-counter);
        IReadOnlyList<BattleChara> sharers = [];
        if (!reaction.IsReflect) (damage, sharers) = Take(defender, damage);
        return new(attacker, defender)
        {
            Damage = damage,
            Sharers = sharers,
            CounterDamage = counter,
            StrongWeak = strongWeak,
            IsHit = isHit,
            IsCritical = isCritical,
            Reaction = reaction,
        };
    }
}
