using Tavix.Engine;

namespace Tavix.Widgets;

/// <summary>
/// A landscape in the middle of the canvas that is wide enough for a desktop. In a window that is still wider it grows about its node's pivot.
/// </summary>
public sealed class Panorama : Component
{
    public const float Width = Art.Places.Panorama;
    /// <summary>How far it reaches beyond the sides of a very wide window, whose last pixel would else be only half covered.</summary>
    const float Bleed = 8;

    public Picture Picture { get; private set; } = null!;
    /// <summary>Whether it fills the canvas from top to bottom, and grows to cover a taller window too.</summary>
    public bool IsWhole { get; set; }

    /// <summary>By how much it must grow to cover a window that adds so much to each side of the canvas.</summary>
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
