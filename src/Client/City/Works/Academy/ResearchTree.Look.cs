/*
 * Builds the tabs, the report button and the strip on top of a list card, and makes room for the
 * strip when it is shown.
 */
namespace Game.City;

partial class ResearchTree
{
    const float Head = 116, SlideOffset = 214;

    ListCard card = null!;
    SecondTabs tabs = null!;
    GelButton reportButton = null!;
    ResearchCellView strip = null!;

    protected override void Build()
    {
        // The card is not created here, so it must already be on this node.
        card = Node.Get<ListCard>()!;
        card.Head = Head;
        card.List.Padding = new(0, Look.Gap, 0, 0);
        card.List.Spacing = 0;
        tabs = Node.Add("SubTabs").FromTop(30, 24, 640, SecondTabs.Height).Add<SecondTabs>();
        tabs.AddTab(Localize("Label_academy_economy"));
        tabs.AddTab(Localize("Label_academy_military"));
        reportButton = Node.Add("ButtonReport").FromTop(724, 26, 254, GelButton.Small).AddButton(Role.Secondary, Localize("Label_academy_report"));
        strip = Node.Add("Working").FromTop(26, Head + Look.Gap, ListCard.Width - 52, ResearchCellView.Height).Add<ResearchCellView>();
        strip.Node.Active = false;
    }

    void ShowStrip(bool isShown)
    {
        // Refresh calls this each time. Without the early return, the strip would pop again at
        // every refresh.
        if (isShown == strip.Node.Active) return;
        strip.Node.Active = isShown;
        // The head grows from 116 to 330, which moves the list below the strip.
        card.Head = isShown ? Head + SlideOffset : Head;
        if (isShown) strip.Node.DoPop(.9f, MenuUIBase.FadeTime);
    }
}
