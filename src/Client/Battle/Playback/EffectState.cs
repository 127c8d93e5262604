using Game.Battle.Effects;
using Game.InGame.Battle;
using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>Base of the states that play a skill or an item: first its effect on the targets, then the numbers.</summary>
public abstract class EffectState : IState<CoreGameController>
{
    public override void End(CoreGameController owner) => owner.RemoveBeatenEnemies();

    protected static void ShowNumbers(CoreGameController owner, BattleEffectResult result)
    {
        foreach (var (view, own) in owner.Touched(result)) owner.Effect(view, own);
        foreach (var view in owner.Fighters) view.UpdateBuffs((result as BattleSkillResult)?.BuffsAfter);
    }

    /// <summary>Shows what a skill did to its targets, and the damage that was returned to its user.</summary>
    protected static void ShowOutcome(CoreGameController owner, BattleSkillResult result, Action end)
    {
        ShowNumbers(owner, result);
        foreach (var (view, own) in owner.Touched(result))
        {
            // Damaged targets get a hit effect here, since the skill's own effect plays only on those of its first part.
            if (own.HpChange < 0) owner.VfxBehaviorManager.Play(VfxKey.EnemyHit(result.SkillUser.Color), view.Center);
            if (view.Chara.IsHero != result.SkillUser.IsHero && (own.IsMissed || !own.IsHit && own.MpChange == 0)) owner.Miss(view);
        }
        if (result.IsGetCounter || result.IsGetReflect) ShowReturnedDamage(owner, result);
        end();
    }

    static void ShowReturnedDamage(CoreGameController owner, BattleSkillResult result)
    {
        if (owner.ViewOf(result.SkillUser) is not { } user) return;
        int damage = user.HP - result.UserHp;
        if (damage > 0) owner.Damage(user, damage);
    }
}
