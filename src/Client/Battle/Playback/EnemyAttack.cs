/*
 * Plays one enemy attack taken from the queue: the attacker moves, the hero is struck and reacts,
 * and then counter and shared damage are shown. Waterflow runs these stages in order, each
 * starting when the one before calls end, and then control returns to EnemiesBehaviour to choose
 * the next action.
 */
using Game.Battle.Views;
using Game.InGame.Battle;
using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>Shows an enemy attacking a hero.</summary>
public sealed class EnemyAttack : IState<CoreGameController>
{
    public override void Begin(CoreGameController owner)
    {
        // EnemiesBehaviour only peeks at the queue, so the attack has to be removed here or it
        // would be chosen again.
        var result = owner.EnemyAttacks.Dequeue();
        var attacker = owner.EnemyDict[result.Attacker.Index];
        var defender = owner.HeroDict[result.Defender.Index];
        Async.Waterflow(() => owner.Playback.ChangeState(PlaybackState.EnemiesBehaviour),
            end => attacker.Action(defender, end),
            end => Strike(owner, result, attacker, defender, end),
            end => ShowCounterattacks(owner, result, attacker, end));
    }

    /// <summary>
    /// Beaten enemies stay until the state ends, since the last stage may still show counter damage
    /// on the attacker.
    /// </summary>
    public override void End(CoreGameController owner) => owner.RemoveBeatenEnemies();

    static void Strike(CoreGameController owner, BattleEnemyAttackResult result, DisplayEnemy attacker, DisplayHero defender, Action end)
    {
        // A miss skips only the recoil; the damage display and the reaction get the result either
        // way.
        if (result.IsHit) defender.Recoil(from: attacker.Center);
        owner.Damage(defender, result);
        owner.SkillVfx.PlayReaction(result, defender, end);
    }

    /// <summary>Shows the counterattack on the attacker, and the damage that the team shared.</summary>
    static void ShowCounterattacks(CoreGameController owner, BattleEnemyAttackResult result, DisplayEnemy attacker, Action end)
    {
        if (result.CounterDamage > 0) owner.Damage(attacker, result.CounterDamage);
        owner.Share(result.Sharers, result.Damage);
        end();
    }
}
