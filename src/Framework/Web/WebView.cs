using System.Diagnostics;
using Tavix.Engine;
using Tavix.Inputs;
using static Tavix.Language.StringLocalization;

namespace Tavix.Web;

/// <summary>Shows one of our pages. Its links lead to others of them; everything else opens in the player's browser.</summary>
public sealed partial class WebView : Component
{
    readonly List<Uri> history = [];
    readonly Dictionary<string, Sprite> pictures = [];
    int current = -1;
    Routine? loading;

    protected override void OnCreated()
    {
        back.OnClickExt(() => Go(-1), "ui_cancel");
        forward.OnClickExt(() => Go(1), "ui_select_a");
        reload.OnClickExt(() => Go(0), "ui_select_a");
        browser.OnClickExt(() => OpenBrowser(history[current]), "ui_select_a");
    }

    public void Load(Uri address)
    {
        history.RemoveRange(current + 1, history.Count - current - 1);
        history.Add(address);
        Go(1);
    }

    void Go(int steps)
    {
        current += steps;
        (back.Interactable, forward.Interactable) = (current > 0, current < history.Count - 1);
        loading?.Stop();
        loading = StartRoutine(Fetch(history[current]));
    }

    IEnumerator<Wait> Fetch(Uri address)
    {
        var page = address.IsFile ? File.ReadAllTextAsync(address.LocalPath) : Host.Http.GetStringAsync(address);
        yield return page;
        if (!page.IsCompletedSuccessfully)
        {
            Host.Log.Error(address.ToString(), page.Exception!.GetBaseException());
            Show([new(PageBlockKind.Paragraph, Localize("InternalError"))]);
            yield break;
        }
        var blocks = PageText.Read(page.Result);
        foreach (var block in blocks)
        {
            if (block.Kind != PageBlockKind.Picture || pictures.ContainsKey(block.Text)) continue;
            var picture = Host.Assets.Load<Sprite>(block.Text);
            yield return picture;
            if (picture.IsCompletedSuccessfully) pictures.Add(block.Text, picture.Result);
            else Host.Log.Error(address.ToString(), picture.Exception!.GetBaseException());
        }
        Show(blocks);
    }

    protected override void OnDestroyed()
    {
        foreach (string address in pictures.Keys) Host.Assets.Release<Sprite>(address);
    }

    void Follow(string link)
    {
        var address = new Uri(history[current], link);
        if (WebPages.Root.IsBaseOf(address)) Load(address);
        else OpenBrowser(address);
    }

    /// <summary>A page may name any address, but only web pages are opened.</summary>
    void OpenBrowser(Uri address)
    {
        if (address.Scheme != Uri.UriSchemeHttps && address.Scheme != Uri.UriSchemeHttp && !WebPages.Root.IsBaseOf(address)) return;
        try { Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose(); }
        catch (Exception e) { Host.Log.Error($"the browser with {address}", e); }
    }
}
