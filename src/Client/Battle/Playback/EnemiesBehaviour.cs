using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>Lets the enemies act in turn: the lowest place first, and a skill before an attack from the same place.</summary>
public sealed class EnemiesBehaviour : IState<CoreGameController>
{
    const int NoEnemy = int.MaxValue;

    public override void Begin(CoreGameController owner) => owner.Playback.ChangeState(Next(owner));

    static PlaybackState Next(CoreGameController owner)
    {
        int user = owner.EnemySkills.TryPeek(out var skill) ? skill.SkillUser.Index : NoEnemy;
        int attacker = owner.EnemyAttacks.TryPeek(out var attack) ? attack.Attacker.Index : NoEnemy;
        if (attacker < user) return PlaybackState.EnemyAttack;
        return user == NoEnemy ? PlaybackState.BeginPlayback : PlaybackState.EnemySkill;
    }
}
