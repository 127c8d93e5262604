using Game.InGame.Battle;
using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>Lets the enemies of a wave appear on the field.</summary>
public sealed class EnemiesAppear : IState<CoreGameController>
{
    public override void Begin(CoreGameController owner)
    {
        var enemies = owner.Combat.Enemies.OfType<BattleChara>().ToList();
        var shown = Async.Passive(() => GoOn(owner), enemies.Count);
        foreach (var enemy in enemies) owner.CreateEnemy(enemy, shown);
    }

    static void GoOn(CoreGameController owner)
    {
        if (owner.Combat.IsAllHeroKilled) owner.ConcedeDefeat();
        else owner.Playback.ChangeState(PlaybackState.Idle);
    }
}
