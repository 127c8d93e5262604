using Tavix.Engine;

namespace Tavix.Widgets;

/// <summary>Places the contents of a dialog one below the other. The height of the dialog follows them, so it fits every language.</summary>
public sealed class DialogColumn : Component
{
    const float Top = 96, Spacing = 24;

    protected override void Build()
    {
        var layout = Node.Add<VerticalLayout>();
        layout.Spacing = new(0, Spacing);
        layout.Align = new(.5f, 1);
        Node.Add<ContentFit>().Axes = Axes.Vertical;
    }

    /// <summary>Adds a row as wide as the column. A hidden row takes no space.</summary>
    public Node AddRow(string name, float height) => Node.Add(name).FromTop(0, 0, Node.Size.X, height);

    /// <summary>
    /// Adds a row of equal parts in the centre, which are narrower than requested if they do not fit. For a count of 0 there is no row.
    /// </summary>
    public T[] AddSideBySide<T>(string name, int count, float width, float height) where T : Component, new()
    {
        if (count == 0) return [];
        var row = AddRow(name + "s", height);
        float pitch = Math.Min(width + Look.Space, row.Size.X / count), first = (row.Size.X - pitch * (count - 1)) / 2;
        return [.. Enumerable.Range(0, count).Select(i => row.Add(name).At(first + i * pitch, height / 2, Math.Min(width, pitch - Look.Gap), height).Add<T>())];
    }

    /// <summary>Adds a text with as many lines as it needs.</summary>
    public Label AddText(string name, TextStyle style, string text = "")
    {
        var label = AddRow(name, 0).AddLabel(style, text);
        label.Wraps = true;
        label.Node.Add<ContentFit>().Axes = Axes.Vertical;
        return label;
    }

    /// <summary>Fits the paper to the contents, and keeps it in the centre of the screen.</summary>
    protected override void Arrange()
    {
        var paper = Node.Parent!;
        float foot = paper.Get<DialogPanel>()!.HasButtons ? DialogPanel.Foot + Look.Margin : DialogPanel.Inset;
        float width = paper.Size.X, height = Top + Node.Size.Y + foot;
        paper.FromTop((Canvas.Width - width) / 2, (Canvas.Height - height) / 2, width, height);
        Node.FromTop((width - Node.Size.X) / 2, Top, Node.Size.X, Node.Size.Y);
    }
}
