/*
 * Checks the research of the academy on the screen and in the player's data: its price, its end,
 * its conditions, its rows and the links that lead to it. Each test starts its own game at home
 * with a prepared player, reaches a menu through Enter or a link, and taps nodes by their names.
 * What the screen shows is then compared with game.Player, which holds the result of the commands.
 * Code that reads live nodes often runs inside game.Run, and the tap follows outside it.
 */
using Game.City;
using Game.Item;
using static Msg.BuildingType;

namespace Client.Tests;

public class AcademyTests
{
    /// <summary>
    /// Counts the messages instead of looking for one, so that an announcement made twice fails as
    /// well as a missing one.
    /// </summary>
    static int Messages(PlayedGame game, string beginning) => Shown.All<Message>(game.Host.Root).Count(message => message.Text.StartsWith(beginning));

    [Fact]
    public void A_research_is_paid_as_shown_and_its_end_is_announced_once_also_when_its_row_is_scrolled_away()
    {
        using var game = PlayedGame.AtHome(Veteran.Prepare);
        // Noted before the payment, so that the differences can be compared with the prices on the
        // screen.
        var (rice, iron) = (game.Player.BaseComp.Rice, game.Player.BaseComp.Iron);
        game.FollowLink("[menu:academy:10001][attention]");
        game.Tap(game.Run(() => game.Find("Researches/List").Get<ListView>()!.Find(0)!.Node.Find("ButtonResearch")!.CanvasPosition));
        game.Step(Playing.Rest);
        // Read before the tap on ButtonBegin, while the dialog with the prices is still open.
        string[] prices = game.TextsIn("Resources");
        game.TapAndWait("ButtonBegin");
        Assert.Equal(prices, new[] { $"{rice - game.Player.BaseComp.Rice}", $"{iron - game.Player.BaseComp.Iron}" });
        Assert.True(game.Shows(Words.SpeedUp));
        Assert.NotNull(game.Run(() => CityController.Instance.Node.Find<ProgressTag>()));

        var list = game.Find("Researches/List").Get<ListView>()!;
        // Scrolling to the other end takes the row out of view, so the announcement cannot depend
        // on the row being there.
        game.Run(() => list.Normalized = Vector2.One);
        game.WaitFor(() => game.Player.IsDoneResearch(10001), "The end of the research", timeout: 31);
        // A second announcement would have time to appear before the count.
        game.Step(.6);

        Assert.Equal(1, Messages(game, "Eureka"));
        game.Run(() => list.Normalized = Vector2.One);
        Assert.Equal("Honey Pot", Shown.Texts(list.Find(10)!.Node)[0]); // below the other nine and the divider
        Assert.Equal(["""Research {"type":"1","id":"10001"}"""], game.Tracked("Research"));
    }

    [Fact]
    public void A_research_for_gems_is_announced_once_too()
    {
        using var game = PlayedGame.AtHome(Working.Prepare);
        game.Enter(Academy, "Tab3", "Research30501", "ButtonQuick", "ButtonYes");
        game.WaitFor(() => game.Player.IsDoneResearch(30501), "The research");
        game.Step(.6);
        Assert.Equal(1, Messages(game, "Eureka"));
    }

