/*
 * Puts a symbol and a name on the face of a soft button, and lays both out anew each time the base
 * applies its style.
 */
using Tavix.Engine;

namespace Tavix.Widgets;

/// <summary>A square button with a large symbol, and its name on the lower edge.</summary>
public sealed class Tile : SoftButton
{
    Sketch symbol = null!;
    Label name = null!;

    public string Text { get => name.Text; set => name.Text = value; }
    public Symbol? Symbol { get => (Symbol?)symbol.Drawing; set => symbol.Drawing = value; }

    protected override float Radius => Node.Size.Y * .26f;

    protected override void Build()
    {
        base.Build();
        symbol = Face.Add("Symbol").AddSketch();
        name = Face.Add("Label").Add<Label>();
    }

    protected override void ApplyStyle()
    {
        base.ApplyStyle();
        float size = Node.Size.Y, icon = size * .82f;
        name.Style = Letters(size > 170 ? 42 : 31) with { EdgeWidth = .26f };
        // For a height of 200 the symbol is 164 units large and centred at 74, and the name is
        // centred at 162.
        symbol.Node.At(Node.Size.X / 2, size * .37f, icon, icon);
        name.Node.At(Node.Size.X / 2, size * .81f, Node.Size.X - 20, 60);
    }
}
