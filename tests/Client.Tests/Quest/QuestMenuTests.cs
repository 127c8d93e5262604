/*
 * Tests the way from the garden through areas, quests and preparation into a battle, and back
 * again. Most tests prepare a player on the server, touch the menu in a running game, and read the
 * result from the texts, the music or the player's state. The stored QuestParameter matters
 * throughout: it decides where the menu opens, and its HasParam tells whether a battle has been
 * ordered. After a tap the tests let the screen rest before they look, except where the haste is
 * the point, as in ClickTwice.
 */
using Game.Battle;
using Game.Battle.Results;
using Game.Character;
using Game.Home;
using Game.Item;
using Game.Quest;
using Game.Samples;

namespace Client.Tests;

public class QuestMenuTests
{
    /// <summary>
    /// Searches anew on each call, since the list found before may belong to a page that has been
    /// left.
    /// </summary>
    static ListView List(PlayedGame game) => game.Run(() => game.Find("List").Get<ListView>()!);

    /// <summary>
    /// The row must have a cell at the moment, because its position on the canvas is where the tap
    /// goes.
    /// </summary>
    static void TapRow(PlayedGame game, int index)
    {
        game.Tap(game.Run(() => List(game).Find(index)!.Node.CanvasPosition));
        game.Step(Playing.Rest);
    }

    /// <summary>
    /// Begins when the battle is still loading and ends in the city at rest, so the caller can read
    /// the reopened menu at once.
    /// </summary>
    static void Win(PlayedGame game, BattleTour bot)
    {
        bot.Fight(bot.WaitForBattle());
        bot.Answer<BattleResultWin>("ButtonOk");
        game.WaitForScene(SceneType.CityScene);
        game.Step(Playing.Rest);
    }

    [Fact]
    public void A_player_goes_from_the_garden_into_a_quest_and_comes_back_to_its_area()
    {
        using var game = PlayedGame.AtHome(player => player.CharaComp.CharaList.ToList().ForEach(hero => hero.Level = 20));
        var bot = new BattleTour(game);
        game.TapAndWait("ButtonQuest");
        Assert.Equal(Music.Quests, game.Music());
        TapRow(game, 5);
        Assert.Single(List(game).ActiveCells);
        // The second text of the row is the cost. The expected rest is worked out before the
        // start, to be compared after the battle.
        int stamina = game.Player.QuestComp.QuestStamina - int.Parse(Shown.Texts(List(game).Find(0)!.Node)[1]);
        TapRow(game, 0);
        Assert.DoesNotContain("Skip", game.TextsIn("Buttons"));
        game.Tap(TargetNames.StartButton);
        Win(game, bot);
        Assert.Equal(stamina, game.Player.QuestComp.QuestStamina);

        Assert.True(game.Shows<StageSelection>());
        // Before the battle the area had one row; the win has opened a second, and only that one
        // is marked NEW.
        Assert.Equal((2, Music.Quests), (List(game).ActiveCells.Count, game.Music()));
        Assert.Single(game.TextsIn("List"), text => text == "NEW");
        Assert.Contains(List(game).ActiveCells, row => row.Node.Find("Attention/Stars")!.Get<Sketch>()!.Drawing is QuestStars { Won: > 0 });
        game.TapAndWait("BackButton");
        Assert.Contains("Sunny Meadow", game.TextsIn("List"));
        game.TapAndWait("BackButton");
        Assert.True(game.Shows<QuestSelection>());
        game.TapAndWait("ButtonSetOut", "CloseButton");
        Assert.Equal((false, Music.Home), (game.Shows<QuestUI>(), game.Music()));
    }

