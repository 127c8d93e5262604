namespace Game.City;

/// <summary>Shows what the forge has made. Equal pieces are shown as one pile.</summary>
public sealed class DialogCityCraftResult : DialogCityTaskResult
{
    const int MaxColumns = 3;
    const float MaxRows = 3.4f, Pitch = GearTile.Height + Look.Gap;

    protected override string TitleId => "Label_craft_forged";

    public void Set(int buildingId) => Take(buildingId, result =>
        Show([.. result.Equipments.CountBy(piece => piece.MasterId).Select(pile => EquipInfoData.OfKind(pile.Key) with { Num = pile.Value })]));

    /// <summary>Shows the piles. A few are centred; more of them make the dialog taller, and then scroll.</summary>
    void Show(EquipInfoData[] piles)
    {
        int columns = Math.Clamp(piles.Length, 1, MaxColumns), rows = GridLayout.RowsFor(piles.Length, columns);
        float width = columns * (GearTile.Width + Look.Gap) + Look.Gap, height = Math.Min(rows, MaxRows) * Pitch + Look.Gap;
        Content.Size = Content.Size with { Y = Math.Max(Content.Size.Y, height) };
        var scroller = Content.Add("List").At(Content.Size.X / 2, Content.Size.Y / 2, width, height).Add<ListView>();
        var scrollBar = Content.Add("ScrollBar").At(Content.Size.X - ScrollBar.Width, Content.Size.Y / 2, ScrollBar.Width, height - Look.Space);
        scrollBar.Add<ScrollBar>().View = scroller;
        scroller.Padding = new(Look.Gap, Look.Gap, Look.Gap, Look.Gap);
        scroller.Spacing = Look.Gap;
        scroller.Show<EquipInfoView>(piles.Length, GearTile.Height, (tile, i) => tile.Set(piles[i], Manager), columns);
        scroller.RefreshList(isUseAnimation: true);
    }
}
