using Game.Master;
using Game.Players;
using Msg;

namespace Game.Server;

/// <summary>
/// Gives the rewards of missions. The requests' own checks have made sure that the rewards are due. The requests that make progress count it
/// themselves.
/// </summary>
sealed class MissionRequests : IFeature
{
    public static void Register(Requests requests, World world)
    {
        requests.On<GetDailyMissionPointCmd, GetDailyMissionPointReply>(GetDailyMissionPoint);
        requests.On<GetDailyMissionBonusCmd, GetDailyMissionBonusReply>(GetDailyMissionBonus);
        requests.On<GetGardenMissionRewardCmd, GetGardenMissionRewardReply>(GetGardenMissionReward);
        requests.On<GetGardenMissionChapterRewardCmd, GetGardenMissionChapterRewardReply>(GetGardenMissionChapterReward);
        requests.On<GetSevenDaysMissionRewardCmd, GetSevenDaysMissionRewardReply>(GetSevenDaysMissionReward);
    }

    static GetDailyMissionPointReply GetDailyMissionPoint(GetDailyMissionPointCmd cmd, PlayerState player)
    {
        player.MissionComp.UpdateDailyMissionRecordPoint(cmd.MissionType);
        player.Profile.TakeDailyMissionRewardCount++;
        return new() { MissionType = cmd.MissionType };
    }

    static GetDailyMissionBonusReply GetDailyMissionBonus(GetDailyMissionBonusCmd cmd, PlayerState player)
    {
        Reward(player, player.Tables.Core.DailyMissionBouns[cmd.Id]);
        player.MissionComp.UpdateDailyMissionRecordBonus(cmd.Id);
        return new() { Id = cmd.Id };
    }

    static GetGardenMissionRewardReply GetGardenMissionReward(GetGardenMissionRewardCmd cmd, PlayerState player)
    {
        Reward(player, player.Tables.Core.GardenMission[cmd.MissionId]);
        var records = player.MissionComp.GardenMissionList;
        records.Put(new() { MissionId = cmd.MissionId, ArrivedNum = records[cmd.MissionId]?.ArrivedNum ?? 0, IsGetReward = 1 });
        return new();
    }

    /// <summary>After the last chapter, the player is in one that the tables do not contain yet.</summary>
    static GetGardenMissionChapterRewardReply GetGardenMissionChapterReward(GetGardenMissionChapterRewardCmd cmd, PlayerState player)
    {
        Reward(player, player.Tables.Core.GardenChapter[cmd.ChapterId]);
        player.BaseComp.GardenMissionChapter++;
        return new();
    }

    static GetSevenDaysMissionRewardReply GetSevenDaysMissionReward(GetSevenDaysMissionRewardCmd cmd, PlayerState player)
    {
        var week = player.Tables.Core.WeekMission;
        if (cmd.MissionId == week.Id)
        {
            Reward(player, week);
            player.BaseComp.SetFlag(PlayerFlagsType.IsSevenDaysMissionLastRewardTaken);
        }
        else
        {
            Reward(player, week[cmd.MissionId]);
            player.MissionComp.SevenDaysMissionTakenRecordList.Add(cmd.MissionId);
        }
        return new();
    }

    /// <summary>Gives a mission's rewards. For a story nothing is given: the game only offers to play it.</summary>
    public static void Reward(PlayerState player, IBonus mission)
    {
        var loot = mission.GetBonus(player.Tables.Core);
        player.GiveBeyondLimit(loot.Rewards.Where(thing => thing.Type != ObjType.Scenario));
        if (loot.WallUnlock > player.BaseComp.WallLevel) CityLayout.MoveWall(player, loot.WallUnlock);
    }
}
