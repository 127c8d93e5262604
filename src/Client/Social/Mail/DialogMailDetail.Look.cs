/*
 * Builds the dialog for one letter and sizes it to the letter's content. Build creates the
 * controls, many of them without a place, and ShowLetter then works from top to bottom: it
 * measures the message, lets AddGifts put the gifts below it, and derives the heights of the
 * scrolled view and the panel from the lower edge that AddGifts returns. LayButtons comes last,
 * because it places the buttons from the final height of the panel.
 */
using Game.Item;
using static Game.Social.MailBoxUtility;

namespace Game.Social;

partial class DialogMailDetail
{
    const float Width = 960, Side = 60, TextSide = 24, Room = Width - 2 * Side, ContentTop = 280;
    const float MinContentHeight = 300, MaxContentHeight = 860, GiftSize = 150, GiftStep = 164;
    const int GiftsInRow = 5;

    readonly List<MailItemUI> rewards = [];
    DialogPanel panel = null!;
    Label title1 = null!, title2 = null!, message = null!;
    MailBoxReceiveTime receiveTime = null!;
    ScrollView content = null!;
    ScrollBar scrollBar = null!;
    GelButton deleteBtn = null!, protectBtn = null!, takeBtn = null!;

    protected override void Build()
    {
        base.Build();
        panel = AddPanel(width: Width);
        panel.HasClose = true;
        Root.Add("Seal").At(Width / 2, 6, 198, 198).AddSketch(SocialSymbols.Letter).Node.Turn = 6;
        title1 = Root.Add("Title").AddLabel(Styles.Title);
        title1.IsPlain = true;
        title2 = Root.Add("Subtitle").FromTop(Side, 164, Room, 48).AddPlainLabel(Styles.SoftBody);
        receiveTime = Root.Add("Time").Add<MailBoxReceiveTime>();
        Root.AddRule(Side, ContentTop - 8, Room);
        content = Root.Add("Letter").Add<ScrollView>();
        content.Content.Pivot = new(0, 1);
        message = content.Content.Add("Message").FromTop(TextSide, 0, Room - 2 * TextSide, 0).AddLabel(Styles.Body.Left());
        message.Wraps = message.IsPlain = true;
        scrollBar = Root.Add("ScrollBar").Add<ScrollBar>();
        scrollBar.View = content;
        deleteBtn = Root.Add("ButtonDelete").AddButton(Role.Danger, Localize("Label_delete"));
        protectBtn = Root.Add("ButtonProtect").AddButton(Role.Tool);
        protectBtn.Symbol = Symbols.Padlock;
        protectBtn.Caption = Localize("Label_mail_keep");
        takeBtn = Root.Add("ButtonTake").AddButton(Role.Primary, Localize("Label_collect"));
    }

    /// <summary>Shows the letter. The panel is as high as the letter needs; a very long one scrolls.</summary>
    void ShowLetter(MailDataEx mail, int giftCount)
    {
        // Without a subtitle the title moves 20 down and the time 20 up, which closes the gap
        // between them.
        float closer = mail.SubSubject == "" ? 20 : 0;
        title1.Text = mail.Subject;
        title1.Node.FromTop(Side, 98 + closer, Room, 68);
        title2.Text = mail.SubSubject;
        receiveTime.Node.At(Width / 2, 236 - closer);

        message.Text = mail.Message;
        // The preferred height depends on the text, so the text is set first. The width stays as
        // Build set it.
        message.Node.FromTop(TextSide, Look.Space, message.Node.Size.X, MathF.Ceiling(message.PreferredHeight));
        float end = AddGifts(giftCount, top: message.Node.Size.Y + 2 * Look.Space);
        // Limits the visible part only: an end of 200 still gives a view of 300, while an end of
        // 1200 gives 860, and the content below keeps its 1200 and scrolls.
        float height = Math.Clamp(end, MinContentHeight, MaxContentHeight);
        // Has to come before LayButtons, which measures from Root.Size.Y.
        Fit(ContentTop + height + DialogPanel.Foot + Look.Gap, Width);
        content.Node.FromTop(Side, ContentTop, Room, height);
        content.Content.Size = new(Room, end);
        scrollBar.Node.FromTop(Side + Room + 4, ContentTop + Look.Gap, ScrollBar.Width, height - Look.Space);
        // Whether there is something to take is asked of the mail itself and not of giftCount,
        // which only decides how many gift cells are added.
        LayButtons(IsContainItem(mail));
    }

    /// <summary>Adds the gifts in centred rows below a line, and returns their lower edge.</summary>
    float AddGifts(int count, float top)
    {
        // A letter without gifts gets no rule and no extra space, so the content ends where the
        // message does.
        if (count == 0) return top;
        content.Content.AddRule(TextSide, top, Room - 2 * TextSide);
        top += Look.Space;
        for (int i = 0; i < count; i++)
        {
            // A row that is not full is centred by its own count. Of seven gifts the second row
            // holds two, so inRow is 2 and their centres lie at 420 - 82 = 338 and 420 + 82 = 502.
            int row = i / GiftsInRow, inRow = Math.Min(GiftsInRow, count - row * GiftsInRow);
            float x = Room / 2 + (i % GiftsInRow - (inRow - 1) / 2f) * GiftStep;
            rewards.Add(content.Content.Add($"Gift{i + 1}").At(x, top + row * GiftStep + GiftSize / 2, GiftSize, GiftSize).Add<MailItemUI>());
        }
        // Counts whole rows, so seven gifts take two steps of 164, plus a gap at the end.
        return top + GridLayout.RowsFor(count, GiftsInRow) * GiftStep + Look.Gap;
    }

    void LayButtons(bool hasGifts)
    {
        // Delete and protect take 232 + 20 + 284 = 536 together. Without gifts the pair is centred
        // and starts at 212. With gifts it starts at 60, and the take button fills the rest of the
        // room, from 616 to 900.
        const float DeleteWidth = 232, ProtectWidth = 284, Gap = 20, Both = DeleteWidth + Gap + ProtectWidth;
        float top = Root.Size.Y - 190, left = hasGifts ? Side : (Width - Both) / 2;
        deleteBtn.Node.FromTop(left, top, DeleteWidth, GelButton.Large);
        protectBtn.Node.FromTop(left + DeleteWidth + Gap, top, ProtectWidth, GelButton.Large);
        takeBtn.Node.FromTop(Side + Both + Gap, top, Room - Both - Gap, GelButton.Large);
        takeBtn.Node.Active = hasGifts;
    }
}
