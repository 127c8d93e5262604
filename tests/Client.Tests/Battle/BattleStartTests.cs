/*
 * Starts quests and duels through two parameter objects of ParameterManager and checks the battle,
 * the rewards or the refusal that comes out. Begin marks quest 201 as started directly, while the
 * last test goes through Quest.Start, which can refuse. GetBattle and GetRewardForEnemy then work
 * from what the start has stored.
 */
using Game.Samples;
using Tavix.Language;

namespace Client.Tests;

/// <summary>How a quest or a duel gets from the screen that starts it to the battle, for a player without a server.</summary>
public sealed class BattleStartTests : IDisposable
{
    readonly SampleGame game = new();

    static QuestParameter Quest => ParameterManager.Instance.QuestParameter;
    static PvpParameter Duel => ParameterManager.Instance.PvpParameter;

    static void Begin(params ObjData[] drops) =>
        Quest.SetStarted(Player.Tables.Core.NormalAreaQuest[201], 1, new DropData { Objs = { drops } });

    [Fact]
    public void What_a_quest_brings_is_shared_among_its_enemies() => game.Run(() =>
    {
        var item = new ObjData { Type = ObjType.Material, Id = 1, Num = 2 };
        Begin(new() { Type = ObjType.Exp, Num = 101 }, new() { Type = ObjType.Rice, Num = 1 }, item);
        // A call hands out the share of one enemy, and null ends the sharing.
        List<List<ObjData>> rewards = [];
        while (Quest.GetRewardForEnemy() is { } reward) rewards.Add(reward);

        Assert.Equal((101, 0, 1), (Quest.Exp, Quest.Iron, Quest.Rice));
        Assert.Equal([item], Quest.Drops);
        var exp = rewards.Select(reward => reward.Single(thing => thing.Type == ObjType.Exp).Num).ToArray();
        // The shares add up to the whole and differ by 1 at most: among three enemies 101 would be
        // 34, 34 and 33.
        Assert.True(exp.Length > 1 && exp.Sum() == 101 && exp.Max() - exp.Min() <= 1);
        Assert.Equal([1], rewards.SelectMany(reward => reward).Where(thing => thing.Type == ObjType.Rice).Select(thing => thing.Num));
        Assert.Single(rewards.SelectMany(reward => reward), thing => thing.Type == ObjType.Unknown);
    });

    [Fact]
    public void The_battle_that_was_started_last_is_the_one_that_is_played() => game.Run(() =>
    {
        var defenders = new TeamData { Chara2 = new() { MasterId = 10002, Level = 3, Rarity = 2, CharaRank = 1 } };
        var opponent = new GetPvpTargetReply { TargetInfo = new() { Zovid = 7, DefenseTeam = defenders } };
        Begin();
        Duel.Start(opponent, 1);
        // Starting one kind of battle clears the other, so at most one of the two has a battle to
        // give.
        Assert.Equal((false, true), (Quest.HasParam, Duel.HasParam));
        var duel = Duel.GetBattle();
        // Only Chara2 is set in the team, so the first place stays null and the fighter keeps the
        // second.
        Assert.Equal((CombatType.PvP, null), (duel.Type, duel.Opponents[0]));
        Assert.Equal(new() { MasterId = 10002, Level = 3, Rarity = 2, Rank = 1 }, duel.Opponents[1]);

        Begin();
        Assert.Equal((true, false), (Quest.HasParam, Duel.HasParam));
        var quest = Quest.GetBattle();
        Assert.Equal((CombatType.Quest, 201, 11001), (quest.Type, quest.QuestId, quest.Heroes[0]!.MasterId));
    });

    /// <summary>
    /// In the first case there is stamina but the quest is not open yet; in the second the quest is
    /// open but there is no stamina.
    /// </summary>
    [Theory, InlineData(710, 100, "QuestNotOpened"), InlineData(201, 0, "Label_stamina")]
    public void What_cannot_be_started_is_refused_without_a_server(int id, int stamina, string reason) => game.Run(() =>
    {
        Player.BaseComp.S1QuestId = 101;
        Player.BaseComp.QuestStamina = stamina;
        // With the update time at now, no time has passed in which stamina could refill.
        Player.BaseComp.QuestStaminaUpdateTime = Player.CurrentServerTime;
        var dialogs = game.Host.Root.Find<SceneController>()!.GetDialogManager();
        Quest.Start(Player.Tables.Core.NormalAreaQuest[id], 1, dialogs, () => Assert.Fail("It was started."));
        Assert.Contains(StringLocalization.Localize(reason), Shown.Texts(dialogs.Node));
        Assert.False(Quest.HasParam);
    });

    public void Dispose() => game.Dispose();
}
