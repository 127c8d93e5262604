/*
 * Plays the hero skill held in the current result, stage by stage: the opening effect, the cut-in,
 * the main effect, the reactions and the numbers. BeginPlayback then decides what follows.
 */
using Game.Battle.Views;

namespace Game.Battle.Playback;

/// <summary>Plays a hero's skill: the hero gathers power, fills the screen for a moment, and then uses the skill.</summary>
public sealed class HeroSkill : EffectState
{
    public override void Begin(CoreGameController owner)
    {
        // This state may be entered only when the result holds a hero skill, as null is not
        // handled.
        var result = owner.CurrentBattleResult.HeroSkillResult!;
        owner.PlaySE("player_skill_active");
        Async.Waterflow(() => owner.Playback.ChangeState(PlaybackState.BeginPlayback),
            end => owner.SkillVfx.Play(result, isStart: true, end),
            end => CutIn(owner, owner.HeroDict[result.SkillUser.Index], end),
            end => owner.SkillVfx.Play(result, isStart: false, end),
            end => owner.SkillVfx.PlayReactions(result, end),
            end => ShowOutcome(owner, result, end));
    }

    static void CutIn(CoreGameController owner, DisplayHero user, Action end)
    {
        string skillName = owner.Combat.SkillInfos[user.Hero.SkillId].Master.SkillName;
        // The cut-in receives end, so the main effect waits for it; the hero's voice holds nothing
        // up.
        owner.MenuUIManager.CreateMenuUi<BattleSkillCutin>().Set(user.Hero, skillName, end);
        user.Speak(VoiceType.Skill);
    }
}
