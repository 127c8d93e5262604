using System.Numerics;
using Game.Master.Core;
using Game.Utility;
using Msg;

namespace Game.Players;

/// <summary>The three stars of a story quest.</summary>
public readonly record struct QuestAchievementResult(bool Achieved1, bool Achieved2, bool Achieved3)
{
    public bool[] All => [Achieved1, Achieved2, Achieved3];

    /// <summary>One bit for each star, the first one's lowest.</summary>
    public int Bits => (Achieved1 ? 0b001 : 0) | (Achieved2 ? 0b010 : 0) | (Achieved3 ? 0b100 : 0);
}

public enum DungeonState { Expired, Ended, Running, WaitingForStart }

/// <summary>The player's progress: in the story, in the daily dungeons, and in experience and stamina.</summary>
public sealed class QuestComponent(PlayerState player)
{
    const int MaxStageNumInArea = 21, StarsOfStage = 3;
    const long Expiry = 2 * DateTimeEx.OneDayMilliseconds;

    public Records<QuestAchievement> QuestAchievementList { get; } =
        player.Hold(s => s.QuestAchievementList, c => c.Achievements, area => area.QuestAreaKey);
    public Records<DungeonRecord> DungeonRecordList { get; } =
        player.Hold(s => s.DungeonRecordList, c => c.DungeonRecords, r => Key(r.QuestType, r.QuestId));
    public Records<DungeonInfo> DungeonInfoList { get; } = player.Publish(s => s.DungeonInfoList, info => Key(info.QuestType, info.AreaId));

    static long Key(QuestType type, int id) => (long)type << 32 | (uint)id;

    public int Level => GetPlayerLevel(player.BaseComp.Exp);
    public UserLevelRecord? CurrentLevelRecord => GetLevelRecord(player.BaseComp.Exp);

    public int GetPlayerLevel(int exp) => GetLevelRecord(exp)?.Level ?? 1;

    public UserLevelRecord? GetLevelRecord(int exp) =>
        player.Tables.Core.UserLevel.Records.Values.TakeWhile(level => level.AccumulateExp <= exp).LastOrDefault();

    /// <summary>The general item that wins a quest without a battle, and how many of it the player has.</summary>
    public int PassId => player.Tables.Core.General.Records.Values.First(item => item.Type == (int)GeneralItemType.QuestPassToken).Id;
    public int PassNum => player.ItemComp.GetItemNum(ObjType.GeneralItem, PassId);

    public int MaxQuestStamina => player.SystemConst.MaxQuestStamina;
    /// <summary>The stamina at this moment, and when its last point was regained.</summary>
    public int QuestStamina => GetQuestStamina().Num;
    public long QuestStaminaUpdateTime => GetQuestStamina().UpdateTime;

    /// <summary>Stamina grows by itself up to a limit. Stamina above the limit stays, but does not grow.</summary>
    (int Num, long UpdateTime) GetQuestStamina()
    {
        int num = player.BaseComp.QuestStamina;
        long since = player.BaseComp.QuestStaminaUpdateTime;
        long interval = player.SystemConst.QuestStaminaRecoveryTime * 1000L;
        if (num >= MaxQuestStamina || interval <= 0 || since >= player.CurrentServerTime) return (num, since);
        long regained = Math.Min((player.CurrentServerTime - since) / interval, MaxQuestStamina - num);
        return (num + (int)regained, since + regained * interval);
    }

    /// <summary>Returns the stamina that food gives if it is eaten now; null if it has an unknown effect.</summary>
    public int? GetStaminaFrom(GeneralRecord food, int num = 1)
    {
        int room = MaxQuestStamina - QuestStamina;
        int amount = (int)Math.Min((long)food.EffectParam1 * num, int.MaxValue);
        return (RecoverItemEffectType)food.EffectType switch
        {
            RecoverItemEffectType.Quest or RecoverItemEffectType.QUest_Over => amount,
            RecoverItemEffectType.Quest_Full => room,
            RecoverItemEffectType.Quest_No_Over => Math.Min(amount, room),
            _ => null,
        };
    }

    /// <summary>Adds stamina, or takes some away.</summary>
    public void ChangeQuestStamina(int by)
    {
        var (num, since) = GetQuestStamina();
        player.BaseComp.QuestStamina = (int)Math.Min((long)num + by, int.MaxValue);
        // When the stamina falls below the limit, the wait for the next point begins now.
        player.BaseComp.QuestStaminaUpdateTime = num >= MaxQuestStamina ? player.CurrentServerTime : since;
    }

    public QuestAchievementResult GetS1QuestAchievementResult(int areaId, int stageId)
    {
        if (stageId is < 1 or > MaxStageNumInArea) return default;
        long stars = GetStars(areaId) >> GetFirstBit(stageId);
        return new((stars & 1) != 0, (stars & 2) != 0, (stars & 4) != 0);
    }

    /// <summary>Adds the newly won stars of a stage to its earlier ones.</summary>
    public void AddS1QuestAchievement(int areaId, int stageId, QuestAchievementResult earned)
    {
        if (stageId is < 1 or > MaxStageNumInArea) throw new ArgumentOutOfRangeException(nameof(stageId), stageId, $"Area {areaId} has no such stage.");
        QuestAchievementList.Put(new() { QuestAreaKey = AreaKey(areaId), Value = GetStars(areaId) | ((long)earned.Bits << GetFirstBit(stageId)) });
    }

    public int GetS1QuestAreaTotalAchievementNum(int areaId) => BitOperations.PopCount((ulong)Math.Max(0, GetStars(areaId)));

    /// <summary>All stars of an area are stored in one number, three bits for each stage.</summary>
    long GetStars(int areaId) => QuestAchievementList[AreaKey(areaId)]?.Value ?? 0;
    static int GetFirstBit(int stageId) => (stageId - 1) * StarsOfStage;
    /// <summary>The protocol stores the stars under the lower 24 bits of the area's id.</summary>
    static int AreaKey(int areaId) => areaId & 0xFFFFFF;

    public DungeonRecord? GetDailyDungeonRecord(int questId) => DungeonRecordList[Key(QuestType.DailyDungeon, questId)];
    public DungeonInfo? GetDailyDungeonInfo(int areaId) => DungeonInfoList[Key(QuestType.DailyDungeon, areaId)];

    /// <summary>Whether a dungeon may be played now: Ok, or the code that says why not.</summary>
    public Result CheckSchedule(int areaId) => GetDailyDungeonInfo(areaId) is not { } schedule ? Result.InvalidRequest : GetState(schedule) switch
    {
        DungeonState.Running => Result.Ok,
        DungeonState.WaitingForStart => Result.EventIsNotStarted,
        DungeonState.Ended => Result.EventIsEnded,
        _ => Result.InvalidRequest,
    };

    public DungeonState GetState(DungeonInfo schedule)
    {
        long now = player.CurrentServerTime;
        if (now >= schedule.EndTime + Expiry) return DungeonState.Expired;
        if (now >= schedule.EndTime) return DungeonState.Ended;
        return now < schedule.StartTime ? DungeonState.WaitingForStart : DungeonState.Running;
    }
}
