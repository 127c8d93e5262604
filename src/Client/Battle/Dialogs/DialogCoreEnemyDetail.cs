/*
 * Fills the dialog from top to bottom. Finish has to come last, since it sizes the panel by the
 * parts added before it.
 */
using Game.InGame.Battle;

namespace Game.Battle.Dialogs;

/// <summary>Details of a monster in a quest.</summary>
public sealed partial class DialogCoreEnemyDetail : DialogCoreDetail
{
    public void Setup(BattleEnemyQuest enemy)
    {
        AddHead((int)enemy.Color, DescribeHp(Words.EnemyHitPoints, enemy));
        // An enemy whose skill is not found gets no card.
        var skill = Player.Tables.Core.EnemySkillMain.Find(enemy.SkillId);
        if (skill is not null) AddSkill(Localize(skill.SkillName), Localize(skill.SkillInfo));
        Finish(Localize(enemy.Master.GetMonsterTableRecord().NameId), DescribeBuffs(enemy));
    }
}