    [Fact]
    public void Every_research_can_be_reached_and_finished()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            Veteran.Prepare(player);
            (player.Find(Academy).Level, player.BaseComp.FreeGem, player.BaseComp.Mana) = (10, 1_000_000, 1_000_000);
        });
        var jump = game.Run(() => ParameterManager.Instance.JumpParameter);
        // The order of the records matters: a research with unmet conditions has a ButtonQuick
        // that cannot be pressed, so it must come after those on which it builds.
        foreach (var research in game.Player.Tables.Core.BuildingAcademySetting.Records.Values)
        {
            game.Run(() => jump.Exec($"[menu:academy:{research.Id}]"));
            // Just longer than the fade, so that the target can be tapped. With so many rounds,
            // longer waits would add up.
            game.Step(DialogManager.FadeTime + .05);
            game.Tap(game.Run(() => jump.AttentionTarget!.CanvasPosition));
            game.WaitFor<DialogCityResearchSetting>();
            // What must be left is worked out before paying: with 1000 gems and a price of 30 on
            // the button, 970.
            int gems = game.Player.BaseComp.Gems - int.Parse(game.TextsIn("ButtonQuick")[0]);
            game.Tap("ButtonQuick");
            game.Tap("ButtonYes");
            game.WaitFor(() => game.Player.IsDoneResearch(research.Id), $"The research {research.Id}");
            Assert.Equal(gems, game.Player.BaseComp.Gems);
        }
        game.Step(Playing.Rest);
        game.TapAndWait("Research40601");
        Assert.True(game.Shows(Words.NothingLeftToResearch));
        Assert.Contains("""Quick {"type":"4"}""", game.Tracked("Quick"));
    }

    [Fact]
    public void Unmet_conditions_lead_to_the_research_before_and_to_the_upgrade()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            Veteran.Prepare(player);
            // Lowered after Prepare, so that the level of the building is an unmet condition too.
            player.Find(Academy).Level = 1;
        });
        game.Enter(Academy, "Tab3", "Research30301");
        Assert.False(game.Find("ButtonBegin").Get<Button>()!.Interactable || game.Find("ButtonQuick").Get<Button>()!.Interactable);
        game.TapAndWait("ButtonGo");
        game.Step(Playing.Rest);
        // The first ButtonGo leads to the research that has to come before.
        Assert.Equal(["Early seeds"], game.TextsIn("Root/Title"));

        game.TapAndWait("Root/CloseButton", "Research30101");
        game.Tap(game.Run(() => Shown.All<ResearchCondition>(game.Host.Root).First().GoButton.Node.CanvasPosition));
        game.Step(1);
        // The way to the upgrade has to close the academy, not merely cover it.
        Assert.Equal((true, false), (game.Shows<DialogCityUpgrade>(), game.Shows<CityAcademyMenu>()));
    }

    [Fact]
    public void The_running_research_is_shown_only_above_its_own_tree_and_no_second_one_can_begin()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            Working.Prepare(player);
            // Puts a research into the running state from its very beginning, so that the academy
            // is busy when the menu opens.
            player.Begin(Academy, 30501, 1, 0);
        });
        game.Enter(Academy, "Tab3", "Working/ButtonResearch");
        Assert.True(game.Shows<DialogCitySkipTask>());
        game.TapAndWait("Root/CloseButton", "SubTabs/Tab2");
        // The running research belongs to another tree, so this tab must not show it.
        Assert.False(game.Shows<ResearchCellView>());

        game.TapAndWait("Research40101", "ButtonBegin");
        Assert.True(game.Shows(Words.ResearchIsBusy));
        // Single fails if a second task has been added, and the id shows that the first was not
        // replaced.
        Assert.Equal(30501, game.Player.CityComp.BuildingTaskList.Single().TargetId);
    }

    [Fact]
    public void Shortages_lead_to_their_dialogs_and_gems_replace_also_the_mana()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            Working.Prepare(player);
            player.Learn(research => research.Id == 30501);
            (player.BaseComp.Mana, player.BaseComp.FreeGem, player.BaseComp.PaidGem) = (5, 0, 0);
        });
        game.Enter(Academy, "Tab3", "Research30101", "ButtonBegin");
        Assert.True(game.Shows<DialogResourceItemList>());
        game.TapAndWait("Root/CloseButton", "ButtonQuick");
        Assert.True(game.Shows<DialogLackGemConfirm>());

        game.Cheat(CheatCodeType.AddGem, 1000);
        game.TapAndWait("ButtonNo", "ButtonQuick", "ButtonYes");
        game.WaitFor(() => game.Player.IsDoneResearch(30101), "The research");
        // The 5 mana that were there are used up, and gems make up for the rest.
        Assert.Equal(0, game.Player.BaseComp.Mana);
    }

    [Fact]
    public void Research_is_arranged_in_rows_even_if_its_conditions_form_a_circle()
    {
        using var game = PlayedGame.AtHome();
        // The number of rows into which the research of a category is arranged.
        int Storeys(ResearchCategory category) => game.Run(() => ResearchMultiData.Arrange(ResearchCellData.Of(0, category)).Count);
        Assert.Equal((18, 4), (Storeys(ResearchCategory.Economic), Storeys(ResearchCategory.Military)));

        ResearchCellData Group(int id, params int[] before) => new(0, id, before, []);
        // Groups 1 and 3 need each other. The circle is broken at 1, which stands in the top row
        // beside 2; then come 3, which needs both, and 4. Group 5 neither needs another nor is
        // needed, and appears in no row.
        var rows = ResearchMultiData.Arrange([Group(1, 3), Group(2), Group(3, 1, 2), Group(4, 3), Group(5)]);
        Assert.Equal([[1, 2], [3], [4]], rows.Select(row => row.Groups.Select(group => group.GroupId).ToArray()));
    }

    [Theory]
    [InlineData("[menu:academy:20009]", "ButtonResearch", 2), InlineData("[menu:academy:40502]", "Research40501", 2)]
    [InlineData("[menu:forge:1:4]", "Recipe4/ButtonCraft", 5), InlineData("[menu:factory:9]", "Recipe9", 6), InlineData("[menu:forge:2]", null, 4)]
    public void A_link_shows_its_target_once_and_a_first_visit_its_guide(string link, string? target, int trigger)
    {
        using var game = PlayedGame.AtHome(Working.Prepare);
        // Fetched once inside the game and then read from the test.
        var held = game.Run(() => ParameterManager.Instance);
        game.FollowLink(target is null ? link : link + "[attention]");
        Assert.Equal(target is not null, held.JumpParameter.Arrow is not null);
        // Whichever menu the link opened, no parameter may still hold a record, or the target
        // would be shown again later.
        Assert.Equal((null, null, null), (held.AcademyParameter.Record, held.ForgeParameter.Record, held.FactoryParameter.Record));

        game.FollowLink("[menu:closeall]");
        // Makes the next visit count as a first one. The list of triggers must then hold the guide
        // of this menu and no other.
        game.ForgetFirstVisits();
        game.FollowLink(link);
        if (target is not null) Assert.EndsWith(target, held.JumpParameter.AttentionTarget!.ToString());
        game.ReadGuide();
        Assert.Equal([trigger], game.Run(() => LocalData.TutorialTrigger));
    }
}
