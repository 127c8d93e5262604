namespace Game.City;

/// <summary>
/// Something in the garden: a building, a decoration or an obstacle. It shows its record and follows it; what its buttons do only asks the server.
/// A new one that the player is still placing has a record without an id, and makes way for the real one when the server has agreed.
/// </summary>
public abstract partial class CityBase : Component
{
    const double DragSoundGap = .1;
    /// <summary>From the front corner of an object to the middle of the message about it.</summary>
    const float MessageGap = 64;

    TimeSpan quietUntil;

    public BuildingData Data { get; private set; } = null!;
    public int BuildingId => Data.Id;
    public int Type => Data.MasterId;
    public bool IsNew => BuildingId == 0;

    /// <summary>Where it is shown, which is not where its record says while it is being moved.</summary>
    public CellArea Cells { get; private set; }

    /// <summary>Whether it follows the finger. A new object does from its start.</summary>
    public bool IsMove { get; private set; }

    /// <summary>Whether the ground under it is free.</summary>
    public bool CanMove { get; private set; } = true;

    protected static CityController City => CityController.Instance;
    protected static DialogManager Dialogs => City.Scene.GetDialogManager();

    protected abstract string DisplayName { get; }
    protected abstract string ImageAddress { get; }
    protected abstract RingForm Ring { get; }

    /// <summary>The level on its ribbon, if it has one.</summary>
    protected virtual int? ShownLevel => null;

    /// <summary>Whether it lies on the ground, below all that stands.</summary>
    protected virtual bool IsFlat => false;

    /// <summary>Makes it look and stand as its record says, and announces what has happened to it. False if nothing has.</summary>
    public bool SetCell(BuildingData data)
    {
        var before = Data;
        if (data.Equals(before)) return false;
        Data = data;
        if (before is null || CellArea.Of(before) != CellArea.Of(data)) Place(CellArea.Of(data));
        Image.Show(ImageAddress);
        if (before is not null) OnRecordChanged(before);
        return true;
    }

    /// <summary>Shows what the clock changes. It runs twice a second.</summary>
    public virtual void Refresh() => ShowSelection();

    /// <summary>Shows what depends on the rest of the player's state.</summary>
    public virtual void FollowPlayer() => Refresh();

    /// <summary>Its record is gone, or it was put away.</summary>
    public virtual void OnRemove()
    {
        City.Vfx.PlaySimpleSmoke(Cells);
        Node.Destroy();
    }

    /// <summary>Does what a tap means in place of opening the ring, if there is such a thing.</summary>
    public virtual bool TakesTap() => false;

    protected virtual void OnRecordChanged(BuildingData before) { }

    /// <summary>The player has confirmed the place of a new object.</summary>
    protected virtual void OnOkButton() { }

    /// <summary>A button of its ring was pressed.</summary>
    protected abstract void OnAction(RingAction action);

    /// <summary>
    /// Opens or closes its cursor, ribbon and ring. A new object has its placement header in their place. It hops also if they are open already.
    /// </summary>
    public void SetActiveFooterMenu(bool isActive)
    {
        isSelected = isActive;
        if (IsMove) Place(CellArea.Of(Data));
        IsMove = false;
        CanMove = !IsNew || IsFree(Cells);
        ShowSelection();
        if (!isActive) return;
        Image.Bounce();
        if (IsNew) return;
        SoundEffects.Play(UiSound.Select);
        MakeRoomForMenu();
    }

    public void StartMove()
    {
        IsMove = true;
        ShowSelection();
    }

    public void SetMovingCell(CellArea cells)
    {
        if (!IsMove || cells == Cells) return;
        CanMove = IsFree(cells);
        Place(cells);
        ShowSelection();
        if (Host.RealTime.Now < quietUntil) return;
        quietUntil = Host.RealTime.Now + TimeSpan.FromSeconds(DragSoundGap);
        SoundEffects.Play("ui_building_draging");
    }

    /// <summary>A new object stays wherever it is dropped. Any other asks the server, or goes back if the place is taken.</summary>
    public void EndMove()
    {
        if (!IsMove) return;
        IsMove = false;
        if (IsNew) SetCell(new(Data) { X = Cells.X, Y = Cells.Y });
        else if (!CanMove)
        {
            SoundEffects.Play("ui_building_buzzer");
            OnMoveCancel();
        }
        else if (Cells != CellArea.Of(Data))
        {
            PlayLanding();
            StartRoutine(MoveBuilding(new() { BuildingId = BuildingId, X = Cells.X, Y = Cells.Y }));
        }
        ShowSelection();
        if (!IsNew) MakeRoomForMenu();
        GameEvent.Trigger(GameEventData.CityBuildingMoved);
    }

    IEnumerator<Wait> MoveBuilding(MoveBuildingCmd cmd)
    {
        var request = cmd.Request(Dialogs);
        yield return request.Wait();
        if (request.IsError) OnMoveCancel();
    }

    void OnMoveCancel()
    {
        CanMove = true;
        Place(CellArea.Of(Data));
    }

    bool IsFree(CellArea cells) => City.IsFree(cells, Data);

    protected void PlayLanding()
    {
        SoundEffects.Play("ui_building_haichi-kanryo");
        City.Vfx.PlayCityVfx(CityVfxType.LayoutSmoke, Cells);
    }

    /// <summary>Whether work for the builders is worth asking for. If they are busy, the player is told what has to wait.</summary>
    protected static bool CanBeginWork(ICheckedCmd cmd, string workTextId)
    {
        if (cmd.Check(Player).ResultCode != Result.AnotherBuildingActionIsRunning) return cmd.Passes(Dialogs);
        Dialogs.CreateOkDialog("", Localize(Words.BuildersAreBusy, Localize(workTextId)));
        return false;
    }

    /// <summary>Tells the player what has happened to it. The message ends its way below the object, which stays in view.</summary>
    protected void Announce(string textId, string name)
    {
        if (TransitionManager.Instance.TopScene == SceneType.ScenarioPlayer) return;
        TipPopup.Instance.ShowDialogMessage(Localize(textId, name), time: 2, top: City.Scene.MenuUIManager.IsEmpty ? GetMessageTop() : TipPopup.MessageTop);
    }

    float GetMessageTop()
    {
        var start = City.Camera.Node.ToCanvas(Cells.Front) - new Vector2(0, MessageGap + TipPopup.Rise);
        return Canvas.Height - City.Camera.Fit(start, side: 0, below: MessageGap, above: MessageGap + TipPopup.Rise).Y;
    }
}
