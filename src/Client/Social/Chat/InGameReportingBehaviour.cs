/*
 * Keeps the choice of one reason for a reported chat line and enables the submit button only while
 * there is one. Set fills the preview and clears the choice, Select makes each later change, and
 * Submit answers with the callback from Set.
 */
namespace Game.Social;

/// <summary>Asks for the reason to report a line of the chat.</summary>
public sealed partial class InGameReportingBehaviour : DialogBehaviour
{
    const int NoReason = -1;
    static readonly string[] Reasons = ["insults", "ads", "private", "cheating", "spam", "other"];

    ChatRow reported = null!;
    Action? onReportFinCallback;
    int reasonSelectedIndex = NoReason;

    protected override void Init()
    {
        cancelBtn.OnClickExt(CloseDialog, UiSound.Cancel);
        submitBtn.OnClickExt(Submit, UiSound.Select);
        foreach (var (i, reason) in reasonList.Index()) reason.OnClickExt(() => Select(i));
    }

    public void Set(ChatRow row, Action onFin)
    {
        reported = row;
        onReportFinCallback = onFin;
        sendTimeItem.Set(row);
        reportMessageChatItem.Set(null, row, showStamp: false);
        Select(NoReason);
    }

    void Select(int index)
    {
        reasonSelectedIndex = index;
        // With index 2, button 2 is chosen and the others are passed over; with NoReason, none is
        // either.
        foreach (var (i, reason) in reasonList.Index()) reason.Show(isChosen: i == index, isPassedOver: index != NoReason && i != index);
        submitBtn.Interactable = index != NoReason;
    }

    void Submit()
    {
        // A line with a Zovid of 0 or an empty name has no sender to report, so the press then
        // does nothing.
        if (reasonSelectedIndex != NoReason && reported.Data is { Zovid: not 0, Name: not "" }) Answer(onReportFinCallback);
    }
}
