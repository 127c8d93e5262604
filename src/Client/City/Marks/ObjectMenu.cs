namespace Game.City;

/// <summary>The menu below a selected object: its ribbon and its ring. The node's position is the object's front corner.</summary>
public sealed class ObjectMenu : Component
{
    /// <summary>The most space that it needs: to each side, and below.</summary>
    public static readonly Vector2 Room = new(270, 330);

    /// <summary>The same for a ring that also shows a time below it.</summary>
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

    /// <summary>Closes the menu. It accepts no more clicks while it disappears.</summary>
    public void Close()
    {
        Node.Interactable = false;
        Ribbon.Node.DoScale(0, CloseTime);
        Ring.Node.DoScale(.5f, CloseTime);
        Ring.Node.DoFade(0, CloseTime).OnComplete(Node.Destroy);
    }
}
