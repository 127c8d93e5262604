namespace Game.City;

// A garden has hundreds of objects, and most of them are only a picture. All other parts are therefore created when they are needed.
partial class CityBase
{
    /// <summary>The sort order of an object in the middle of the garden. Objects further in front have a higher one.</summary>
    internal const int MiddleOrder = 208;
    /// <summary>The sort order of flat objects, below all others.</summary>
    const int FlatOrder = 1;
    /// <summary>How much the sort order of the selected object is raised, so that it is drawn above its neighbours.</summary>
    const int Lift = 10;
    /// <summary>How many cells the mat extends beyond a flat object, which would otherwise hide it.</summary>
    const float FlatRim = .2f;

    bool isSelected;
    Sketch? cursor;
    ObjectMenu? menu;
    PlacementHeader? header;
    ObjectMarks? marks;

    public CityPicture Image { get; private set; } = null!;

    /// <summary>The sort order. Objects with a higher one are further in front.</summary>
    public int Order => Body.Sorting!.Value.Order;

    /// <summary>Everything that is sorted among the objects on the ground: the picture, and what belongs to it.</summary>
    protected Node Body { get; private set; } = null!;

    /// <summary>The marks that float above the object.</summary>
    protected ObjectMarks Marks => marks ??= Node.Add("Marks").Add<ObjectMarks>();

    /// <summary>Whether it can be moved. An obstacle cannot, so it has no cursor and is not raised.</summary>
    public virtual bool IsMovable => true;

    /// <summary>Returns whether the object can be seen at a point of the canvas, if nothing stands in front of it.</summary>
    public virtual bool Covers(Vector2 point) => Image.Covers(point);

    /// <summary>Returns whether its arrow or the remaining time of its work is at a point of the canvas.</summary>
    public bool HasMarkAt(Vector2 point) => marks is { Node.Active: true } shown && shown.Covers(point);

    protected override void Build()
    {
        Body = Node.Add("Body");
        Image = Body.Add("Image").Add<CityPicture>();
    }

    void Place(CellArea cells)
    {
        Cells = cells;
        Node.Position = cells.Middle;
        SetOrder();
    }

    void SetOrder()
    {
        int depth = Cells.X + Cells.Width / 2 + Cells.Y + Cells.Height / 2;
        bool isLifted = isSelected && IsMovable;
        Body.Sorting = new(0, isLifted ? MiddleOrder - depth + Lift : IsFlat ? FlatOrder : MiddleOrder - depth);
    }

    void ShowSelection()
    {
        if (!isSelected && cursor is null && menu is null) return;
        SetOrder();
        ShowCursor(isSelected && IsMovable);
        Image.ShowBlocked(!CanMove);
        if (!IsFlat) Image.ShowCarried(IsNew || IsMove);
        if (IsNew) ShowHeader();
        else SetActiveInfoMenu(isSelected && !IsMove);
        marks?.Node.Active = !IsMove;
    }

    void ShowCursor(bool isShown)
    {
        if (!isShown)
        {
            cursor?.Node.Destroy();
            cursor = null;
            return;
        }
        if (cursor is null)
        {
            cursor = Body.Add("Cursor").AddSketch();
            cursor.Node.MoveFirst();
            cursor.Node.Size = (Cells.Width + Cells.Height) * CellArea.CellSize / 2;
        }
        cursor.Drawing = new Cursor(Cells.Width, Cells.Height, IsNew || IsMove ? CanMove : null, IsFlat ? FlatRim : 0);
    }

    void ShowHeader()
    {
        if (header is null)
        {
            header = Node.Add("Header").Add<PlacementHeader>();
            header.Set(Image, OnOkButton, City.CancelNewObj);
        }
        header.CanConfirm = CanMove;
    }

    /// <summary>The place of a new object's buttons on the canvas.</summary>
    internal Vector2 Buttons => header!.Node.CanvasPosition;

    internal void KeepButtons(Vector2 place) => header!.StayAt(place);

    void SetActiveInfoMenu(bool isShown)
    {
        if (!isShown)
        {
            menu?.Close();
            menu = null;
            return;
        }
        if (menu is null)
        {
            menu = Node.Add("Menu").Add<ObjectMenu>();
            menu.Node.Position = Cells.Front - Cells.Middle;
            menu.Ring.OnAction = OnAction;
        }
        menu.Ribbon.Set(DisplayName, ShownLevel);
        menu.Ring.SetForm(Ring);
    }

    protected void ToggleRibbon()
    {
        if (menu?.Ribbon.Node is { } ribbon) ribbon.Active = !ribbon.Active;
    }

    /// <summary>Moves the view if the edge of the window or the footer would hide a part of the ring.</summary>
    void MakeRoomForMenu()
    {
        if (menu is null) return;
        menu.Ring.IgnoreHastyClicks();
        City.Camera.MakeRoom(Cells.Front, menu.Room);
    }

    /// <summary>Shows the remaining time of some work, if any is left.</summary>
    /// <param name="duration">The length of the whole work, in milliseconds.</param>
    protected void ShowProgress(string icon, long endTime, long duration)
    {
        long left = endTime - Player.CurrentServerTime;
        if (left > 0) Marks.ShowProgress(icon, left, duration);
        else marks?.HideProgress();
    }

    protected void ShowActionProgress(string icon) =>
        ShowProgress(AssetAddress.ProgressIcon(icon), Player.CityComp.GetActionEndTime(Data), Player.CityComp.GetBuildingActionDuration(Data));
}
