using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>
/// The background of a full-screen menu: a bright sky with the bar above it.
/// Contents start at <see cref="Top"/>, or below tabs at <see cref="TopWithTabs"/>.
/// </summary>
public sealed class Page : Component
{
    public const float Top = 184, TopWithTabs = 276;

    public Bar Bar { get; private set; } = null!;

    protected override void Build()
    {
        Node.AddBackdrop(new CloudySky());
        Node.AddMarginClouds(top: 290);
        Bar = Node.Add("Bar").FromTop(0, 0, Canvas.Width, Bar.Height).Add<Bar>();
    }

    sealed record CloudySky() : Sky(Hex("8fd0f2"), Hex("cdeaf0"), Hex("fff0d4"))
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            base.Draw(canvas, width, height);
            var ink = new Ink(canvas);
            for (int i = 0; i < 9; i++) Fx.Cloud(ink, 170 + i * 397 % 740, 260 + i * 631 % 1600, 50 + i * 17 % 40, SKColors.White.WithAlpha(70));
        }
    }
}
