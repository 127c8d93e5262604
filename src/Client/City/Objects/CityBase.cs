using Game.Utility;

namespace Game.City;

/// <summary>
/// An object in the garden: a building, a decoration or an obstacle. It shows its record and follows its changes; its buttons only send requests. A
/// new object that is still being placed has a record without an id. The final object replaces it when the server has accepted it.
/// </summary>
public abstract partial class CityBase : Component
{
    public const float MessageTime = 2;

    const double DragSoundGap = .1;
    /// <summary>The distance from an object's front corner to the middle of the message about it.</summary>
    const float MessageGap = 64;

    TimeSpan quietUntil;

    public BuildingData Data { get; private set; } = null!;
    public int BuildingId => Data.Id;
    public int Type => Data.MasterId;
    public bool IsNew => BuildingId == 0;

    /// <summary>The cells on which it is shown. While it is being moved, they differ from those of its record.</summary>
    public CellArea Cells { get; private set; }

    /// <summary>Whether it is being moved. A new object is from the start.</summary>
    public bool IsMove { get; private set; }

    /// <summary>Whether the ground below it is free.</summary>
    public bool CanMove { get; private set; } = true;

    protected static CityController City => CityController.Instance;
    protected static DialogManager Dialogs => City.Scene.GetDialogManager();

    protected abstract string DisplayName { get; }
    protected abstract string ImageAddress { get; }
    protected abstract RingForm Ring { get; }

    /// <summary>The level on its ribbon; null if it has none.</summary>
    protected virtual int? ShownLevel => null;

    /// <summary>Whether it lies flat on the ground, below all other objects.</summary>
    protected virtual bool IsFlat => false;

    /// <summary>Shows a new state of the record, and announces what has changed. Returns false if nothing has.</summary>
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

    /// <summary>Updates what depends on the time. It runs twice a second.</summary>
    public virtual void Refresh() => ShowSelection();

    /// <summary>Updates what depends on the rest of the player's state.</summary>
    public virtual void FollowPlayer() => Refresh();

    /// <summary>Removes it, because its record is gone or it was put into storage.</summary>
    public virtual void OnRemove()
    {
        City.Vfx.PlaySimpleSmoke(Cells);
        Node.Destroy();
    }

    /// <summary>Handles a tap that does something other than opening the ring. Returns false if there is nothing to do.</summary>
    public virtual bool HandleTap() => false;

    protected virtual void OnRecordChanged(BuildingData before) { }

    /// <summary>Called when the player has confirmed the place of a new object.</summary>
    protected virtual void OnOkButton() { }

    /// <summary>Called when a button of its ring was pressed.</summary>
    protected abstract void OnAction(RingAction action);

    /// <summary>
    /// Shows or hides its cursor, ribbon and ring. A new object has Cancel and OK instead of the ribbon and the ring. Selecting it again only plays
    /// the hop.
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

    /// <summary>
    /// Ends a drag. A new object stays where it was dropped. For any other, the move is sent to the server, or undone if the ground is occupied.
    /// </summary>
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

    /// <summary>Returns whether builders' work can be requested. If not, a message gives the reason.</summary>
    protected static bool CanBeginWork(ICheckedCmd cmd, string workTextId) => !WarnIfBuildersAreBusy(cmd, workTextId) && cmd.Passes(Dialogs);

    /// <summary>
    /// Returns whether the builders are busy with something else. In that case, a message says what has to wait and how long, offers to speed up their
    /// work, and goes when that is done.
    /// </summary>
    internal static bool WarnIfBuildersAreBusy(ICheckedCmd cmd, string workTextId)
    {
        if (cmd.Check(Player).ResultCode != Result.AnotherBuildingActionIsRunning || Player.CityComp.GetRunningAction() is not { } work) return false;
        var dialogs = Dialogs;
        dialogs.CreateDialog<DialogYesNoOk>(box =>
        {
            box.EverySecond(() =>
            {
                if (Player.CityComp.GetRunningAction()?.Id == work.Id) box.Set(DialogYesNoOk.Style.CS, "", Describe(), SpeedUp);
                else box.Close();
            });
            box.SetLabels(okText: Words.SpeedUp, noText: "Label_close");
        });
        return true;

        void SpeedUp() => dialogs.CreateDialog<DialogCitySkip>(dialog => dialog.Set(work.Id));

        string Describe()
        {
            var left = DateTimeEx.GetLeftTimeSpan(Player.CityComp.GetActionEndTime(work), Player.CurrentServerTime);
            return Localize(Words.BuildersAreBusy, Localize(workTextId)) + "\n"
                + Localize("Label_garden_time_left", DateTimeUtil.SecondToLocalizeTime((int)Math.Ceiling(left.TotalSeconds)));
        }
    }

    /// <summary>Tells the player what has happened to the object.</summary>
    protected void Announce(string textId, string name)
    {
        if (City.AnnouncesAtOnce && TransitionManager.Instance.TopScene != SceneType.ScenarioPlayer) ShowMessage(Localize(textId, name));
    }

    /// <summary>
    /// Shows a message about the object. It stops below it, so that the object stays visible. During the tutorial the speaker's window is there, and
    /// the message appears above the speaker.
    /// </summary>
    public void ShowMessage(string text, float time = MessageTime)
    {
        bool isBelow = City.Scene.MenuUIManager.IsEmpty && Player.BaseComp.IsTutorialFinished;
        TipPopup.Instance.ShowDialogMessage(text, time, top: isBelow ? Canvas.Height - GetMessageStart() : TipPopup.MessageTop);
    }

    float GetMessageStart()
    {
        float start = Fit(City.Camera.Node.ToCanvas(Cells.Front).Y - MessageGap - TipPopup.Rise);
        if (header is null) return start;
        // The message must not cover the buttons of a new object either. If there is no room below them, it appears above.
        var (lower, upper) = header.Edges;
        start = Math.Min(start, lower - MessageGap - TipPopup.Rise);
        return start == Fit(start) ? start : upper + MessageGap;

        static float Fit(float y) => City.Camera.Fit(new(Canvas.Width / 2, y), side: 0, below: MessageGap, above: MessageGap + TipPopup.Rise).Y;
    }
}
