namespace Game.City;

/// <summary>The menu below a selected object: its ribbon and its ring. The node's position is the object's front corner.</summary>
public sealed class ObjectMenu : Component
{
    const float OpenTime = .22f, CloseTime = .12f;
    /// <summary>The space around it, and its height below the object's front corner, with and without a time below the ring.</summary>
    const float Gap = 12, Height = 330, HeightWithTime = 376;

    public BuildingBehaviorMenu Ring { get; private set; } = null!;
    public Ribbon Ribbon { get; private set; } = null!;

    /// <summary>The space that it needs: to each side, and below.</summary>
    public Vector2 Room => new(Math.Max(Ring.Width, Ribbon.Node.Size.X) / 2 + Gap, Ring.HasTime ? HeightWithTime : Height);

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
