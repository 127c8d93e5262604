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
        noCandidates = Node.Add("Empty").At(Canvas.Width / 2, (ListTop + ListBottom) / 2, 800, 420);
        noCandidates.Add("Place").At(400, 100, 164, 164).Add<Sketch>().Drawing = Symbols.Hammer;
        noCandidates.Add("Text").FromTop(0, 210, 800, 180).AddLabel(Styles.SoftBody, Localize("Label_gear_no_material")).Wraps = true;
        equipSpecView = Node.Add("Preview").FromTop(Look.Margin, Page.Top, ListCard.Width, EquipSpecView.Height).Add<EquipSpecView>();
        yesButton = Node.Add("ButtonUpgrade").FromTop(330, 1750, 420, GelButton.Large).AddButton(Role.Primary);
    }
}
