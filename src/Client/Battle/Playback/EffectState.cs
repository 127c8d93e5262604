using System.Numerics;
using Game.InGame.Battle;
using Tavix;
using Tavix.Engine;
using Tavix.StateMachine;
using VoiceType = Game.Master.Core.CharacterTableRecord.VoiceType;

namespace Game.Battle.Playback;

/// <summary>What skills and items have in common: what they do is seen first on those whom they meet, then in their numbers.</summary>
public abstract class EffectState : IState<CoreGameController>
{
    protected static void Show(CoreGameController owner, BattleEffectResult result, Action end)
    {
        foreach (var (view, done) in owner.SkillVfx.Views(result).ToArray()) owner.Effect(view, done);
        end();
    }

    /// <summary>What struck the user of a skill himself.</summary>
    protected static void TakeBack(CoreGameController owner, BattleSkillResult result, Action end)
    {
        if ((result.IsGetCounter || result.IsGetReflect) && owner.ViewOf(result.SkillUser) is { } user) owner.Damage(user, result.CounterDamage);
        end();
    }

    protected static void Play(CoreGameController owner, BattleSkillResult result, bool isStart, Action end)
    {
        var skill = owner.Combat.SkillInfos[result.SkillUser.SkillId];
        var type = skill.SubSkills.Count > 0 ? skill.SubSkills[0].TargetType : TargetType.None;
        owner.SkillVfx.Play(isStart ? skill.Master.VFXStartId : skill.Master.VFXEndId, result.SkillUser, type, result, isStart, end);
    }

    public override void End(CoreGameController owner) => owner.SweepEnemies();
}
