/*
 * Draws a horizontal bar in layers: the trough, then, clipped to the same rounded shape, the paler
 * bar up to Value + Gain, and the normal bar up to Value over it. A filled part is not drawn at
 * its own length: a bar as wide as the whole gauge is pushed to the left until only the wanted
 * share is inside the clip. Its size thus stays the same while the value changes. Each gauge keeps
 * its own cached drawings, one per layer.
 */
using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>A bar that shows an amount. A new value is shown at once; to animate it, change the value step by step.</summary>
public sealed class Gauge : Visual
{
    static readonly Trough trough = new();

    readonly SKRoundRect form = new();
    Bar bar = new(Look.Progress), paleBar = Paler(Look.Progress);
    CachedDrawing? keptTrough, keptBar, keptGain;
    Label? label;

    /// <summary>From 0 to 1.</summary>
    public float Value { get; set; }

    /// <summary>What is about to be added to the value. This part of the bar is paler.</summary>
    public float Gain { get; set; }

    public SKColor Color { get => bar.Color; set => (bar, paleBar) = (new(value), Paler(value)); }

    static Bar Paler(SKColor color) => new(Mix(color, Look.White, .6f));

    /// <summary>A number on the bar; empty for none.</summary>
    public string Text
    {
        get => label?.Text ?? "";
        set
        {
            label ??= Node.Add("Label").Add<Label>();
            label.Text = value;
            Arrange();
        }
    }

    protected override void Arrange()
    {
        // There is no label until Text is set for the first time.
        if (label is null) return;
        label.Style = new(Math.Max(Node.Size.Y * .95f, Look.Small), Look.White, Line) { EdgeWidth = .24f };
        label.Node.FromTop(0, 0, Node.Size.X, Node.Size.Y);
    }

    protected override void Draw(Painter painter)
    {
        var place = Node.Bounds;
        painter.Draw(trough, place, ref keptTrough);
        if (Value + Gain <= 0) return;
        form.SetRect(place, place.Height / 2, place.Height / 2);
        painter.Clip(form);
        if (Gain > 0) Fill(Value + Gain, paleBar, ref keptGain);
        if (Value > 0) Fill(Value, bar, ref keptBar);

        void Fill(float share, Bar with, ref CachedDrawing? kept)
        {
            // A share above 1 counts as 1, and a tiny one still shows .6 of the height. In a gauge
            // of 200 by 20, .25 gives 50 and puts the bar 150 to the left; .01 gives 12 instead of
            // 2.
            float length = Math.Max(place.Height * .6f, place.Width * Math.Min(share, 1));
            painter.Draw(with, SKRect.Create(place.Left + length - place.Width, place.Top, place.Width, place.Height), ref kept);
        }
    }

    sealed record Trough : Drawing
    {
        public override float Margin => 5;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            var pill = Box(0, 0, width, height, height / 2);
            ink.Stroke(pill, Line, 7);
            ink.Fill(pill, Down(pill.Bounds, Hex("33264a"), Look.Track));
        }
    }

    sealed record Bar(SKColor Color) : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            // Begins one height too early, so that the round left end stays outside the gauge.
            var pill = Box(-height, 0, width + height, height, height / 2);
            ink.Fill(pill, Down(pill.Bounds, Light(Color, .9f), Color, Dark(Color, .35f)));
            ink.Fill(Box(-height, height * .14f, width + height - 5, height * .26f, height * .13f), SKColors.White.WithAlpha(120));
        }
    }
}
