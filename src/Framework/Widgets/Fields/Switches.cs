/*
 * Holds two toggles that draw themselves from the state of their base class: a switch with a
 * sliding knob, and a check box with a text. Each creates its parts in Build and shows the first
 * state there, then does so again in OnChanged. The state reaches the picture through a new
 * drawing record each time.
 */
using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>Turns a setting on or off.</summary>
public sealed class Switch : Toggle
{
    const float Seconds = .12f;

    Sketch track = null!, knob = null!;

    /// <summary>
    /// Adds half of the missing height above and below, so that the touch area is Look.Touch high
    /// although the switch is only 68. The width stays the same.
    /// </summary>
    protected override SKRect Reach => SKRect.Inflate(Node.Bounds, 0, (Look.Touch - Node.Size.Y) / 2);

    protected override void Build()
    {
        Node.Size = new(132, 68);
        track = Node.AddSketch();
        knob = Node.Add("Knob").AddSketch(new Bead(Hex("fffaf2"), 4, 5, 2));
        Show(0);
    }

    protected override void OnChanged()
    {
        // The knob slides only while the switch is running; otherwise it goes to its place at
        // once.
        Show(IsRunning ? Seconds : 0);
        Pressing.Show(Node, IsPressed);
    }

    void Show(float seconds)
    {
        track.Drawing = new Track(IsOn, Interactable);
        knob.Node.Size = new(56);
        // The places are 32 units to either side of the centre. With a track of 132 and a knob of
        // 56, this leaves 6 units at the end.
        knob.Node.DoMove(new(IsOn ? 32 : -32, 1), seconds).InRealTime();
    }

    sealed record Track(bool On, bool Lit) : Drawing
    {
        public override float Margin => 5;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            var pill = Box(0, 0, width, height, height / 2);
            // A switch that is on but not interactable has the grey of one that is off; only the
            // sign and the knob tell them apart.
            ink.Shape(pill, On && Lit ? Look.Life : Hex("b3a8bc"), Look.Outline, 0, 0);
            ink.Edge(pill, 0, 6, Line.WithAlpha(60));
            if (On) Signs.Check(ink, 40, 34, .5f, SKColors.White);
            else ink.Stroke(Path("M84,25 l18,18 m0,-18 l-18,18"), SKColors.White, 7);
        }
    }
}

/// <summary>A check box with the text to which the player agrees. Its node is as wide as both, and the box lies in its centre.</summary>
public sealed class TickBox : Toggle
{
    const float Side = 64;

    static readonly TextStyle Letters = new(Look.Body, Look.Dark, Align: SKTextAlign.Left) { LineHeight = 1.3f };

    Sketch box = null!;
    Label text = null!;

    public string Text { get => text.Text; set => text.Text = value; }

    protected override void Build()
    {
        box = Node.Add("Box").AddSketch();
        text = Node.Add("Label").AddLabel(Letters);
        text.Wraps = true;
        OnChanged();
    }

    protected override void Arrange()
    {
        box.Node.FromTop(0, (Node.Size.Y - Side) / 2, Side, Side);
        text.Node.FromTop(Side + 28, 0, Node.Size.X - Side - 28, Node.Size.Y);
    }

    protected override void OnChanged()
    {
        box.Drawing = new Square(IsOn);
        Node.Alpha = Interactable ? 1 : .5f;
        // Only the box reacts to the finger, while the alpha above dims the text as well.
        Pressing.Show(box.Node, IsPressed);
    }

    sealed record Square(bool On) : Drawing
    {
        public override float Margin => 6;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            var square = Box(0, 0, width, height, 17);
            ink.Shape(square, On ? Look.Life : Hex("fffdf8"), Look.Outline, On ? 5 : 0, On ? 3 : 0);
            if (On) Signs.Check(ink, width / 2, height / 2 - 1, .72f, SKColors.White);
            else ink.Edge(square, 0, 6, Hex("e4cfae"));
        }
    }
}