    [Fact]
    public void The_menu_opens_once_at_the_stored_quest_or_tab()
    {
        using var game = PlayedGame.AtHome();
        var held = game.Run(() => ParameterManager.Instance.QuestParameter);
        // A held quest takes the menu past the lists of areas, straight to the quest's own area
        // under Daily.
        game.Run(() => held.Hold(game.Quest(1201, QuestType.DailyDungeon)));
        game.TapAndWait("ButtonQuest");
        Assert.Equal(["Daily", "Mana Mill"], game.TextsIn("Area"));
        game.TapAndWait("BackButton");
        Assert.Contains("Rainbow Brook", game.TextsIn("List"));

        // The stored tab counts for one opening. The first shows its areas, and the second is back
        // at the normal ones with Sunny Meadow.
        held.ToggleType = QuestTab.Week;
        game.TapAndWait("CloseButton", "ButtonQuest");
        Assert.Contains("Rainbow Brook", game.TextsIn("List"));
        game.TapAndWait("CloseButton", "ButtonQuest");
        Assert.Contains("Sunny Meadow", game.TextsIn("List"));
    }

    [Fact]
    public void A_link_to_a_locked_area_points_at_it()
    {
        using var game = PlayedGame.AtHome();
        game.Run(() => ParameterManager.Instance.JumpParameter.Exec("[menu:stage:705]"));
        game.Step(1);
        // The mark hangs somewhere inside a row, so the search goes upwards from it to the
        // AreaItem that it points at.
        Assert.Contains("Cradle of Fog", Shown.Texts(game.WaitFor<Attention>().Node.FindAbove<AreaItem>()!.Node));
        // The link only points: a locked area must not be left behind as the one to open next.
        Assert.Null(game.Run(() => ParameterManager.Instance.QuestParameter.AreaRecord));
    }

    [Fact]
    public void A_tap_on_a_locked_area_plays_the_error_sound_and_does_not_open_it()
    {
        using var game = PlayedGame.AtHome();
        var sounds = game.RecordSounds();
        game.OpenMenu<QuestUI>();
        TapRow(game, 4);
        game.TapAndWait("Tab3");
        Assert.Empty(List(game).ActiveCells);
        Assert.True(game.Shows("Label_quest_empty"));
        game.TapAndWait("Tab4");
        TapRow(game, 0);
        // One sound for each of the four taps, in order: locked row, Tab3, Tab4, locked row.
        // Opening the menu adds none.
        Assert.Equal(["ui_error", "ui_select_a", "ui_select_a", "ui_error"], sounds);
        Assert.True(game.Shows<AreaSelection>());
        Assert.False(game.Run(() => List(game).Find(0)!.Node.Find("Attention/Rosette")!.Active));
    }

    [Fact]
    public void Difficulties_begin_folded_and_open_one_by_one()
    {
        using var game = PlayedGame.AtHome(Veteran.Prepare);
        game.OpenStages(new SampleArea(game.Quest(201).GetAreaRecord()!));
        string[] headers = ["HARD", "CHALLENGING", "NORMAL", "EASY"];
        Assert.Equal(headers, game.TextsIn("List"));
        TapRow(game, 2);
        // Opening NORMAL, the header at index 2, puts its three quests at 3 to 5 and moves EASY to
        // 6. The second tap folds them, which leaves the four headers.
        Assert.Equal([false, false, false, true, true, true, false], List(game).ActiveCells.Select(cell => cell is StageItem));
        Assert.Contains("1-6 The Post Is Late", Shown.Texts(List(game).Find(3)!.Node));
        TapRow(game, 2);
        Assert.Equal(4, List(game).ActiveCells.Count);
    }

    /// <summary>An area without a banner would show that of the first area.</summary>
    [Fact]
    public void Every_area_has_its_own_banner_and_every_quest_its_own_battleground()
    {
        using var game = new SampleGame();
        var tables = game.Run(() => Player.Tables.Core);
        IAreaRecord[] areas = [.. tables.NormalArea.Records.Values, .. tables.DailyDungeonArea.Records.Values];
        var banners = areas.Select(area => AssetAddress.AreaBanner(area)[0]);
        var grounds = areas.SelectMany(area => area.AllQuests()).Select(quest => AssetAddress.AreaBg(quest)[0]);
        // Except takes away every address that exists among the assets, so what remains, and is
        // printed on failure, are the missing pictures.
        Assert.Empty(banners.Concat(grounds).Except(game.Host.Assets.Find(typeof(Sprite), "Core/Area/")));
    }

