/*
 * Checks what the developer switch opens in a played game, and that an ordinary player gets none
 * of it. F1 brings up the console, from which the set-up dialog starts practice battles, and F2
 * stops the time or lets it run on. The tests work through key presses, taps and typed text, then
 * compare the labels on the screen with the state of the player and of the host. Those that start
 * a battle end in WaitForBattle, whose BattleStart shows what the dialog has passed on.
 */
using Game.Battle;
using Game.Battle.Dialogs;
using Game.City;
using Game.Debug;
using Game.Home;
using Game.InGame.Battle;
using Game.Settings;
using Tavix.Storage;

namespace Client.Tests;

/// <summary>The developers' ways from the garden into a battle, and their console.</summary>
public class DeveloperTests
{
    [Fact]
    public void A_player_finds_nothing_of_the_developers()
    {
        using var game = PlayedGame.AtHome();
        game.Press("F1");
        game.Press("F2");
        // Remembered before the tap on the counter, so that the last check can show that the tap
        // gave no mana.
        int mana = game.Player.BaseComp.Mana;
        game.TapAndWait("ResourcePanel/Mana");

        Assert.DoesNotContain(DebugScenes.All, entry => game.Host.Scenes.Has(entry.Scene.Name));
        Assert.Null(game.Host.Root.FindActive("ItemCheat"));
        Assert.Null(game.Host.Root.Find<DebugConsoleOptions>());
        Assert.False(game.WaitFor<ResourcePanel>().Node.Find("Mana")!.Get<ResourceCounter>()!.HasMore);
        Assert.False(game.WaitFor<CitySceneController>().GetDialogManager().HasDialog);
        Assert.Equal((mana, 1f), (game.Player.BaseComp.Mana, game.Host.TimeScale));
    }

    [Fact]
    public void The_set_up_starts_what_was_typed_and_says_what_is_wrong_with_it()
    {
        using var game = PlayedGame.AtHome(isDeveloper: true);
        // Compared again at the end: a practice battle must leave the stamina for quests as it is.
        int stamina = game.Player.QuestComp.QuestStamina;
        game.Press("F1");
        game.TapAndWait("ButtonSetUp");
        var fault = game.WaitFor<DialogDebugCore>().Node.Find("Root/Fault")!.Get<Label>()!;
        game.Press("Escape");

        (string Field, string Wrong, string Fault, string Right)[] cases =
        [
            ("Heroes/Row1/MasterID", "7", "Hero 1: there is no hero 7.", "10020"),
            ("Heroes/Row1/Grade", "6", "Hero 1: the rank must be 0 to 5.", "2"),
            ("Heroes/Row1/SkillLevel", "", "Hero 1: the rarity must be 1 to 5.", "3"),
            ("Quest/Row2/Num", "x", "Item 2: the count must be 0 to 999.", "4"),
            ("QuestId", "1101", "There is no quest \"1101\".", "305"),
        ];
        // Each wrong value is put right before the next is typed, so the dialog has one fault at a
        // time to report. The messages count the rows from 1, as the names of the nodes do.
        foreach (var (field, wrong, text, right) in cases)
        {
            game.Write(field, wrong);
            game.TapAndWait("ButtonOk");
            Assert.Equal(text, fault.Text);
            game.Write(field, right);
        }
        // An empty id is no fault but leaves the place free: the second hero arrives in the battle
        // as null, and the others keep their places.
        game.Write("Heroes/Row2/MasterID", "");
        game.Write("Seed", "12345");
        game.Tap("ButtonOk");

        var (battle, start) = WaitForBattle(game);
        Assert.Equal((true, CombatType.Quest, 305, 12345), (battle.IsPractice, start.Type, start.QuestId, start.Seed));
        // The names of the fields differ from those in the battle: the 2 typed into Grade arrives
        // as Rank, and the 3 typed into SkillLevel as Rarity.
        Assert.Equal(new() { MasterId = 10020, Level = 1, Rank = 2, Rarity = 3 }, start.Heroes[0]);
        Assert.Equal([10020, null, 10003, 10004, 10005], start.Heroes.Select(hero => hero?.MasterId));
        // Only the second count was typed, so 4 stands beside item 7, while the other items keep
        // the 10 that the dialog proposes. The third place is empty.
        Assert.Equal([(6, 10), (7, 4), (null, null), (14, 10)], start.Items.Select(item => (item?.MasterId, item?.Count)));
        Assert.Equal(stamina, game.Player.QuestComp.QuestStamina);
    }

