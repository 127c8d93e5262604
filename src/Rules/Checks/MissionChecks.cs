/*
 * Checks whether mission rewards can be taken. The requests differ only in how they find their
 * mission; CheckReward then turns its state into a result code. Two requests add to this: the
 * daily bonus translates one code, and the seven-day missions are also held back until their day.
 */
using Game.Master;
using Game.Players;

namespace Msg;

/// <summary>Whether the reward of a mission can be taken, according to the mission's state.</summary>
static class MissionChecks
{
    /// <summary>
    /// Accepts null, so callers can pass a failed lookup straight in and get MasterDataError
    /// without a test of their own.
    /// </summary>
    public static Result CheckReward(this IMission? mission, PlayerState player) => mission?.GetState(player) switch
    {
        null => Result.MasterDataError,
        MissionState.Complete => Result.Ok,
        MissionState.Taken => Result.MissionRewardIsAlreadyTaken,
        MissionState.Open => Result.MissionIsNotFinishedYet,
        _ => Result.MissionNotOpened,
    };
}

public partial class GetDailyMissionPointCmd : ICheckedCmd
{
    /// <summary>
    /// The request names a type and not an id, so the first record of that type is used.
    /// </summary>
    public EnumResult<Result> Check(PlayerState player) =>
        player.Tables.Core.DailyMission.Records.Values.FirstOrDefault(mission => mission.Type == (int)MissionType).CheckReward(player);
}

public partial class GetDailyMissionBonusCmd : ICheckedCmd
{
    /// <summary>
    /// Bonuses are earned with points, so only the code for an unfinished mission is replaced by
    /// one about points. The others pass through.
    /// </summary>
    public EnumResult<Result> Check(PlayerState player) => player.Tables.Core.DailyMissionBouns.Find(Id).CheckReward(player) switch
    {
        Result.MissionIsNotFinishedYet => Result.MissionPointIsNotEnoughToGetTheReward,
        var code => code,
    };
}

public partial class GetGardenMissionRewardCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player) => player.Tables.Core.GardenMission.Find(MissionId).CheckReward(player);
}

public partial class GetGardenMissionChapterRewardCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player) => player.Tables.Core.GardenChapter.Find(ChapterId).CheckReward(player);
}

public partial class GetSevenDaysMissionRewardCmd : ICheckedCmd
{
    /// <summary>A mission id of 0 asks for the prize for completing all missions.</summary>
    public EnumResult<Result> Check(PlayerState player)
    {
        var missions = player.Tables.Core.WeekMission;
        // The table itself acts as the mission for the final prize, with a state of its own.
        if (MissionId == 0) return missions.CheckReward(player);
        var mission = missions.Find(MissionId);
        // On day 3, a mission with Days 4 is not opened, while one with Days 3 goes on to
        // CheckReward. For an unknown id, the comparison with null is false, so CheckReward
        // reports MasterDataError.
        return mission?.Days > player.MissionComp.CurrentSevenDaysMissionDay ? Result.MissionNotOpened : mission.CheckReward(player);
    }
}
