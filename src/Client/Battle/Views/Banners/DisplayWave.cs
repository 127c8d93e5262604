/*
 * Plays one sequence in which a band fades in while a text slides to its resting place, both stay,
 * and both fade as the text slides on. Build leaves them invisible; Show sets colours, message and
 * starting position before it starts the sequence.
 */
using static Art.Ink;

namespace Game.Battle.Views;

/// <summary>Announces the next enemies across the whole field, in red if there is a boss among them.</summary>
public sealed class DisplayWave : Component
{
    const double FadeTime = .25, StayTime = .75;
    /// <summary>How far the words slide in from the right, and out to the left.</summary>
    const float Slide = 240;

    Sketch band = null!;
    Label text = null!;

    protected override void Build()
    {
        band = Node.Add("Band").At(Node.Size.X / 2, Node.Size.Y / 2).AddStripe(Node.Size.Y);
        text = Node.Add("Label").FromTop(Slide, 0, Node.Size.X - 2 * Slide, Node.Size.Y).Add<Label>();
        band.Node.Alpha = text.Node.Alpha = 0;
    }

    public void Show(string message, bool hasBoss, Action end)
    {
        band.Drawing = new Band(hasBoss ? Look.AlertEdge : Look.Glass);
        text.Style = Styles.Banner with { Edge = hasBoss ? Hex("4a0a1a") : Hex("5a3a9a") };
        text.Text = message;
        // An earlier run leaves the text at -Slide, so it has to return to the right before it can
        // slide in again.
        text.Node.Position = new(Slide, 0);
        // Append waits for the steps before it, and Join runs beside the last one. With .25 in,
        // .75 of rest and .25 out, end runs after 1.25 seconds.
        Node.DoSequence()
            .Append(band.Node.DoFade(1, FadeTime))
            .Join(text.Node.DoFade(1, FadeTime))
            .Join(text.Node.DoMove(default, FadeTime).With(Eases.OutBack))
            .Interval(StayTime)
            .Append(band.Node.DoFade(0, FadeTime))
            .Join(text.Node.DoFade(0, FadeTime))
            .Join(text.Node.DoMove(new(-Slide, 0), FadeTime).With(Eases.InQuad))
            .OnComplete(end);
    }

    sealed record Band(SKColor Color) : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Art.Ink(canvas);
            ink.Fill(Box(0, 0, width, height, 0), Color.WithAlpha(220));
            ink.Fill(Box(0, 6, width, 4, 0), Look.Gold);
            // It spans height - 10 to height - 6, which mirrors the upper line's distance of 6
            // from the edge.
            ink.Fill(Box(0, height - 10, width, 4, 0), Look.Gold);
        }
    }
}
