using Tavix.Engine;

namespace Tavix.Widgets;

/// <param name="Padding">How much wider the background is than the text.</param>
public sealed record PlateStyle(Drawing? Ground, TextStyle Letters, float Height, float Padding, float MinWidth = 0, float MaxWidth = 960);

/// <summary>
/// A short text, with a symbol before it if needed, on a background that fits its
/// width. It grows around its node's pivot, and is hidden while the text is empty.
/// </summary>
public abstract class Plate : Component
{
    Label label = null!;
    Sketch? symbol;

    public string Text
    {
        get => label.Text;
        set
        {
            label.Text = value;
            Fit();
        }
    }

    public Symbol? Symbol
    {
        get => (Symbol?)symbol?.Drawing;
        set
        {
            (symbol ??= Node.Add("Symbol").AddSketch()).Drawing = value;
            Fit();
        }
    }

    /// <summary>The greatest width; a longer text is shrunk.</summary>
    public float MaxWidth
    {
        get;
        set
        {
            field = value;
            Fit();
        }
    }

    protected abstract PlateStyle Style { get; }

    protected override void Build()
    {
        Node.AddSketch(Style.Ground);
        label = Node.Add("Label").AddLabel(Style.Letters);
        MaxWidth = Style.MaxWidth;
    }

    void Fit()
    {
        Node.Active = Text != "";
        float height = Style.Height, edge = Style.Padding * .4f, icon = Symbol is null ? 0 : height * .88f;
        float further = Text.Count(letter => letter == '\n') * Style.Letters.Size * Style.Letters.LineHeight;
        float width = Math.Max(Style.MinWidth, Math.Min(MaxWidth, label.PreferredSize.X + Style.Padding + icon));
        Node.Size = new(width, height + further);
        symbol?.Node.At(edge * .5f + height * .4f, Node.Size.Y / 2, height, height);
        label.Node.FromTop(edge + icon, 0, width - icon - 2 * edge, Node.Size.Y);
    }
}
