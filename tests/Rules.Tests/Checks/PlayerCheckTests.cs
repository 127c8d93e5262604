/*
 * Fixes the result codes of requests about the arena, decks, equipment, names, icons and missions.
 * Rows that need another state than the settled player's change it first, and Cases.Check then
 * compares the result and makes sure that the check left the state alone. Commands used by several
 * rows are static fields, and variants are made from copies or by the Deck helper. The prices in
 * the rows are worked out by hand from the test tables, so both have to change together.
 */
using Game.Players;
using Game.Tests.Players;
using Msg;

namespace Game.Tests.Checks;

public class PlayerCheckTests
{
    static readonly StartPvpBattleCmd duel = new() { DeckId = 1 };
    /// <summary>
    /// The braces add to the repeated field and don't replace it, since protobuf gives such a field
    /// no setter. A copy made with new SetDeckCmd(deck) therefore keeps this update of deck 2 and
    /// puts its own after it.
    /// </summary>
    static readonly SetDeckCmd deck = new() { UpdateDeckList = { new DeckData { Id = 2, Chara2 = 10002, Item1 = 1 } } };
    /// <summary>
    /// Equipment 2 is used up to raise equipment 1, so it must exist, be of the same colour, and be
    /// neither worn nor protected.
    /// </summary>
    static readonly LevelUpEquipmentCmd forge = new() { Id = 1, UsedEquipmentIds = { 2 } };

    static readonly GetDailyMissionPointCmd harvest = new() { MissionType = DailyMissionType.CollectRiceTimes };

    static SetDeckCmd Deck(DeckData decks) => new() { UpdateDeckList = { decks } };
    /// <summary>
    /// Both flags are needed before a new name costs gems. A row that sets only the first one, by
    /// writing Flags directly, still renames with no gems at all.
    /// </summary>
    static void RenamedOnce(PlayerState p)
    {
        p.BaseComp.SetFlag(PlayerFlagsType.IsFreeChangeNameUsed);
        p.BaseComp.SetFlag(PlayerFlagsType.IsTutorialFinished);
    }

