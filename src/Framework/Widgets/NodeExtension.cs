using System.Numerics;
using SkiaSharp;
using Tavix.Engine;

namespace Tavix.Widgets;

/// <summary>Short methods for what most screens do with their nodes.</summary>
public static class NodeExtension
{
    public static Label AddLabel(this Node node, TextStyle style, string text = "")
    {
        var label = node.Add<Label>();
        label.Style = style;
        label.Text = text;
        return label;
    }

    /// <summary>Adds a label for texts from players or the server: tags are shown as text, and a text that is too long is cut.</summary>
    public static Label AddPlainLabel(this Node node, TextStyle style)
    {
        var label = node.AddLabel(style);
        label.IsPlain = label.IsCut = true;
        return label;
    }

    /// <summary>Adds a thin line across paper.</summary>
    public static Node AddRule(this Node node, float x, float y, float width) =>
        node.Add("Rule").FromTop(x, y, width, 4).AddSketch(new Pill(Look.Rule)).Node;

    public static Sketch AddSketch(this Node node, Drawing? drawing = null)
    {
        var sketch = node.Add<Sketch>();
        sketch.Drawing = drawing;
        return sketch;
    }

    /// <summary>Adds a picture and a text, centred on a point, for a list that is empty.</summary>
    public static Node AddEmptyNotice(this Node node, float x, float y, Drawing picture, string text, string name = "Empty")
    {
        var notice = node.Add(name).At(x, y, 800, 440);
        notice.Add("Symbol").At(400, 130, 260, 260).AddSketch(picture).Node.Add<Popping>();
        notice.Add("Text").FromTop(0, 280, 800, 160).AddLabel(Styles.SoftBody with { Drop = 0 }, text).Wraps = true;
        return notice;
    }

    public static GelButton AddButton(this Node node, Role role, string text = "")
    {
        var button = node.Add<GelButton>();
        button.Role = role;
        button.Text = text;
        return button;
    }

    public static Tile AddTile(this Node node, SKColor color, Symbol symbol, string text)
    {
        var tile = node.Add<Tile>();
        tile.Tint = color;
        tile.Symbol = symbol;
        tile.Text = text;
        return tile;
    }

    /// <summary>Adds a drawing that is extended into the margins of the window.</summary>
    public static Sketch AddBackdrop(this Node node, Drawing drawing)
    {
        var backdrop = node.AddSketch(drawing);
        backdrop.FillsMargins = true;
        return backdrop;
    }

    /// <summary>Adds a drawing that is repeated in the margins of a wide window. Its sides must fit each other; all copies share one image.</summary>
    public static Node AddRepeatedBackdrop(this Node node, Drawing drawing)
    {
        node.AddBackdrop(drawing);
        foreach (int place in (int[])[-4, -3, -2, -1, 1, 2, 3, 4])
            node.Add("Repeated").FromTop(place * node.Size.X, 0, node.Size.X, node.Size.Y).AddSketch(drawing).Overflows = true;
        return node;
    }

    /// <summary>Adds clouds in the margins of a bright screen.</summary>
    public static void AddMarginClouds(this Node node, int top) =>
        node.Add<MarginScatter>().Fill(new ThinCloud(), new(420, 270), count: 16, top, bottom: 1740);

    /// <summary>Adds faint stars in the margins of a screen with a dark background.</summary>
    public static void AddMarginStars(this Node node, int top) =>
        node.Add<MarginScatter>().Fill(new FaintStar(), new(96), count: 24, top, bottom: 1860);

    /// <summary>Adds a colour that is extended into the margins of the window.</summary>
    public static Fill AddBackdrop(this Node node, SKColor color)
    {
        var backdrop = node.Add<Fill>();
        backdrop.Color = color;
        backdrop.FillsMargins = true;
        return backdrop;
    }

    public static void DestroyChildren(this Node node)
    {
        foreach (var child in node.Children.ToArray()) child.Destroy();
    }

    /// <summary>Lets rows, cards or icons appear one after another.</summary>
    public static void DoArrive(this IEnumerable<Node> nodes)
    {
        const double Delay = .04, Seconds = .2;
        foreach (var (i, node) in nodes.Index())
        {
            node.Alpha = 0;
            node.DoFade(1, Seconds).After(i * Delay);
            node.DoPop(.9f, Seconds).After(i * Delay);
        }
    }

    /// <summary>Sets another scale at once, and lets the node spring back to its own size.</summary>
    public static Tween DoPop(this Node node, float from, double seconds)
    {
        node.Scale = new(from);
        return node.DoScale(1, seconds).With(Eases.OutBack);
    }
}
