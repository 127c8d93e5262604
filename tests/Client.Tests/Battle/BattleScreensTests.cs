/*
 * Opens sample battles and result screens in a SampleGame and checks the texts, pixels, sounds and
 * touches that a player would notice. xUnit makes a new instance of the class for a test, so the
 * tests share no game, and Dispose ends it. Changes to the player's data are made inside game.Run,
 * and Step or WaitFor then lets the screens catch up before they are checked.
 */
using Game.Battle.Dialogs;
using Game.Battle.Results;
using Game.Battle.Views;
using Game.Samples;
using BuffType = Game.InGame.Battle.BuffType;

namespace Client.Tests;

/// <summary>The contents of the dialogs over a battle and of the win screen.</summary>
public sealed class BattleScreensTests : IDisposable
{
    readonly SampleGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>The texts of the dialog that is open while a finger rests on a fighter.</summary>
    string[] Hold<T>(DisplayChara view) where T : DialogCoreDetail
    {
        var at = view.Center;
        game.Touch(TouchPhase.Began, at);
        game.Step(2);
        // With a timeout of 0 there is no further wait: the press of 2 must already have opened
        // the dialog.
        var dialog = game.WaitFor<T>(timeout: 0);
        // The texts are read before the finger lifts, because lifting it destroys the dialog.
        string[] texts = Shown.Texts(dialog.Node);
        game.Touch(TouchPhase.Ended, at);
        game.Step(.5);
        Assert.True(dialog.IsDestroyed && game.Host.Touches.Enabled);
        return texts;
    }

    [Fact]
    public void A_long_press_on_a_fighter_shows_its_details_and_makes_no_move()
    {
        var battle = SampleBattle.Open(game, SampleBattle.Quest(605, level: 20));
        // Taken before the presses and compared at the end, so a press that also counted as a move
        // would show up as a changed record.
        string record = battle.BattleCore.Record;
        var hero = battle.HeroDict[0].Chara;
        var buffs = game.Run(() => Player.Tables.Core.BuffLibrary.Records.Values);
        hero.AddBuff(new(buffs.First(buff => buff.BuffType == (int)BuffType.AtkChange)));

        string[] ofHero = Hold<DialogCoreUnitDetail>(battle.HeroDict[0]);
        // Assert.Subset takes the superset first: the dialog may show more texts than these, but
        // none of these may be missing.
        HashSet<string> facts = [$"{hero.CalcCurrAtk}", $"(+{hero.CalcCurrAtk - hero.BaseAtk})", $"{hero.BaseDef}", "LV.1/5"];
        Assert.Subset(ofHero.ToHashSet(), facts);
        Assert.Single(ofHero,
            text => text == game.Run(() => $"{Localize(hero.Buffs[0].Master.BuffName)} ({Localize(Words.TurnsLeft, hero.Buffs[0].CurrTurn)})"));

        var enemy = battle.EnemyDict.Values.First();
        string[] ofEnemy = Hold<DialogCoreEnemyDetail>(enemy);
        Assert.Contains($"{enemy.HP}/{enemy.Chara.CalcMaxHp}", ofEnemy);
        Assert.Contains(game.Run(() => Localize(Words.NoEffects)), ofEnemy);
        Assert.Equal(record, battle.BattleCore.Record);
    }

    [Fact]
    public void The_horizon_of_a_result_is_no_flat_line_at_the_sides_of_a_wide_window()
    {
        const int Width = 1680, Height = 720, Side = 200;
        AssertUneven<BattleResultLose>();
        AssertUneven<BattleResultDummy>();

        void AssertUneven<T>() where T : ResultMenu, new()
        {
            var menu = game.OpenMenu<T>();
            game.Run(() => menu.Node.Find("Rain")?.Active = false); // its drops would be taken for an uneven horizon
            game.Picture(Width, Height).Dispose(); // the landscape follows a new window in the next frame
            game.Step();
            using var picture = game.Picture(Width, Height);
            // Below the rays, which are uneven by themselves.
            var rows = Enumerable.Range(Height * 66 / 100, Height / 25);
            // For a height of 720 the rows are 475 to 502. One row is enough in which a pixel of
            // columns 1 to 200 differs in blue from column 0 by more than 30.
            Assert.Contains(rows, y => Enumerable.Range(1, Side).Any(x => Math.Abs(picture.GetPixel(x, y).Blue - picture.GetPixel(0, y).Blue) > 30));
        }
    }

