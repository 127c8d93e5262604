using Game.Character;
using Game.Settings;
using R3;

namespace Game.City;

/// <summary>
/// The garden, built from the player's state: one object for each record, of which one can be selected. Links and the tutorial control the garden
/// through this class.
/// </summary>
public sealed partial class CityController : SingletonBehaviour<CityController>
{
    /// <summary>The middle of the view, from the top of the canvas. The home screen covers more at the bottom than at the top.</summary>
    const float ViewMiddle = 870;

    static readonly TimeSpan RefreshInterval = TimeSpan.FromSeconds(.5);

    readonly Dictionary<int, CityBase> objects = [];
    Node city = null!;
    WallManager wallManager = null!;

    /// <summary>All objects in the garden, by the id of their record.</summary>
    public IReadOnlyDictionary<int, CityBase> Objects => objects;

    /// <summary>The selected object, whose ring is open, or the new one that is being placed.</summary>
    public CityBase? Selected { get => field.Alive; private set; }

    /// <summary>Whether each movement of the view is written to the log, which only developers need.</summary>
    internal static bool IsTraced => Configs.Instance.IsDeveloper;

    public CitySceneController Scene { get; private set; } = null!;
    public CityCamera Camera { get; private set; } = null!;
    public CityGestures Gestures { get; private set; } = null!;
    public VfxManager Vfx { get; private set; } = null!;

    protected override void Build()
    {
        Scene = Node.FindAbove<CitySceneController>()!;
        Gestures = Node.Add("View").At(Canvas.Width / 2f, ViewMiddle, Canvas.Width, Canvas.Height).Add<CityGestures>();
        city = Gestures.Node.Add("City");
        Camera = city.Add<CityCamera>();
        wallManager = city.Add<WallManager>();
        Vfx = city.Add<VfxManager>();
        Node.Add<MovableManager>();
    }

    /// <summary>Fills the garden. The controller has to be running by then, because the objects look for it.</summary>
    internal void InitBuilding()
    {
        Camera.Show(Vector2.Zero, CityCamera.StartScale);
        wallManager.Changed += OnWallChanged;
        wallManager.SetWallAndFog();
        if (Player.CityComp.GetBuilding(CityComponent.BaseId) is { } castle) Camera.Show(CellArea.Of(castle).Middle, CityCamera.StartScale);
        city.Add("Butterflies").Add<Butterflies>();
        this.Follow(() => FollowRecords());
        Observable.Interval(RefreshInterval, Host.RealTime).Listen(this, _ => Refresh());
    }

    void OnWallChanged(float fadeTime)
    {
        Camera.Border = wallManager.Inside;
        FollowRecords(fadeTime);
    }

    void Refresh()
    {
        foreach (var thing in objects.Values) thing.Refresh();
        FollowWork();
    }

    /// <param name="fadeTime">Seconds over which new objects fade in.</param>
    void FollowRecords(float fadeTime = 0)
    {
        List<CellArea> changed = [];
        foreach (var (id, thing) in objects)
        {
            var data = Player.CityComp.GetBuilding(id);
            if (data is not null && IsShown(data)) continue;
            objects.Remove(id);
            changed.Add(thing.Cells);
            if (data is null || IsStored(data)) thing.OnRemove();
            else thing.Node.Destroy();
        }
        foreach (var data in Player.CityComp.BuildingList.Where(IsShown))
        {
            if (objects.TryGetValue(data.Id, out var thing))
            {
                var before = CellArea.Of(thing.Data);
                if (thing.SetCell(data)) changed.AddRange(before, thing.Cells);
            }
            else
            {
                objects.Add(data.Id, thing = Add(data));
                thing.Image.Appear(fadeTime);
                changed.Add(thing.Cells);
            }
            thing.FollowPlayer();
        }
        RefreshRoads(changed);
        FollowWork();
    }

    void RefreshRoads(List<CellArea> changed)
    {
        var beside = changed.SelectMany(cells => cells.Grow(1, 1).Cells()).ToHashSet();
        foreach (var thing in objects.Values)
            if (thing is CityDecoration road && beside.Contains(new(road.Data.X, road.Data.Y))) road.RefreshRoad();
    }

    static bool IsStored(BuildingData data) => data is { Category: BuildingCategoryType.Decoration, Level: <= 0 };

    /// <summary>
    /// Returns whether the object of a record is visible. Objects outside the wall that is shown stay hidden until the larger wall appears.
    /// </summary>
    bool IsShown(BuildingData data) => !CheckMapLimit(CellArea.Of(data)) && !IsStored(data)
        && data.Category is BuildingCategoryType.Building or BuildingCategoryType.Decoration or BuildingCategoryType.Obstacle;

    CityBase Add(BuildingData data)
    {
        var node = city.Add($"{data.Category}{data.Id}");
        CityBase thing = data.Category switch
        {
            BuildingCategoryType.Building => node.Add<CityBuilding>(),
            BuildingCategoryType.Decoration => node.Add<CityDecoration>(),
            _ => node.Add<CityObstacle>(),
        };
        thing.SetCell(data);
        return thing;
    }

