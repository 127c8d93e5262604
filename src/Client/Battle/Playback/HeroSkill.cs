using System.Numerics;
using Game.InGame.Battle;
using Tavix;
using Tavix.Engine;
using Tavix.StateMachine;
using VoiceType = Game.Master.Core.CharacterTableRecord.VoiceType;

namespace Game.Battle.Playback;

public sealed class HeroSkill : EffectState
{
    public override void Begin(CoreGameController owner)
    {
        var result = owner.CurrentBattleResult.HeroSkillResult!;
        owner.PlaySE("player_skill_active");
        Async.Waterflow(() => owner.Playback.ChangeState(PlaybackState.BeginPlayback),
            end => Play(owner, result, isStart: true, end),
            end =>
            {
                owner.HeroDict[result.SkillUser.Index].Speak(VoiceType.Skill);
                end();
            },
            end => Play(owner, result, isStart: false, end),
            end => owner.SkillVfx.PlayReactions(result, end),
            end => Show(owner, result, end),
            end => TakeBack(owner, result, end));
    }
}
