/*
 * Changes a player's state directly on a developer's command. Cheat turns the numeric parameters
 * into bounded integers, then a switch on the command's type picks one change. Ids that name a
 * table record mostly go through Known, which throws a Refusal while the arguments are still being
 * evaluated, so nothing has changed when it refuses. The small methods below check what remains
 * and write to the components of PlayerState. The Member is needed where a cheat sends letters or
 * touches the hidden data.
 */
using Game.Master.Core;
using Game.Players;
using Game.Utility;
using Msg;

namespace Game.Server;

/// <summary>
/// Cheats for developers, on a server that was started with them. Ids that are not in the tables are refused, and numbers are limited to their range,
/// so that no cheat creates a player that the game cannot show.
/// </summary>
sealed class CheatRequests : IFeature
{
    /// <summary>
    /// MaxAmount fits in an int, so a clamped parameter can be cast without overflow. MaxNewRecords
    /// is far lower and limits pieces of equipment.
    /// </summary>
    const int MaxAmount = 1_000_000_000, MaxNewRecords = 100;

    public static void Register(Requests requests, World world)
    {
        // Without the world's permission the handler is not registered here at all, so Cheat
        // itself does not check it again.
        if (world.AllowsCheats) requests.On<SendCheatCodeCmd, SendCheatCodeReply>(Cheat);
    }

    public static SendCheatCodeReply Cheat(SendCheatCodeCmd cmd, Member me)
    {
        var player = me.State;
        var tables = player.Tables.Core;
        // The meaning of each parameter depends on the type, so all are only bounded here: -5
        // becomes 0 and 3,000,000,000 becomes 1,000,000,000. Casts to enums in the cases below
        // check nothing; the called methods must do that.
        int first = Amount(cmd.Param1), second = Amount(cmd.Param2), third = Amount(cmd.Param3), fourth = Amount(cmd.Param4);
        switch (cmd.Type)
        {
            case CheatCodeType.AddGem: player.Give(ObjType.FreeGem, first); break;
            case CheatCodeType.AddResource: AddResource(player, (ResourceType)first, num: second); break;
            case CheatCodeType.AddItem: AddItem(player, (AddObjType)first, id: second, num: third); break;
            case CheatCodeType.AddEquipment: AddEquipment(player, Known(tables.EquipmentTable.Find(first)), num: second); break;
            case CheatCodeType.AddQuestStamina: player.QuestComp.ChangeQuestStamina(first); break;
            case CheatCodeType.AddJunkMails: AddMails(me, num: first, new() { Type = (ObjType)second, Id = third, Num = fourth }); break;
            case CheatCodeType.SetChara:
                SetChara(player, Known(tables.CharacterTable.Find(first)), stars: second, level: third, rank: fourth, shards: Amount(cmd.Param5));
                break;
            // Only the experience is written: the total at which the level is reached.
            case CheatCodeType.SetPlayerLevel: player.BaseComp.Exp = Known(tables.UserLevel.Find(first)).AccumulateExp; break;
            case CheatCodeType.SetTrophy: player.BaseComp.Trophy = first; break;
            case CheatCodeType.SetPvpRankRewardEnabled: me.Hidden.HasDuelledThisWeek = true; break;
            case CheatCodeType.SetS1OpenedQuest: player.BaseComp.S1QuestId = Known(tables.NormalAreaQuest.Find(first)).Id; break;
            // The stars are passed as the raw long because they are bits and not an amount. Ten
            // stages with all three bits set are 1,073,741,823, which Amount would already cut
            // down to MaxAmount and so turn into other stars.
            case CheatCodeType.SetQuestAchievement: SetStars(player, Known(tables.NormalArea.Find(first)), stars: cmd.Param2); break;
            case CheatCodeType.SetDailyDungeon: SetClears(player, Known(tables.DailyDungeonStage.Find(first)), num: second); break;
            case CheatCodeType.SetResearch: SetResearch(player, Known(tables.BuildingAcademySetting.Find(first))); break;
            case CheatCodeType.SetBuildingLevel: SetBuildingLevel(player, buildingId: first, level: second); break;
            case CheatCodeType.SetWallLevel: CityLayout.MoveWall(player, Known(tables.WallSetting.Find(first)).Level); break;
            case CheatCodeType.SetStartOnDay: SetDayOfFirstWeek(player, day: first); break;
            case CheatCodeType.SetGardenMissionCurrentChapter: player.BaseComp.GardenMissionChapter = Known(tables.GardenChapter.Find(first)).Id; break;
            case CheatCodeType.SetDailyMissionFinishedWithOneMissionId: Complete(player, Known(tables.DailyMission.Find(first))); break;
            case CheatCodeType.SetGardenMissionFinishedWithOneMissionId: CompleteMission(player, Known(tables.GardenMission.Find(first))); break;
            case CheatCodeType.SetSevenDaysMissionFinishedByMissionDay: CompleteMission(player, mission => mission.Days == first); break;
            case CheatCodeType.SetSevenDaysMissionsFinished: CompleteMission(player, _ => true); break;
            default: throw new Refusal(Result.FunctionNotSupported);
        }
        return new() { Type = cmd.Type };
    }