    [Fact]
    public void The_team_on_the_page_is_the_one_that_starts_and_a_new_team_joins_the_pages()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            Veteran.Prepare(player);
            // Deck 2 is empty on purpose. The start is refused only if the team on the visible
            // page is used, as deck 1 has heroes.
            player.CharaComp.DeckList.Put(new() { Id = 2 });
        });
        game.OpenPreparation(201);
        var pager = game.Run(() => game.Find("Decks").Get<ListView>()!);
        // Swipes 600 units to the left across the middle of the pager, which brings the second
        // page.
        game.Swipe(pager.Node.CanvasPosition + new Vector2(300, 0), pager.Node.CanvasPosition - new Vector2(300, 0));
        game.Step(Playing.Rest);
        Assert.Equal(["DECK2"], game.TextsIn("DeckNo"));
        game.TapAndWait("Deck/ButtonPrevious");
        Assert.Equal(["DECK1"], game.TextsIn("DeckNo"));
        game.TapAndWait("Deck/ButtonNext");
        Assert.Equal(["DECK2"], game.TextsIn("DeckNo"));
        game.Tap(TargetNames.StartButton);
        game.Answer("DeckHasNoAnyChara", "ButtonOk");

        game.TapAndWait(TargetNames.EditButton);
        var editor = game.WaitFor<DeckEditMenu>();
        // The deck is added while the editor covers the preparation, so the pager must take up the
        // new number on its return and still stay on DECK2.
        game.Send(new ExtendDeckCmd { Num = 1 });
        game.Run(() => editor.MenuMgr.Back());
        game.Step(Playing.Rest);
        Assert.Equal(game.Player.CharaComp.MaxDeckId, pager.Source!.GetNumberOfCells(pager));
        Assert.Equal(["DECK2"], game.TextsIn("DeckNo"));
    }

    /// <summary>Clicks one time too many, where the next page has the button that starts a battle.</summary>
    static void ClickTwice(PlayedGame game, Vector2 at)
    {
        // The second click comes 0.4 seconds after the first, at the same place, and meets
        // whatever page is there by then. It must neither order a battle nor open a dialog.
        for (int click = 0; click < 2; click++)
        {
            game.Tap(at);
            game.Step(.4);
        }
        Assert.False(game.Run(() => ParameterManager.Instance.QuestParameter.HasParam || SceneController.Top.GetDialogManager().HasDialog));
    }

    [Fact]
    public void A_double_click_on_a_quest_only_opens_it()
    {
        using var game = PlayedGame.AtHome(Veteran.Prepare);
        game.OpenStages(game.Quest(401).GetAreaRecord()!);
        game.Step(Playing.Rest);
        // Takes a row with Y under 190, so that the second click lands where the preparation has
        // its start button.
        ClickTwice(game, List(game).ActiveCells.Select(row => row.Node.CanvasPosition).First(place => place.Y < 190));
        Assert.True(game.Shows<Preparation>());
        // A later tap on purpose must still work, so the button may ignore clicks only for a
        // while.
        game.Tap(TargetNames.StartButton);
        game.WaitFor<LoadingTransitionController>();
    }

    [Fact]
    public void The_start_button_shows_the_present_stamina_and_offers_more_if_it_is_too_low()
    {
        // The method takes a difference, not an amount: from 30 it is given 1 - 30 = -29, which
        // leaves 1.
        using var game = PlayedGame.AtHome(player => player.QuestComp.ChangeQuestStamina(1 - player.QuestComp.QuestStamina));
        int cost = game.Quest(201).Stamina;
        game.OpenPreparation(201);
        Assert.Contains($"{cost}(1)", game.TextsIn("Buttons"));
        // Moves the clock on by one recovery period. That gives back one point, so the label goes
        // from 1 to 2 without any request.
        game.Run(() => game.Player.Clock.Set(game.Player.CurrentServerTime + game.Player.SystemConst.QuestStaminaRecoveryTime * 1000));
        game.Step(Playing.Rest);
        Assert.Contains($"{cost}(2)", game.TextsIn("Buttons"));
        game.TapAndWait(TargetNames.StartButton);
        Assert.True(game.Shows<DialogStaminaRecovery>());
        Assert.False(game.Run(() => ParameterManager.Instance.QuestParameter.HasParam));
    }

    [Fact]
    public void Passes_are_limited_by_their_number_and_by_stamina_and_their_result_leads_back()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            player.BaseComp.S1QuestId = 201;
            player.QuestComp.QuestAchievementList.Put(new() { QuestAreaKey = 2, Value = 0b111 });
            player.ItemComp.ObjList.Put(new() { Type = ObjType.GeneralItem, Id = player.QuestComp.PassId, Num = 3 });
            // Leaves stamina for exactly two runs, while there are three passes, so that each
            // limit can be met separately.
            player.QuestComp.ChangeQuestStamina(2 * player.Tables.Core.NormalAreaQuest[201].Stamina - player.QuestComp.QuestStamina);
        });
        var quest = game.Quest(201);
        game.OpenPreparation(quest.Id);
        game.TapAndWait("Skip", "ButtonMinus");
        // The count starts at 1, and minus does not go below it.
        Assert.Equal(["1"], game.TextsIn("Count"));
        game.TapAndWait("ButtonPlus", "ButtonPlus", "ButtonPlus");
        // Three taps on plus would make 4, but there are only three passes. If a run cost 5, the
        // line would now read 15 in red against 10, and the button would be off.
        Assert.Equal(["3"], game.TextsIn("Count"));
        Assert.Equal([$"<color=red>{3 * quest.Stamina}</color>({2 * quest.Stamina})"], game.TextsIn("DialogBattleSkip/Root/Stamina"));
        Assert.False(game.Run(() => game.Find("ButtonUse").Get<Button>()!.Interactable));

        game.TapAndWait("ButtonMinus", "ButtonUse");
        game.WaitFor<BattleResultWin>();
        // Back at two runs, the sweep gives twice the experience of the quest and leaves one of
        // the three passes.
        Assert.Equal((2 * quest.StageExp, "kq7_bgm_jingle_victory"), (game.Player.BaseComp.Exp, game.Music()));
        // Clicks 60 units beside the middle of the button, where the page behind the result could
        // take the second click.
        ClickTwice(game, game.Find("ButtonOk").CanvasPosition + new Vector2(60, 0));
        Assert.Equal((1, Music.Quests), (game.Player.QuestComp.PassNum, game.Music()));
        Assert.Contains("1", game.TextsIn("Skip"));
    }

    [Fact]
    public void The_tutorial_is_notified_of_each_page_and_of_the_start_once_and_shows_only_its_own_area()
    {
        using var game = PlayedGame.AtHome();
        var bot = new BattleTour(game);
        var step = StepCounter.In(game);
        // Without flags and without a cleared quest the player counts as one in the tutorial, so
        // the list is cut down to its own area and Tab2 is locked.
        game.Player.BaseComp.Flags = game.Player.BaseComp.S1QuestId = 0;
        game.OpenMenu<QuestUI>();
        Assert.Equal(["Prologue", "Garden Gate"], game.TextsIn("List"));
        Assert.False(game.Run(() => game.Find("Tab2").Get<Toggle>()!.Interactable));
        for (int reports = 1; reports <= 2; reports++)
        {
            Assert.Equal(reports, step.Reports);
            // Taps what the guide points at, so the test follows the guide from page to page
            // instead of naming rows.
            game.Tap(game.Run(() => ParameterManager.Instance.JumpParameter.AttentionTarget!.CanvasPosition));
            game.Step(Playing.Rest);
        }
        game.TapAndWait("BattleItem1");
        Assert.True(game.Run(() => !SceneController.Top.GetDialogManager().HasDialog && SceneController.Top.MenuUIManager.GetTopMenu() is QuestUI));
        game.Run(game.OpenMenu<Game.Option.OptionMenu>().CloseUi);
        game.Step(Playing.Rest);
        // Since the second report came another tap on the guide's target, a tap on BattleItem1
        // that opened nothing, and the option menu opened and closed. Together they add two.
        Assert.Equal(4, step.Reports);

        game.Tap(TargetNames.StartButton);
        var battle = bot.WaitForBattle();
        game.Run(battle.Retry);
        bot.WaitForBattle();
        // The start adds the fifth report, and the retry of the battle adds none.
        Assert.Equal(5, step.Reports);
    }
}
