/*
 * Runs the menu with two tabs: the selected index decides which list is shown and what the bar's
 * title says, while Refresh updates the badges of both tabs. Opening calls ShowTab directly, so
 * the sound in OnToggleChange is left to later changes and to the return to this menu.
 */
using MissionType = Game.Parameter.MissionParameter.MissionType;

namespace Game.Mission;

/// <summary>The missions of the garden and the daily ones, each on a tab.</summary>
public sealed partial class MissionUI : MenuUIBase
{
    protected override void OnUiAwake()
    {
        var parameter = ParameterManager.Instance.MissionParameter;
        toggleGroup.Selected = (int)(parameter.Tab ?? GetDefaultFocus());
        // A requested tab counts for one opening only; without a new request, the next one uses
        // GetDefaultFocus.
        parameter.Tab = null;
        ShowTab();
        toggleGroup.OnSelected(_ => OnToggleChange());
        this.Follow(Refresh);
    }

    protected override void OnBack() => OnToggleChange();

    /// <summary>
    /// Daily is chosen only if it alone has a count: 0 and 3 give Daily, but 2 and 3 or 0 and 0
    /// give Garden.
    /// </summary>
    static MissionTab GetDefaultFocus() =>
        MissionParameter.Badge(MissionType.Garden) <= 0 && MissionParameter.Badge(MissionType.Daily) > 0 ? MissionTab.Daily : MissionTab.Garden;

    void OnToggleChange()
    {
        ShowTab();
        SoundEffects.Play(UiSound.Select);
    }

    void ShowTab()
    {
        bool isGarden = toggleGroup.Selected == (int)MissionTab.Garden;
        gardenMission.Show(isGarden);
        dailyMission.Show(!isGarden);
        bar.Title = Localize(isGarden ? "Garden_mission_title" : "daily_mission_title");
    }

    void Refresh()
    {
        SetupBadge(MissionTab.Garden, MissionType.Garden);
        SetupBadge(MissionTab.Daily, MissionType.Daily);
    }

    void SetupBadge(MissionTab tab, MissionType type) => toggleGroup.All[(int)tab].Badge = Badge.Count(MissionParameter.Badge(type));
}
