/*
 * Draws one condition as a box whose colours, text area and controls depend on whether it is met.
 * Build creates the parts once, and Set then switches between the check mark and the button.
 * GoButton gets no click handler here, so the caller has to attach the one that leads the player
 * on.
 */
using static Art.Ink;

namespace Game.City;

/// <summary>A condition of a research. While it is not met, a button leads to where the player can meet it.</summary>
public sealed class ResearchCondition : Component
{
    public const float Height = 100;

    static readonly Ground Met = new(Hex("f2f7dc"), Hex("c9d8a0")), Unmet = new(Hex("ffe4d8"), Hex("e8a08a"));

    Sketch background = null!;
    Node checkMark = null!;
    Label label = null!;

    public GelButton GoButton { get; private set; } = null!;

    protected override void Build()
    {
        background = Node.AddSketch();
        checkMark = Node.Add("Done").At(62, Height / 2, 60, 60);
        checkMark.AddSketch(new Done());
        label = Node.Add("Label").Add<Label>();
        label.Wraps = true;
        GoButton = Node.Add("ButtonGo").At(Node.Size.X - 106, Height / 2, 180, GelButton.Small).AddButton(Role.Secondary, Localize("Label_go"));
    }

    public void Set(string text, bool isEnough)
    {
        background.Drawing = isEnough ? Met : Unmet;
        checkMark.Active = isEnough;
        GoButton.Node.Active = !isEnough;
        // A met text starts right of the check mark, which spans 32 to 92, and ends 22 before the
        // edge. An unmet text starts at 34 and ends 210 before the edge, because the button begins
        // 196 before it.
        label.Node.FromTop(isEnough ? 118 : 34, 4, Node.Size.X - (isEnough ? 140 : 244), Height - 8);
        label.Style = Styles.Body.Left() with { Color = isEnough ? Look.Enough : Look.GrowthShort, LineHeight = 1.25f };
        label.Text = text;
    }

    sealed record Ground(SKColor Paper, SKColor Rim) : Drawing
    {
        public override float Margin => 4;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Art.Ink(canvas);
            // The rim comes first, so that the paper covers whatever part of it lies inside the
            // box.
            ink.Stroke(Box(0, 0, width, height, 22), Rim, 5);
            ink.Fill(Box(0, 0, width, height, 22), Paper);
        }
    }
}
