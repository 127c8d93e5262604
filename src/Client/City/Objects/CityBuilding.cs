/*
 * Shows one building's record in the garden and turns the player's input into menus, dialogs and
 * requests. A button does not change the record itself: the new state arrives through SetCell of
 * the base class, which then calls OnRecordChanged. Refresh runs twice a second and updates the
 * work, the bubble and the task; FollowPlayer adds the upgrade mark and ends in the same Refresh.
 * The end of an upgrade is found by comparing two records, the end of a task by comparing the task
 * field with the current state.
 */
using Game.Home;
using Game.Sdk;
using Game.Utility;

namespace Game.City;

/// <summary>A building. It can be built and upgraded, produces resources or works on a task, and opens its own screen.</summary>
public sealed partial class CityBuilding : CityBase
{
    /// <summary>The trackers' number for a building that was finished for gems.</summary>
    const int QuickBuilding = 3;

    /// <summary>The task that was not finished when it was last checked.</summary>
    GardenWork? task;

    public BuildingType Kind => (BuildingType)Type;

    /// <summary>The level that it has reached. During an upgrade, its record already has the next one.</summary>
    public int Level => CityComponent.GetReportedLevel(Data);

    /// <summary>
    /// The first construction counts too; ShowWork tells it from an upgrade by a reached level of
    /// 0.
    /// </summary>
    bool IsUpgrading => Data.ActionStartTime > 0;
    BuildingTaskState Task => Player.CityComp.GetTaskState(BuildingId);

    protected override string DisplayName => Localize(Player.Tables.Core.BuildingType.GetBuildingInfo(Type)?.Name ?? "");
    /// <summary>
    /// Uses the reached level, so during an upgrade from 3 to 4 the picture remains that of level
    /// 3.
    /// </summary>
    protected override string ImageAddress => GetImageAddress(Type, Level);

    protected override int? ShownLevel => Kind is BuildingType.Gacha or BuildingType.Arena or BuildingType.Notice or BuildingType.Pve ? null : Level;

    protected override RingForm Ring
    {
        get
        {
            bool isBusy = IsUpgrading || Task.MakingNum > 0;
            // A building that works on tasks loses the button for its own function during an
            // upgrade. One whose task type is Unknown keeps it.
            bool isClosed = IsUpgrading && CityComponent.GetTaskType(Data) != BuildingTaskType.Unknown;
            // The row for level 2 tells whether this type can be upgraded at all. The last level
            // is judged by the record's level, which during an upgrade is already the next one.
            return new()
            {
                HasInfo = true,
                HasSkip = isBusy,
                HasUpgrade = !isBusy && Player.Tables.City.GetUpgradeInfo(Type, 2) != null,
                IsAtLastLevel = Player.Tables.City.GetUpgradeInfo(Type, Data.Level + 1) == null,
                Expansion1 = isClosed ? null : RingIcon,
                Expansion2 = Kind == BuildingType.Forge ? "equip" : null,
            };
        }
    }

    /// <summary>Returns the address of a building's picture at a level.</summary>
    public static string GetImageAddress(int type, int level) => AssetAddress.Building(type, Art.Buildings.LookOf(type, level));

    public int GetResourceCollectableNum() => Player.CityComp.GetResourceCollectionInfo(Data).CollectableNum;

    public void ForgeAction() => OpenMenu<CityCraftItemMenu>(menu => menu.Set(BuildingId));

    public void EquipAction() => OpenMenu<CityEquipMenu>();

    public void ResearchAction() => OpenMenu<CityAcademyMenu>(menu => menu.Set(BuildingId, OnUpgradeAction));

    /// <summary>
    /// Deselects the building before the menu is created, so callers need not do it themselves.
    /// </summary>
    static void OpenMenu<T>(Action<T>? setUp = null) where T : MenuUIBase, new()
    {
        City.Deselect();
        City.Scene.MenuUIManager.CreateMenuUi(setUp);
    }

    public void OnUpgradeAction()
    {
        City.Deselect();
        // The dialog gets the check and the sending as two separate functions. Each builds its own
        // command from the same quick skip flag, so what is checked matches what is sent.
        Dialogs.CreateDialog<DialogCityUpgrade>(dialog => dialog.Set(Type, Level, CanUpgrade, UpgradeBuilding));
    }

