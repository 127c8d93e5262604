using Art;
using static Art.Ink;

namespace Game.Social;

/// <summary>A row of a profile's list, with its height and its cell.</summary>
public abstract record ProfileRow(float Height)
{
    public abstract ListCell Fill(ListView list);
}

/// <summary>The header of a section.</summary>
public sealed record Accordion(string Title, Symbol Symbol, bool IsOpen, Action OnClick) : ProfileRow(SectionButton.Height + Look.Gap)
{
    public override ListCell Fill(ListView list) => list.Take<AccordionCell>().Set(this);
}

/// <summary>A fact about the player. The last one of a section also draws the end of the card.</summary>
public sealed record KeyValue(string Title, string Value, bool IsLast) : ProfileRow(KeyValueCell.LineHeight + (IsLast ? KeyValueCell.Foot : 0))
{
    public override ListCell Fill(ListView list) => list.Take<KeyValueCell>().Set(this);
}

sealed class AccordionCell : ListCell
{
    Node paper = null!;
    SectionButton btnAccordion = null!;
    Accordion row = null!;

    protected override void Build()
    {
        paper = Node.Add("Paper").FromTop(Look.Gap, 40, Node.Size.X - 2 * Look.Gap, Node.Size.Y - 40).AddSketch(new CardStrip(IsEnd: false)).Node;
        btnAccordion = Node.Add("Header").FromTop(0, 0, Node.Size.X, SectionButton.Height).Add<SectionButton>();
        btnAccordion.OnClickExt(() => row.OnClick(), UiSound.Select);
    }

    public AccordionCell Set(Accordion row)
    {
        this.row = row;
        btnAccordion.Text = row.Title;
        btnAccordion.Symbol = row.Symbol;
        paper.Active = btnAccordion.IsOpen = row.IsOpen;
        return this;
    }
}

sealed class KeyValueCell : ListCell
{
    public const float LineHeight = 66, Foot = 40;

    const float Side = 50, TextSide = 60, FreeBelowCard = 22;

    Sketch paper = null!;
    Label title = null!, value = null!;
    Node rule = null!;

    protected override void Build()
    {
        // The last row of a section is higher, so the parts are placed relative to the upper left corner.
        Node.Pivot = new(0, 1);
        float half = Node.Size.X / 2;
        paper = Node.Add("Paper").AddSketch();
        title = Node.Add("Title").FromTop(TextSide, 0, half - TextSide, LineHeight - 4).AddLabel(Styles.SoftBody.Left());
        value = Node.Add("Value").FromTop(half, 0, half - TextSide, LineHeight - 4).AddLabel(Styles.Body.Right());
        rule = Node.AddRule(Side, LineHeight - 6, Node.Size.X - 2 * Side);
    }

    public KeyValueCell Set(KeyValue row)
    {
        paper.Drawing = new CardStrip(row.IsLast);
        paper.Node.FromTop(Look.Gap, 0, Node.Size.X - 2 * Look.Gap, row.Height - (row.IsLast ? FreeBelowCard : 0));
        title.Text = row.Title;
        value.Text = row.Value;
        rule.Active = !row.IsLast;
        return this;
    }
}

/// <summary>
/// A piece of a card that continues above and, unless it is the last, below. The pieces overlap a little, so that no seam is visible.
/// </summary>
sealed record CardStrip(bool IsEnd) : Drawing
{
    const float Beyond = 60, Overlap = 2;

    public override float Margin => 6;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        canvas.ClipRect(new(-Margin, -Overlap, width + Margin, height + (IsEnd ? Margin : Overlap)));
        var paper = Box(0, -Beyond, width, height + Beyond * (IsEnd ? 1 : 2), 28);
        ink.Stroke(paper, Line, 8);
        ink.Fill(paper, Look.Paper);
    }
}
