/*
 * Keeps the player's mission progress and works out how far each goal has come. Daily missions are
 * counted in their own records, and separate records under other keys mark the points and bonuses
 * taken. Garden and seven-day missions mostly store no progress: GetCurrentValue reads it on
 * demand from the profile and from the quest, city, hero and research state. Garden missions for
 * crafting a certain recipe are the exception, and CountCrafted counts these in the mission's own
 * record. The seven-day period is derived from the player's start time and the server time.
 */
using Game.Master.Core;
using Game.Utility;
using Msg;

namespace Game.Players;

/// <summary>Daily, garden and seven-day missions: what was counted and what was taken.</summary>
public sealed class MissionComponent(PlayerState player)
{
    /// <summary>A record either counts something, or shows by its presence that a reward is taken. The daily reset removes all of them.</summary>
    public Records<Msg.DailyMissionRecord> DailyMissionList { get; } = player.Hold(s => s.DailyMissionList, c => c.ResultSet.DailyMissionRecords,
        r => Key(r.OperateType, r.OperateType == DailyMissionOperateType.GetBonus ? r.Id : (int)r.MissionType));
    public Records<Msg.GardenMissionRecord> GardenMissionList { get; } =
        player.Hold(s => s.GardenMissionList, c => c.ResultSet.GardenMissionList, r => r.MissionId, r => r.MissionId <= 0);
    public TakenIds SevenDaysMissionTakenRecordList { get; } =
        player.Hold(s => s.SevenDaysMissionTakenRecordList, c => c.ResultSet.SevenDaysMissionTakenRecords);

    /// <summary>
    /// The operation fills the upper 32 bits and the id the lower, so the count and the taken mark
    /// of one mission type are separate records. The cast to uint keeps a negative id from
    /// overwriting the upper half.
    /// </summary>
    static long Key(DailyMissionOperateType operation, int id) => (long)operation << 32 | (uint)id;

    public int GetDailyMissionNum(DailyMissionType type) => DailyMissionList[Key(DailyMissionOperateType.DoMission, (int)type)]?.ArrivedNum ?? 0;
    public bool IsDailyMissionPointTaken(DailyMissionType type) => DailyMissionList[Key(DailyMissionOperateType.GetMissionPoint, (int)type)] != null;
    public bool IsDailyMissionBonusTaken(int id) => DailyMissionList[Key(DailyMissionOperateType.GetBonus, id)] != null;

    public void CountDailyMission(DailyMissionType type, int num)
    {
        if (num <= 0) return;
        // The sum is made in long and capped, so a very large count stays at int.MaxValue instead
        // of turning negative. The record put below carries this new total, not the increase.
        int arrived = (int)Math.Min((long)GetDailyMissionNum(type) + num, int.MaxValue);
        DailyMissionList.Put(new() { OperateType = DailyMissionOperateType.DoMission, MissionType = type, ArrivedNum = arrived });
    }

    /// <summary>
    /// Stores the mark without looking at the count, so the caller has to check first that the
    /// points are earned.
    /// </summary>
    public void UpdateDailyMissionRecordPoint(DailyMissionType type) =>
        DailyMissionList.Put(new() { OperateType = DailyMissionOperateType.GetMissionPoint, MissionType = type });
    public void UpdateDailyMissionRecordBonus(int id) => DailyMissionList.Put(new() { OperateType = DailyMissionOperateType.GetBonus, Id = id });

    /// <summary>
    /// The presence of a record is not enough here, unlike for daily missions: CountCrafted creates
    /// one before any reward is taken.
    /// </summary>
    public bool IsGardenMissionRewardTaken(int id) => GardenMissionList[id] is { IsGetReward: > 0 };
    /// <summary>
    /// The profile's crafting totals are not split by recipe, so these two types read their own
    /// record. An unknown mission gives 0.
    /// </summary>
    public int GetGardenMissionCurrentValue(int id) => player.Tables.Core.GardenMission.Find(id) switch
    {
        null => 0,
        { Type: (int)GardenMissionType.CraftedSpecifiedBattleItem or (int)GardenMissionType.CraftedSpecifiedEquipment } =>
            GardenMissionList[id]?.ArrivedNum ?? 0,
        var mission => GetCurrentValue(mission.Goal),
    };

    /// <summary>Counts pieces for every mission that names their recipe, also for one that is still locked.</summary>
    public void CountCrafted(GardenMissionType type, int recipeId, int num)
    {
        foreach (var mission in player.Tables.Core.GardenMission.Records.Values.Where(mission => mission.Type == (int)type && mission.Value2 == recipeId))
        {
            // A mission counted for the first time has no record yet, so one is made under its id
            // and enters the list only through Put.
            var record = GardenMissionList[mission.Id] ?? new() { MissionId = mission.Id };
            record.ArrivedNum += num;
            GardenMissionList.Put(record);
        }
    }

