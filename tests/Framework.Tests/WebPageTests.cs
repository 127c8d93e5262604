/*
 * Checks the help pages that the game's server delivers, starting from the home scene: their
 * content, links, history and the retry after a failure. Open shows a file in a web view, and Page
 * and PageTitle then search for that view anew at each use. Every test has a game of its own,
 * which Dispose ends.
 */
using Game;
using Game.Bots;
using Game.Master;
using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Scene;
using Tavix.Utility;
using Tavix.Web;

namespace Framework.Tests;

/// <summary>The game's own web pages, as its server delivers them.</summary>
public sealed class WebPageTests : IDisposable
{
    readonly PlayedGame game = PlayedGame.AtHome();

    public void Dispose() => game.Dispose();

    Node Page => game.WaitFor<WebView>().Node;
    string? PageTitle => Page.FindChild("Title")?.Find<Label>()!.Text;

    void Open(string file)
    {
        game.Run(() =>
        {
            // Asks for the top scene's dialogs at the time of the call, so no manager is kept from
            // an earlier scene. Closing them first leaves one web view to find.
            var dialogs = SceneController.Top.GetDialogManager();
            dialogs.CloseAllDialog();
            dialogs.CreateWebView(Words.Help, file);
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
            // A block without height fails, and the message names file and block.
            Assert.All(Page.FindChild("Blocks")!.Children, block => Assert.True(block.Size.Y > 0, $"{file}: {block}"));
        }
    }

    [Fact]
    public void Links_lead_on_and_the_tools_back_and_forth()
    {
        Open("page_support.html");
        // Taps where the arrow lies on the canvas, so the link must be reachable by a finger.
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
        game.Run(() => WebPages.Root = new(root, "/moved-away/"));
        // Fails because of the changed root alone; the same file loads once the root is back.
        Open("page_support.html");
        Assert.StartsWith("The garden can't be reached.", Page.FindChild("Paragraph")!.Find<Label>()!.Text);
        game.Run(() => WebPages.Root = root);
        game.TapAndWait("ButtonRetry");
        Assert.Equal("Support", PageTitle);
    }
}
