/*
 * Runs the links that lead a player from a mission or a story to a screen, and checks where they
 * end and which control the arrow points at. A link is a chain of commands in brackets, which
 * JumpParameter carries out over time, so Follow starts it and then lets the game run. Top and
 * PointedAt read the outcome. Destination works out the expected screen from the link and the
 * player's buildings, independently of the code that follows the link.
 */
using Game.Character;
using Game.City;
using Game.Home;
using Game.Links;
using Game.Mission;
using Game.Quest;
using Game.Utility;

namespace Client.Tests;

public class LinkTests
{
    const string Catalogue = nameof(DialogCitySelect), Garden = nameof(CitySceneController);

    static JumpParameter Jump(PlayedGame game) => game.Run(() => ParameterManager.Instance.JumpParameter);

    static void Follow(PlayedGame game, string link, double seconds = 1.5)
    {
        game.Run(() => Jump(game).Exec(link));
        game.Step(seconds);
    }

    /// <summary>
    /// Dialogs lie over menus and menus over the scene, so the first of these that exists is what
    /// the player sees.
    /// </summary>
    static Component Top(PlayedGame game) => game.Run(() =>
        SceneController.Top.GetDialogManager().Dialogs.LastOrDefault() ?? SceneController.Top.MenuUIManager.GetTopMenu() ?? (Component)SceneController.Top);

    /// <summary>The control that an arrow points at, which must be in view and uncovered.</summary>
    static Node? PointedAt(PlayedGame game) => game.Run(() =>
    {
        // Null means that there is no arrow. An arrow at a covered or hidden control fails the
        // test instead.
        if (game.Host.Root.FindRunning<Attention>() is not { } attention) return null;
        var target = attention.Node.Parent!;
        var middle = target.ToCanvas(target.Middle);
        // The topmost thing under the middle of the target may be a part of it or something that
        // contains it; anything else covers it.
        bool isFree = game.Host.Touches.Under(middle) is [var top, ..] && (top.Node.IsWithin(target) || target.IsWithin(top.Node));
        Assert.True(isFree && game.Host.Root.Contains(middle) && game.Host.Root.Contains(attention.Arrow!.ToCanvas(new(0, 150))), $"The arrow at {target}");
        return target;
    });

    /// <summary>
    /// The order matters: stages up to Grown are those in which no building is being worked on.
    /// </summary>
    public enum Stage { New, Grown, UnderConstruction, BeingUpgraded }

    static void Prepare(PlayerState player, Stage stage)
    {
        if (stage == Stage.New) return;
        Veteran.Prepare(player);
        if (stage == Stage.Grown) return;
        foreach (var building in player.CityComp.BuildingList.Where(building => building.Category == BuildingCategoryType.Building))
        {
            if (building.Level == 1) continue; // buildings that cannot be upgraded are there from the start
            // A building at level 1 with a running action is being built, one at a higher level is
            // being upgraded. The base keeps its level, so it is upgraded in both stages.
            if (stage == Stage.UnderConstruction && building.Id != CityComponent.BaseId) building.Level = 1;
            building.ActionStartTime = player.CurrentServerTime + DateTimeEx.OneHourMilliseconds;
        }
    }

    /// <summary>The name of the screen on which a link has to end.</summary>
    static string Destination(string link, PlayerState player)
    {
        // Splitting leaves an empty word after each closing bracket. "[building:Mine][attention]"
        // gives "", "building", "Mine", "", "attention", "", so the count is "" and stands for 1,
        // while "[building:Mine:3]" gives "3".
        string[] words = link.Replace("[menu:closeall]", "").Split('[', ':', ']');
        // The first pattern that fits wins, so "forge" with "2" must stand before "forge" alone.
        return words switch
        {
            [_, "building", var type, var count, ..] => Count(Enum.Parse<BuildingType>(type)) < (count == "" ? 1 : int.Parse(count)) ? Catalogue : Garden,
            [_, _, "quest" or "stage", ..] => "QuestUI",
            [_, _, "chara", ..] => "CharaListTopMenu",
            [_, _, "gacha", ..] => "GachaTopMenu",
            [_, _, "chat", ..] => "ChatUI",
            [_, _, "inventory", ..] => "InventoryMenu",
            [_, _, "mission", ..] => "MissionUI",
            [_, _, "arena", ..] => Inside(BuildingType.Arena, "ArenaUI"),
            [_, _, "academy", ..] => Inside(BuildingType.Academy, "CityAcademyMenu"),
            [_, _, "forge", "2", ..] => Count(BuildingType.Forge) == 0 ? Catalogue : "CityEquipMenu", // building work does not close it
            [_, _, "forge", ..] => Inside(BuildingType.Forge, "CityCraftItemMenu"),
            [_, _, "factory", ..] => Inside(BuildingType.Factory, "CityCraftItemMenu"),
            _ => Garden,
        };

        int Count(BuildingType type) => player.CityComp.GetBuildingNumByMasterId((int)type);
        // Without the building the link offers it in the catalogue. While work on it runs, its
        // menu stays closed and the link ends in the garden.
        string Inside(BuildingType type, string menu) => Count(type) == 0 ? Catalogue : player.Find(type).ActionStartTime > 0 ? Garden : menu;
    }

