namespace Game.City;

/// <summary>
/// Something that was in the garden from the beginning, such as a tree or a rock. The builders can remove it, and find something below it.
/// </summary>
public sealed class CityObstacle : CityBase
{
    ObstacleTypeRecord? Kind => Player.Tables.Core.ObstacleType.GetObstacleInfo(Type);
    ObjData? Reward => Kind?.Rewards.FirstOrDefault();
    bool IsBeingRemoved => Data.ActionStartTime > 0;

    public override bool IsMovable => false;

    protected override string DisplayName => Localize(Kind?.Name ?? "");
    protected override string ImageAddress => AssetAddress.Obstacle(Type);

    protected override RingForm Ring => IsBeingRemoved ? new() { HasSkip = true }
        : new() { HasRemove = true, RemoveTime = CityUtil.FormatTimeStr(CityUtil.GetRemoveTime(Player, Type)), RemoveGain = Reward };

    public override void Refresh()
    {
        ShowActionProgress("construction");
        base.Refresh();
    }

    public override void OnRemove()
    {
        Announce(Words.ClearedAway, DisplayName);
        if (Reward is { } reward) City.Vfx.PlayResourceCollect(reward, Node.Position + new Vector2(0, Image.Top));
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

    /// <summary>
    /// Hides the ribbon, or shows it again. The ring has no button for this, since the ribbon contains all the information there is.
    /// </summary>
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
