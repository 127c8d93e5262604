using Game.InGame.Battle;
using Tavix;
using Tavix.StateMachine;
using static Tavix.Language.StringLocalization;

namespace Game.Battle.Playback;

public sealed class EnemiesAppear : IState<CoreGameController>
{
    public override void Begin(CoreGameController owner)
    {
        // Those further back are made first, so that the others stand before them.
        var enemies = owner.Combat.Enemies.OfType<BattleChara>().OrderByDescending(enemy => enemy.Slot!.Position.Y);
        Async.Parallel(() => owner.Playback.ChangeState(PlaybackState.Idle), [.. enemies.Select(enemy => (Action<Action>)(shown => owner.CreateEnemy(enemy, shown)))]);
    }
}
