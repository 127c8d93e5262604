using Tavix.Engine;

namespace Tavix.Widgets;

/// <summary>
/// A landscape in the centre of the canvas that is wide enough for a desktop. In an even wider window it is enlarged around its node's pivot.
/// </summary>
public sealed class Panorama : Component
{
    public const float Width = Art.Places.Panorama;
    /// <summary>How far it reaches beyond the sides of a very wide window, whose last pixel would otherwise be covered only in part.</summary>
    const float Bleed = 8;

    public Picture Picture { get; private set; } = null!;
    /// <summary>Whether it fills the canvas from top to bottom. It is then also enlarged to cover a taller window.</summary>
    public bool IsWhole { get; set; }

    /// <summary>Returns the scale at which it covers a window with margins of this width.</summary>
    public static float ScaleFor(float margin) => Math.Max(1, (Canvas.Width + 2 * (margin + Bleed)) / Width);

    protected override void Build()
    {
        Picture = Node.Add<Picture>();
        Picture.IsPanorama = Picture.Overflows = true;
    }

    protected override void OnFrame()
    {
        var margins = Host.Painter.Margins;
        Node.Scale = new(Math.Max(ScaleFor(margins.Width), IsWhole ? 1 + 2 * margins.Height / Canvas.Height : 1));
    }
}
