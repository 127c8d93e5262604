/*
 * Shows a section's title between an optional symbol on the left and a fold sign on the right. The
 * properties hold the state, and ApplyStyle places all three parts from it and from the node's
 * size.
 */
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>The header of a section that can be folded.</summary>
public sealed class SectionButton : SoftButton
{
    public const float Height = 92;

    Sketch symbol = null!, fold = null!;
    Label title = null!;

    public string Text { get => title.Text; set => title.Text = value; }

    public Symbol? Symbol
    {
        get => (Symbol?)symbol.Drawing;
        set
        {
            symbol.Drawing = value;
            // The title's left edge depends on whether there is a symbol, so it has to be placed
            // again.
            ApplyStyle();
        }
    }

    public bool IsOpen
    {
        get;
        set
        {
            field = value;
            Tint = value ? Light(Look.Tool, .25f) : null;
        }
    }

    protected override float Radius => 26;

    protected override void Build()
    {
        base.Build();
        symbol = Face.Add("Symbol").AddSketch();
        fold = Face.Add("Fold").AddSketch();
        title = Face.Add("Label").Add<Label>();
        Role = Role.Tool;
    }

    protected override void ApplyStyle()
    {
        base.ApplyStyle();
        float width = Node.Size.X, middle = Face.Size.Y / 2;
        symbol.Node.At(58, middle, 66, 66);
        fold.Drawing = IsOpen ? Signs.Fold : Signs.Unfold;
        fold.Node.At(width - 58, middle, 100, 100);
        title.Style = Letters(Look.Large, SKTextAlign.Left);
        // A symbol reaches from 25 to 91, so the title starts at 108, or at 34 without one. In a
        // width of 500 that leaves 292 or 366; a node narrower than the margins gets 0, not a
        // negative width.
        float left = Symbol is null ? 34 : 108;
        title.Node.FromTop(left, 0, Math.Max(0, width - left - 100), Face.Size.Y);
    }
}
