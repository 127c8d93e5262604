using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>Announces the next enemies. A duel has only one wave, and no banner.</summary>
public sealed class Wave : IState<CoreGameController>
{
    int currentWave;

    public override void Begin(CoreGameController owner)
    {
        owner.ClearEnemies();
        if (owner.Combat.Type == CombatType.PvP)
        {
            owner.Playback.ChangeState(PlaybackState.EnemiesAppear);
            return;
        }
        currentWave++;
        owner.ShowWave(Localize("GameFlow_text_04", currentWave), () => owner.Playback.ChangeState(PlaybackState.EnemiesAppear));
    }
}
