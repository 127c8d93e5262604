using Game.Battle.Effects;
using Game.InGame.Battle;
using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>What skills and items have in common: what they do is seen first on those whom they meet, then in their numbers.</summary>
public abstract class EffectState : IState<CoreGameController>
{
    public override void End(CoreGameController owner) => owner.SweepEnemies();

    protected static void ShowNumbers(CoreGameController owner, BattleEffectResult result)
    {
        foreach (var (view, own) in owner.Touched(result)) owner.Effect(view, own);
        foreach (var view in owner.Fighters) view.UpdateBuffs();
    }

    /// <summary>What a skill did to others, and what came back at its user.</summary>
    protected static void ShowOutcome(CoreGameController owner, BattleSkillResult result, Action end)
    {
        ShowNumbers(owner, result);
        foreach (var (view, own) in owner.Touched(result))
        {
            // The skill's own effect meets only the targets of its first part, which may be the user himself.
            if (own.HpChange < 0) owner.VfxBehaviorManager.Play(VfxKey.EnemyHit(result.SkillUser.Color), view.Center);
            if (view.Chara.IsHero != result.SkillUser.IsHero && !own.IsHit && own.MpChange == 0) owner.Miss(view);
        }
        if (result.IsGetCounter || result.IsGetReflect) TakeBack(owner, result);
        end();
    }

    static void TakeBack(CoreGameController owner, BattleSkillResult result)
    {
        if (owner.ViewOf(result.SkillUser) is not { } user) return;
        int damage = user.HP - result.UserHp;
        if (damage > 0) owner.Damage(user, damage);
    }
}