    [Theory]
    [InlineData(Stage.New)]
    [InlineData(Stage.Grown)]
    [InlineData(Stage.UnderConstruction)]
    [InlineData(Stage.BeingUpgraded)]
    public void Every_link_of_a_mission_leads_from_the_menu_to_its_screen_and_points_at_a_control(Stage stage)
    {
        using var game = PlayedGame.AtHome(player =>
        {
            Prepare(player, stage);
            player.BaseComp.StartOnTime = player.CurrentServerTime - 6 * DateTimeEx.OneDayMilliseconds;
        });
        var tables = game.Player.Tables.Core;
        IMission[] missions = [.. tables.DailyMission.Records.Values, .. tables.GardenMission.Records.Values, .. tables.WeekMission.Records.Values];
        // Failures are gathered rather than thrown, so that one run names every broken link.
        List<string> lost = [];
        HashSet<string> seen = [];
        foreach (var mission in missions)
        {
            string link = ((INavigation)mission).NavigationCommand;
            // Missions share links. A link without a Go button is tried once per run, whereas an
            // open mission has its own button pressed each time.
            bool isNew = seen.Add(link);
            game.Unlock(mission);
            if (stage == Stage.New && mission.GetState(game.Player) is not (MissionState.Open or MissionState.Conditions)) lost.Add($"{link} has no Go");
            if (mission.GetState(game.Player) == MissionState.Open) game.PressGo(mission);
            else if (isNew)
            {
                // This player has no Go button for it, but the link must work here too.
                game.OpenMenu<WeekMissionUI>();
                game.Run(() => Jump(game).Exec(link));
            }
            else continue;
            game.Step(1.5);
            string screen = Top(game).GetType().Name;
            // "&&" binds before "||": the catalogue needs an arrow at every stage, other screens
            // only if the link asks for one and no building is being worked on.
            bool needsArrow = screen == Catalogue || link.Contains("[attention") && stage <= Stage.Grown;
            bool hasArrow = PointedAt(game) is not null;
            if (screen != Destination(link, game.Player) || needsArrow && !hasArrow) lost.Add($"{link} ends on {screen}, with arrow: {hasArrow}");
            game.AssertFree();
            game.Run(() => SceneController.Top.GetDialogManager().CloseAllDialog());
            // Brings the next mission back to the garden: by loading the scene if the link has
            // left it, otherwise by closing the menus.
            Follow(game, Top(game).Node.FindAbove<CitySceneController>() is null ? "[scene:CityScene]" : "[menu:closeall]", seconds: .3);
            game.WaitForScene(SceneType.CityScene);
        }
        Assert.True(lost.Count == 0, string.Join('\n', lost));
    }

    [Theory]
    [InlineData("[menu:closeall][wait:0.5][menu:chara]", "CharaListTopMenu", "")]
    [InlineData("[wait:1][menu:deck:1]", "DeckEditMenu", "")]
    [InlineData("[wait][menu:chara]", "CitySceneController", "")]
    [InlineData("[scene:CityScene][menu:chat]", "ChatUI", "")]
    [InlineData("[scene:Moon][menu:achievement][menu:quest:weekly][menu:inventory:booster]", "InventoryMenu", "")]
    [InlineData("[menu:stage:505]", "QuestUI", "Attention")]
    [InlineData("[building:Base][attention:ButtonUpgrade]", "CitySceneController", "ButtonUpgrade")]
    [InlineData("[menu:chara][attention:Builed]", "CharaListTopMenu", "")]
    public void The_commands_of_a_link_lead_to_the_expected_screen_and_control(string link, string screen, string target)
    {
        using var game = PlayedGame.AtHome();
        Follow(game, link);
        // An empty target means that no arrow may be there. A bare [wait] holds the chain until
        // something resumes it, so "[wait][menu:chara]" stays in the garden.
        Assert.Equal((screen, target), (Top(game).GetType().Name, PointedAt(game)?.Name ?? ""));
    }

