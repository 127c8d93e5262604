/*
 * Builds the popup's nodes on a layer of their own and fills them on request. Build makes one text
 * box and one tip, both hidden; each Set call hides both, then fills, places and shows the one it
 * needs, so the two are never seen together. Messages are separate: each gets a new node, which
 * ShowDialogMessage moves, fades and destroys.
 */
using System.Numerics;
using Tavix.Engine;
using Tavix.Scene;
using Tavix.Widgets;

namespace Tavix.Utility;

partial class TipPopup
{
    const float TipWidth = 560, TextWidth = 680, Edge = 42, Lowest = 150, Highest = 670, MessageTop = 640;
    /// <summary>From the middle of a tip, so that its beak stays clear of the round corners.</summary>
    const float FurthestBeak = TipWidth / 2 - 60;

    static readonly TextStyle TextStyle = new(36, Look.Dark, Align: SkiaSharp.SKTextAlign.Left);

    Node layer = null!, box = null!;
    Label text = null!;
    Tip tip = null!;

    protected override void Build()
    {
        layer = Node.Add(nameof(TipPopup)).FromTop(0, 0, Canvas.Width, Canvas.Height);
        layer.Sorting = new(Layers.Tip);
        box = layer.Add("Text");
        box.Add<Sketch>().Drawing = new Card();
        text = box.Add("Content").AddLabel(TextStyle);
        text.Wraps = true;
        text.IsCut = true;
        tip = layer.Add("Tip").Add<Tip>();
        CloseTips();
    }

    void CloseTips() => box.Active = tip.Node.Active = false;

    void ShowText(string content)
    {
        text.Text = content;
        // The width comes before PreferredHeight is read, because the wrapping depends on it. A
        // text 100 high gives a box of 184; one 700 high would need 784, is held at 670 and is cut
        // to 586.
        text.Node.Size = new(TextWidth, 0);
        float height = Math.Clamp(text.PreferredHeight + 2 * Edge, Lowest, Highest);
        box.At(Canvas.Width / 2, Canvas.Height / 2, TextWidth + 2 * Edge, height);
        text.Node.FromTop(Edge, Edge, TextWidth, height - 2 * Edge);
        box.Active = true;
    }

    /// <summary>It stands on the upper edge of the thing, or hangs on its lower one where there is no room, and stays within the sides.</summary>
    void ShowBeside(Node target, string content, string name, int stars)
    {
        const float outermost = TipWidth / 2 + Look.Margin;
        var top = target.ToCanvas(target.Middle + new Vector2(0, target.Size.Y / 2));
        var bottom = target.ToCanvas(target.Middle - new Vector2(0, target.Size.Y / 2));
        float middle = Math.Clamp(top.X, outermost, Canvas.Width - outermost);
        // Near a side the tip is moved inwards, and the beak makes up the difference, by at most
        // 220 either way.
        float beak = Math.Clamp(top.X - middle, -FurthestBeak, FurthestBeak);
        tip.Show(TipWidth, content, name, stars, beak);
        bool hangs = top.Y + tip.Node.Size.Y > Canvas.Height - Look.Margin;
        // The height is known only once the tip is filled, so it is first tried standing, and
        // filled again if it would pass the upper margin.
        if (hangs) tip.Show(TipWidth, content, name, stars, beak, hangs);
        tip.Node.CanvasPosition = new(middle + beak, hangs ? bottom.Y : top.Y);
        tip.Node.Active = true;
    }

    Node AddMessage(string content)
    {
        var message = layer.Add("Message").At(Canvas.Width / 2, MessageTop);
        message.Add<Message>().Text = content;
        return message;
    }
}
