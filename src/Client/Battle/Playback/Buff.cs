using System.Numerics;
using Game.InGame.Battle;
using Tavix;
using Tavix.Engine;
using Tavix.StateMachine;
using VoiceType = Game.Master.Core.CharacterTableRecord.VoiceType;

namespace Game.Battle.Playback;

/// <summary>Lasting effects do their work at the end of the player's turn.</summary>
public sealed class Buff : IState<CoreGameController>
{
    public override void Begin(CoreGameController owner)
    {
        var result = owner.CurrentBattleResult;
        foreach (var tick in result.EnemiesBuffResult.Concat(result.HeroesBuffResult))
        {
            if (owner.ViewOf(tick.BuffChara) is not { } view) continue;
            if (tick.HpChange > 0) owner.Recovery(view, tick.HpChange);
            else if (tick.HpChange < 0) owner.Damage(view, -tick.HpChange, anime: false);
        }
        owner.SkillVfx.PlayBuffs([.. owner.HeroDict.Values, .. owner.EnemyDict.Values], () => owner.Playback.ChangeState(PlaybackState.EnemiesBehaviour));
    }

    public override void End(CoreGameController owner) => owner.SweepEnemies();
}