    [Fact]
    public void The_win_screen_shows_new_levels_with_their_gifts_and_all_finds_when_they_are_scrolled()
    {
        var (menu, rewards) = ShowWinWithNewLevels();
        var level = menu.Node.Find<LevelGauge>()!;
        Assert.Equal(1, level.Level);
        var sounds = game.RecordSounds();
        game.Step(5);
        // Distinct drops repeats, so this fixes which sounds are heard and in what order they
        // first occur, not how often.
        Assert.Equal(["collect", "evt_player_level", "item_pickup_find"], sounds.Distinct());
        Assert.Equal(3, level.Level);
        // The 14 materials come first, so Skip(14) leaves the gifts: two for level 2 and two for
        // level 3.
        Assert.Equal([2, 2, 3, 3], rewards.Items.Skip(14).Select(find => find.GiftOfLevel));
        Assert.Single(Shown.All<GainTray>(menu.Node));

        var list = menu.Node.Find<ListView>()!;
        game.Wheel(list.Node.CanvasPosition, -20);
        game.Step(1);
        Assert.Contains("Lv.3", Shown.Texts(list.Node));
        Assert.All(Shown.All<Game.Item.MailItemUI>(list.Node), icon => Assert.Equal(1, icon.Node.Alpha));
    }

    [Fact]
    public void A_click_on_a_covered_button_of_the_result_only_removes_the_star_of_a_new_level()
    {
        foreach (string button in new[] { "ButtonOk", "ButtonRetry" })
        {
            var menu = ShowWinWithNewLevels().Menu;
            int retries = 0;
            game.Run(() => menu.OfferRetry(() => retries++));
            game.WaitFor<NewLevel>();
            game.Step(.5);
            game.Tap(button);
            game.Step(.4);
            Assert.False(game.Shows<NewLevel>());
            // By now a tap that had also reached the button under the star would have called back
            // or closed the screen.
            game.Step(3);
            Assert.Equal((0, true), (retries, game.Shows<BattleResultWin>()));

            game.Tap(button);
            game.Step(1);
            // Uncovered, the same button works: retry calls back once and leaves the win screen
            // open, OK closes it without a retry.
            Assert.Equal(button == "ButtonRetry", retries == 1);
            Assert.Equal(button == "ButtonRetry", game.Shows<BattleResultWin>());
        }
    }

    (BattleResultWin Menu, BattleRewards Rewards) ShowWinWithNewLevels()
    {
        var scene = game.WaitFor<SceneController>();
        return game.Run(() =>
        {
            var quest = ParameterManager.Instance.QuestParameter;
            // The player's total equals the Exp that the quest brings, so the gauge starts from 0
            // at level 1 and ends exactly at the threshold of level 3.
            Player.BaseComp.Exp = Player.Tables.Core.UserLevel[3].AccumulateExp;
            var finds = Enumerable.Range(1, 14).Select(id => new ObjData { Type = ObjType.Material, Id = id, Num = 1 });
            var exp = new ObjData { Type = ObjType.Exp, Num = Player.BaseComp.Exp };
            quest.SetStarted(Player.Tables.Core.NormalAreaQuest[201], 1, new DropData { Objs = { exp, finds } });
            // OfCurrentQuest takes no arguments and relies on the quest that SetStarted has just
            // stored, so it has to come second.
            var rewards = BattleRewards.OfCurrentQuest();
            return (scene.MenuUIManager.CreateMenuUi<BattleResultWin>(menu => menu.Set(rewards)), rewards);
        });
    }

    [Fact]
    public void The_win_screen_distinguishes_new_stars_and_heroes_from_known_ones()
    {
        const int Quest = 201, NewHero = 10004, KnownHero = 10011;
        var scene = game.WaitFor<SceneController>();
        var (menu, rewards) = game.Run(() =>
        {
            var stage = Player.Tables.Core.NormalAreaQuest[Quest];
            // This star is earned before the quest starts and is therefore lit at once. The one
            // added after SetStarted counts as new and lights up only while the screen plays.
            Player.QuestComp.AddS1QuestAchievement(stage.AreaId, stage.StageId, new(false, true, false));
            ObjData[] heroes = [.. new[] { NewHero, NewHero, KnownHero }.Select(id => new ObjData { Type = ObjType.Chara, Id = id, Num = 2 })];
            ParameterManager.Instance.QuestParameter.SetStarted(stage, 1, new DropData { Objs = { heroes } });
            Player.CharaComp.CharaList.Put(new() { MasterId = NewHero, Rarity = 2, Level = 1 });
            Player.QuestComp.AddS1QuestAchievement(stage.AreaId, stage.StageId, new(true, false, false));
            var rewards = BattleRewards.OfCurrentQuest();
            return (scene.MenuUIManager.CreateMenuUi<BattleResultWin>(menu => menu.Set(rewards)), rewards);
        });
        bool[] LitStars() => [.. Shown.All<ConditionRow>(menu.Node).Select(row => row.IsLit)];
        Assert.Equal([false, true, false], LitStars());
        game.Step(5);
        Assert.Equal([true, true, false], LitStars());

        int shards = game.Run(() => Player.Tables.Core).CharaRarity[2].TransformRankupItem;
        // The first copy of NewHero joined the player after the start and counts as new, so it has
        // no shards. Its second copy and KnownHero bring the shards of rarity 2.
        Assert.Equal([null, shards, shards], rewards.Items.Select(find => find.Shards));
        Assert.Equal([game.Run(() => Localize("Label_new")), $"×{shards}", $"×{shards}"], Shown.Texts(menu.Node.Find<ListView>()!.Node));
    }
}
