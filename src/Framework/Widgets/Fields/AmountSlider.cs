/*
 * Joins a slider, a gauge, a knob and a bubble so that they show one value. Build creates them and
 * hands Show to the track, which calls it on each change. Arrange places what depends only on the
 * node's size, then calls Show for the rest. The slider alone holds the value; the other parts are
 * derived from it.
 */
using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>
/// A slider for an amount, between a minus and a plus button. Its value can be shown
/// in a bubble above the knob, which needs 104 units above the slider's centre.
/// </summary>
public sealed class AmountSlider : Component
{
    public const float Height = 96;
    /// <summary>The touch area of a button plus half that of the knob.</summary>
    const float End = Look.Touch * 1.5f;

    Gauge gauge = null!;
    Node knob = null!;
    Bubble bubble = null!;

    public Slider Slider { get; private set; } = null!;
    public IconButton Less { get; private set; } = null!;
    public IconButton More { get; private set; } = null!;

    /// <summary>Returns the text of the bubble for a value. Without this there is no bubble.</summary>
    public Func<float, string>? FormatValue
    {
        get;
        set
        {
            field = value;
            // Show uses the parts made in Build, so this can be set only after that has run.
            Show();
        }
    }

    protected override void Build()
    {
        gauge = Node.Add("Gauge").Add<Gauge>();
        gauge.Color = Look.Primary;
        var track = Node.Add("Slider").Add<Track>();
        Slider = track;
        track.Moved = Show;
        knob = Node.Add("Knob");
        knob.AddSketch(new Knob());
        bubble = Node.Add("Bubble").Add<Bubble>();
        Less = IconButton.Make(Node, "ButtonMinus", Role.Secondary, Signs.Minus);
        More = IconButton.Make(Node, "ButtonPlus", Role.Secondary, Signs.Plus);
    }

    protected override void Arrange()
    {
        float width = Node.Size.X, middle = Node.Size.Y / 2;
        Less.Node.At(48, middle, 88, 88);
        More.Node.At(width - 48, middle, 88, 88);
        gauge.Node.FromTop(End, middle - 13, width - 2 * End, 26);
        // The slider's node reaches half a touch area beyond the gauge at both ends, so that there
        // is still room to touch around the knob at the minimum and maximum. Its left edge lies at
        // Look.Touch, since End is 1.5 times that.
        Slider.Inset = Look.Touch / 2;
        Slider.Node.FromTop(End - Slider.Inset, middle - Look.Touch / 2, width - 2 * End + 2 * Slider.Inset, Look.Touch);
        Show();
    }

    void Show()
    {
        // A fraction of 0 puts the knob on the left end of the gauge, .5 in the middle of the node
        // and 1 on the right end.
        float middle = Node.Size.Y / 2, at = End + (Node.Size.X - 2 * End) * Slider.Fraction;
        gauge.Value = Slider.Fraction;
        knob.At(at, middle, 62, 62);
        bubble.Node.At(at, middle - 73);
        bubble.Text = FormatValue?.Invoke(Slider.Value) ?? "";
        // At a limit the button that points beyond it is switched off; if Min equals Max, both
        // are.
        Less.Interactable = Slider.Value > Slider.Min;
        More.Interactable = Slider.Value < Slider.Max;
    }

    sealed class Track : Slider
    {
        public Action? Moved { get; set; }

        protected override void OnChanged() => Moved?.Invoke();
    }

    sealed record Knob : Drawing
    {
        public override float Margin => 6;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            ink.Shape(Oval(width / 2, height / 2, 31, 31), Hex("fffaf2"), Look.Outline, 6, 3);
            ink.Shape(Oval(width / 2, height / 2, 12, 12), Look.Primary, 0, 3, 0);
        }
    }

    sealed class Bubble : Plate
    {
        static readonly PlateStyle Dark = new(new Balloon(), new(Look.Large, Look.White), 62, 40, 84);

        protected override PlateStyle Style => Dark;
    }

    sealed record Balloon : Drawing
    {
        const float Beak = 12;

        /// <summary>
        /// The beak is drawn below the given height, so the margin must be at least as large.
        /// </summary>
        public override float Margin => Beak;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            ink.Fill(Box(0, 0, width, height, 24), Look.Glass.WithAlpha(235));
            ink.Fill(Poly((width / 2 - Beak, height), (width / 2 + Beak, height), (width / 2, height + Beak)), Look.Glass.WithAlpha(235));
        }
    }
}
