/*
 * Plays one enemy skill from the queue: the name and the user's movement, the two parts of the
 * effect, the reactions and finally the numbers from ShowOutcome. It then goes back to
 * EnemiesBehaviour.
 */
using Game.Battle.Views;

namespace Game.Battle.Playback;

/// <summary>Shows an enemy's skill, first its name and then its effect.</summary>
public sealed class EnemySkill : EffectState
{
    /// <summary>
    /// Kept from Begin because End receives only the owner and must take the skill name down again.
    /// </summary>
    DisplayEnemy? user;

    public override void Begin(CoreGameController owner)
    {
        var result = owner.EnemySkills.Dequeue();
        user = owner.EnemyDict[result.SkillUser.Index];
        user.ShowSkill(owner.Combat.SkillInfos[result.SkillUser.SkillId]);
        Async.Waterflow(() => owner.Playback.ChangeState(PlaybackState.EnemiesBehaviour),
            end => user.Action(null, end),
            end => owner.SkillVfx.Play(result, isStart: true, end),
            end => owner.SkillVfx.Play(result, isStart: false, end),
            end => owner.SkillVfx.PlayReactions(result, end),
            end => ShowOutcome(owner, result, end));
    }

    public override void End(CoreGameController owner)
    {
        user?.ShowSkill(null);
        user = null;
        base.End(owner);
    }
}
