namespace Game.Battle.Views;

/// <summary>
/// The landscape of a battle, with what drifts through its air. The picture is wide enough for a desktop; in a window that is still wider,
/// or taller than the canvas, it grows about its horizon until it covers all, so that the enemies keep standing on the ground.
/// </summary>
public sealed class InGameBgAdjust : Component
{
    const float Height = 2000;
    /// <summary>Where the horizon lies in the picture and on the canvas, from the top.</summary>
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

    /// <summary>Shows the first of these landscapes that there is.</summary>
    public void Show(string[] addresses)
    {
        picture.Show(addresses);
        bgVfx.PlayVfx(addresses);
    }

    /// <summary>By how much the picture must grow to cover a window that adds so much to each side of the canvas.</summary>
    static float ScaleFor(SKSize margins) => Math.Max(Panorama.ScaleFor(margins.Width), (CanvasHorizon + margins.Height) / PictureHorizon);

    protected override void OnFrame() => Node.Scale = new(ScaleFor(Host.Painter.Margins));
}
