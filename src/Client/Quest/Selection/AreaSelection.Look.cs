/*
 * Builds the page for choosing an area: a panorama with a title at the top, a row of tabs, and a
 * card below with the list of areas. Everything is measured from CardTop, where the tabs end and
 * the card begins. ShowHeader changes the pictures and the title to suit a tab and leaves the list
 * alone.
 */
namespace Game.Quest;

partial class AreaSelection
{
    const float CardTop = 520, HeaderTop = 120, EmptyHeight = 500;

    Picture thumbBg = null!, company = null!;
    Label areaName = null!;
    Button btnAreaInfo = null!;
    Tabs toggleGroup = null!;
    QuestCard areas = null!;
    ListView scroller = null!;
    Node noAreas = null!;

    protected override void Build()
    {
        var header = Node.Add("Header");
        header.Pivot = new(.5f, 1);
        // Centres the panorama on the canvas, even if it is wider than the canvas and the left
        // edge becomes negative.
        thumbBg = header.FromTop((Canvas.Width - Panorama.Width) / 2, HeaderTop, Panorama.Width, CardTop - HeaderTop).Add<Panorama>().Picture;
        company = Node.Add("Company").FromTop(Canvas.Width / 2, HeaderTop, Canvas.Width / 2, CardTop - HeaderTop).Add<Picture>();
        areaName = Node.Add("AreaName").FromTop(60, 206, 480, 96).AddLabel(Styles.LightHuge.Left());
        var question = Node.Add("Question").Add<Tag>();
        question.Node.Pivot = new(0, .5f);
        question.Node.At(60, 340);
        question.Text = Localize(Words.ChooseArea);
        // Covers the header between the bar and the tabs, so it overlaps neither.
        btnAreaInfo = Node.Add("ButtonHeader").FromTop(0, Bar.Height, Canvas.Width, CardTop - Tabs.Height - Bar.Height).Add<Button>();
        toggleGroup = Node.Add("Tabs").FromTop(66, CardTop - Tabs.Height, 948, Tabs.Height).Add<Tabs>();
        // Tabs are added in the order of the enum's values, so a new value gets a tab without a
        // change here.
        foreach (var tab in Enum.GetValues<QuestTab>()) toggleGroup.AddTab(Localize(tab.NameId));
        areas = Node.Add("Areas").CoverCanvas().Add<QuestCard>();
        areas.Top = CardTop;
        // The list belongs to the card, and this field is a shortcut to it.
        scroller = areas.List;
        scroller.Spacing = 22;
        noAreas = Node.AddEmptyNotice(Canvas.Width / 2, CardTop + EmptyHeight / 2, Symbols.Padlock, Localize("Label_quest_empty"), "NoAreas");
    }

    /// <summary>
    /// Tabs without a case of their own get the story header. The kind completes both picture
    /// names, so Week loads header_daily and company_daily, and a new kind needs both pictures.
    /// </summary>
    void ShowHeader(QuestTab type)
    {
        var (kind, name) = type switch
        {
            QuestTab.Week => ("daily", "Label_quest_daily_header"),
            QuestTab.Limit => ("limit", "Label_quest_limit_header"),
            QuestTab.Event => ("event", "Label_quest_event_header"),
            _ => ("story", "Label_quest_story_header"),
        };
        thumbBg.Show($"Quest/header_{kind}");
        company.Show($"Quest/company_{kind}");
        areaName.Text = Localize(name);
        areaName.Node.DoPop(from: .92f, .2);
    }
}