    /// <summary>
    /// The last two columns are the quest and the number of opponents that the dialog proposes on
    /// each tab. A PvP battle has no quest, hence 0, but five opponents.
    /// </summary>
    [Theory]
    [InlineData("Tab1", CombatType.Quest, 101, 0)]
    [InlineData("Tab2", CombatType.Dungeon, 1101, 0)]
    [InlineData("Tab3", CombatType.Event, 21101, 0)]
    [InlineData("Tab4", CombatType.PvP, 0, 5)]
    public void The_set_up_starts_each_kind_of_battle_as_it_opens(string tab, CombatType type, int questId, int opponents)
    {
        using var game = PlayedGame.AtHome(isDeveloper: true);
        game.Press("F1");
        game.TapAndWait("ButtonSetUp");
        game.TapAndWait(tab);
        game.Tap("ButtonOk");
        var (_, start) = WaitForBattle(game);
        Assert.Equal((type, questId, opponents), (start.Type, start.QuestId, start.Opponents.Length));
    }

    [Fact]
    public void The_console_works_while_time_stands_still()
    {
        using var game = PlayedGame.AtHome(isDeveloper: true);
        game.Press("F1");
        game.TapAndWait("TimeScale/Stepper/ButtonPlus");
        game.TapAndWait("ButtonPause");
        // With a time scale of 0, whatever follows must work without the game's clock, the
        // drop-downs and the text fields included.
        Assert.Equal(0, game.Host.TimeScale);

        game.TapAndWait("WallLevel/Stepper/ButtonPlus");
        // The stepper changes the wall in the scene alone: it shows level 2, while the player's
        // own record stays at 1.
        Assert.Equal((2, 1), (game.WaitFor<WallManager>().WallLevel, game.Player.BaseComp.WallLevel));

        var outcome = game.WaitFor<DebugConsoleOptions>().Node.Find("Console/Sending/Outcome")!.Get<Label>()!;
        // No cheat code is chosen yet, so sending must leave the outcome empty.
        game.TapAndWait("ButtonSend");
        Assert.Equal("", outcome.Text);
        int iron = game.Player.BaseComp.Iron;
        game.TapAndWait("CheatCode");
        game.TapAndWait("AddResource");
        game.Write("Param0", "2");
        // The blanks around the number are ignored: " 12 " adds 12 iron. The "abc" typed into the
        // third field below doesn't keep the command from succeeding either.
        game.Write("Param1", " 12 ");
        game.TapAndWait("InputParam2");
        Assert.Equal("Param2", game.Host.Touches.Selected?.Node.Name);
        game.Write("Param2", "abc");
        game.TapAndWait("ButtonSend");
        Assert.Equal(("OK", iron + 12), (outcome.Text, game.Player.BaseComp.Iron));

        game.TapAndWait("CheatCode");
        game.Drag(game.Find("AddEquipment").CanvasPosition, game.Find("AddGem").CanvasPosition); // the list is longer than the console
        game.TapAndWait("SetBuildingLevel");
        game.Write("Param0", "9999");
        game.TapAndWait("ButtonSend");
        Assert.StartsWith("BuildingNotExist", outcome.Text);

        game.Press("F2");
        // The step up from 1 to 1.1 was made before the pause, and F2 returns to that speed
        // instead of 1.
        Assert.Equal(1.1f, game.Host.TimeScale);
        game.Press("F1");
        Assert.False(game.WaitFor<DebugConsoleOptions>().IsOpen);
    }

    [Fact]
    public void A_flag_is_stored_and_read_as_off()
    {
        using var game = PlayedGame.AtHome(isDeveloper: true);
        game.OpenTool(SceneType.DebugLoginScene);
        game.TapAndWait("Presentation", "ShowLoginPopup", "ShowTriggerTutorial", "AlwaysPlayScenario");
        foreach (string key in (string[])["PRESENTATION", "SHOWLOGINPOPUP", "SHOW_TRIGGER_TUTORIAL", "PLAYSCENARIO"])
            Assert.True(game.Run(() => PlayerStorage.GetBool($"DEBUG_{key}")));
        // The four taps have stored true under the DEBUG_ keys, as the loop has just confirmed.
        // Configs nevertheless reports all four flags as false.
        var flags = game.Run(() => Configs.Instance);
        Assert.False(game.Run(() => flags.PresentationFlag || flags.ShowLoginPopup || flags.ShowTriggerTutorial || flags.AlwaysPlayScenario));
    }

    static (CoreGameController Battle, BattleStart Start) WaitForBattle(PlayedGame game)
    {
        // The controller can be found before it has its BattleCore, so a second wait is needed
        // before Start may be read.
        var battle = game.WaitFor<CoreGameController>();
        game.WaitFor(() => battle.BattleCore != null, "The battle");
        return (battle, battle.BattleCore.Start);
    }
}
