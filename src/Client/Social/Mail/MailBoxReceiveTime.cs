using Game.Utility;

namespace Game.Social;

/// <summary>Shows when a letter arrived, with a warning on its last day. The node is as wide as its contents.</summary>
sealed class MailBoxReceiveTime : Component
{
    const float Height = 44, TextLeft = 46;

    Sketch icon = null!;
    Label text = null!;

    protected override void Build()
    {
        icon = Node.Add("Icon").AddSketch();
        text = Node.Add("Text").Add<Label>();
    }

    /// <param name="isProtected">A protected letter has no last day.</param>
    public void Set(MailDataEx mail, bool isProtected)
    {
        Node.Active = mail.SendTime != 0;
        long left = mail.SendTime + Player.SystemConst.RemoveReceivedMailsAfterNDays * DateTimeEx.OneDayMilliseconds - Player.CurrentServerTime;
        bool isUrgent = !isProtected && left < DateTimeEx.OneDayMilliseconds;
        var sent = DateTimeEx.LongToDateTime(mail.SendTime, utcFormat: false);
        icon.Drawing = isUrgent ? SocialSymbols.Warning : Symbols.Clock;
        text.Style = Styles.SoftSmall.Left() with { Color = isUrgent ? Look.Bad : Look.Soft };
        text.Text = Localize(Words.LetterDate, sent.Year, sent.Month, sent.Day, sent.Hour, sent.Minute);

        float width = Host.Fonts.Width(text.Text, Look.Small) + 2;
        Node.Size = new(TextLeft + width, Height);
        icon.Node.At(18, Height / 2, 46, 46);
        text.Node.FromTop(TextLeft, 0, width, Height);
    }
}
