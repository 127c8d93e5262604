using Game.Battle.Views;
using Game.InGame.Battle;
using Tavix;
using Tavix.StateMachine;
using static Tavix.Language.StringLocalization;

namespace Game.Battle.Playback;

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
        if (user is { IsDestroyed: false }) user.ShowSkill(null);
    }
}
