/*
 * Builds a help panel with three rows, whose numbers are read from the game's settings and
 * MailBoxUtility once, when the dialog is built.
 */
namespace Game.Social;

/// <summary>Explains how long letters are kept, and how many.</summary>
public sealed class DialogMailBoxDetail : DialogBehaviour
{
    const float Height = 860, Top = 104, RowHeight = 228, TextLeft = 216;

    protected override void Build()
    {
        base.Build();
        var panel = AddPanel(Height);
        panel.HasClose = true;
        panel.Title = Localize("Label_mail_help");
        AddRow(0, Symbols.Clock, Localize("Label_mail_help_days", Player.SystemConst.RemoveReceivedMailsAfterNDays));
        AddRow(1, Symbols.Padlock, Localize("Label_mail_help_kept", MailBoxUtility.GetMaxProtectedMailNum()));
        AddRow(2, SocialSymbols.Letter, Localize("Label_mail_help_room", MailBoxUtility.GetMaxMailNumPerGroup()));
    }

    /// <summary>
    /// Rows follow each other without a gap: place 1 starts at 104 + 228 = 332 and has its symbol's
    /// centre at 446. The third ends at 788, within the panel's 860, so a fourth would need a
    /// greater Height. A rule is drawn only between rows, hence none above the first.
    /// </summary>
    void AddRow(int place, Symbol symbol, string text)
    {
        float top = Top + place * RowHeight;
        if (place > 0) Root.AddRule(DialogPanel.Inset, top, DialogPanel.Width - 2 * DialogPanel.Inset);
        Root.Add("Symbol").At(136, top + RowHeight / 2, 112, 112).AddSketch(symbol);
        Root.Add("Text").FromTop(TextLeft, top, DialogPanel.Width - TextLeft - DialogPanel.Inset, RowHeight).AddLabel(Styles.Body.Left(), text).Wraps = true;
    }
}
