using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>Shows the damage and the healing from buffs at the end of the player's turn, and then plays the effects of those that still last.</summary>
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
        foreach (var view in owner.Fighters) view.UpdateBuffs(result.BuffsBeforeEnemies);
        owner.SkillVfx.PlayBuffs(owner.Fighters, () => owner.Playback.ChangeState(PlaybackState.EnemiesBehaviour));
    }

    public override void End(CoreGameController owner) => owner.RemoveBeatenEnemies();
}
