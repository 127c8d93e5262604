using Game.Master.Core;
using Game.Players;
using Game.Utility;
using Msg;

namespace Game.Server;

/// <summary>
/// What developers grant themselves on a server that was started for them. An id that the tables do not hold is refused, and a number is
/// brought into its range: no cheat leaves a player whose game cannot show him.
/// </summary>
sealed class CheatRequests : IFeature
{
    const int MaxAmount = 1_000_000_000, MaxNewRecords = 100;

    public static void Register(Requests requests, World world)
    {
        if (world.AllowsCheats) requests.On<SendCheatCodeCmd, SendCheatCodeReply>(Cheat);
    }

    public static SendCheatCodeReply Cheat(SendCheatCodeCmd cmd, PlayerState player)
    {
        var tables = player.Tables.Core;
        int first = Amount(cmd.Param1), second = Amount(cmd.Param2), third = Amount(cmd.Param3), fourth = Amount(cmd.Param4);
        switch (cmd.Type)
        {
            case CheatCodeType.AddGem: player.Give(ObjType.FreeGem, first); break;
            case CheatCodeType.AddResource: AddResource(player, (ResourceType)first, num: second); break;
            case CheatCodeType.AddItem: AddItem(player, (AddObjType)first, id: second, num: third); break;
            case CheatCodeType.AddEquipment: AddEquipment(player, Known(tables.EquipmentTable.Find(first)), num: second); break;
            case CheatCodeType.AddQuestStamina: player.QuestComp.ChangeQuestStamina(first); break;
            case CheatCodeType.AddJunkMails: AddMails(player, num: first); break;
            case CheatCodeType.SetChara: SetChara(player, Known(tables.CharacterTable.Find(first)), stars: second, level: third, rank: fourth); break;
            case CheatCodeType.SetPlayerLevel: player.BaseComp.Exp = Known(tables.UserLevel.Find(first)).AccumulateExp; break;
            case CheatCodeType.SetTrophy: player.BaseComp.Trophy = first; break;
            case CheatCodeType.SetS1OpenedQuest: player.BaseComp.S1QuestId = Known(tables.NormalAreaQuest.Find(first)).Id; break;
            case CheatCodeType.SetQuestAchievement: SetStars(player, Known(tables.NormalArea.Find(first)), stars: cmd.Param2); break;
            case CheatCodeType.SetDailyDungeon: SetClears(player, Known(tables.DailyDungeonStage.Find(first)), num: second); break;
            case CheatCodeType.SetResearch: SetResearch(player, Known(tables.BuildingAcademySetting.Find(first))); break;
            case CheatCodeType.SetBuildingLevel: SetBuildingLevel(player, buildingId: first, level: second); break;
            case CheatCodeType.SetWallLevel: CityRequests.MoveWall(player, Known(tables.WallSetting.Find(first)).Level); break;
            case CheatCodeType.SetStartOnDay: SetDayOfFirstWeek(player, day: first); break;
            case CheatCodeType.SetGardenMissionCurrentChapter: player.BaseComp.GardenMissionChapter = Known(tables.GardenChapter.Find(first)).Id; break;
            case CheatCodeType.SetDailyMissionFinishedWithOneMissionId: Fulfil(player, Known(tables.DailyMission.Find(first))); break;
            case CheatCodeType.SetGardenMissionFinishedWithOneMissionId: TickOff(player, Known(tables.GardenMission.Find(first))); break;
            case CheatCodeType.SetSevenDaysMissionFinishedByMissionDay: TickOff(player, mission => mission.Days == first); break;
            case CheatCodeType.SetSevenDaysMissionsFinished: TickOff(player, _ => true); break;
            default: throw new Refusal(Result.FunctionNotSupported);
        }
        return new() { Type = cmd.Type };
    }

    static int Amount(long parameter) => (int)Math.Clamp(parameter, 0, MaxAmount);
    static T Known<T>(T? record) where T : class => record ?? throw new Refusal(Result.InvalidRequest);

    static void AddResource(PlayerState player, ResourceType resource, int num)
    {
        if (resource is not (ResourceType.Rice or ResourceType.Iron or ResourceType.Mana)) throw new Refusal(Result.InvalidRequest);
        player.Give(resource.ToObjType(), num);
    }

