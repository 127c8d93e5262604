/*
 * Lays out the upgrade page: the preview of the target on top, the candidate tiles between it and
 * the upgrade button, and a notice centred in the list's area that Refresh shows when there are no
 * candidates.
 */
namespace Game.City;

partial class CityEquipUpgradeMenu
{
    const float ListTop = Page.Top + EquipSpecView.Height + Look.Space, ListBottom = 1712;

    EquipSpecView equipSpecView = null!;
    Node noCandidates = null!;
    GelButton yesButton = null!;

    protected override void Build()
    {
        base.Build();
        AddPage("Label_gear_strengthen", ListTop, ListBottom);
        noCandidates = Node.AddEmptyNotice(Canvas.Width / 2, (ListTop + ListBottom) / 2, Symbols.Hammer, Localize("Label_gear_no_material"));
        equipSpecView = Node.Add("Preview").FromTop(Look.Margin, Page.Top, ListCard.Width, EquipSpecView.Height).Add<EquipSpecView>();
        yesButton = Node.Add("ButtonUpgrade").FromTop(330, 1750, 420, GelButton.Large).AddButton(Role.Primary);
    }
}
