/*
 * Plays a whole game with its server in the city scene and checks web pages, a ranking list and
 * the display of rewards through the nodes they build. xUnit makes a new instance for every test,
 * so the constructor starts a game and clears the screen, and Dispose ends it. Page tests call
 * Open first and then read Page and PageTitle, which search the scene again at each use and so
 * follow links and history.
 */
using Game;
using Game.Bots;
using Game.City;
using Game.Item;
using Game.Leaderboard;
using Game.Net;
using Msg;
using Tavix.Controls;
using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Scene;
using Tavix.Utility;
using Tavix.Web;

namespace Framework.Tests;

/// <summary>Pages, the ranking and rewards in a whole game with its server.</summary>
public sealed class ServedScreenTests : IDisposable
{
    readonly PlayedGame game = PlayedGame.InCity();
    readonly DialogManager dialogs;

    public ServedScreenTests()
    {
        dialogs = game.WaitFor<CitySceneController>().GetDialogManager();
        game.Step(1);
        game.CloseEverything();
    }

    public void Dispose() => game.Dispose();

    Node Page => game.WaitFor<WebView>().Node;
    /// <summary>
    /// Null when the page has no node "Title"; a "Title" without a label throws instead.
    /// </summary>
    string? PageTitle => Page.FindChild("Title")?.Find<Label>()!.Text;

    /// <summary>
    /// Closes the dialogs before it creates the new one, so that Page can't find the view of an
    /// earlier file. The half second gives the server's answer time to arrive and be laid out.
    /// </summary>
    void Open(string file)
    {
        game.Run(() =>
        {
            dialogs.CloseAllDialog();
            dialogs.CreateWebView("Option_text_12", file);
        });
        game.Step(.5);
    }

    [Fact]
    public void Every_page_comes_from_the_server_with_its_pictures()
    {
        foreach (string file in Directory.GetFiles(Path.Combine(PackedContent.Host, Game.Asset.ContentHost.PagesFolder, "En"), "*.html"))
        {
            Open(Path.GetFileName(file));
            Assert.NotNull(PageTitle);
            Assert.All(Page.FindChild("Blocks")!.Children, block => Assert.True(block.Size.Y > 0, $"{file}: {block}"));
        }
    }

    [Fact]
    public void Links_lead_on_and_the_tools_back_and_forth()
    {
        Open("page_support.html");
        game.Tap(Page.FindChild("Arrow")!.CanvasPosition);
        game.Step(.5);
        Assert.Equal("Help for gardeners", PageTitle);
        game.TapAndWait("WebView/ButtonBack");
        Assert.Equal("Support", PageTitle);
        game.TapAndWait("WebView/ButtonForward");
        Assert.Equal("Help for gardeners", PageTitle);
    }

    [Fact]
    public void A_page_that_does_not_come_says_so_and_can_be_asked_for_again()
    {
        var root = game.Run(() => WebPages.Root);
        // Only the root is changed, the file name stays valid. Putting the old root back is
        // therefore enough for the retry to succeed.
        game.Run(() => WebPages.Root = new(root, "/moved-away/"));
        Open("page_support.html");
        Assert.StartsWith("The garden can't be reached.", Page.FindChild("Paragraph")!.Find<Label>()!.Text);
        game.Run(() => WebPages.Root = root);
        game.TapAndWait("ButtonRetry");
        Assert.Equal("Support", PageTitle);
    }

    [Fact]
    public void The_ranking_opens_at_its_end_and_calls_everybody_something()
    {
        // Listens before the board is added, so the last name is already empty when the ranks are
        // shown. Other messages fail the cast and are left alone.
        game.Run(() => PlayerManager.Instance.Player.Received += (message, _) => (message as GetPvpRanksDataReply)?.Ranks[^1].Name = "");
        var board = game.Run(() =>
        {
            var node = game.Host.Root.Add("Ranking").FromTop(36, 300, 1008, 1400);
            node.Sorting = new(Layers.Overlay);
            return node.Add<LeaderBoardUI>();
        });
        game.Step(.5);
        game.Picture("ranking");
        var list = board.Node.Find<ListView>()!;
        int count = list.Source!.GetNumberOfCells(list);
        // The list keeps cells for only some of its rows. The last of them bearing the rank
        // "count" proves that it was scrolled to the end.
        Assert.True(count > list.ActiveCells.Count);
        Assert.Equal($"{count}", list.ActiveCells[^1].Node.FindChild<Label>("Rank")!.Text);
        Assert.Equal("A new gardener", list.ActiveCells[^1].Node.FindChild<Label>("Name")!.Text);
    }

    [Fact]
    public void What_was_received_is_shown_until_a_tap_sends_it_to_its_counters()
    {
        ObjData[] rewards = [new() { Type = ObjType.Rice, Num = 500 }, new() { Type = ObjType.Material, Id = 2, Num = 3 }];
        int closed = 0;
        game.Run(() =>
        {
            RewardCollect.Instance.Register(ObjType.Rice, game.Host.Root.Add("Counter"));
            RewardCollect.Instance.ShowRewardTaken(rewards, () => closed++);
        });
        game.TapAndWait("ButtonFullscreen"); // it still fades in
        game.Picture("received");
        Assert.Equal(0, closed);
        // The first tap left the counter at 0; this one must run the callback exactly once.
        game.TapAndWait("ButtonFullscreen");
        Assert.Equal(1, closed);
        Assert.Equal(3, game.Host.Scenes.Persistent.Find(nameof(RewardCollect))!.Children.Count);
    }
}
