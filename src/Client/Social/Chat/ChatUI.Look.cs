/*
 * Builds the controls of the chat screen and fits them to the text being written and to the
 * sticker panel. Build leaves the card, the field and the list without their final places;
 * FitInput sets them from the bottom upwards and ends with FitList. FitList also runs alone, at
 * each step of the panel's slide. The sizes rest on two values, the height of the input's node and
 * the panel's ShownHeight, so the field has to be resized before anything above it.
 */
namespace Game.Social;

partial class ChatUI
{
    const float CardWidth = Canvas.Width - 2 * Look.Margin, CardInset = 8;
    const float InputLeft = 160, InputWidth = 692, InputBottom = 1844, InputPadding = 25, AboveInput = 44;

    readonly List<Button> tabBtns = [];
    GelButton channelBtn = null!, sendBtn = null!;
    IconButton blockListBtn = null!, stampBtn = null!;
    Node card = null!;
    ChatList messageList = null!;
    WritingField inputMessage = null!;
    ChatStampSelectionUI stampPanel = null!;

    /// <summary>
    /// Read from the field's node at each use, so it is right only after FitInput has set the
    /// node's height.
    /// </summary>
    float CardBottom => InputBottom - inputMessage.Node.Size.Y - AboveInput;

    protected override void Build()
    {
        base.Build();
        var bar = Node.Add<Page>().Bar;
        bar.Title = Localize("Label_chat");
        channelBtn = bar.Node.Add("ButtonChannel").FromTop(552, 30, 360, GelButton.Small).AddButton(Role.Secondary);
        channelBtn.Symbol = Signs.Unfold;
        blockListBtn = IconButton.Make(bar.Node, "ButtonBlockList", Role.Tool, SocialSymbols.Forbidden);
        blockListBtn.Node.At(984, 72, Look.Touch, Look.Touch);

        AddTabs();
        card = Node.Add("Card").AddSketch(new Card()).Node;
        messageList = Node.Add("Messages").FromTop(62, Page.TopWithTabs + CardInset, 956, 1000).Add<ChatList>();

        stampBtn = IconButton.Make(Node, "ButtonStamp", Role.Primary, SocialSymbols.Stickers);
        stampBtn.Node.At(88, 1796, GelButton.Medium, GelButton.Medium);
        inputMessage = Node.Add("Input").FromTop(InputLeft, 0, InputWidth, WritingField.Height).Add<WritingField>();
        inputMessage.Style = Styles.Body;
        inputMessage.Padding = new(30, InputPadding, 30, InputPadding - 4);
        inputMessage.Placeholder = Localize("Label_chat_type");
        sendBtn = Node.Add("ButtonSend").FromTop(872, 1744, 172, GelButton.Medium).AddButton(Role.Primary, Localize("Label_chat_send"));
        stampPanel = Node.Add("Stamps").Add<ChatStampSelectionUI>();
    }

    void AddTabs()
    {
        var tabs = Node.Add("Tabs").FromTop(60, Page.TopWithTabs - Tabs.Height, 620, Tabs.Height).Add<Tabs>();
        tabs.AddTab(Localize("Label_chat_everyone"));
        tabs.AddTab(Localize("Label_home_guild"));
        tabs.Selected = 0;
        // The tabs take no presses themselves. The two buttons added below cover them, from 60 to
        // 362 and from 378 to 680, and receive the presses instead.
        tabs.Node.Interactable = false;
        foreach (var (i, name) in new[] { "ButtonGlobal", "ButtonGuild" }.Index())
            tabBtns.Add(Node.Add(name).FromTop(60 + i * 318, Page.TopWithTabs - Tabs.Height, 302, Tabs.Height).Add<Button>());
    }

    /// <summary>Adapts the height of the input to its lines. It grows upwards, and the card above it gets shorter.</summary>
    void FitInput()
    {
        // WritingField.Height already holds the first line, so three lines add two line heights,
        // each rounded up to a whole unit.
        float height = WritingField.Height + (inputMessage.LineCount - 1) * MathF.Ceiling(Look.Body * Styles.Body.LineHeight);
        // The top is InputBottom minus the height, which keeps the lower edge in place. This must
        // come before the card is placed, because CardBottom reads the new size.
        inputMessage.Node.FromTop(InputLeft, InputBottom - height, InputWidth, height);
        card.FromTop(Look.Margin, Page.TopWithTabs, CardWidth, CardBottom - Page.TopWithTabs);
        FitList();
    }

    /// <summary>Makes the list end with the card or, while the stickers cover a part of the card, above them.</summary>
    void FitList()
    {
        const float Top = Page.TopWithTabs + CardInset;
        // Y grows downwards, so the smaller value is the higher edge. With the panel closed the
        // card decides; once the panel rises past the card's lower edge, the panel does.
        float bottom = Math.Min(CardBottom - CardInset, Canvas.Height - stampPanel.ShownHeight);
        messageList.Node.FromTop(62, Top, messageList.Node.Size.X, bottom - Top);
        // The input controls disappear only when the panel is fully up, and return with the first
        // step of its way down. The slide ends on exactly Height, so this comparison is reliable.
        stampBtn.Node.Active = inputMessage.Node.Active = sendBtn.Node.Active = stampPanel.ShownHeight < ChatStampSelectionUI.Height;
    }
}
