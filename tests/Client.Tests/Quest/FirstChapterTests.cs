/*
 * Plays one long session by touch: tutorial, nine quests, the boss, a dungeon, a sweep and a duel.
 * The order matters, since each part lives on what the earlier ones earned or opened. Press and
 * Choose let Settle clear away stories and guides, so that the next tap meets a screen at rest,
 * and Win and Fight build on them. One game and one TutorialBot are shared by all the helpers.
 */
using Game.Battle.Dialogs;
using Game.Battle.Results;
using Game.Character;
using Game.City;
using Game.Quest;
using Game.Story;

namespace Client.Tests;

/// <summary>A real new player, with all stories and guides and on a server without cheats, who does everything by touch.</summary>
public sealed class FirstChapterTests : IDisposable
{
    /// <summary>
    /// Quests 201 to 209 are won in a row; 210 follows only after GrowTeam has brought the team to
    /// level 4.
    /// </summary>
    const int FirstQuest = 201, Boss = 210, Dungeon = 1101, BossLevel = 4;

    readonly PlayedGame game = PlayedGame.BeforeTutorial();
    readonly TutorialBot tutorialBot;

    public FirstChapterTests() => tutorialBot = new(game);

    public void Dispose() => game.Dispose();

    PlayerState Player => game.Player;

    [Fact]
    public void A_new_player_goes_through_the_first_chapter_a_dungeon_a_sweep_and_a_duel()
    {
        tutorialBot.PlayUntil(() => tutorialBot.IsDone);
        Press("ButtonQuest");
        Choose("Sunny Meadow");
        for (int quest = FirstQuest; quest < Boss; quest++) Win(game.Quest(quest));
        Press("CloseButton");

        GrowTeam();
        Press("ButtonQuest");
        Choose("Sunny Meadow");
        Win(game.Quest(Boss));
        Assert.Equal(Boss, Player.BaseComp.S1QuestId);

        // The record is kept because it is needed twice, for the battle and for the sweep, with a
        // visit to the shop for the pass before both.
        var dungeon = game.Quest(Dungeon, QuestType.DailyDungeon);
        Press("CloseButton", "ButtonShop", "SubTabs/Tab2");
        game.Swipe(new(540, 400), new(540, 1400));
        game.Step(2);
        Press($"Offer{Player.QuestComp.PassId}/ButtonBuy", "ButtonConfirm", "ButtonOk", "BackButton", "ButtonQuest", "Tab2");
        Choose("Rainbow Brook");
        Win(dungeon);
        Choose(game.Run(() => Localize(dungeon.NameId)));
        Press("Skip", "ButtonUse");
        game.WaitFor<BattleResultWin>();
        Press("ButtonOk", "CloseButton");
        // One clear comes from the battle and one from the pass.
        Assert.Equal(2, Player.QuestComp.GetDailyDungeonRecord(Dungeon)!.ClearCount);

        game.Tap(game.PointOf(CellArea.Of(Player.Find(BuildingType.Arena))));
        Press(TargetNames.ButtonExpansion1, "ButtonDuel");
        Fight<BattleResultDummy>();
        Assert.Single(Player.PvpComp.PvpLogList);
        Assert.Empty(game.Warnings);
        game.AssertFree();
    }

    /// <summary>Lets the screen come to rest, and reads the stories and guides that it brings.</summary>
    void Settle()
    {
        // A new story can begin while the screen rests, so the check is repeated after the pause
        // until nothing more has come.
        do
        {
            tutorialBot.PlayUntil(() => !IsStoryShown);
            game.Step(2 * Playing.Rest);
        } while (IsStoryShown);
    }

    bool IsStoryShown => game.Shows<StoryStage>() || game.Shows<DialogImageTutorial>();

    void Press(params string[] names)
    {
        foreach (string name in names)
        {
            Settle();
            game.Tap(name);
        }
        Settle();
    }

    /// <summary>Taps the row of a list that contains a text.</summary>
    void Choose(string text)
    {
        // Single makes the test fail if no row, or more than one, contains exactly this text.
        game.Tap(game.Run(() => Shown.All<ListCell>(game.Find("List")).Single(row => Shown.Texts(row.Node).Contains(text)).Node.CanvasPosition));
        Settle();
    }

    /// <summary>Wins a quest, from the list of its area and back to it.</summary>
    void Win(IQuestRecord quest)
    {
        Choose(game.Run(() => Localize(quest.NameId)));
        game.Tap(TargetNames.StartButton);
        Fight<BattleResultWin>();
        Assert.True(game.Shows<StageSelection>());
    }

    /// <summary>Fights until a result is shown. A beaten team is revived for gems.</summary>
    void Fight<TResult>() where TResult : Component
    {
        // A team can be beaten more than once, so the fight goes on after each revival until the
        // result is there.
        while (!game.Shows<TResult>())
        {
            tutorialBot.PlayUntil(() => game.Shows<TResult>() || game.Shows<DialogCoreContinue>());
            if (game.Shows<DialogCoreContinue>()) Press("ButtonYes");
        }
        Press("ButtonOk");
        game.WaitForScene(SceneType.CityScene);
        Settle();
    }

    void GrowTeam()
    {
        Press(TargetNames.Character);
        game.Tap(game.Run(() => Shown.All<CharaThumb>(game.Host.Root).First().Node.CanvasPosition));
        var team = Player.CharaComp.GetDeck(Player.BaseComp.QuestDeckId)!.Charas;
        // The heroes are walked in the order of MasterId, which has to match the order of
        // ButtonNext on the page. ToArray fixes that order before level-ups change the heroes.
        foreach (var hero in Player.CharaComp.CharaList.OrderBy(hero => hero.MasterId).ToArray())
        {
            // A hero of level 1 gets 4 - 1 = 3 presses. Max keeps the count at 0 for heroes
            // already above level 4, as Repeat throws on a negative one.
            if (team.Contains(hero.MasterId)) Press([.. Enumerable.Repeat(TargetNames.LevelUpButton, Math.Max(0, BossLevel - hero.Level))]);
            Press("ButtonNext");
        }
        Assert.All(team, id => Assert.True(Player.CharaComp.GetChara(id)!.Level >= BossLevel));
        Press("BackButton", "CloseButton");
    }
}
