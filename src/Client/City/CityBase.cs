namespace Game.City;

/// <summary>Something that the player has in his garden: a building, a decoration or an obstacle.</summary>
public abstract class CityBase : Component
{
    /// <summary>The order of what stands in the middle of the garden. What stands further in front has a higher one.</summary>
    const int MiddleOrder = 208;
    /// <summary>Below all that stands.</summary>
    const int FlatOrder = 1;

    public CellArea Cells { get; private set; }
    public CityPicture Image { get; private set; } = null!;

    protected override void Build() => Image = Node.Add<CityPicture>();

    /// <summary>Makes it look and stand as its record says.</summary>
    public void SetCell(PlayerState player, BuildingData data)
    {
        Cells = CellArea.Of(data);
        Image.Show(GetAddress(player, data), Cells);
        int depth = Cells.X + Cells.Width / 2 + Cells.Y + Cells.Height / 2;
        Node.Sorting = new(0, CityUtil.IsRoad(player, data) ? FlatOrder : MiddleOrder - depth);
    }

    protected abstract string GetAddress(PlayerState player, BuildingData data);
}