    [Theory]
    [InlineData("[dance][menu:chara]")]
    [InlineData("[building:Tower][menu:chara]")]
    [InlineData("[menu:stage:99][menu:chara]")]
    public void A_command_that_is_written_wrongly_is_logged_and_ends_its_chain(string link)
    {
        using var game = PlayedGame.AtHome();
        game.Run(() => Jump(game).Exec(link));
        Assert.Single(game.TakeErrors());
        // Resuming must find nothing left: the faulty command has dropped the rest of the chain,
        // not merely paused it.
        game.Run(Jump(game).Resume);
        Assert.False(game.Shows<CharaListTopMenu>());
    }

    [Theory]
    [InlineData("[select_building:Mine][wait][attention]")]
    [InlineData("[building:RiceField][attention:ButtonUpgrade]")]
    public void A_link_into_the_garden_says_that_a_new_building_must_be_placed_first(string link)
    {
        using var game = PlayedGame.AtHome();
        // Choosing a card starts the placing of a new building, which is still open when the link
        // comes.
        game.TapAndWait(TargetNames.Builed, "Card2");
        Follow(game, link, seconds: .5);
        Assert.True(game.Shows("Label_garden_place_first"));
        Assert.Null(Jump(game).NextCommand); // otherwise the garden would resume the chain when it starts again
        // A search for a control gives up with a warning after Patience. Waiting a second longer
        // without a warning shows that no search was left running.
        game.Step(AttentionLink.Patience + 1);
        Assert.Empty(game.Warnings);
    }

    [Fact]
    public void The_arrow_waits_until_the_guide_of_a_first_visit_is_read()
    {
        using var game = PlayedGame.AtHome(Veteran.Prepare);
        game.ForgetFirstVisits();
        // The guide stays open for five seconds, and the arrow must still appear after it has been
        // read.
        Follow(game, "[menu:factory:1][wait][attention]", seconds: 5);
        game.ReadGuide();
        Assert.NotNull(PointedAt(game));
    }

    [Theory]
    [InlineData("[menu:arena]", 3)]
    [InlineData("[menu:chara]", 7)]
    public void A_screen_shows_its_guide_at_the_first_visit_only(string link, int trigger)
    {
        using var game = PlayedGame.AtHome(Veteran.Prepare);
        game.ForgetFirstVisits();
        Follow(game, link);
        game.ReadGuide();
        Assert.Equal([trigger], game.Manager().LocalData.TutorialTrigger);
        // The screen is closed before it is opened again, which makes this a second visit. A guide
        // would be on top now; a plain menu shows that none came.
        Follow(game, "[menu:closeall][wait:1]" + link, seconds: 2);
        Assert.IsAssignableFrom<MenuUIBase>(Top(game));
    }

    [Fact]
    public void A_new_link_ignores_the_wait_of_the_previous_one()
    {
        using var game = PlayedGame.AtHome();
        Follow(game, "[wait:1][menu:chat]", seconds: .5);
        // At .5 seconds the first wait has half a second left, which runs out within the 1.5
        // seconds of this link. If it still counted, it would release the second link's open
        // [wait] and show the heroes.
        Follow(game, "[wait][menu:chara]");
        Assert.False(game.Shows<CharaListTopMenu>());
    }

    [Fact]
    public void A_forced_control_is_the_only_one_that_reacts_until_it_is_pressed()
    {
        using var game = PlayedGame.AtHome();
        Follow(game, "[attention:Character:forced:Down]");
        // This tap falls on a control other than the forced one and must be swallowed. Pressing
        // the forced one then works as usual and also removes the arrow.
        game.TapAtOnce("ButtonQuest");
        Assert.False(game.Shows<QuestUI>());
        game.TapAndWait(TargetNames.Character);
        Assert.True(game.Shows<CharaListTopMenu>() && !game.Shows<Attention>());
    }
}
