/*
 * Draws an option as a row with a label on it; the mark is stored only in the row's drawing, so
 * both properties need Build to have run.
 */
namespace Game.UI;

/// <summary>One of several options in words. The chosen one is marked.</summary>
public sealed class Choice : PressArea
{
    const float Edge = 12;

    Sketch ground = null!;
    Label label = null!;

    public string Text { get => label.Text; set => label.Text = value; }
    public bool IsMarked { get => ground.Drawing is Row { Marked: true }; set => ground.Drawing = new Row(value); }

    protected override void Build()
    {
        ground = Node.AddSketch(new Row());
        label = Node.Add("Label").FromTop(Edge, 0, Node.Size.X - 2 * Edge, Node.Size.Y).AddLabel(Styles.Body);
    }
}
