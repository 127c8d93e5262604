using System.Numerics;
using Tavix.Engine;
using Tavix.Scene;
using Tavix.Widgets;

namespace Tavix.Controls;

partial class TipPopup
{
    const float TipWidth = 560, TextWidth = 680, Edge = 42, MinHeight = 150, MaxHeight = 670;

    /// <summary>Where a message starts on the canvas by default.</summary>
    public const float MessageTop = 640;

    /// <summary>How far the beak can be from the centre of a tip, so that it stays clear of the rounded corners.</summary>
    const float MaxBeakOffset = TipWidth / 2 - 60;

    static readonly TextStyle TextStyle = Styles.Large.Left();

    Node layer = null!, box = null!, templateParent = null!;
    Label text = null!;
    Tip tip = null!;

    protected override void Build()
    {
        layer = Node.Add(nameof(TipPopup)).CoverCanvas();
        layer.Sorting = new(Layers.Tip);
        box = layer.Add("Text");
        box.AddSketch(new Card());
        text = box.Add("Content").AddLabel(TextStyle);
        text.Wraps = true;
        text.IsCut = true;
        box.Add<Popping>();
        tip = layer.Add("Tip").Add<Tip>();
        tip.Node.Add<Popping>();
        templateParent = layer.Add("Templates").CoverCanvas();
        CloseTips();
    }

    void CloseTips()
    {
        box.Active = tip.Node.Active = false;
        templateParent.DestroyChildren();
    }

    void ShowText(string content)
    {
        text.Text = content;
        text.Node.Size = new(TextWidth, 0);
        float height = Math.Clamp(text.PreferredHeight + 2 * Edge, MinHeight, MaxHeight);
        box.At(Canvas.Width / 2, Canvas.Height / 2, TextWidth + 2 * Edge, height);
        text.Node.FromTop(Edge, Edge, TextWidth, height - 2 * Edge);
        box.Active = true;
    }

    /// <summary>Shows a tip above a node, or below it if there is no room, within the sides of the screen.</summary>
    void ShowBeside(Node target, string content, string name, int stars)
    {
        const float outermost = TipWidth / 2 + Look.Margin;
        var (top, bottom) = GetEdges(target);
        float middle = Math.Clamp(top.X, outermost, Canvas.Width - outermost);
        float beak = Math.Clamp(top.X - middle, -MaxBeakOffset, MaxBeakOffset);
        tip.Show(TipWidth, content, name, stars, beak);
        bool hangs = top.Y + tip.Node.Size.Y > Canvas.Height - Look.Margin;
        if (hangs) tip.Show(TipWidth, content, name, stars, beak, hangs);
        tip.Node.CanvasPosition = new(middle + beak, hangs ? bottom.Y : top.Y);
        tip.Node.Active = true;
    }

    /// <summary>Returns the centres of a node's upper and lower edges, on the canvas.</summary>
    static (Vector2 Top, Vector2 Bottom) GetEdges(Node target)
    {
        var half = new Vector2(0, target.Size.Y / 2);
        return (target.ToCanvas(target.Middle + half), target.ToCanvas(target.Middle - half));
    }

    /// <summary>A message on paper with a border, which stands out against dark scenes.</summary>
    sealed class BorderedMessage : Plate
    {
        protected override PlateStyle Style => new(new Card(), Styles.Body, 92, 130);
    }
}