    static int Amount(long parameter) => (int)Math.Clamp(parameter, 0, MaxAmount);
    /// <summary>
    /// Lets a lookup be used inside an argument or assignment: a missing record ends the request
    /// before the change is made.
    /// </summary>
    static T Known<T>(T? record) where T : class => record ?? throw new Refusal(Result.InvalidRequest);

    static void AddResource(PlayerState player, ResourceType resource, int num)
    {
        if (resource is not (ResourceType.Rice or ResourceType.Iron or ResourceType.Mana)) throw new Refusal(Result.InvalidRequest);
        player.Give(resource.ToObjType(), num);
    }

    static void AddItem(PlayerState player, AddObjType kind, int id, int num)
    {
        // The kind is an offset from Material, so 0 is Material itself. An offset can land on a
        // type that is no item, which IsItem then refuses.
        var type = ObjType.Material + (int)kind;
        if (!IsItem(player, type, id)) throw new Refusal(Result.InvalidRequest);
        player.Give(type, num, id);
    }

    /// <summary>
    /// Each item type has its own table, so an id is valid only together with its type. Types
    /// without an arm count as unknown.
    /// </summary>
    static bool IsItem(PlayerState player, ObjType type, int id) => type switch
    {
        ObjType.Material => player.Tables.Core.ItemMaterial.Find(id) != null,
        ObjType.GeneralItem => player.Tables.Core.General.Find(id) != null,
        ObjType.BattleItem => player.Tables.Core.ItemSetting.Find(id) != null,
        _ => false,
    };

    /// <summary>
    /// Gives at least one piece and at most MaxNewRecords: 0 becomes 1, and 500 becomes 100.
    /// </summary>
    static void AddEquipment(PlayerState player, EquipmentTableRecord kind, int num) =>
        player.Give(ObjType.Equipment, Math.Clamp(num, 1, MaxNewRecords), kind.Id);

    /// <summary>Adds letters, up to the limit of the mail box.</summary>
    /// <param name="gift">The gift in each letter; none if it has no type.</param>
    static void AddMails(Member me, int num, ObjData gift)
    {
        var player = me.State;
        var tables = player.Tables.Core;
        // Finds the highest number for the gift's type, and refuses unknown gifts before any
        // letter is sent. For a hero the number means stars, hence the limit of MaxRarity. A hero
        // or equipment with an unknown id fails its own arm, is no item either, and so reaches the
        // refusal.
        int most = gift.Type switch
        {
            ObjType.Unknown or ObjType.FreeGem or ObjType.Rice or ObjType.Iron or ObjType.Mana or ObjType.Exp => MaxAmount,
            ObjType.Chara when tables.CharacterTable.Find(gift.Id) != null => player.Tables.Chara.MaxRarity,
            ObjType.Equipment when tables.EquipmentTable.Find(gift.Id) != null => MaxNewRecords,
            _ when IsItem(player, gift.Type, gift.Id) => MaxAmount,
            _ => throw new Refusal(Result.InvalidRequest),
        };
        gift.Num = Math.Clamp(gift.Num, 1, most);
        var mails = player.OpDataComp.MailListEx;
        // With room for 100 letters and 98 in the box, at most 2 are added. In a full box the
        // result is zero or less and the loop does not run.
        int added = Math.Min(num, player.SystemConst.MaxMailNumPerGroup - mails.Count());
        for (int i = 0; i < added; i++) me.SendLetter("Junk {0}", "Only a test.", [gift], mails.NextId);
    }

