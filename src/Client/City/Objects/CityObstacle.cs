namespace Game.City;

/// <summary>What grew or lay in the garden before the player came. The builders clear it away, and find something under it.</summary>
public sealed class CityObstacle : CityBase
{
    ObstacleTypeRecord? Kind => Player.Tables.Core.ObstacleType.GetObstacleInfo(Type);
    bool IsBeingRemoved => Data.ActionStartTime > 0;

    public override bool IsMovable => false;

    protected override string DisplayName => Localize(Kind?.Name ?? "");
    protected override string ImageAddress => AssetAddress.Obstacle(Type);

    protected override RingForm Ring => IsBeingRemoved ? new() { HasSkip = true }
        : new() { HasRemove = true, RemoveTime = CityUtil.FormatTimeStr(CityUtil.GetRemoveTime(Player, Type)) };

    public override void Refresh()
    {
        ShowActionProgress("construction");
        base.Refresh();
    }

    public override void OnRemove()
    {
        Announce(Words.ClearedAway, DisplayName);
        if (Kind?.Rewards is [var reward, ..]) City.Vfx.PlayResourceCollect(reward, Node.Position + new Vector2(0, Image.Top));
        base.OnRemove();
    }

    protected override void OnAction(RingAction action)
    {
        switch (action)
        {
            case RingAction.Info: OnInfoAction(); break;
            case RingAction.Skip: OnSkipAction(); break;
            default: Remove(); break;
        }
    }

    /// <summary>Hides the ribbon, or shows it again. No button of the ring does this, since the ribbon is all that there is to read.</summary>
    public void OnInfoAction() => ToggleRibbon();

    void OnSkipAction()
    {
        City.Deselect();
        Dialogs.CreateDialog<DialogCitySkip>(dialog => dialog.Set(BuildingId));
    }

    void Remove()
    {
        City.Deselect();
        var cmd = new RemoveBuildingCmd { BuildingId = BuildingId, TutorialId = ParameterManager.Instance.TutorialParameter.StepUp() };
        if (!CanBeginWork(cmd, Words.ClearingAway)) return;
        cmd.Request(Dialogs, _ =>
        {
            SoundEffects.Play("ui_building_start");
            CommandStepService.Next(StepReport.RemovalAccepted);
        });
    }
}
