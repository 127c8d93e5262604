using Game.Sdk;
using Game.Story;

namespace Game.Mission;

/// <summary>
/// Requests the rewards of missions, and does everything that follows. This continues even if the screen that started it is closed.
/// </summary>
static class MissionClaims
{
    const float MessageTime = 1;

    public static MissionLootRecord Bonus(this IBonus mission) => mission.GetBonus(Player.Tables.Core);

    /// <summary>Opens the screen on which a mission can be done.</summary>
    public static void Navigation(this INavigation mission) => ParameterManager.Instance.JumpParameter.Exec(mission.NavigationCommand);

    /// <param name="rebuild">Called after a refusal, to show the actual state.</param>
    public static void Claim<TReply>(this ICmd<TReply> cmd, DialogManager dialogs, Action onOk, Action? rebuild = null) where TReply : class, IReply, new()
    {
        RoutineRunner.StartProcess(Ask());

        IEnumerator<Wait> Ask()
        {
            var request = cmd.Request(dialogs, _ => onOk());
            yield return request.Wait();
            if (request is { IsError: true, IsLogout: false }) rebuild?.Invoke();
        }
    }

    public static void GetGardenMissionReward(Master.Core.GardenMissionRecord mission, DialogManager dialogs, Action onPaid, Action rebuild) =>
        new GetGardenMissionRewardCmd { MissionId = mission.Id }.Claim(dialogs, () => UseAutoItems(mission, dialogs, () =>
        {
            onPaid();
            if (Player.Tables.Core.GardenMission.Records.Values.Any(next => next.Completed == mission.Id))
                TipPopup.Instance.ShowDialogMessage(Localize("Garden_mission_unlock"), MessageTime);
            Track("Mission_Garden", mission.Id);
        }), rebuild);

    public static void GetGardenMissionChapterReward(GardenChapterRecord chapter, DialogManager dialogs, Action onPaid, Action rebuild) =>
        new GetGardenMissionChapterRewardCmd { ChapterId = chapter.Id }.Claim(dialogs, () => UseAutoItems(chapter, dialogs, onPaid), rebuild);

    /// <summary>Offers the stories of a reward, and then lets the wall grow if the reward has raised its level.</summary>
    public static void FollowUp(MissionLootRecord loot, DialogManager dialogs) =>
        CheckScenario([.. loot.Rewards.Where(thing => thing.Type == ObjType.Scenario)], dialogs, () => CheckWall(loot));

    public static void Track(string name, int id) => NMBApplication.Instance.Track(name, new() { ["id"] = id });

    /// <summary>Uses the items that are used automatically. Nothing follows if the player has left the garden in the meantime.</summary>
    static void UseAutoItems(IBonus mission, DialogManager dialogs, Action then) =>
        RoutineRunner.StartProcess(PlayerManager.Instance.Player.UseGeneralItemsOnlyAuto(mission.Bonus().Rewards, dialogs), () =>
        {
            if (!dialogs.IsDestroyed) then();
        });

    static void CheckScenario(ObjData[] stories, DialogManager dialogs, Action then)
    {
        if (dialogs.IsDestroyed) return;
        if (stories is not [var first, .. var others])
        {
            then();
            return;
        }
        var story = Player.Tables.Core.Scenario[first.Id];
        string question = Localize("Garden_mission_scenario_text", Localize(story.Name));
        dialogs.CreateYesNoDialog("", question, () => ScenarioManager.Instance.PlayScenario(story.Scenix, Next), Next);

        void Next() => CheckScenario(others, dialogs, then);
    }

    static void CheckWall(MissionLootRecord loot)
    {
        if (loot.WallUnlock != 0) ParameterManager.Instance.JumpParameter.Exec("[menu:closeall][wall]");
    }
}
