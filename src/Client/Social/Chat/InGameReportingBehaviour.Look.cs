/*
 * Builds the report dialog: the date and the reported line at the top, the question with its
 * reasons below, and the two buttons at the foot. Build fills reasonList in the order of Reasons,
 * so an index means the same reason in both. The other part of the class attaches the handlers and
 * calls Show on the reason buttons whenever the choice changes.
 */
namespace Game.Social;

partial class InGameReportingBehaviour
{
    const float Width = 960, Height = 1280, Side = 60, Room = Width - 2 * Side;

    readonly List<ReasonButton> reasonList = [];
    ChatSendTimeItem sendTimeItem = null!;
    ChatItem reportMessageChatItem = null!;
    GelButton cancelBtn = null!, submitBtn = null!;

    protected override void Build()
    {
        base.Build();
        var panel = AddPanel(Height, Width);
        panel.HasClose = true;
        panel.Title = Localize("Label_report");
        sendTimeItem = Root.Add("Date").FromTop(Side, 96, Room, ChatSendTimeItem.Height).Add<ChatSendTimeItem>();
        var window = Root.Add("Window").FromTop(Side, 172, Room, 300);
        window.Mask = new();
        reportMessageChatItem = window.Add("Line").Add<ChatItem>();
        reportMessageChatItem.Node.FromTop(0, 0, Room, 300);
        Root.AddRule(Side, 476, Room);
        Root.Add("Question").FromTop(Side, 500, Room, 64).AddLabel(Styles.Large, Localize("Label_report_why"));
        foreach (var (i, reason) in Reasons.Index())
        {
            // Puts the reasons in two columns, filled row by row: for i = 3 the column is 1 and
            // the row is 1, so the left edge is 60 + 430 = 490 and the top is 588 + 138 = 726.
            var button = Root.Add($"Reason{i + 1}").FromTop(Side + i % 2 * 430, 588 + i / 2 * 138, 410, 116).Add<ReasonButton>();
            button.Text = Localize($"Label_report_{reason}");
            reasonList.Add(button);
        }
        cancelBtn = panel.AddButton("ButtonCancel", Role.Secondary, Localize("Label_cancel"));
        submitBtn = panel.AddButton("ButtonSubmit", Role.Primary, Localize("Label_chat_report"));
    }

    sealed class ReasonButton : PressArea
    {
        Sketch ground = null!, bead = null!;
        Label label = null!;

        public string Text { set => label.Text = value; }

        protected override void Build()
        {
            ground = Node.AddSketch();
            bead = Node.Add("Bead").At(52, 58, 48, 48).AddSketch();
            // Gets no style here; Show sets it, and the dialog's Set reaches Show for each button
            // through Select.
            label = Node.Add("Label").FromTop(94, 0, 296, 116).Add<Label>();
        }

        /// <summary>
        /// A button can be chosen, passed over because another one is chosen, or neutral while
        /// there is no choice. Only the passed-over state softens the letters.
        /// </summary>
        public void Show(bool isChosen, bool isPassedOver)
        {
            ground.Drawing = new Row(Marked: isChosen);
            bead.Drawing = isChosen ? new Done() : new Bead(Look.Paper, 4, 0, 0);
            label.Style = (isPassedOver ? Styles.SoftBody : Styles.Body).Left();
        }
    }
}
