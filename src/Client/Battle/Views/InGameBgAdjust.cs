namespace Game.Battle.Views;

/// <summary>
/// The landscape of a battle, with its weather. The picture is wide enough for a desktop window. In a window that is still wider, or taller than the
/// canvas, it is scaled around its horizon until it covers everything, so that the enemies still stand on the ground.
/// </summary>
public sealed class InGameBgAdjust : Component
{
    const float Height = 2000;
    /// <summary>The height of the horizon in the picture and on the canvas, from the top.</summary>
    const float PictureHorizon = 520, CanvasHorizon = 480;

    Picture picture = null!;
    BgVfxBehaviour bgVfx = null!;

    protected override void Build()
    {
        Node.At(Canvas.Width / 2f, CanvasHorizon);
        picture = Node.Add("Picture").Add<Picture>();
        picture.Node.Pivot = new(.5f, 1 - PictureHorizon / Height);
        picture.Node.Size = new(Panorama.Width, Height);
        picture.IsPanorama = picture.Overflows = true;
        bgVfx = Node.Add("BGVfx").Add<BgVfxBehaviour>();
    }

    /// <summary>Shows the first of these landscapes that exists.</summary>
    public void Show(string[] addresses)
    {
        picture.Show(addresses);
        bgVfx.PlayVfx(addresses);
    }

    /// <summary>Returns the scale at which the picture covers a window with these margins beside the canvas.</summary>
    static float ScaleFor(SKSize margins) => Math.Max(Panorama.ScaleFor(margins.Width), (CanvasHorizon + margins.Height) / PictureHorizon);

    protected override void OnFrame() => Node.Scale = new(ScaleFor(Host.Painter.Margins));
}
