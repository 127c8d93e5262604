/*
 * Runs the enemies' side of a battle. Wave clears the field and leads to EnemiesAppear, which
 * creates the new enemies and hands over to Idle. After the player's turn EnemiesBehaviour
 * compares the heads of the skill and attack queues and picks EnemySkill or EnemyAttack; each
 * removes its entry and returns there, until both queues are empty and BeginPlayback takes over.
 */
using Game.InGame.Battle;
using Tavix;
using Tavix.StateMachine;
using static Tavix.Language.StringLocalization;

namespace Game.Battle.Playback;

/// <summary>Announces the next enemies. A duel has only one wave.</summary>
public sealed class Wave : IState<CoreGameController>
{
    /// <summary>
    /// Raised before it is shown, so the first announced wave is 1. The count lives in this state
    /// object and lasts only as long as it does.
    /// </summary>
    int currentWave;

    public override void Begin(CoreGameController owner)
    {
        owner.ClearEnemies();
        if (owner.Combat.Type == CombatType.PvP) owner.Playback.ChangeState(PlaybackState.EnemiesAppear);
        else owner.ShowWave(string.Format(Localize("GameFlow_text_04"), ++currentWave), () => owner.Playback.ChangeState(PlaybackState.EnemiesAppear));
    }
}

/// <summary>
/// Creates a view for each enemy and moves on to Idle only when all have reported that they are
/// shown. OfType also drops null entries.
/// </summary>
public sealed class EnemiesAppear : IState<CoreGameController>
{
    public override void Begin(CoreGameController owner)
    {
        // Those further back are made first, so that the others stand before them.
        var enemies = owner.Combat.Enemies.OfType<BattleChara>().OrderByDescending(enemy => enemy.Slot!.Position.Y);
        Async.Parallel(() => owner.Playback.ChangeState(PlaybackState.Idle), [.. enemies.Select(enemy => (Action<Action>)(shown => owner.CreateEnemy(enemy, shown)))]);
    }
}

/// <summary>Lets the enemies act one after the other, the lowest place first.</summary>
public sealed class EnemiesBehaviour : IState<CoreGameController>
{
    public override void Begin(CoreGameController owner)
    {
        // An empty queue counts as int.MaxValue, so it loses to any real place. With a skill from
        // place 2 and an attack from place 1 the attack comes first; if both are from place 1, the
        // skill does.
        int skill = owner.EnemySkills.TryPeek(out var use) ? use.SkillUser.Index : int.MaxValue;
        int attack = owner.EnemyAttacks.TryPeek(out var blow) ? blow.Attacker.Index : int.MaxValue;
        owner.Playback.ChangeState(attack < skill ? PlaybackState.EnemyAttack : skill < int.MaxValue ? PlaybackState.EnemySkill : PlaybackState.BeginPlayback);
    }
}

/// <summary>
/// Plays the first queued attack in three stages: the attacker's movement, the damage with the
/// hero's reaction, and the counter or shared damage.
/// </summary>
public sealed class EnemyAttack : IState<CoreGameController>
{
    public override void Begin(CoreGameController owner)
    {
        var result = owner.EnemyAttacks.Dequeue();
        var attacker = owner.EnemyDict[result.Attacker.Index];
        var defender = owner.HeroDict[result.Defender.Index];
        Async.Waterflow(() => owner.Playback.ChangeState(PlaybackState.EnemiesBehaviour),
            attacker.Action,
            end =>
            {
                owner.Damage(defender, result);
                owner.SkillVfx.PlayReaction(result, defender, end);
            },
            end =>
            {
                if (result.CounterDamage > 0) owner.Damage(attacker, result.CounterDamage);
                // Damage is shared only when HpShare is set without Reflect; with both flags
                // nothing is shared here. Share receives the views of all heroes, the defender's
                // included.
                if (result.Reaction.HasFlag(DamageReaction.HpShare) && !result.Reaction.HasFlag(DamageReaction.Reflect)) owner.Share(owner.HeroDict.Values, result.Damage);
                end();
            });
    }

    public override void End(CoreGameController owner) => owner.SweepEnemies();
}

/// <summary>
/// Plays the first queued enemy skill. The user's mana is emptied and the skill's name shown before
/// the stages begin, and the name stays up until the state ends.
/// </summary>
public sealed class EnemySkill : EffectState
{
    DisplayEnemy? user;

    public override void Begin(CoreGameController owner)
    {
        var result = owner.EnemySkills.Dequeue();
        user = owner.EnemyDict[result.SkillUser.Index];
        user.ClearMana();
        user.ShowSkill(owner.Combat.SkillInfos[result.SkillUser.SkillId]);
        Async.Waterflow(() => owner.Playback.ChangeState(PlaybackState.EnemiesBehaviour),
            user.Action,
            end => Play(owner, result, isStart: true, end),
            end => Play(owner, result, isStart: false, end),
            end => owner.SkillVfx.PlayReactions(result, end),
            end => Show(owner, result, end),
            end => TakeBack(owner, result, end));
    }

    public override void End(CoreGameController owner)
    {
        base.End(owner);
        // The base call above removes beaten enemies, and the user may be among them, so its view
        // is checked before it is touched.
        if (user is { IsDestroyed: false }) user.ShowSkill(null);
    }
}
