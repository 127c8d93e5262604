using SkiaSharp;

namespace Tavix.Engine;

/// <summary>
/// Makes its node a world that is larger than the canvas, and is panned and zoomed as a whole by moving and scaling that node. All of it is seen in
/// the window's margins. It moves by whole pixels, so its kept pictures are mere copies. While it is zoomed they are stretched; when the zoom rests
/// they are painted anew, a few in each frame.
/// </summary>
public sealed class World : Component
{
    static readonly TimeSpan ZoomRest = TimeSpan.FromSeconds(.15);

    float scale;
    TimeSpan restsFrom;

    /// <summary>What the window's margins added to the canvas on each side when it was last drawn, in units.</summary>
    public SKSize Margins { get; internal set; }

    internal bool IsZooming => Node.Scale.X != scale || Host.RealTime.Now < restsFrom;

    /// <summary>Its pixels for each unit when it last rested; 0 before it was drawn.</summary>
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
