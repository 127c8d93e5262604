namespace Game.City;

/// <summary>The picture of something in the garden. It stands with its foot on the middle of its cells.</summary>
public sealed class CityPicture : Component
{
    Picture picture = null!;
    AssetSlot<Sprite> slot = null!;

    /// <summary>What it shows, or will as soon as that is loaded.</summary>
    public string Address { get; private set; } = "";

    protected override void Build()
    {
        slot = Node.Add<AssetSlot<Sprite>>();
        picture = Node.Add<Picture>();
        picture.Overflows = true;
    }

    public void Show(string address, CellArea cells)
    {
        Node.Position = cells.Middle;
        if (address == Address) return;
        Address = address;
        slot.Load([address], sprite =>
        {
            picture.Sprite = sprite;
            picture.SetNativeSize();
        });
    }
}
