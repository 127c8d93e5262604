/*
 * Creates the fixed parts of the mail screen: the title bar, the category tabs, the card with the
 * scrolling list, and the two buttons below. Nothing here reacts to a press; OnUiAwake attaches
 * the handlers, and Refresh fills in the tabs, the rows and the state of the buttons.
 */
namespace Game.Social;

partial class MailBoxMenu
{
    const float CardWidth = Canvas.Width - 2 * Look.Margin, CardHeight = 1400, CardInset = 8, ButtonTop = 1730;

    InfoButton infoBtn = null!;
    Tabs tabs = null!;
    ListView list = null!;
    Node noMailText = null!;
    GelButton deleteAllBtn = null!, takeAllBtn = null!;

    protected override void Build()
    {
        base.Build();
        var bar = Node.Add<Page>().Bar;
        bar.Title = Localize("Label_mail");
        infoBtn = bar.Node.Add("ButtonInfo").At(996, 70).Add<InfoButton>();

        tabs = Node.Add("Tabs").FromTop(60, Page.TopWithTabs - Tabs.Height, 760, Tabs.Height).Add<Tabs>();
        // The tabs have to follow the order of Categories, because they are matched by index.
        // Refresh writes their texts.
        foreach (var _ in Categories) tabs.AddTab("");
        // Matches the initial curCategory: GetValues sorts by value, so Admin with 0 comes first,
        // and it is also the enum's default.
        tabs.Selected = 0;

        var card = Node.Add("Card").FromTop(Look.Margin, Page.TopWithTabs, CardWidth, CardHeight).AddSketch(new Card()).Node;
        list = card.Add("List").FromTop(CardInset, CardInset, CardWidth - 2 * CardInset, CardHeight - 2 * CardInset).Add<ListView>();
        list.Padding = new(18, 18, 44, 18);
        list.Spacing = Look.Gap;
        card.Add("ScrollBar").FromTop(976, 30, ScrollBar.Width, CardHeight - 60).Add<ScrollBar>().View = list;
        noMailText = card.AddEmptyNotice(CardWidth / 2, CardHeight / 2, SocialSymbols.OpenLetter, Localize(Words.NoLetters));

        deleteAllBtn = Node.Add("ButtonDeleteAll").FromTop(Look.Margin, ButtonTop, 392, GelButton.Large).AddButton(Role.Danger);
        deleteAllBtn.Text = Localize("Label_mail_delete_read");
        takeAllBtn = Node.Add("ButtonTakeAll").FromTop(452, ButtonTop, 592, GelButton.Large).AddButton(Role.Primary, Localize("Label_mail_collect_all"));
    }
}
