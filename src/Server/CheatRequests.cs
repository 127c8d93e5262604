/*
 * Turns a cheat code and its numbers into a direct change of the player's state. Cheat first
 * limits the numbers to the range of a non-negative int, then each case reads them in its own way,
 * often the first as an id and the second as an amount or level. Ids looked up in the tables pass
 * through Existing, which refuses the request before that case changes anything. The reply only
 * repeats the type.
 */
using Game.Players;
using Game.Utility;
using Msg;

namespace Game.Server;

/// <summary>What developers grant themselves on a server that was started for them.</summary>
static class CheatRequests
{
    public static SendCheatCodeReply Cheat(SendCheatCodeCmd cmd, PlayerState player)
    {
        int first = Number(cmd.Param1), second = Number(cmd.Param2), third = Number(cmd.Param3);
        switch (cmd.Type)
        {
            case CheatCodeType.AddGem: player.Give(ObjType.FreeGem, first); break;
            case CheatCodeType.AddResource: player.Give(((ResourceType)first).ToObjType(), second); break;
            // Parameters left at 0 still give rarity 1 and level 1; only the rank may stay 0.
            case CheatCodeType.SetChara: player.Chara.CharaList.Put(new() { MasterId = Existing(player.Tables.Core.CharacterTable.Find(first)?.Id), Rarity = Math.Max(1, second), Level = Math.Max(1, third), CharaRank = Number(cmd.Param4) }); break;
            // Here the first number picks the kind, the second is the id and the third the amount.
            case CheatCodeType.AddItem: AddItem(player, (AddObjType)first, second, third); break;
            // Give takes the amount before the id, the reverse of the parameters' order.
            case CheatCodeType.AddEquipment: player.Give(ObjType.Equipment, Math.Max(1, second), Existing(player.Tables.Core.EquipmentTable.Find(first)?.Id)); break;
            case CheatCodeType.SetS1OpenedQuest: player.Base.S1QuestId = Existing(player.Tables.Core.NormalAreaQuest.Find(first)?.Id); break;
            case CheatCodeType.AddQuestStamina: player.Quest.ChangeQuestStamina(first); break;
            // The level is reached through experience: Exp gets the total that the table holds for
            // it.
            case CheatCodeType.SetPlayerLevel: player.Base.Exp = Existing(player.Tables.Core.UserLevel.Find(first)?.AccumulateExp); break;
            case CheatCodeType.SetTrophy: player.Base.Trophy = first; break;
            // The request names only the research; its group comes from the table.
            case CheatCodeType.SetResearch: player.ResearchList.Put(new() { GroupId = Existing(player.Tables.Core.BuildingAcademySetting.Find(first)?.GroupId), ResearchId = first }); break;
            case CheatCodeType.SetBuildingLevel:
                // The building must already be in the player's city, since none is made here.
                var building = player.City.GetBuilding(first) ?? throw new Refusal(Result.BuildingNotExist);
                (building.Level, building.ActionStartTime) = (Math.Max(1, second), 0);
                break;
            case CheatCodeType.SetDailyDungeon: player.Quest.DungeonRecordList.Put(new() { QuestType = QuestType.DailyDungeon, QuestId = Existing(player.Tables.Core.DailyDungeonStage.Find(first)?.Id), ClearCount = second }); break;
            // Value is taken as sent, without the limits of Number.
            case CheatCodeType.SetQuestAchievement: player.Quest.QuestAchievementList.Put(new() { QuestAreaKey = first, Value = cmd.Param2 }); break;
            // The seven days begin so many days ago.
            case CheatCodeType.SetStartOnDay: player.Base.StartOnTime = player.Clock.Now - Math.Max(0, first - 1) * DateTimeEx.OneDayMilliseconds; break;
            case CheatCodeType.SetWallLevel: CityRequests.MoveWall(player, Existing(player.Tables.Core.WallSetting.Find(first)?.Level)); break;
            case CheatCodeType.SetGardenMissionCurrentChapter: player.Base.GardenMissionChapter = Existing(player.Tables.Core.GardenChapter.Find(first)?.Id); break;
            case CheatCodeType.SetDailyMissionFinishedWithOneMissionId:
                var mission = player.Tables.Core.DailyMission.Find(first) ?? throw new Refusal(Result.InvalidRequest);
                // Progress is counted by type, not by mission. Adding the mission's whole Value at
                // once reaches its goal even from nothing.
                player.Mission.CountDailyMission((DailyMissionType)mission.Type, mission.Value);
                break;
            // An unknown code is refused, so that the developer does not take it for done.
            default: throw new Refusal(Result.FunctionNotSupported);
        }
        return new() { Type = cmd.Type };
    }

    /// <summary>
    /// The kind is settled before Give is called, so a refused one gives nothing.
    /// </summary>
    static void AddItem(PlayerState player, AddObjType kind, int id, int num) => player.Give(kind switch
    {
        AddObjType.Material => ObjType.Material,
        AddObjType.GeneralItem => ObjType.GeneralItem,
        AddObjType.BattleItem => ObjType.BattleItem,
        _ => throw new Refusal(Result.InvalidRequest),
    }, num, id);

    /// <summary>
    /// Clamping before the cast keeps large numbers from wrapping round: -5 becomes 0, and
    /// 3,000,000,000 becomes 2,147,483,647.
    /// </summary>
    static int Number(long parameter) => (int)Math.Clamp(parameter, 0, int.MaxValue);

    /// <summary>What the tables do not hold would break the player's game.</summary>
    static int Existing(int? found) => found ?? throw new Refusal(Result.InvalidRequest);
}
