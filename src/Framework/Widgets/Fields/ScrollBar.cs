using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>Shows which part of a scroll view is visible. It is hidden if everything fits.</summary>
public sealed class ScrollBar : Visual
{
    public const float Width = 12;
    const float MinLength = 60;

    static readonly Pill track = new(Line.WithAlpha(45)), thumb = new(Look.Wood), lightThumb = new(Look.Gold);

    CachedDrawing? keptTrack, keptThumb;

    public ScrollView? View { get; set; }
    /// <summary>Whether it lies on a dark background.</summary>
    public bool IsLight { get; set; }

    protected override void Draw(Painter painter)
    {
        if (View is not { Overflow.Y: > 0 } view) return;
        var place = Node.Bounds;
        float length = MathF.Round(Math.Max(MinLength, place.Height * view.Node.Size.Y / view.Content.Size.Y));
        float top = place.Top + (place.Height - length) * Math.Clamp(view.Normalized.Y, 0, 1);
        painter.Draw(track, place, ref keptTrack);
        painter.Draw(IsLight ? lightThumb : thumb, SKRect.Create(place.Left, top, place.Width, length), ref keptThumb);
    }
}
