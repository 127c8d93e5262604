using Game.Character;
using Game.Home;
using Game.Quest;

namespace Client.Tests;

public class LinkTests
{
    /// <summary>Their menus, and that of the missions, are still to be built.</summary>
    static readonly string[] Workshops = ["menu:academy", "menu:forge", "menu:factory"];

    static JumpParameter Jump(PlayedGame game) => game.Run(() => ParameterManager.Instance.JumpParameter);

    static void Follow(PlayedGame game, string link, double seconds = 1.5)
    {
        game.Run(() => Jump(game).Exec(link));
        game.Step(seconds);
    }

    static Component Top(PlayedGame game) => game.Run(() =>
        SceneController.Top.GetDialogManager().Dialogs.LastOrDefault() ?? SceneController.Top.MenuUIManager.GetTopMenu() ?? (Component)SceneController.Top);

    /// <summary>The control that an arrow points at, which must be in view and uncovered.</summary>
    static Node? PointedAt(PlayedGame game) => game.Run(() =>
    {
        if (game.Host.Root.FindRunning<Attention>() is not { } attention) return null;
        var target = attention.Node.Parent!;
        var middle = target.ToCanvas(target.Middle);
        bool isFree = game.Host.Touches.Under(middle) is [var top, ..] && (top.Node.IsWithin(target) || target.IsWithin(top.Node));
        Assert.True(isFree && game.Host.Root.Contains(middle) && game.Host.Root.Contains(attention.Arrow!.ToCanvas(new(0, 150))), $"The arrow at {target}");
        return target;
    });

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_link_of_a_mission_ends_on_a_screen_or_at_a_control(bool isGrown)
    {
        using var game = PlayedGame.AtHome(isGrown ? Veteran.Prepare : null);
        var tables = game.Player.Tables.Core;
        INavigation[] missions = [.. tables.DailyMission.Records.Values, .. tables.GardenMission.Records.Values, .. tables.WeekMission.Records.Values];
        List<string> lost = [];
        foreach (string link in missions.Select(mission => mission.NavigationCommand).Distinct().Except(["[menu:closeall]"]))
        {
            if (link.Contains("menu:mission") || isGrown && Workshops.Any(link.Contains)) continue;
            Follow(game, link);
            bool hasScreen = Top(game) is not Game.City.CitySceneController;
            if (PointedAt(game) is null && (!hasScreen || link.Contains("[attention"))) lost.Add(link);
            game.Run(() => SceneController.Top.GetDialogManager().CloseAllDialog());
            Follow(game, Top(game).Node.FindAbove<Game.City.CitySceneController>() is null ? "[scene:CityScene]" : "[menu:closeall]", seconds: .3);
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
    public void A_chain_ends_where_it_says(string link, string screen, string target)
    {
        using var game = PlayedGame.AtHome();
        Follow(game, link);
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
        game.Run(Jump(game).Resume);
        Assert.False(game.Shows<CharaListTopMenu>());
    }

    [Fact]
    public void A_new_chain_is_not_moved_on_by_what_the_old_one_waited_for()
    {
        using var game = PlayedGame.AtHome();
        Follow(game, "[wait:1][menu:chat]", seconds: .5);
        Follow(game, "[wait][menu:chara]");
        Assert.False(game.Shows<CharaListTopMenu>());
    }

    [Fact]
    public void A_forced_control_is_the_only_one_that_reacts_until_it_is_pressed()
    {
        using var game = PlayedGame.AtHome();
        Follow(game, "[attention:Character:forced:Down]");
        game.TapAtOnce("ButtonQuest");
        Assert.False(game.Shows<QuestUI>());
        game.TapAndWait(TargetNames.Character);
        Assert.True(game.Shows<CharaListTopMenu>() && !game.Shows<Attention>());
    }
}