    public CityBuilding? GetCityBuilding(Cell cell) => GetObject(cell) as CityBuilding;
    public CityDecoration? GetCityDecoration(Cell cell) => GetObject(cell) as CityDecoration;
    public CityObstacle? GetCityObstacle(Cell cell) => GetObject(cell) as CityObstacle;

    CityBase? GetObject(Cell cell) => objects.Values.FirstOrDefault(thing => thing.Cells.Contains(cell));

    /// <summary>Moves the view to a building of a kind. Returns false, without moving, if the player has none.</summary>
    /// <param name="levelDescending">Whether to choose the one with the highest level instead of the lowest.</param>
    public bool CenterToScreen(BuildingType type, float speed, out Cell cell, bool levelDescending = true, Action? onComplete = null)
    {
        var building = CityUtil.GetBuildingDataFromFirstType(Player, type, levelDescending);
        cell = building is null ? default : new(building.X, building.Y);
        if (building is not null) FocusWorldPos(CellArea.Of(building).Middle, speed, onComplete);
        return building is not null;
    }

    /// <summary>Returns the middle of a cell as a point of the canvas.</summary>
    public Vector2 GetCellToUiCanvasLocalPos(Cell cell) => city.ToCanvas(CellArea.Of(cell).Middle);

    public void FocusCellPos(Cell cell, float speed, Action? onComplete = null) => FocusWorldPos(CellArea.Of(cell).Middle, speed, onComplete);

    public void FocusWorldPos(Vector2 place, float speed, Action? onComplete = null) => Camera.Focus(place, speed).OnComplete(() => onComplete?.Invoke());

    public void Zoom(float zoom, float duration, Action? onComplete = null) => Camera.Zoom(zoom, duration).OnComplete(() => onComplete?.Invoke());

    /// <summary>
    /// Opens the ring of the object on a cell, even if the object has something to collect. Does nothing while a new object is being placed.
    /// </summary>
    public CityBase? OpenCityBuildingEdit(Cell cell) => GetObject(cell) is var thing && Select(thing) ? thing : null;

    /// <summary>
    /// Returns the object at a point of the canvas: the one whose mark is there, else the foremost one that is visible, else the one that stands on the cell.
    /// </summary>
    public CityBase? GetObjectAt(Vector2 point)
    {
        return Foremost(thing => thing.HasMarkAt(point)) ?? Foremost(thing => thing.Covers(point)) ?? GetObject(CellAt(point));

        CityBase? Foremost(Func<CityBase, bool> isThere) => objects.Values.Where(isThere).MaxBy(thing => (thing.Order, thing.Node.Index));
    }

    Cell CellAt(Vector2 point) => CellArea.CellAt(city.FromCanvas(point));

    /// <summary>Handles a tap on the garden, which selects the object at that point.</summary>
    internal void Tap(Vector2 point)
    {
        if (IsPlacing) return;
        var thing = GetObjectAt(point);
        if (thing is null && !wallManager.Inside.Contains(CellAt(point))) return; // taps beyond the wall are ignored
        // The arrow and the remaining time lead to the building's buttons, even if it has something to collect.
        bool isDone = thing?.HasMarkAt(point) == false && thing.HandleTap();
        Select(isDone ? null : thing);
    }

    /// <summary>Opens the ring of an object, and closes any other. Returns false while a new object is being placed.</summary>
    public bool Select(CityBase? thing)
    {
        if (IsPlacing) return false;
        if (thing != Selected) Selected?.SetActiveFooterMenu(false);
        Selected = thing;
        thing?.SetActiveFooterMenu(true);
        return true;
    }

    public bool Deselect() => Select(null);

    /// <summary>Collects from all buildings of a kind at once.</summary>
    public void CollectResource(BuildingType type)
    {
        var resource = CityComponent.GetProduct((int)type);
        var waiting = objects.Values.OfType<CityBuilding>().Where(building => building.Kind == type)
            .Select(building => (Building: building, Num: building.GetResourceCollectableNum())).Where(store => store.Num > 0).ToList();
        if (waiting.Count == 0)
        {
            TipPopup.Instance.ShowDialogMessage(Localize("Label_garden_nothing_stored"), time: 2);
            return;
        }
        var cmd = new CollectResourceCmd { Resource = resource, TutorialId = ParameterManager.Instance.TutorialParameter.StepUp() };
        cmd.Request(Scene.GetDialogManager(), _ =>
        {
            if (IsDestroyed) return;
            foreach (var (building, before) in waiting)
                if (before - building.GetResourceCollectableNum() is > 0 and var collected) building.PlayResourceCollect(collected);
            if (resource == ResourceType.Mana && waiting.Exists(store => store.Building.GetResourceCollectableNum() > 0)) ShowManaFull();
            CommandStepService.Next(StepReport.Collected);
        });
    }

    void ShowManaFull() => Scene.GetDialogManager().CreateDialog<DialogYesNoOk>(box =>
    {
        box.Set(DialogYesNoOk.Style.CS, Localize(Words.ManaIsFull), Localize(Words.ManaIsFullInfo), () => Scene.MenuUIManager.CreateMenuUi<CharaListTopMenu>());
        box.SetLabels(okText: Words.ToTheHeroes, noText: "Label_close");
    });
}
