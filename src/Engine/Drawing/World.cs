using SkiaSharp;

namespace Tavix.Engine;

/// <summary>
/// Makes its node a world that is larger than the canvas. Moving and scaling the node pans and zooms the whole
/// world, which also fills the window's margins. It moves by whole pixels, so that its kept images can simply
/// be copied. During a zoom they are stretched; afterwards they are painted again, a few in each frame.
/// </summary>
public sealed class World : Component
{
    static readonly TimeSpan ZoomRest = TimeSpan.FromSeconds(.15);

    float scale;
    TimeSpan restsFrom;

    /// <summary>The window's margins on each side of the canvas when it was last drawn, in units.</summary>
    public SKSize Margins { get; internal set; }

    internal bool IsZooming => Node.Scale.X != scale || Host.RealTime.Now < restsFrom;

    /// <summary>The pixels per unit at the end of the last zoom; 0 before it was drawn.</summary>
    internal float RestDensity { get; set; }

    protected override void OnCreated()
    {
        Node.Sorting ??= new(0);
        Node.World = this;
    }

    protected override void OnStarted() => scale = Node.Scale.X;

    protected override void OnFrame()
    {
        if (Node.Scale.X == scale) return;
        scale = Node.Scale.X;
        restsFrom = Host.RealTime.Now + ZoomRest;
    }
}
