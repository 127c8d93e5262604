using Game.InGame.Battle;
using Tavix;
using Tavix.StateMachine;
using static Tavix.Language.StringLocalization;

namespace Game.Battle.Playback;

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
                if (result.Reaction.HasFlag(DamageReaction.HpShare) && !result.Reaction.HasFlag(DamageReaction.Reflect)) owner.Share(owner.HeroDict.Values, result.Damage);
                end();
            });
    }

    public override void End(CoreGameController owner) => owner.SweepEnemies();
}