    /// <summary>
    /// New arena targets cost 125 and 150 for each of three levels, 575 in all, so 574 fails. A
    /// deck request is judged by the decks as they would be afterwards: deck 2 is empty and can't
    /// defend, but passes when the same request puts a hero into it. In the row that also empties
    /// deck 1, defence and arena move to deck 2, and the request is still refused for a deck
    /// without heroes. Names are compared with regard to case, so "mia" is a change and "Mia" is
    /// not.
    /// </summary>
    public static Cases All => new()
    {
        { Result.Ok, new GetPvpTargetCmd(), p => p.BaseComp.Rice = 0 },
        { Result.Ok, new GetPvpTargetCmd { RollNewTarget = true }, p => p.BaseComp.Rice = 575 }, // 125 and 150 for each of three levels
        { Result.ResourcesNotEnough, new GetPvpTargetCmd { RollNewTarget = true }, p => p.BaseComp.Rice = 574 },
        { Result.Ok, duel },
        { Result.InvalidRequest, new StartPvpBattleCmd { DeckId = 0 } },
        { Result.DeckHasNoAnyChara, new StartPvpBattleCmd { DeckId = 2 } },

        { Result.Ok, deck },
        { Result.InvalidRequest, Deck(new() { Id = 3 }) },
        { Result.CharaNotExists, Deck(new() { Id = 2, Chara1 = 10003 }) },
        { Result.InvalidRequest, Deck(new() { Id = 2, Chara1 = 10002, Chara5 = 10002 }) },
        { Result.InvalidRequest, Deck(new() { Id = 2, Item1 = 1, Item3 = 1 }) },
        { Result.EquipmentNotExists, Deck(new() { Id = 2, Equipment1 = 9 }) },
        { Result.InvalidRequest, Deck(new() { Id = 2, Chara1 = 10002, Equipment2 = 1 }) }, // there is no hero to wear it
        { Result.InvalidRequest, Deck(new() { Id = 2, Chara1 = 10002, Equipment1 = 1 }) }, // a red piece on a purple hero
        { Result.Ok, Deck(new() { Id = 2, Chara1 = 10002, Equipment1 = 3 }), p => p.CharaComp.GetEquipment(3)!.MasterId = 5 },
        { Result.DeckHasNoAnyChara, new SetDeckCmd { QuestDeckId = 2 } },
        { Result.DeckHasNoAnyChara, new SetDeckCmd { PvpDeckId = 2 } },
        { Result.DeckHasNoAnyChara, new SetDeckCmd(deck) { UpdateDeckList = { new DeckData { Id = 1 } }, DefenseDeckId = 2, PvpDeckId = 2 } },
        { Result.YouMustSetAtLeastOneCharaInDefenseDeck, Deck(new() { Id = 1 }) },
        { Result.YouMustSetAtLeastOneCharaInDefenseDeck, new SetDeckCmd { DefenseDeckId = 2 } },
        { Result.Ok, new SetDeckCmd(deck) { DefenseDeckId = 2 } },
        { Result.InvalidRequest, new SetDeckCmd { PvpDeckId = 3 } },

        { Result.Ok, new ExtendDeckCmd { Num = 1 }, p => p.SetGems(50, 0) },
        { Result.GemsNotEnough, new ExtendDeckCmd { Num = 1 }, p => p.SetGems(49, 0) },
        { Result.Ok, new ExtendDeckCmd { Num = 2 }, p => p.SetGems(250, 0), p => p.BaseComp.ExtendDeckNum = 1 }, // 100 and 150
        { Result.GemsNotEnough, new ExtendDeckCmd { Num = 2 }, p => p.SetGems(249, 0), p => p.BaseComp.ExtendDeckNum = 1 },
        { Result.YouCantExtendDeckToTheNumber, new ExtendDeckCmd { Num = 1 }, p => p.BaseComp.ExtendDeckNum = 5 },
        { Result.YouCantExtendDeckToTheNumber, new ExtendDeckCmd { Num = int.MaxValue } },
        { Result.InvalidRequest, new ExtendDeckCmd { Num = -1 } },

        { Result.EquipmentNotExists, new SetEquipmentsProtectedCmd { CheckedList = { 1, 9 } } },
        { Result.Ok, forge },
        { Result.InvalidRequest, new LevelUpEquipmentCmd { Id = 1 } },
        { Result.InvalidRequest, new LevelUpEquipmentCmd { Id = 1, UsedEquipmentIds = { 1 } } },
        { Result.InvalidRequest, new LevelUpEquipmentCmd { Id = 1, UsedEquipmentIds = { 2, 2 } } },
        { Result.EquipmentNotExists, new LevelUpEquipmentCmd { Id = 1, UsedEquipmentIds = { 9 } } },
        { Result.EquipmentIsInUsing, new LevelUpEquipmentCmd { Id = 1, UsedEquipmentIds = { 3 } } },
        { Result.EquipmentIsSetProtected, forge, p => p.CharaComp.GetEquipment(2)!.Protected = 1 },
        { Result.InvalidRequest, forge, p => p.CharaComp.EquipmentList.Put(new() { Id = 2, MasterId = 2 }) }, // of another colour
        { Result.EquipmentIsInMaxLevel, forge, p => p.CharaComp.EquipmentList.Put(new() { Id = 1, MasterId = 1, Exp = 1_000_000 }) },
        { Result.ResourcesNotEnough, forge, p => p.BaseComp.Rice = 0 },

        { Result.Ok, new ChangeNameCmd { Name = "mia" }, p => p.SetGems(0, 0) },
        { Result.InvalidRequest, new ChangeNameCmd { Name = "\u200b\u3164 \u2800\ufe0f" } }, // none of these can be seen
        { Result.NothingChanged, new ChangeNameCmd { Name = "Mia" } },
        { Result.GemsNotEnough, new ChangeNameCmd { Name = "Ida" }, RenamedOnce, p => p.SetGems(19, 30) },
        { Result.Ok, new ChangeNameCmd { Name = "Ida" }, RenamedOnce, p => p.SetGems(20, 30) },
        { Result.Ok, new ChangeNameCmd { Name = "Ida" }, p => p.BaseComp.Flags = 1 << (int)PlayerFlagsType.IsFreeChangeNameUsed, p => p.SetGems(0, 0) },
        { Result.InvalidRequest, new ChangeNameCmd { Name = " \t" } },
        { Result.InvalidRequest, new ChangeNameCmd { Name = new('a', 17) } },
        { Result.InvalidRequest, new ChangeNameCmd { Name = "Two\nlines" } },
        { Result.NothingChanged, new SetIconCmd { CharaMasterId = 10001 } },
        { Result.Ok, new SetIconCmd { CharaMasterId = 10002 } },
        { Result.CharaNotExists, new SetIconCmd { CharaMasterId = 10003 } },
    };

