/*
 * Lists five pages by file name and leaves their buttons, clicks and card height to PageModule.
 * With five links there are three rows, and the credits stand alone in the last.
 */
using Art;

namespace Game.Option;

/// <summary>The legal information, and the makers of the parts of this game.</summary>
public sealed class OtherModule : PageModule
{
    static readonly Symbol Books = Symbol.Of(ink => Icons.Picture(ink, "books", 84));

    protected override string TitleId => "Label_options_other";
    protected override Symbol Symbol => Books;

    protected override PageLink[] Pages =>
    [
        new(Words.TermsOfUse, Words.TermsOfUse, "Agreement.html"),
        new(Words.Privacy, Words.Privacy, "PrivacyPolicy.html"),
        new(Words.PaymentNotice, Words.PaymentNotice, "page_payment.html"),
        new(Words.TradeNotice, Words.TradeNotice, "page_trade.html"),
        new("Label_options_credits", "Label_options_credits", "page_credits.html"),
    ];
}