    public override void FollowPlayer()
    {
        // Only checks an upgrade command against the player's state and sends nothing. The
        // half-second Refresh does not repeat this, so the mark changes only when FollowPlayer is
        // called.
        Marks.IsUpgradeable = new UpgradeBuildingCmd { BuildingId = BuildingId }.Check(Player).IsSuccess;
        base.FollowPlayer();
    }

    public override void Refresh()
    {
        ShowWork();
        AnnounceTask();
        var ready = Player.CityComp.GetResourceCollectionInfo(Data);
        // The bubble needs something to collect and more than a minute since the last collection;
        // exactly one minute is not enough. This keeps it from coming back right after a tap.
        bool isDue = ready.CollectableNum > 0 && Player.CurrentServerTime - Data.LastCollectTime > DateTimeEx.OneMinuteMilliseconds;
        if (isDue) Marks.ShowBubble(ready.Type.ToObjType(), ready.CollectableNum >= ready.StorageSize, OnCollectAction);
        else Marks.HideBubble();
        // Comes last because it hides the marks of a selected building that is being moved,
        // including marks that the lines above have just created.
        base.Refresh();
    }

    /// <summary>A tap collects while the bubble is shown, unless the player cannot hold any more mana.</summary>
    public override bool HandleTap()
    {
        // Only CardExp is limited by mana. At 100 of 100 the tap is not handled, and
        // OnCollectAction selects the building instead.
        bool hasRoom = Kind != BuildingType.CardExp || Player.BaseComp.Mana < Player.BaseComp.ManaMaxNum;
        if (Bubble is null || !hasRoom) return false;
        City.CollectResource(Kind);
        return true;
    }

    public void PlayResourceCollect(int value) =>
        City.Vfx.PlayResourceCollect(new() { Type = CityComponent.GetProduct(Type).ToObjType(), Num = value }, Node.Position + new Vector2(0, Image.Top));

    void OnCollectAction()
    {
        if (!HandleTap()) City.Select(this);
    }

    protected override void OnRecordChanged(BuildingData before)
    {
        // Data is already the new record here. When an upgrade from 3 to 4 starts, the reached
        // level stays 3 and nothing is announced; when it ends, 4 is above 3 and the message and
        // effect follow.
        if (!City.AnnouncesAtOnce || Level <= CityComponent.GetReportedLevel(before)) return;
        AnnounceEnd(GardenWork.Of(Data));
        PlayCompleteEffect();
    }

    internal void PlayCompleteEffect()
    {
        City.Vfx.PlayCityVfx(CityVfxType.Complete, Cells);
        SoundEffects.Play("ui_building_end");
        Image.Land(() => City.Vfx.PlayCityVfx(CityVfxType.LayoutSmoke, Cells));
    }

    /// <summary>
    /// Announces a task once, when it is first seen to be finished. A finished task is stored as
    /// null, so the next call has nothing to compare. A task that was already finished at the first
    /// call is not announced, nor is one that disappears without being finished.
    /// </summary>
    void AnnounceTask()
    {
        var before = task;
        var city = Player.CityComp;
        task = city.GetBuildingTask(BuildingId) is { } current ? GardenWork.Of(current) : null;
        if (task is not null && city.IsFinished(task)) task = null;
        if (before is not null && before != task && city.IsFinished(before)) AnnounceEnd(before);
    }

    void AnnounceEnd(GardenWork work)
    {
        var (textId, name) = DescribeEnd(work);
        Announce(textId, name);
    }

    /// <summary>Returns the id of the message that some work of this building is finished, and the name in it.</summary>
    internal (string TextId, string Name) DescribeEnd(GardenWork work) => work.Task switch
    {
        BuildingTaskType.Unknown => (Level > 1 ? Words.UpgradeDone : Words.BuildingDone, DisplayName),
        BuildingTaskType.AcademyResearch => (Words.ResearchDone, Localize(Player.Tables.Core.BuildingAcademySetting[work.Target].Name)),
        _ => ("Label_craft_done", DisplayName),
    };