    /// <summary>
    /// CountDailyMission adds progress, whereas UpdateDailyMissionRecordPoint records the points as
    /// collected; that is why harvest is accepted after the first and refused after the second. The
    /// points for collecting rice alone don't reach bonus 1, but those of PveNormalTimes do. Garden
    /// missions open only once the chapter is set to 1, and chapter 2 stays closed then. Setting
    /// StartOnTime to now reopens the seven days, which are over for the settled player. A request
    /// without a mission id asks for the last reward, which has a flag of its own.
    /// </summary>
    public static Cases Missions => new()
    {
        { Result.MissionIsNotFinishedYet, harvest },
        { Result.Ok, harvest, p => p.MissionComp.CountDailyMission(DailyMissionType.CollectRiceTimes, 2) },
        { Result.MissionRewardIsAlreadyTaken, harvest, p => p.MissionComp.UpdateDailyMissionRecordPoint(DailyMissionType.CollectRiceTimes) },
        { Result.MasterDataError, new GetDailyMissionPointCmd { MissionType = (DailyMissionType)99 } },
        { Result.MissionPointIsNotEnoughToGetTheReward, new GetDailyMissionBonusCmd { Id = 1 },
            p => p.MissionComp.UpdateDailyMissionRecordPoint(DailyMissionType.CollectRiceTimes) },
        { Result.Ok, new GetDailyMissionBonusCmd { Id = 1 }, p => p.MissionComp.UpdateDailyMissionRecordPoint(DailyMissionType.PveNormalTimes) },
        { Result.Ok, new GetGardenMissionRewardCmd { MissionId = 102 }, p => p.BaseComp.GardenMissionChapter = 1 }, // the first quest is won
        { Result.MissionNotOpened, new GetGardenMissionRewardCmd { MissionId = 102 } },
        { Result.MissionNotOpened, new GetGardenMissionChapterRewardCmd { ChapterId = 2 }, p => p.BaseComp.GardenMissionChapter = 1 },
        { Result.MissionIsNotFinishedYet, new GetGardenMissionChapterRewardCmd { ChapterId = 1 }, p => p.BaseComp.GardenMissionChapter = 1 },
        { Result.Ok, new GetSevenDaysMissionRewardCmd { MissionId = 12 }, p => p.BaseComp.StartOnTime = p.CurrentServerTime }, // the base has grown
        { Result.MissionNotOpened, new GetSevenDaysMissionRewardCmd { MissionId = 12 } }, // the days are over
        { Result.MissionIsNotFinishedYet, new GetSevenDaysMissionRewardCmd() },
        { Result.MissionRewardIsAlreadyTaken, new GetSevenDaysMissionRewardCmd(), p => p.BaseComp.SetFlag(PlayerFlagsType.IsSevenDaysMissionLastRewardTaken) },
    };

    /// <summary>
    /// Both sets share this method because their rows have the same three values; a new set has to
    /// be public and static and be named here, or its rows won't run.
    /// </summary>
    [Theory, MemberData(nameof(All)), MemberData(nameof(Missions))]
    public void Requests_about_the_arena_decks_equipment_names_and_missions_are_checked(Result expected, ICheckedCmd cmd, Action<PlayerState> given) =>
        Cases.Check(expected, cmd, given);
}
