/*
 * Build creates the nodes once, and each call of Set then measures the name and resizes the node,
 * from whose size the plate is drawn.
 */
using Art;
using static Art.Ink;

namespace Game.City;

/// <summary>The plate below a selected object, with its name and, for some objects, the level.</summary>
public sealed class Ribbon : Component
{
    const float Height = 64, Padding = 32, LevelSize = 88, MaxNameWidth = 420;

    static readonly TextStyle NameStyle = Styles.LightBody with { Edge = Look.RibbonEdge };
    static readonly TextStyle LevelStyle = Styles.LightSmall with { Edge = Hex("8a5020"), EdgeWidth = .28f };

    Label nameText = null!, levelText = null!;
    Node level = null!;

    protected override void Build()
    {
        Node.AddSketch(new Plate());
        nameText = Node.Add("Name").AddLabel(NameStyle);
        level = Node.Add("Level").At(0, 0, LevelSize, LevelSize);
        level.AddSketch(new Bead(Look.Gold, Look.Outline, 6, 3));
        levelText = level.AddLabel(LevelStyle);
    }

    public void Set(string name, int? shownLevel)
    {
        nameText.Text = name;
        // A null level leaves only the localized prefix here, which stays unseen because the bead
        // is then inactive.
        levelText.Text = $"{Localize("Label_level")}{shownLevel}";
        level.Active = shownLevel is not null;
        // The name's text must already be set, since its width is measured here. Without a level,
        // a name 200 wide gives a plate of 32 + 200 + 32 = 264; longer names stop at 420.
        float left = level.Active ? LevelSize + Look.Gap : Padding, width = Math.Min(MaxNameWidth, MathF.Ceiling(nameText.PreferredSize.X));
        Node.Size = new(left + width + Padding, Height);
        nameText.Node.FromTop(left, 0, width, Height);
        // The bead is 88 high on a plate of 64, so it juts out 12 above and below.
        level.At(LevelSize / 2 - 2, Height / 2);
    }

    sealed record Plate : Drawing
    {
        public override float Margin => 8;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            ink.Shape(Box(0, 0, width, height, 24), Look.Ribbon, Look.Outline, 6, 3);
            // At a height of 64 this inner rim runs from 7 to 56.
            ink.Stroke(Box(8, 7, width - 16, height - 15, 18), Look.GlassRim.WithAlpha(190), 2.5f);
        }
    }
}
