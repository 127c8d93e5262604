using Tavix.Engine;
using Tavix.Scene;
using Tavix.Widgets;

namespace Tavix.Utility;

partial class TipPopup
{
    const float TipWidth = 560, TextWidth = 680, Edge = 42, Lowest = 150, Highest = 670, MessageTop = 700;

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
        text = box.Add("Content").Add<Label>();
        text.Style = TextStyle;
        text.Wraps = true;
        text.IsCut = true;
        tip = layer.Add("Tip").Add<Tip>();
        CloseTips();
    }

    void CloseTips() => box.Active = tip.Node.Active = false;

    void ShowText(string content)
    {
        text.Text = content;
        text.Node.Size = new(TextWidth, 0);
        float height = Math.Clamp(text.PreferredHeight + 2 * Edge, Lowest, Highest);
        box.At(Canvas.Width / 2, Canvas.Height / 2, TextWidth + 2 * Edge, height);
        text.Node.FromTop(Edge, Edge, TextWidth, height - 2 * Edge);
        box.Active = true;
    }

    /// <summary>It stands on the upper edge of the thing, as far to the side as the screen asks for.</summary>
    void ShowBeside(Node target, string content, string name, int stars)
    {
        var top = target.ToCanvas(new(0, (1 - target.Pivot.Y) * target.Size.Y));
        float half = TipWidth / 2 + Look.Margin, middle = Math.Clamp(top.X, half, Canvas.Width - half);
        float beak = Math.Clamp(top.X - middle, 60 - TipWidth / 2, TipWidth / 2 - 60);
        tip.Show(TipWidth, content, name, stars, beak);
        tip.Node.At(middle + beak, Math.Max(Canvas.Height - top.Y, tip.Node.Size.Y + Look.Margin));
        tip.Node.Active = true;
    }

    Node AddMessage(string content)
    {
        var message = layer.Add("Message").At(Canvas.Width / 2, MessageTop);
        message.Add<Message>().Text = content;
        return message;
    }
}
