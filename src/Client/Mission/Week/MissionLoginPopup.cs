/*
 * Fills the popup once when it opens, with the hero of the seven-day missions and that hero's
 * active skill, and then updates the countdown every second. The reward's Num serves as the hero's
 * rarity, both for the stars and for finding the skill.
 */
namespace Game.Mission;

/// <summary>Greets the player with the hero that the seven-day missions bring.</summary>
public sealed partial class MissionLoginPopup : MenuUIBase
{
    protected override void OnUiAwake()
    {
        closeButton.OnClickExt(CloseUi, UiSound.Select);
        ShowHero(Player.Tables.Core.WeekMission.Hero);
        this.EverySecond(UpdateRemainTime);
    }

    void ShowHero(ObjData reward)
    {
        var tables = Player.Tables.Core;
        var hero = tables.CharacterTable[reward.Id];
        figure.Show(AssetAddress.CharacterModel(hero.Id));
        ShowName(Localize(hero.NameId), reward.Num);
        charaAttribute.Drawing = new Emblem(hero.Attribute);
        // Without a matching skill, the name, stars and attribute are already shown and the
        // skill's part of the card stays unfilled.
        if (tables.CharacterSkillMain.Find(hero.ActiveSkillId(reward.Num)) is not { } skill) return;
        charaSkillTitle.Text = Localize(skill.SkillName);
        charaSkillInfo.Text = Localize(skill.SkillInfo);
        charaSkillIcon.Show(AssetAddress.SkillIcon(skill));
    }

    void UpdateRemainTime() =>
        missionTime.Text = Player.CurrentServerTime < Player.MissionComp.SevenDaysMissionEndTime ? WeekMissionUI.GetTimeLeft() : Localize("days_mission_end");
}
