using Tavix.Engine;

namespace Tavix.Widgets;

/// <param name="Padding">What the ground adds to the width of the text.</param>
public sealed record PlateStyle(Drawing Ground, TextStyle Letters, float Height, float Padding, float Shortest = 0, float Longest = 960);

/// <summary>A short text on a ground that is as wide as it needs. It keeps its place by its node's pivot, and is not there without a text.</summary>
public abstract class Plate : Component
{
    Label label = null!;

    public string Text { get => label.Text; set { label.Text = value; Fit(); } }

    /// <summary>It gets no wider than this; a longer text shrinks.</summary>
    public float Longest { get; set { field = value; Fit(); } }

    protected abstract PlateStyle Style { get; }

    protected override void Build()
    {
        Node.Add<Sketch>().Drawing = Style.Ground;
        label = Node.Add("Label").Add<Label>();
        label.Style = Style.Letters;
        Longest = Style.Longest;
    }

    void Fit()
    {
        Node.Active = Text != "";
        float edge = Style.Padding * .4f, width = Math.Clamp(Host.Fonts.Width(Text, Style.Letters.Size) + Style.Padding, Style.Shortest, Longest);
        Node.Size = new(width, Style.Height);
        label.Node.FromTop(edge, 0, width - 2 * edge, Style.Height);
    }
}
