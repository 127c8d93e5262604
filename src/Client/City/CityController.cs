namespace Game.City;

/// <summary>The garden as the player's state tells it. All of it hangs on one node, scaled so that it is seen from back to front.</summary>
public sealed class CityController : SingletonBehaviour<CityController>
{
    /// <summary>On the canvas: where the middle of the garden lies from the top, and how far it is from its back corner to its front one.</summary>
    const float MiddleTop = 940, Depth = 1330;
    const float MaxScale = 1.5f;

    readonly Dictionary<int, CityBase> objects = [];
    Node city = null!;
    WallManager wallManager = null!;
    int wallLevel;

    /// <summary>All that stands in the garden, by the id of its record.</summary>
    public IReadOnlyDictionary<int, CityBase> Objects => objects;

    static PlayerState Player => PlayerManager.Instance.State;

    protected override void Build()
    {
        city = Node.Add("City").At(Canvas.Width / 2f, MiddleTop);
        wallManager = city.Add<WallManager>();
    }

    protected override void OnCreated()
    {
        wallManager.Changed += Refresh;
        GameEvent.Listen(this, FollowPlayer, GameEventData.PlayerStateChanged, GameEventData.PlayerSync);
        SetWall();
    }

    public bool CenterToScreen(BuildingType type, float speed, out Cell cell, bool levelAscending = true, Action? onComplete = null)
    {
        var building = CityUtil.GetBuildingDataFromFirstType(Player, type, levelAscending);
        cell = building is null ? default : new(building.X, building.Y);
        if (building is not null) FocusCellPos(cell, speed, onComplete);
        return building is not null;
    }

    public void FocusCellPos(Cell cell, float speed, Action? onComplete = null) => city.DoMoveBy(default, speed).OnComplete(() => onComplete?.Invoke());

    public void Zoom(float zoom, float duration, Action? onComplete = null) => city.DoScale(zoom, duration).OnComplete(() => onComplete?.Invoke());

    public CityBase? OpenCityBuildingEdit(Cell cell) => objects.Values.FirstOrDefault(thing => thing.Cells.Cells().Contains(cell));

    public CityBuilding? GetCityBuilding(Cell cell) => OpenCityBuildingEdit(cell) as CityBuilding;

    public void CreateSelectDialog(BuildingCategoryType categoryType = BuildingCategoryType.Building, int buildingType = 0) { }

    void FollowPlayer()
    {
        if (wallLevel != Player.BaseComp.WallLevel) SetWall();
        else Refresh();
    }

    void SetWall()
    {
        wallLevel = Player.BaseComp.WallLevel;
        wallManager.SetWallAndFog(wallLevel);
    }

    void Refresh()
    {
        var clearing = wallManager.Clearing;
        city.Scale = new(Math.Min(MaxScale, Depth / (clearing.Back.Y - clearing.Front.Y)));

        var shown = Player.CityComp.BuildingList.Where(IsShown).ToDictionary(data => data.Id);
        foreach (int id in objects.Keys.Except(shown.Keys).ToList())
        {
            objects[id].Node.Destroy();
            objects.Remove(id);
        }
        foreach (var (id, data) in shown)
        {
            if (!objects.TryGetValue(id, out var thing)) objects.Add(id, thing = Add(data));
            thing.SetCell(Player, data);
        }
    }

    /// <summary>A decoration without a level was put away.</summary>
    bool IsShown(BuildingData data) => !wallManager.IsUnderFog(CellArea.Of(data)) && data.Category switch
    {
        BuildingCategoryType.Building or BuildingCategoryType.Obstacle => true,
        BuildingCategoryType.Decoration => data.Level > 0,
        _ => false,
    };

    CityBase Add(BuildingData data)
    {
        var node = city.Add($"{data.Category}{data.Id}");
        return data.Category switch
        {
            BuildingCategoryType.Building => node.Add<CityBuilding>(),
            BuildingCategoryType.Decoration => node.Add<CityDecoration>(),
            _ => node.Add<CityObstacle>(),
        };
    }
}
