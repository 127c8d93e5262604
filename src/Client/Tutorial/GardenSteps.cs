/*
 * Leads the player through single actions, in the name dialog or in the garden. Each Lead yields
 * its stages in order: wait for the builders where a job is to start, move the view to a building
 * or cell, then wait for presses and reports. Focus makes the object it finds the root of the
 * search for the next control, so it comes before the Press that needs it.
 */
using Game.Account;
using Game.City;
using Game.Links;

namespace Game.Tutorial;

/// <summary>A step in which the player does something in the garden.</summary>
abstract class GardenStepCommand : StepCommand
{
    /// <summary>
    /// WaitForBuilders depends on this, as it puts its own text into the window of the line that is
    /// still visible.
    /// </summary>
    public override bool KeepsPreviousLine => true;

    /// <summary>
    /// RemoveObstacleCommand has part of its cell in this column, so Type has no meaning there.
    /// </summary>
    protected BuildingType Type => (BuildingType)Row.Integer(0);

    /// <summary>Moves the view to the building of the row's type with the highest level.</summary>
    protected IEnumerable<Wait> FocusBuilding(bool opensRing) =>
        CityUtil.GetBuildingDataFromFirstType(Player, Type, levelDescending: true) is { } building
            ? Focus(CellArea.Of(building), opensRing)
            : [GiveUp($"the garden has no {Type}")];

    /// <summary>Moves the view to the object on some cells. The next control is searched for there.</summary>
    protected IEnumerable<Wait> Focus(CellArea cells, bool opensRing)
    {
        foreach (var wait in MoveView(cells)) yield return wait;
        var cell = new Cell(cells.X, cells.Y);
        if (opensRing) Log.Debug($"{GetType().Name}:FocusAndSelect:{cell}");
        if ((opensRing ? City.OpenCityBuildingEdit(cell) : City.GetCityBuilding(cell)) is { } thing) Jump.SetAttentionRoot(thing.Node);
        else yield return GiveUp($"nothing stands at {cell}");
    }

    /// <summary>
    /// Starts the move when it is called, not when its result is enumerated, since it is no
    /// iterator. The waits end once the callback has set isThere.
    /// </summary>
    IEnumerable<Wait> MoveView(CellArea cells)
    {
        bool isThere = false;
        City.FocusWorldPos(cells.Middle, LinkCommands.FocusTime, () => isThere = true);
        return Until(() => isThere, "the view does not arrive");
    }

    /// <summary>
    /// Waits for the builders, who can do only one job at a time. If they are still busy with an earlier step, the player watches them.
    /// </summary>
    protected IEnumerable<Wait> WaitForBuilders()
    {
        var city = Player.CityComp;
        // Without a running job the step goes on at once, and neither the text nor the view
        // changes.
        if (city.BuildingList.FirstOrDefault(thing => city.GetBuildingActionState(thing) == EventState.Running) is not { } work) yield break;
        string line = Engine.Stage.Window.Text;
        Engine.Stage.Window.Text = Localize("Label_tutorial_crew");
        foreach (var wait in MoveView(CellArea.Of(work))) yield return wait;
        yield return Wait.Until(() => Player.CityComp.GetUpgradingBuildingNum() == 0);
        yield return Wait.Seconds(1); // so that the player sees the end of the work
        Engine.Stage.Window.Text = line;
    }
}

sealed class InputNameCommand : StepCommand
{
    protected override IEnumerable<IEnumerable<Wait>> Lead()
    {
        var dialog = SceneController.Top.GetDialogManager().CreateDialog<DialogChangeName>(opened => opened.FocusChange());
        yield return WaitFor(StepReport.NameAccepted, () => !dialog.IsDestroyed);
        // An accepted name is not enough: the next row should not start while the dialog is still
        // open.
        yield return Until(() => dialog.IsDestroyed, "the dialog stays open");
    }
}

sealed class CollectCommand : GardenStepCommand
{
    protected override IEnumerable<IEnumerable<Wait>> Lead()
    {
        // The ring stays closed, since the bubble is searched for on the building itself.
        yield return FocusBuilding(opensRing: false);
        yield return Press(TargetNames.Bubble, StepReport.Collected, AttentionDirection.Down);
    }
}

sealed class UpgradeBuildingCommand : GardenStepCommand
{
    protected override IEnumerable<IEnumerable<Wait>> Lead()
    {
        // Comes before the focus, because it may move the view to another building and leave it
        // there.
        yield return WaitForBuilders();
        yield return FocusBuilding(opensRing: true);
        yield return Press(TargetNames.ButtonUpgrade, StepReport.UpgradeDialogOpened);
        yield return PressOffered(StepReport.BuildAccepted);
    }
}

sealed class UseBuildingCommand : GardenStepCommand
{
    protected override string LogName => nameof(UseBuildingCommand);

    protected override IEnumerable<IEnumerable<Wait>> Lead()
    {
        yield return FocusBuilding(opensRing: true);
        yield return Press(TargetNames.ButtonExpansion1, StepReport.RingPressed);
    }
}

sealed class RemoveObstacleCommand : GardenStepCommand
{
    protected override IEnumerable<IEnumerable<Wait>> Lead()
    {
        yield return WaitForBuilders();
        yield return Focus(CellArea.Of(new Cell(Row.Integer(0), Row.Integer(1))), opensRing: true);
        yield return Press(TargetNames.ButtonRemove, StepReport.RingPressed);
        // The press on the ring does not end the step; that takes the report that the removal was
        // accepted.
        yield return WaitFor(StepReport.RemovalAccepted);
    }
}

sealed class CreateBuildingCommand : GardenStepCommand
{
    protected override IEnumerable<IEnumerable<Wait>> Lead()
    {
        yield return WaitForBuilders();
        // The row holds a type and a position: 3, 12, 7 ask for type 3 at (12, 7). Both are stored
        // before the press that opens the catalogue.
        var held = ParameterManager.Instance.BuildingParameter;
        held.BuildingType = Type;
        held.BuildPos = (Row.Integer(1), Row.Integer(2));
        yield return Press(TargetNames.Builed, StepReport.CatalogueOpened);
        yield return PressOffered(StepReport.BuildingPlaced);
        yield return Press(TargetNames.ButtonOk, StepReport.BuildAccepted, AttentionDirection.Down);
    }
}
