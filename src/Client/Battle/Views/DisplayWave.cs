/*
 * Fades a band with a message in and out over the field, then calls back. It is built once, stays
 * transparent between announcements, and each Show replaces the text before the fade begins.
 */
using SkiaSharp;
using Tavix.Engine;
using Tavix.Widgets;
using static Art.Ink;
using static Tavix.Language.StringLocalization;

namespace Game.Battle.Views;

/// <summary>Announces the next enemies, right across the field.</summary>
public sealed class DisplayWave : Component
{
    static readonly TextStyle Style = new(92, Look.White, Hex("5a3a9a")) { EdgeWidth = .22f };

    Label text = null!;

    protected override void Build()
    {
        // Reaches 400 beyond the node on both sides, so that the ends of the band lie outside the
        // field.
        var band = Node.Add("Band").FromTop(-400, 0, Node.Size.X + 800, Node.Size.Y).Add<Sketch>();
        (band.Drawing, band.FillsMargins) = (new Band(), true);
        text = Node.Add("Label").FromTop(40, 0, Node.Size.X - 80, Node.Size.Y).Add<Label>();
        text.Style = Style;
        Node.Alpha = 0;
    }

    public void Show(string message, Action? end)
    {
        text.Text = message;
        // The callback comes after 1.25 seconds: .25 to appear, .75 to read and .25 to vanish.
        Node.DoSequence().Append(Node.DoFade(1, .25)).Interval(.75).Append(Node.DoFade(0, .25)).OnComplete(() => end?.Invoke());
    }

    sealed record Band : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Art.Ink(canvas);
            ink.Fill(Box(0, 0, width, height, 0), Look.Glass.WithAlpha(215));
            ink.Fill(Box(0, 6, width, 4, 0), Look.Gold);
            ink.Fill(Box(0, height - 10, width, 4, 0), Look.Gold);
        }
    }
}
