/*
 * Fills a scrolling list with one ResearchAccordion for each entry of Bonuses. Build creates the
 * panel and the empty list, and Init adds the rows to it; each row then computes its own total
 * from its groups. The layout stacks the rows and the content's height follows them, so a row that
 * unfolds moves the later ones down.
 */
namespace Game.City;

/// <summary>Shows what the finished researches add to the garden, one bonus after the other.</summary>
public sealed class DialogCityResearchReport : CityDialog
{
    /// <summary>
    /// ListHeight is 1500 - 80 - 216 = 1204. The 24 taken from ListWidth leave a strip on the
    /// right, where the scroll bar begins 8 beyond the list.
    /// </summary>
    const float Height = 1500, Inset = 54, ListTop = 80, ListWidth = DialogPanel.Width - 2 * Inset - 24, ListHeight = Height - ListTop - 216;

    /// <summary>Each bonus with the three groups of researches that add to it.</summary>
    static readonly (string TitleId, int[] GroupIds)[] Bonuses =
    [
        (Words.FasterResearch, [30401, 31801, 32801]), (Words.FasterBuilding, [30101, 31701, 32701]),
        (Words.MoreRicePerHour, [30201, 31101, 32101]), (Words.MoreIronPerHour, [30301, 31301, 32301]),
        (Words.MoreManaPerHour, [30501, 31501, 32201]), (Words.MoreRoomForRice, [30601, 31201, 32601]),
        (Words.MoreRoomForIron, [30701, 31401, 32501]), (Words.MoreRoomForMana, [30801, 31601, 32401]),
        (Words.FasterBattleItems, [30901, 32001, 32901]), (Words.FasterGear, [31001, 31901, 33001]),
    ];

    GelButton okButton = null!;
    Node reportList = null!;

    protected override void Build()
    {
        base.Build();
        var panel = AddClosablePanel();
        Fit(Height);
        panel.Title = Localize("Label_academy_your_bonuses");
        okButton = panel.AddButton("ButtonOk", Role.Primary, Localize("Common_btn_ok"));
        var view = Root.Add("List").FromTop(Inset, ListTop, ListWidth, ListHeight).Add<ScrollView>();
        Root.Add("ScrollBar").FromTop(Inset + ListWidth + 8, ListTop + 8, ScrollBar.Width, ListHeight - 16).Add<ScrollBar>().View = view;
        reportList = view.Content;
        // The width stays as set here, because the content is fitted only vertically.
        reportList.Size = view.Node.Size;
        var layout = reportList.Add<VerticalLayout>();
        (layout.Spacing, layout.Padding, layout.Align) = (new(0, 14), new(6, 6, 6, 10), new(.5f, 1));
        reportList.Add<ContentFit>().Axes = Axes.Vertical;
    }

    protected override void Init()
    {
        okButton.OnClickExt(_ => CloseDialog(), UiSound.Select);
        // The layout places the rows, so they can all start at 0. The order of the groups matters:
        // the first one names the node and gives the row its icon.
        foreach (var (titleId, groupIds) in Bonuses)
            reportList.Add($"Bonus{groupIds[0]}").FromTop(0, 0, ListWidth - 12, ResearchAccordion.Height).Add<ResearchAccordion>().Set(titleId, groupIds);
    }
}
