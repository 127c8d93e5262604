namespace Game.City;

/// <summary>What opens below a chosen object: its ribbon and its ring. The place of its node is the object's front corner.</summary>
public sealed class ObjectMenu : Component
{
    /// <summary>The room that it needs at most: to each side of its place, and below that.</summary>
    public static readonly Vector2 Room = new(270, 330);

    /// <summary>The same for a ring with a time below it.</summary>
    public static readonly Vector2 RoomWithTime = Room + new Vector2(0, 46);

    const float OpenTime = .22f, CloseTime = .12f;

    public BuildingBehaviorMenu Ring { get; private set; } = null!;
    public Ribbon Ribbon { get; private set; } = null!;

    protected override void Build()
    {
        Node.Sorting = CityLayers.Menus;
        Node.Add<FingerSize>();
        Ring = Node.Add("Ring").At(0, -40).Add<BuildingBehaviorMenu>();
        Ribbon = Node.Add("Ribbon").At(0, 52).Add<Ribbon>();
        Ring.Node.DoPop(.5f, OpenTime);
        Ribbon.Node.DoPop(0, OpenTime);
    }

    /// <summary>It takes no more clicks while it goes.</summary>
    public void Close()
    {
        Node.Interactable = false;
        Ribbon.Node.DoScale(0, CloseTime);
        Ring.Node.DoScale(.5f, CloseTime);
        Ring.Node.DoFade(0, CloseTime).OnComplete(Node.Destroy);
    }
}
