using SkiaSharp;

namespace Tavix.Engine;

/// <summary>Coloured rectangles behind or below letters, measured from the upper left corner of its node.</summary>
sealed class TextMarks : Visual
{
    readonly List<SKRect> places = [];

    public SKColor Color { get; set; }

    public void Clear() => places.Clear();
    public void Add(SKRect place) => places.Add(place);

    protected internal override SKRect Extent => default;

    protected internal override void Draw(Painter painter)
    {
        foreach (var place in places) painter.Fill(place, Color);
    }
}