    static void AddItem(PlayerState player, AddObjType kind, int id, int num)
    {
        var tables = player.Tables.Core;
        var type = kind switch
        {
            AddObjType.Material when tables.ItemMaterial.Find(id) != null => ObjType.Material,
            AddObjType.GeneralItem when tables.General.Find(id) != null => ObjType.GeneralItem,
            AddObjType.BattleItem when tables.ItemSetting.Find(id) != null => ObjType.BattleItem,
            _ => throw new Refusal(Result.InvalidRequest),
        };
        player.Give(type, num, id);
    }

    static void AddEquipment(PlayerState player, EquipmentTableRecord kind, int num) =>
        player.Give(ObjType.Equipment, Math.Clamp(num, 1, MaxNewRecords), kind.Id);

    /// <summary>Fills the mail box, as far as it may be filled.</summary>
    static void AddMails(PlayerState player, int num)
    {
        var mails = player.OpDataComp.MailListEx;
        int lastId = mails.LastOrDefault()?.Id ?? 0;
        int added = Math.Min(num, player.SystemConst.MaxMailNumPerGroup - mails.Count());
        long expiry = player.CurrentServerTime + player.SystemConst.RemoveReceivedMailsAfterNDays * DateTimeEx.OneDayMilliseconds;
        for (int id = lastId + 1; id <= lastId + added; id++)
            mails.Put(new() { Id = id, SendTime = player.CurrentServerTime, ExpiredTime = expiry, Subject = $"Junk {id}", Message = "Only a test." });
    }

    static void SetChara(PlayerState player, CharacterTableRecord kind, int stars, int level, int rank)
    {
        var growth = player.Tables.Chara;
        var hero = player.CharaComp.GetChara(kind.Id) ?? new() { MasterId = kind.Id };
        hero.Rarity = Math.Clamp(stars, 1, growth.MaxRarity);
        hero.CharaRank = Math.Min(rank, growth.MaxRank);
        hero.Level = Math.Clamp(level, 1, growth.GetCharaMaxLevel(hero.Rarity, hero.CharaRank));
        player.CharaComp.CharaList.Put(hero);
    }

    /// <param name="stars">Three bits for each stage.</param>
    static void SetStars(PlayerState player, NormalAreaRecord area, long stars) =>
        player.QuestComp.QuestAchievementList.Put(new() { QuestAreaKey = area.Id, Value = Math.Max(0, stars) });

    static void SetClears(PlayerState player, DailyDungeonStageRecord stage, int num) =>
        player.QuestComp.DungeonRecordList.Put(new() { QuestType = stage.QuestType, QuestId = stage.Id, ClearCount = num });

    static void SetResearch(PlayerState player, BuildingAcademySettingRecord research) =>
        player.ResearchList.Put(new() { GroupId = research.GroupId, ResearchId = research.Id });

    static void SetBuildingLevel(PlayerState player, int buildingId, int level)
    {
        if (player.CityComp.GetBuilding(buildingId) is not { Category: BuildingCategoryType.Building } building) throw new Refusal(Result.BuildingNotExist);
        building.Level = Known(player.Tables.City.GetUpgradeInfo(building.MasterId, level)).Level;
        building.ActionStartTime = 0;
        player.BaseComp.ManaMaxNum = player.CityComp.GetManaCapacity();
    }

    static void SetDayOfFirstWeek(PlayerState player, int day) =>
        player.BaseComp.StartOnTime = Math.Max(0, player.CurrentServerTime - Math.Max(0, day - 1) * DateTimeEx.OneDayMilliseconds);

    /// <summary>Its points can be taken afterwards.</summary>
    static void Fulfil(PlayerState player, Master.Core.DailyMissionRecord mission) =>
        player.MissionComp.CountDailyMission((DailyMissionType)mission.Type, mission.Value);

    /// <summary>It counts as done and rewarded, so that what waits for it opens.</summary>
    static void TickOff(PlayerState player, Master.Core.GardenMissionRecord mission) =>
        player.MissionComp.GardenMissionList.Put(new() { MissionId = mission.Id, ArrivedNum = mission.RequestNum, IsGetReward = 1 });

    static void TickOff(PlayerState player, Func<WeekMissionRecord, bool> which)
    {
        foreach (var mission in player.Tables.Core.WeekMission.Records.Values.Where(which)) player.MissionComp.SevenDaysMissionTakenRecordList.Add(mission.Id);
    }
}
