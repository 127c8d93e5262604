using Game.Home;
using Game.Item;

namespace Game.City;

// How a new object is placed: from the catalogue to a free cell and, for a road, on to the next piece.
partial class CityController
{
    const float PlacingFocusTime = .28f;
    /// <summary>Where a message leaves a new object and its buttons visible, from the upper edge of the canvas.</summary>
    const float BelowNewObject = 1280;
    /// <summary>
    /// The free space around the next piece of a road: on each side, below it, and above it with the buttons. The view moves if there is less.
    /// </summary>
    const float RoadSide = 170, RoadBelow = 60, RoadAbove = 190;

    /// <summary>How many cells farther away a place may be for each object less beside it, and if nothing hides it.</summary>
    const float NeighbourCost = 2, HiddenCost = 1000;

    /// <summary>The steps from a piece of road to the next one.</summary>
    static readonly Cell[] RoadSteps = [new(0, -1), new(-1, 0), new(1, 0), new(0, 1)];

    /// <summary>The cell of the piece of road that was placed last.</summary>
    Cell latestPiece;

    internal bool IsPlacing => Selected is { IsNew: true };

    /// <summary>
    /// Returns whether a new object is still being placed. In that case, nothing else in the garden can begin, and the player gets a message.
    /// </summary>
    public bool WarnIfPlacing()
    {
        if (IsPlacing) Selected!.ShowMessage(Localize("Label_garden_place_first"));
        return IsPlacing;
    }

    /// <summary>Opens the catalogue, and scrolls to the card of a kind if one is given. Does nothing while a new object is being placed.</summary>
    public void CreateSelectDialog(BuildingCategoryType categoryType = BuildingCategoryType.Building, int buildingType = 0)
    {
        if (WarnIfPlacing()) return;
        Deselect();
        var footer = FooterPanel.Instance;
        footer.FadeOut();
        Scene.CreateSelectDialog(Place, footer.FadeIn, categoryType, buildingType);

        void Place(SelectBuildingData card)
        {
            footer.IgnoreHastyClicks(); // the second half of a double click on the card would open the chat
            FocusForAddBuildingCell(null, card.Type, card.Id, card.Width, card.Height);
        }
    }

    /// <summary>
    /// Returns whether an object can stand on these cells: they must be inside the wall that is shown, and free except for the object itself.
    /// </summary>
    public bool IsFree(CellArea cells, BuildingData? moved = null) => !CheckMapLimit(cells) && !CheckExist(cells, moved);

    /// <summary>Returns whether the cells extend beyond the wall that is shown.</summary>
    public bool CheckMapLimit(CellArea cells) => !wallManager.Inside.Contains(cells);

    static bool CheckExist(CellArea cells, BuildingData? moved) => !Player.CityComp.IsFree(cells.X, cells.Y, cells.Width, cells.Height, moved);

    /// <summary>
    /// Returns a free place near the middle of the garden. Each object beside it counts as much as some cells of distance, since neighbours hide each other,
    /// and places behind something come last.
    /// </summary>
    public CellArea GetEmptyCell(int width, int height)
    {
        (CellArea? Cells, float Cost) best = (null, float.MaxValue);
        foreach (var cells in FindFree(wallManager.Inside.Cells().OrderBy(corner => GetDistance(new(corner.X, corner.Y, width, height))), width, height))
        {
            float distance = GetDistance(cells);
            if (distance >= best.Cost) break;
            float cost = distance + NeighbourCost * CountNeighbours(cells) + (IsHidden(cells) ? HiddenCost : 0);
            if (cost < best.Cost) best = (cells, cost);
        }
        if (best.Cells is { } found) return found;
        Host.Log.Warn("空き場所がありません");
        TipPopup.Instance.ShowDialogMessage(Localize("Label_build_no_room"), time: 3, top: BelowNewObject);
        return new(0, 0, width, height);
    }

    /// <summary>
    /// Returns a free place for the next piece of a road. It continues the line that the player is laying or, at the first piece, a road that ends there.
    /// </summary>
    CellArea? GetAroundEmptyCell(CityBase piece)
    {
        var (x, y) = (piece.Cells.X, piece.Cells.Y);
        var steps = RoadSteps.OrderByDescending(step => IsLine(new(x - step.X, y - step.Y)));
        return FindFree(steps.Select(step => new Cell(x + step.X, y + step.Y)), piece.Cells.Width, piece.Cells.Height).Cast<CellArea?>().FirstOrDefault();

        int IsLine(Cell before) => GetCityDecoration(before)?.Type != piece.Type ? 0 : before == latestPiece ? 2 : 1;
    }

