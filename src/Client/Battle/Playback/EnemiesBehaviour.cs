using Game.InGame.Battle;
using Tavix;
using Tavix.StateMachine;
using static Tavix.Language.StringLocalization;

namespace Game.Battle.Playback;

/// <summary>Lets the enemies act one after the other, the lowest place first.</summary>
public sealed class EnemiesBehaviour : IState<CoreGameController>
{
    public override void Begin(CoreGameController owner)
    {
        int skill = owner.EnemySkills.TryPeek(out var use) ? use.SkillUser.Index : int.MaxValue;
        int attack = owner.EnemyAttacks.TryPeek(out var blow) ? blow.Attacker.Index : int.MaxValue;
        owner.Playback.ChangeState(attack < skill ? PlaybackState.EnemyAttack : skill < int.MaxValue ? PlaybackState.EnemySkill : PlaybackState.BeginPlayback);
    }
}
