using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>Announces the next enemies. A duel has a single wave and no banner.</summary>
public sealed class Wave : IState<CoreGameController>
{
    /// <summary>Seconds for the last enemy of the previous wave to fall, and for the player to read the damage.</summary>
    const double SettleTime = .4;

    public override void Begin(CoreGameController owner)
    {
        owner.ClearEnemies();
        owner.SetGameSpeed();
        if (owner.Combat.Type == CombatType.PvP)
        {
            owner.Playback.ChangeState(PlaybackState.EnemiesAppear);
            return;
        }
        int number = owner.Combat.Quest!.Wave - owner.Combat.EnemyWaves;
        if (number == 1) Announce();
        else owner.Node.DoSequence().Interval(SettleTime).Call(Announce);

        void Announce() => owner.ShowWave(Localize(Words.WaveNumber, number), () => owner.Playback.ChangeState(PlaybackState.EnemiesAppear));
    }
}
