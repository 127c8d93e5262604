/*
 * Lists two links for PageModule to lay out: one names a file, the other brings its own action for
 * opening help.
 */
namespace Game.Option;

/// <summary>Where players find help.</summary>
public sealed class SupportModule : PageModule
{
    protected override string TitleId => "Label_options_support";
    protected override Symbol Symbol => Symbols.Chat;

    protected override PageLink[] Pages =>
    [
        new("Label_options_ask", Words.Support, "page_support.html"),
        new(Words.Help, dialogs => dialogs.CreateHelpWebView()),
    ];
}