    IEnumerable<CellArea> FindFree(IEnumerable<Cell> corners, int width, int height) =>
        corners.Select(corner => new CellArea(corner.X, corner.Y, width, height)).Where(cells => IsFree(cells));

    /// <summary>Returns the distance from the middle of the garden, in cells.</summary>
    static float GetDistance(CellArea cells) => CellArea.GridAt(cells.Middle).Length();

    static bool IsStanding(CityBase thing) => thing is not CityDecoration { IsRoad: true };

    /// <summary>Counts the objects around some cells, except for roads. An object's picture reaches over the cells behind it, so two of these count.</summary>
    int CountNeighbours(CellArea cells)
    {
        var around = cells.Grow(front: 1, back: 2);
        return objects.Values.Count(thing => IsStanding(thing) && thing.Cells.Overlaps(around));
    }

    /// <summary>Returns whether the picture of an object hides the middle of some cells, or their left or right corner.</summary>
    bool IsHidden(CellArea cells)
    {
        Vector2[] points = [city.ToCanvas(cells.Middle), city.ToCanvas(cells.Left), city.ToCanvas(cells.Right)];
        return objects.Values.Any(thing => IsStanding(thing) && Array.Exists(points, thing.Covers));
    }

    /// <summary>
    /// Moves the view to the place of a new object, and puts the object there for the player to move and confirm. The tutorial can set the place.
    /// </summary>
    /// <param name="buttons">For the next piece of a road, the place of the last one's buttons. The view then moves only if there is too little room.</param>
    void FocusForAddBuildingCell(CellArea? wanted, BuildingCategoryType category, int type, int width, int height, Vector2? buttons = null)
    {
        var parameter = ParameterManager.Instance.BuildingParameter;
        var cells = parameter.BuildPos is var (x, y) ? new(x, y, width, height) : wanted ?? GetEmptyCell(width, height);
        parameter.BuildPos = null;
        var hold = InputManager.Hold(this);
        if (buttons is null) FocusWorldPos(cells.Middle, PlacingFocusTime, Place);
        else if (Camera.MakeRoom(cells.Middle, RoadSide, RoadBelow, RoadAbove) is { } nudge) nudge.OnComplete(Place);
        else Place();

        void Place()
        {
            hold.Dispose();
            if (!Deselect()) return;
            Selected = Add(new() { Category = category, MasterId = type, X = cells.X, Y = cells.Y, Width = width, Height = height });
            Selected.SetActiveFooterMenu(true);
            Selected.StartMove();
            if (buttons is { } place) Selected.KeepButtons(place);
            if (category == BuildingCategoryType.Building) CommandStepService.Next(StepReport.BuildingPlaced);
        }
    }

    internal void CancelNewObj()
    {
        if (IsPlacing) Selected!.Node.Destroy();
    }

    /// <summary>
    /// Removes the object that was being placed. The server has accepted it, and its record has already created the final one. For a road, the next
    /// piece follows.
    /// </summary>
    internal void SetNewObj()
    {
        if (Selected is not { IsNew: true } placed) return;
        var buttons = placed.Buttons;
        CancelNewObj();
        GetObject(new(placed.Cells.X, placed.Cells.Y))?.Image.Bounce();
        if (placed is not CityDecoration { IsRoad: true, Cells: var cells }) return;
        GameEvent.Trigger(GameEventData.CityBuildingAdded);
        var next = GetAroundEmptyCell(placed);
        latestPiece = new(cells.X, cells.Y);
        if (IsPossibleAddDecoration(Player.Tables.Core.DecorationType[placed.Type]))
            FocusForAddBuildingCell(next, BuildingCategoryType.Decoration, placed.Type, cells.Width, cells.Height, buttons);
    }

    /// <summary>Returns whether one more piece can be placed. If not, shows the reason.</summary>
    bool IsPossibleAddDecoration(DecorationTypeRecord kind)
    {
        if (Player.CityComp.GetDecorationStockCount(kind.Id) > 0) return true;
        var dialogs = Scene.GetDialogManager();
        var price = kind.Price;
        if (Player.GetNum(price.Type) < price.Num)
        {
            if (price.Type == ObjType.FreeGem) dialogs.CreateDialog<DialogLackGemConfirm>(dialog => dialog.Set(price.Num));
            else dialogs.CreateDialog<DialogResourceItemList>(dialog => dialog.Set(price.Type, price.Num));
            return false;
        }
        if (CityUtil.CheckDecorationPossible(Player, kind) is not { } reason) return true;
        bool wasLast = Player.CityComp.IsLimitDecoration(kind.Id);
        dialogs.CreateOkDialog("", wasLast ? Localize("Label_garden_last_piece", Localize(kind.Name), kind.MaxNum) : reason.Say(Localize));
        return false;
    }
}
