/*
 * Lays out a research cell, with the icon on the left, texts and gauge beside it, and a button or
 * a tick on the right. Build places everything but the description, whose width depends on the
 * button; ShowDone places it, so it has to be called before the cell is complete.
 */
namespace Game.City;

partial class ResearchCellView
{
    public const float Height = 190;

    const float TextLeft = 190, ButtonWidth = 244;

    Sketch ground = null!;
    ResearchIcon icon = null!;
    Node possible = null!, tick = null!;
    Label title = null!, description = null!;
    Gauge progress = null!;
    GelButton researchButton = null!;

    /// <summary>
    /// The button begins 268 from the right edge and the text ends at 288, which leaves a gap of
    /// 20.
    /// </summary>
    float RoomBesideButton => Node.Size.X - TextLeft - ButtonWidth - 44;

    protected override void Build()
    {
        ground = Node.AddSketch();
        icon = Node.Add("Icon").At(96, 94, 138, 138).Add<ResearchIcon>();
        possible = Node.Add("Possible").At(146, 140, 54, 54);
        possible.AddSketch(new Better());
        title = Node.Add("Name").FromTop(TextLeft, 10, RoomBesideButton, 56).AddLabel(Styles.Large.Left());
        description = Node.Add("Description").AddLabel(Styles.Small.Left() with { LineHeight = 1.25f });
        description.Wraps = true;
        progress = Node.Add("Progress").FromTop(TextLeft + 2, 100, 435, 42).Add<Gauge>();
        researchButton = Node.Add("ButtonResearch").FromTop(Node.Size.X - ButtonWidth - 24, 43, ButtonWidth, GelButton.Medium).Add<GelButton>();
        tick = Node.Add("Done").At(Node.Size.X - 64, 95, 64, 64);
        tick.AddSketch(new Done());
    }

    void ShowDone(bool isDone)
    {
        tick.Active = isDone;
        researchButton.Node.Active = !isDone;
        // Without the button the text may run 150 further, to 138 from the right edge, still clear
        // of the tick.
        description.Node.FromTop(TextLeft, 64, RoomBesideButton + (isDone ? 150 : 0), 116);
    }
}
