/*
 * Runs requests to start, continue and quick-pass quests through their checks and compares the
 * Result that comes back. Each row of All holds the expected Result, a request and, where needed,
 * an action that changes the player first; xUnit turns each row into one run, which Cases.Check
 * carries out. The static requests are templates: a row copies one and overrides a field, so the
 * row differs from a passing request only in what it tests. Many rows stand in pairs on both sides
 * of a limit, which pins the limit exactly.
 */
using Game.Players;
using Game.Tests.Players;
using Msg;

namespace Game.Tests.Checks;

public class QuestCheckTests
{
    const int Dungeon = 11, Stage = 1101;
    /// <summary>
    /// A dungeon that ended less than this long ago answers EventIsEnded. At exactly two days it
    /// answers InvalidRequest, as if it had no schedule.
    /// </summary>
    const long TwoDays = 2 * TestPlayer.Day;

    /// <summary>
    /// Rows share this object, so change a copy made with the copy constructor, never the template.
    /// </summary>
    static readonly StartQuestBattleCmd story = new() { QuestId = 202, DeckId = 1 };
    static readonly StartQuestBattleCmd dungeon = new() { QuestType = QuestType.DailyDungeon, QuestId = Stage, DeckId = 1 };
    static readonly QuickPassQuestBattleCmd pass = new() { QuestId = 201, UsingItemId = 41, UsingItemNum = 2 };
    /// <summary>
    /// The quick-pass rows use this number for quest 201 too, so both quests must cost the same
    /// stamina in the test tables.
    /// </summary>
    static readonly int stamina = TestPlayer.Tables.Core.NormalAreaQuest[202].Stamina;

    /// <summary>
    /// Offsets count from the player's server time. The start is inclusive and the end exclusive:
    /// (0, 1) is open now, (-9, 0) has just ended.
    /// </summary>
    static Action<PlayerState> Scheduled(long start, long end) => p =>
        p.QuestComp.DungeonInfoList.Put(new()
        {
            QuestType = QuestType.DailyDungeon, AreaId = Dungeon, StartTime = p.CurrentServerTime + start, EndTime = p.CurrentServerTime + end,
        });

    /// <summary>
    /// A pass of quest 201 needs the three lowest bits; 0b011 is refused. The result can be joined
    /// with a further action by +, and both then run on the same player in that order.
    /// </summary>
    static Action<PlayerState> Starred(int stars = 0b111) => p => p.QuestComp.QuestAchievementList.Put(new() { QuestAreaKey = 2, Value = stars });

    /// <summary>
    /// Some rows fix the order of checks: quest 203 with no stamina must answer QuestNotOpened, not
    /// StaminaNotEnough. A pass with int.MaxValue tokens must fail on stamina, so the product of
    /// count and cost must not wrap round to something payable.
    /// </summary>
    public static Cases All => new()
    {
        { Result.Ok, story },
        { Result.MasterDataError, new StartQuestBattleCmd(story) { QuestId = 99 } },
        { Result.MasterDataError, new StartQuestBattleCmd(story) { QuestType = (QuestType)9 } },
        { Result.QuestNotOpened, new StartQuestBattleCmd(story) { QuestId = 203 }, p => p.BaseComp.QuestStamina = 0 },
        // The tutorial is not over.
        { Result.QuestNotOpened, new StartQuestBattleCmd(story) { QuestId = 201 }, p => p.BaseComp.Flags = p.BaseComp.S1QuestId = 0 },
        { Result.Ok, new StartQuestBattleCmd(story) { QuestId = 101 }, p => p.BaseComp.Flags = p.BaseComp.S1QuestId = 0 },
        { Result.Ok, story, p => p.BaseComp.QuestStamina = stamina },
        { Result.StaminaNotEnough, story, p => p.BaseComp.QuestStamina = stamina - 1 },
        { Result.InvalidRequest, new StartQuestBattleCmd(story) { DeckId = 9 } },
        { Result.DeckHasNoAnyChara, new StartQuestBattleCmd(story) { DeckId = 2 } },

        { Result.InvalidRequest, dungeon },
        { Result.EventIsNotStarted, dungeon, Scheduled(1, 2) },
        { Result.Ok, dungeon, Scheduled(0, 1) },
        { Result.EventIsEnded, dungeon, Scheduled(-9, 0) },
        { Result.EventIsEnded, dungeon, Scheduled(-TwoDays, 1 - TwoDays) },
        { Result.InvalidRequest, dungeon, Scheduled(-TwoDays, -TwoDays) },
        { Result.QuestNotOpened, new StartQuestBattleCmd(dungeon) { QuestId = Stage + 1 }, Scheduled(0, 1) },

        { Result.Ok, new ContinueQuestBattleCmd(), p => p.SetGems(5, 15) },
        { Result.GemsNotEnough, new ContinueQuestBattleCmd(), p => p.SetGems(5, 14) },

        { Result.Ok, pass, Starred() + (p => p.BaseComp.QuestStamina = 2 * stamina) },
        { Result.StaminaNotEnough, pass, Starred() + (p => p.BaseComp.QuestStamina = 2 * stamina - 1) },
        { Result.ItemNotEnough, new QuickPassQuestBattleCmd(pass) { UsingItemNum = 3 }, Starred() },
        { Result.StaminaNotEnough, new QuickPassQuestBattleCmd(pass) { UsingItemNum = int.MaxValue }, Starred() },
        { Result.InvalidRequest, new QuickPassQuestBattleCmd(pass) { UsingItemNum = -1 }, Starred() },
        { Result.InvalidRequest, new QuickPassQuestBattleCmd(pass) { UsingItemId = 11 }, Starred() }, // a drink is no token
        { Result.QuestNotOpened, new QuickPassQuestBattleCmd(pass) { QuestId = 203 } },
        { Result.QuestNotOpened, pass, Starred(0b011) },
        { Result.QuestNotOpened, new QuickPassQuestBattleCmd(pass) { QuestType = QuestType.EventDungeon, QuestId = 21101 } },
    };

    /// <summary>
    /// MemberData finds All by name through reflection, so All must stay public and static.
    /// </summary>
    [Theory, MemberData(nameof(All))]
    public void Requests_about_quests_are_checked(Result expected, ICheckedCmd cmd, Action<PlayerState> given) => Cases.Check(expected, cmd, given);
}
