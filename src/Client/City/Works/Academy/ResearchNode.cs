/*
 * Displays a group of the tree and passes a press on it to the caller. Set binds the group and its
 * fixed contents, but the state appears only with Refresh, which must follow it. Between
 * refreshes, clearCount remembers the finished levels last shown, so that progress can be noticed.
 */
namespace Game.City;

/// <summary>A group of researches in the tree: its medallion, its name, and the number of finished levels.</summary>
public sealed class ResearchNode : Component
{
    public const float Width = 296, Height = 216;

    ResearchIcon icon = null!;
    Node light = null!;
    Label title = null!;
    Gauge progress = null!;
    PressArea researchButton = null!;
    ResearchCellData cellData = null!;
    Action<ResearchCellData> onOpen = null!;
    int clearCount;

    protected override void Build()
    {
        Node.Size = new(Width, Height);
        light = Node.Add("Light").At(Width / 2, 68, 220, 220);
        light.AddSketch(new Glow(Look.Progress.WithAlpha(170)));
        icon = Node.Add("Icon").At(Width / 2, 68, 134, 134).Add<ResearchIcon>();
        title = Node.Add("Name").At(Width / 2, 155, Width, 46).AddLabel(Styles.Body);
        progress = Node.Add("Progress").At(Width / 2, 200, 174, 38).Add<Gauge>();
        researchButton = Node.Add<PressArea>();
    }

    /// <summary>
    /// The handler is attached once and reads the fields when pressed, so it follows a later Set.
    /// </summary>
    protected override void OnCreated() => researchButton.OnClickExt(() => onOpen(cellData), UiSound.Select);

    public void Set(ResearchCellData cellData, Action<ResearchCellData> onOpen)
    {
        (this.cellData, this.onOpen, clearCount) = (cellData, onOpen, cellData.ClearCount);
        Node.Name = $"Research{cellData.GroupId}";
        icon.Set(cellData);
        title.Text = cellData.Name;
    }

    public void Refresh()
    {
        // The medallion jumps only if the count has grown since the last look. Set stores the new
        // group's count, so binding another group causes no jump.
        if (cellData.ClearCount > clearCount) icon.Node.DoPunchScale(.25f, .5);
        clearCount = cellData.ClearCount;
        icon.SetState(cellData.ArePrevDone, cellData.IsLocked);
        light.Active = cellData.IsPossible;
        // The cast prevents a whole-number division: 2 of 5 levels give 0.4, not 0.
        progress.Value = clearCount / (float)cellData.LevelList.Count;
        progress.Color = cellData.IsComplete ? Look.Life : Look.Progress;
        progress.Text = $"{clearCount}/{cellData.LevelList.Count}";
    }
}
