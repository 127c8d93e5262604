using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>The soft shadow of a standing figure. Its node is as wide as the shadow.</summary>
public sealed record FootShadow() : Disc(Line.WithAlpha(90));

/// <summary>The ring of light under a hero, in the hero's colour.</summary>
public sealed record LightRing(int Attribute) : Drawing
{
    public override float Margin => 6;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        var color = Look.OfAttribute(Attribute);
        ink.At(width / 2, height / 2, () =>
        {
            var ring = Oval(0, 0, 118, 34);
            ink.Fill(ring, color.WithAlpha(110));
            ink.Stroke(ring, Line.WithAlpha(150), 7);
            ink.Stroke(ring, Light(color, .9f), 3.5f);
            ink.Stroke(Oval(0, 0, 94, 26), SKColors.White.WithAlpha(170), 1.8f);
        }, width / 236);
    }
}
