/*
 * Shows the current choice in a sunken field and supplies the rows for the list of its base class.
 * The caption follows the choice in OnChanged, and GetRow marks the row whose name equals it, so
 * options with the same name are marked together.
 */
using Tavix.Engine;

namespace Tavix.Widgets;

/// <summary>Selects one of many names from a list that opens above everything else.</summary>
public sealed class Picker : DropDown
{
    const float Edge = 20, SignWidth = 64;

    Label caption = null!;

    protected override void Build()
    {
        Node.AddSketch(new Well());
        // The node needs its size before this, as the width is read only once here. At 400 units
        // the text runs from 20 to 336, which leaves 64 for the sign.
        caption = AddText(Node, Node.Size.X - Edge - SignWidth);
        Node.Add("Sign").At(Node.Size.X - SignWidth * .6f, Node.Size.Y / 2, SignWidth, SignWidth).AddSketch(Signs.Unfold);
    }

    protected override void OnChanged() => caption.Text = Caption;

    protected override ListCell GetRow(ListView list, string option)
    {
        var row = list.Take<Line>();
        row.Show(option, isChosen: option == Caption);
        return row;
    }

    static Label AddText(Node node, float room) => node.Add("Label").FromTop(Edge, 0, room, node.Size.Y).AddLabel(Styles.Body.Left());

    sealed class Line : ListCell
    {
        Fill ground = null!;
        Label label = null!;

        protected override void Build()
        {
            ground = Node.Add<Fill>();
            Node.Add("Rule").FromTop(0, 0, Node.Size.X, 3).Add<Fill>().Color = Look.TrayEdge;
            label = AddText(Node, Node.Size.X - 2 * Edge);
        }

        public void Show(string option, bool isChosen)
        {
            label.Text = option;
            Node.Name = option.Replace('/', ' '); // a slash would separate the parts of a node's path
            ground.Color = isChosen ? Look.Gold : Look.Tray;
        }
    }
}
