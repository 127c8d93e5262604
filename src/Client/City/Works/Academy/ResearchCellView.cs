namespace Game.City;

/// <summary>A research, either as a row of the academy's lists or as the strip above the tree that shows the running one.</summary>
public sealed partial class ResearchCellView : ListCell
{
    ResearchCellData cellData = null!;
    Action<ResearchCellData> onOpen = null!;

    /// <summary>The node that an arrow points at. A finished research has no button.</summary>
    public Node Target => researchButton.Node.Active ? researchButton.Node : Node;

    protected override void OnCreated() => researchButton.OnClickExt(() => onOpen(cellData), UiSound.Select);

    public void Set(ResearchCellData cellData, Action<ResearchCellData> onOpen)
    {
        this.cellData = cellData;
        this.onOpen = onOpen;
        icon.Set(cellData);
        title.Text = cellData.Name;
        description.Text = cellData.Description;
        RefreshCellView();
    }

    public override void RefreshCellView()
    {
        bool isRunning = cellData.IsRunning, isComplete = cellData.IsComplete, isLocked = cellData.IsLocked && !isRunning;
        bool canStart = cellData.IsPossible && cellData.Task.MakingNum == 0;
        ground.Drawing = isLocked ? new LockedRow() : new Row(isRunning);
        icon.SetState(canStart || isRunning || isComplete, isLocked);
        possible.Active = canStart;
        ShowDone(isComplete);
        description.Node.Active = !isRunning;
        progress.Node.Active = isRunning;
        if (isRunning) progress.ShowTimeLeft(cellData.Task);
        // A grey button can be pressed too. It opens the dialog with the conditions.
        researchButton.Role = isRunning ? Role.Primary : cellData.IsPossible ? Role.Secondary : Role.Disabled;
        researchButton.Text = Localize(isRunning ? Words.SpeedUp : Words.Research);
    }
}
