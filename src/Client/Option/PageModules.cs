/*
 * Holds sections whose buttons open web pages, and the base class they share. A section calls
 * AddPage in its Build, which places a button and remembers its page. OnCreated then connects the
 * remembered buttons, so a page added later would not respond to clicks.
 */
using Art;
using Tavix.Dialog;
using Tavix.Inputs;
using Tavix.Widgets;

namespace Game.Option;

/// <summary>Buttons that lead to pages, two side by side.</summary>
public abstract class PageModule : OptionModuleBase
{
    readonly List<(GelButton Button, string TitleId, string File)> pages = [];

    /// <summary>
    /// Needs the Body that base.Build makes, so call it after that.
    /// </summary>
    protected void AddPage(string textId, string titleId, string file)
    {
        int place = pages.Count;
        // Even places go left and odd ones right, with a new row after two: place 3 is at x = 498,
        // y = 124.
        pages.Add((AddButton(textId, Role.Secondary, textId, 26 + place % 2 * 472, 28 + place / 2 * 96, 452), titleId, file));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var (button, titleId, file) in pages) button.OnClickExt(() => Dialogs.CreateWebView(titleId, file), "ui_select_a");
    }
}

/// <summary>Where players find help.</summary>
public sealed class SupportModule : PageModule
{
    protected override string TitleId => "Label_options_support";
    protected override Symbol Symbol => Symbols.Chat;
    /// <summary>
    /// Room for one row, 28 + 96. It does not follow from the pages, so a third page needs a
    /// greater height.
    /// </summary>
    protected override float BodyHeight => 124;

    protected override void Build()
    {
        base.Build();
        AddPage("Label_options_ask", "Option_text_54", "page_support.html");
        AddPage("Option_text_12", "Option_text_12", "page_help_top.html");
    }
}

/// <summary>What the law asks for, and who made the parts of this game.</summary>
public sealed class OtherModule : PageModule
{
    static readonly Symbol Books = Symbol.Of(ink => Icons.Picture(ink, "books", 84));

    protected override string TitleId => "Label_options_other";
    protected override Symbol Symbol => Books;
    /// <summary>
    /// Three rows for five pages: 28 + 3 * 96.
    /// </summary>
    protected override float BodyHeight => 316;

    protected override void Build()
    {
        base.Build();
        AddPage("Option_text_92", "Option_text_92", "Agreement.html");
        AddPage("Option_text_93", "Option_text_93", "PrivacyPolicy.html");
        AddPage("Option_text_22", "Option_text_22", "page_payment.html");
        AddPage("Option_text_23", "Option_text_23", "page_trade.html");
        AddPage("Label_options_credits", "Label_options_credits", "page_credits.html");
    }
}