    /// <summary>
    /// Changes the hero if the player has it, or else starts a new one. Stars and rank must be set
    /// before the level, because the highest level depends on both.
    /// </summary>
    static void SetChara(PlayerState player, CharacterTableRecord kind, int stars, int level, int rank, int shards)
    {
        var growth = player.Tables.Chara;
        var hero = player.CharaComp.GetChara(kind.Id) ?? new() { MasterId = kind.Id };
        hero.Rarity = Math.Clamp(stars, 1, growth.MaxRarity);
        hero.CharaRank = Math.Min(rank, growth.MaxRank);
        hero.Level = Math.Clamp(level, 1, growth.GetCharaMaxLevel(hero.Rarity, hero.CharaRank));
        // Zero, which is also what a negative parameter becomes, keeps the present shards.
        if (shards > 0) hero.ShardNum = shards;
        player.CharaComp.CharaList.Put(hero);
    }

    /// <param name="stars">Three bits for each stage.</param>
    static void SetStars(PlayerState player, NormalAreaRecord area, long stars) =>
        player.QuestComp.QuestAchievementList.Put(new() { QuestAreaKey = area.Id, Value = Math.Max(0, stars) });

    /// <summary>
    /// The number is the stage's whole count of clears, not an addition to it.
    /// </summary>
    static void SetClears(PlayerState player, DailyDungeonStageRecord stage, int num) =>
        player.QuestComp.DungeonRecordList.Put(new() { QuestType = stage.QuestType, QuestId = stage.Id, ClearCount = num });

    static void SetResearch(PlayerState player, BuildingAcademySettingRecord research) =>
        player.ResearchList.Put(new() { GroupId = research.GroupId, ResearchId = research.Id });

    static void SetBuildingLevel(PlayerState player, int buildingId, int level)
    {
        // The pattern also fails on null, so a missing building and one of another category get
        // the same refusal.
        if (player.CityComp.GetBuilding(buildingId) is not { Category: BuildingCategoryType.Building } building) throw new Refusal(Result.BuildingNotExist);
        // The level is looked up for this kind of building first, so a level that it does not have
        // leaves the building unchanged.
        building.Level = Known(player.Tables.City.GetUpgradeInfo(building.MasterId, level)).Level;
        building.ActionStartTime = 0;
        // The mana limit is stored with the player but derived from the buildings, so it must be
        // calculated again after the level has changed.
        player.BaseComp.ManaMaxNum = player.CityComp.GetManaCapacity();
    }

    /// <summary>
    /// Day 1 starts now and day 3 started two days ago; day 0 counts as day 1. The newcomers'
    /// banner in GachaSchedule runs from the same time, so this cheat moves it too.
    /// </summary>
    static void SetDayOfFirstWeek(PlayerState player, int day) =>
        player.BaseComp.StartOnTime = Math.Max(0, player.CurrentServerTime - Math.Max(0, day - 1) * DateTimeEx.OneDayMilliseconds);

    /// <summary>Completes a mission, so that its points can be taken.</summary>
    static void Complete(PlayerState player, Master.Core.DailyMissionRecord mission) =>
        player.MissionComp.CountDailyMission((DailyMissionType)mission.Type, mission.Value);

    /// <summary>Marks a mission as done and rewarded, so that the missions after it open.</summary>
    static void CompleteMission(PlayerState player, Master.Core.GardenMissionRecord mission) =>
        player.MissionComp.GardenMissionList.Put(new() { MissionId = mission.Id, ArrivedNum = mission.RequestNum, IsGetReward = 1 });

    /// <summary>
    /// Marks the chosen missions as taken without giving their rewards. The flag for the week's
    /// last reward is separate and stays as it is.
    /// </summary>
    static void CompleteMission(PlayerState player, Func<WeekMissionRecord, bool> which)
    {
        foreach (var mission in player.Tables.Core.WeekMission.Records.Values.Where(which)) player.MissionComp.SevenDaysMissionTakenRecordList.Add(mission.Id);
    }
}
