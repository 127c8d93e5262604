using Art;

namespace Game.Option;

/// <summary>What the law asks for, and who made the parts of this game.</summary>
public sealed class OtherModule : PageModule
{
    static readonly Symbol Books = Symbol.Of(ink => Icons.Picture(ink, "books", 84));

    protected override string TitleId => "Label_options_other";
    protected override Symbol Symbol => Books;

    protected override PageLink[] Pages =>
    [
        new("Option_text_92", "Option_text_92", "Agreement.html"),
        new("Option_text_93", "Option_text_93", "PrivacyPolicy.html"),
        new("Option_text_22", "Option_text_22", "page_payment.html"),
        new("Option_text_23", "Option_text_23", "page_trade.html"),
        new("Label_options_credits", "Label_options_credits", "page_credits.html"),
    ];
}
