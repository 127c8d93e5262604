using System.Numerics;
using Game.InGame.Battle;
using Tavix;
using Tavix.Engine;
using Tavix.StateMachine;
using VoiceType = Game.Master.Core.CharacterTableRecord.VoiceType;

namespace Game.Battle.Playback;

public sealed class UseBattleItem : EffectState
{
    public override void Begin(CoreGameController owner)
    {
        var result = owner.CurrentBattleResult.ItemResult!;
        var item = result.Info;
        var user = item.TargetType < TargetType.OpSingle ? owner.HeroDict.GetValueOrDefault(result.TargetIndex) : owner.RandomHero(aliveOnly: true);
        owner.ItemDict[item.Index].ShowCount(item.ItemCount);
        Async.Waterflow(() => owner.Playback.ChangeState(result.IsShuffle ? PlaybackState.Shuffle : PlaybackState.BeginPlayback),
            end => owner.SkillVfx.Play(item.Master.VFXStartId, user?.Chara, item.TargetType, result, isStart: true, end),
            end => owner.SkillVfx.Play(item.Master.VFXEndId, user?.Chara, item.TargetType, result, isStart: false, end),
            end => owner.SkillVfx.PlayReactions(result, end),
            end => Show(owner, result, end),
            end =>
            {
                if (result.PieceAtkUp > 0) owner.SetPiecesAtkUp(show: true);
                end();
            });
    }
}
