using Tavix.Controls;
using Tavix.Engine;
using Tavix.Inputs;
using Tavix.Sound;
using static Tavix.Language.StringLocalization;

namespace Tavix.Web;

/// <summary>Shows one of the game's web pages. Links to other pages of the game open here; all others open in the player's browser.</summary>
public sealed partial class WebView : Component
{
    const float MessageTime = 2;

    /// <summary>Addresses relative to the root of the pages, whose server may change while the player reads.</summary>
    readonly List<Uri> history = [];
    int current = -1;
    Routine? loading;

    Uri Address => new(WebPages.Root, history[current]);

    protected override void OnCreated()
    {
        back.OnClickExt(() => Go(-1), UiSound.Cancel);
        forward.OnClickExt(() => Go(1), UiSound.Select);
        reload.OnClickExt(() => Go(0), UiSound.Select);
        browser.OnClickExt(() => OpenBrowser(Address), UiSound.Select);
    }

    public void Load(Uri address)
    {
        history.RemoveRange(current + 1, history.Count - current - 1);
        history.Add(WebPages.Root.MakeRelativeUri(address));
        Go(1);
    }

    void Go(int steps)
    {
        current += steps;
        back.Interactable = current > 0;
        forward.Interactable = current < history.Count - 1;
        loading?.Stop();
        loading = StartRoutine(Fetch(Address));
    }

    IEnumerator<Wait> Fetch(Uri address)
    {
        var page = address.IsFile ? File.ReadAllTextAsync(address.LocalPath) : Host.Http.GetStringAsync(address);
        yield return page;
        if (!page.IsCompletedSuccessfully)
        {
            Host.Log.Warn($"The page {address} could not be loaded: {page.Exception?.GetBaseException().Message ?? "timeout"}");
            ShowFailure();
            yield break;
        }
        Show(PageText.Read(page.Result));
    }

    void Follow(string link)
    {
        if (!Uri.TryCreate(Address, link, out var address)) return;
        if (WebPages.Root.IsBaseOf(address)) Load(address);
        else OpenBrowser(address);
    }

    /// <summary>Opens the player's browser, but only for web addresses, since a page could contain any kind of link.</summary>
    void OpenBrowser(Uri address)
    {
        if (address.Scheme != Uri.UriSchemeHttps && address.Scheme != Uri.UriSchemeHttp) return;
        if (Host.Browser.Open(address)) return;
        Host.Log.Warn($"No browser could be opened for {address}");
        TipPopup.Instance.ShowDialogMessage(Localize("Label_pages_no_browser"), MessageTime, UiSound.Error);
    }
}