    protected override void OnAction(RingAction action)
    {
        switch (action)
        {
            case RingAction.Info: OnInfoAction(); break;
            case RingAction.Upgrade: OnUpgradeAction(); break;
            case RingAction.Skip: OnSkipAction(); break;
            case RingAction.Expansion1: OnOwnAction(); break;
            case RingAction.Expansion2: EquipAction(); break;
        }
    }

    void OnInfoAction()
    {
        City.Deselect();
        // A collection entry for level 1 marks a building that produces something, which gets the
        // dialog with those figures.
        if (Player.Tables.City.GetCollectionInfo(Type, 1) is null) Dialogs.CreateDialog<DialogCityInfo>(dialog => dialog.Set(Type, Level));
        else Dialogs.CreateDialog<DialogCityInfoSpec>(dialog => dialog.Set(Type, Level));
    }

    void OnSkipAction()
    {
        City.Deselect();
        // The ring has one Skip button for both kinds of work, so the kind is decided here; an
        // upgrade comes before a task.
        if (IsUpgrading) Dialogs.CreateDialog<DialogCitySkip>(dialog => dialog.Set(BuildingId));
        else Dialogs.CreateDialog<DialogCitySkipTask>(dialog => dialog.Set(BuildingId));
    }

    /// <summary>
    /// Sends a request to shorten the work, without a dialog. The request names no item, so the server refuses it if the rules require one.
    /// </summary>
    public void Skip()
    {
        var cmd = new SkipBuildingActionWaitCmd { BuildingId = BuildingId };
        if (cmd.Passes(Dialogs)) cmd.Request(Dialogs);
    }

    /// <summary>Runs the building's own function.</summary>
    void OnOwnAction()
    {
        // Forge, Factory and Academy are deselected in OpenMenu. For the other kinds this method
        // leaves the selection alone.
        if (Kind is BuildingType.Arena or BuildingType.Pve) City.Deselect();
        switch (Kind)
        {
            case BuildingType.Gacha: TransitionManager.Instance.ChangeScene(SceneType.GachaScene); break;
            case BuildingType.Arena: FooterPanel.Instance.OnClickArena(); break;
            case BuildingType.Pve: FooterPanel.Instance.OnClickQuest(); break;
            case BuildingType.Forge or BuildingType.Factory: ForgeAction(); break;
            case BuildingType.Academy: ResearchAction(); break;
            case BuildingType.Notice: Dialogs.CreateInfoWebView(); break;
            default: City.CollectResource(Kind); break;
        }
    }

    protected override void OnOkButton()
    {
        // A new building uses the upgrade command without a building id, and gives its type and
        // the cells where it now stands. If the check fails, the object stays there and the player
        // can confirm again.
        var cmd = new UpgradeBuildingCmd { Category = BuildingCategoryType.Building, MasterId = Type, X = Cells.X, Y = Cells.Y };
        if (!CanBeginWork(cmd, Words.NewBuilding)) return;
        UpgradeRequest(cmd, onResultOk: () =>
        {
            PlayLanding();
            City.SetNewObj();
        });
    }

    UpgradeBuildingCmd CreateUpgrade(bool usingQuickSkip) => new() { BuildingId = BuildingId, UsingQuickSkip = usingQuickSkip };

    bool CanUpgrade(bool usingQuickSkip) => CanBeginWork(CreateUpgrade(usingQuickSkip), Words.Upgrade);

    void UpgradeBuilding(bool usingQuickSkip) => UpgradeRequest(CreateUpgrade(usingQuickSkip));

    void UpgradeRequest(UpgradeBuildingCmd cmd, Action? onResultOk = null)
    {
        // Set only on a command that is about to be sent. The commands that CanUpgrade builds for
        // checking never get here, so they do not call StepUp.
        cmd.TutorialId = ParameterManager.Instance.TutorialParameter.StepUp();
        cmd.Request(Dialogs, _ =>
        {
            // The object may have been destroyed while the request was under way. Then the
            // callback, the tracking and the step report are all skipped.
            if (IsDestroyed) return;
            onResultOk?.Invoke();
            if (cmd.UsingQuickSkip) NMBApplication.Instance.Track("Quick", new() { ["type"] = QuickBuilding });
            NMBApplication.Instance.Track("Build_Start", new() { ["building"] = Type, ["level"] = Level });
            CommandStepService.Next(StepReport.BuildAccepted);
        });
    }
}
