/*
 * Shows a web page in a panel with a title and an OK button that closes it. Build lays out the
 * parts, Init wires the button, and Set supplies the title and loads what WebPages finds for the
 * file name.
 */
using Tavix.Inputs;
using Tavix.Sound;
using Tavix.Web;
using Tavix.Widgets;
using static Tavix.Language.StringLocalization;

namespace Tavix.Dialog;

/// <summary>Shows the game's web pages: news, help and terms.</summary>
public sealed class DialogWebView : DialogBehaviour
{
    const float Width = 1008, Height = 1700;

    DialogPanel panel = null!;
    GelButton okBtn = null!;
    WebView webView = null!;

    protected override void Build()
    {
        base.Build();
        panel = AddPanel(Height, Width);
        // 920 wide and 1400 high from y = 84, which leaves 216 below it for the button.
        webView = Root.Add("WebView").FromTop(44, 84, Width - 88, Height - 300).Add<WebView>();
        okBtn = panel.AddButton("ButtonOk", Role.Primary, Localize("Common_btn_ok"));
    }

    protected override void Init()
    {
        okBtn.OnClickExt(CloseDialog, UiSound.Select);
    }

    /// <param name="file">The name of the page, such as "page_event.html".</param>
    public void Set(string title, string file)
    {
        panel.Title = title;
        webView.Load(WebPages.Find(file));
    }
}
