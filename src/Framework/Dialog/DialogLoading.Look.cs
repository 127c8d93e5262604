using Tavix.Engine;
using Tavix.Widgets;

namespace Tavix.Dialog;

partial class DialogLoading
{
    Node black = null!, sign = null!;
    Gauge progress = null!;

    protected override void Build()
    {
        base.Build();
        black = Node.Add("Black").CoverCanvas();
        black.Active = false;
        black.AddBackdrop(Look.Night);
        Root.MoveLast();
        sign = Root.Add("Sign").FromTop(540, 960, 0, 0);
        progress = Root.Add("Progress").FromTop(140, 1500, 800, 54).Add<Gauge>();
        progress.Node.Active = false;
    }

    /// <summary>Shows or hides the sign. It is created only when it is needed, since most waits are over before.</summary>
    void ShowSign(bool visible)
    {
        sign.Active = visible;
        if (visible && sign.Get<LoadingSign>() is null) sign.Add<LoadingSign>();
    }
}