    /// <summary>The day of the seven-day missions, from 1; 0 before and after them.</summary>
    public int CurrentSevenDaysMissionDay
    {
        get
        {
            // Exactly at the start, passed is 0 and the day is 1. Division rounds towards zero, so
            // a moment shortly before the start would also give day 1; the check for a negative
            // value below excludes it.
            long passed = player.CurrentServerTime - player.BaseComp.StartOnTime, day = passed / DateTimeEx.OneDayMilliseconds + 1;
            return passed < 0 || day > player.Tables.Core.WeekMission.Attribute.MissionOpenTime ? 0 : (int)day;
        }
    }

    /// <summary>
    /// The first moment after the last day: with 7 open days, passed / day length + 1 gives 8 here,
    /// and the current day becomes 0.
    /// </summary>
    public long SevenDaysMissionEndTime =>
        player.BaseComp.StartOnTime + player.Tables.Core.WeekMission.Attribute.MissionOpenTime * DateTimeEx.OneDayMilliseconds;

    public bool IsSevenDaysMissionRewardTaken(int id) => SevenDaysMissionTakenRecordList.Contains(id);
    public bool IsSevenDaysMissionLastRewardTaken => player.BaseComp.HasFlag(PlayerFlagsType.IsSevenDaysMissionLastRewardTaken);

    public int GetSevenDaysMissionCurrentValue(int id) => player.Tables.Core.WeekMission.Find(id) is { } mission ? GetCurrentValue(mission.Goal) : 0;

    /// <summary>The player's progress towards the goal of a garden or seven-day mission.</summary>
    int GetCurrentValue(MissionGoal goal)
    {
        var profile = player.Profile;
        // The meaning of the goal's values depends on its type: Value may be a quest or research
        // id, and Value2 a resource, building, hero level or area. Types without a case give 0.
        return goal.Type switch
        {
            SevenDaysMissionType.PlayedPvpCount => profile.PvpPlayCount,
            SevenDaysMissionType.CraftedBattleItemNum => profile.CraftedBattleItemNum,
            SevenDaysMissionType.CraftedEquipmentNum => profile.CraftedEquipmentNum,
            SevenDaysMissionType.LevelUpCharaCount => profile.CharaLevelUpCount,
            SevenDaysMissionType.LevelUpEquipmentCount => profile.EquipmentLevelUpCount,
            SevenDaysMissionType.PlayedDailyDungeonCount => profile.DailyDungeonPlayCount,
            SevenDaysMissionType.PlayedGachaCount => profile.GachaPlayCount,
            SevenDaysMissionType.UsedAddResourceItemNum =>
                OfResource(goal.Value2, profile.UsedAddRiceItemNum, profile.UsedAddIronItemNum, profile.UsedAddManaItemNum),
            SevenDaysMissionType.UsedBoostResourceItemNum =>
                OfResource(goal.Value2, profile.UsedBoostRiceItemNum, profile.UsedBoostIronItemNum, profile.UsedBoostManaItemNum),
            SevenDaysMissionType.UsedBattleItemNum => profile.UsedBattleItemNum,
            SevenDaysMissionType.S1QuestCleared => HasCleared(goal.Value),
            SevenDaysMissionType.BuildingNumUpTo => CountBuildings(goal.Value2, goal.Value3),
            SevenDaysMissionType.RarityUpCharaCount => profile.CharaRarityUpCount,
            SevenDaysMissionType.TakenDailyMissionRewardCount => profile.TakeDailyMissionRewardCount,
            SevenDaysMissionType.SpecifiedResearchFinished => HasResearched(goal.Value),
            SevenDaysMissionType.IsSentAglobalMessage => profile.SendGlobalMessageCount,
            SevenDaysMissionType.OwnsSpecifiedLevelCharaNumUpTo => CountCharas(goal.Value2),
            SevenDaysMissionType.AreaStarNumUpTo => player.QuestComp.GetS1QuestAreaTotalAchievementNum(goal.Value2),
            _ => 0,
        };
    }

    static int OfResource(int resource, int rice, int iron, int mana) => resource switch
    {
        (int)ResourceType.Rice => rice,
        (int)ResourceType.Iron => iron,
        (int)ResourceType.Mana => mana,
        MissionGoal.AnyResource => rice + iron + mana,
        _ => 0,
    };

    /// <summary>
    /// The story counts as one rising number: with S1QuestId at 12, quest 10 is cleared and 13 is
    /// not. The answer is 1 or 0, so it can be read as a progress value like the counters.
    /// </summary>
    int HasCleared(int questId) => player.BaseComp.S1QuestId >= questId ? 1 : 0;
    int HasResearched(int researchId) => player.IsDoneResearch(researchId) ? 1 : 0;
    int CountCharas(int level) => player.CharaComp.CharaList.Count(chara => chara.Level >= level);

    /// <summary>
    /// A building being upgraded to level 5 counts as level 4 until its start time is cleared, even
    /// if the waiting time is over.
    /// </summary>
    int CountBuildings(int masterId, int level) => player.CityComp.BuildingList.Count(b =>
        b.Category == BuildingCategoryType.Building && b.MasterId == masterId && CityComponent.GetReportedLevel(b) >= level);
}
