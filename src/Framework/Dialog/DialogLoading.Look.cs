using Tavix.Engine;
using Tavix.Widgets;
using static Art.Ink;

namespace Tavix.Dialog;

partial class DialogLoading
{
    static readonly TextStyle PercentStyle = new(Look.Huge, Look.White, Look.Dark);

    Node black = null!, sign = null!;
    Label percent = null!;

    protected override void Build()
    {
        base.Build();
        Bg.Node.Add<TouchArea>();
        black = Node.Add("Black").FromTop(0, 0, Canvas.Width, Canvas.Height);
        black.Active = false;
        var night = black.Add<Fill>();
        (night.Color, night.FillsMargins) = (Hex("150d22"), true);
        Root.MoveLast();
        sign = Root.Add("Sign").FromTop(540, 960, 0, 0);
        percent = Root.Add("Percent").FromTop(240, 1240, 600, 100).Add<Label>();
        percent.Style = PercentStyle;
    }

    /// <summary>Most waits are over before the sign is needed, so it is made only then.</summary>
    void ShowSign(bool visible)
    {
        sign.Active = visible;
        if (visible && sign.Get<LoadingSign>() is null) sign.Add<LoadingSign>();
    }
}
