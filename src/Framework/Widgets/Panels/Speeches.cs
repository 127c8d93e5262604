using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>A short message above everything, which disappears by itself.</summary>
public sealed class Message : Plate
{
    static readonly PlateStyle Dark = new(new Glass(46, 225), new(Look.Large, Look.White), 92, 130);

    protected override PlateStyle Style => Dark;
}

/// <summary>The words of a character, with the name on a ribbon and a mark if there is more to read.</summary>
public sealed class Speech : Component
{
    static readonly TextStyle Style = new(Look.Large, Look.White, Align: SKTextAlign.Left);

    Label text = null!;
    NamePlate name = null!;
    Node more = null!;

    public string Text
    {
        get;
        set
        {
            field = text.Text = value;
            Arrange();
        }
    } = "";

    /// <summary>
    /// How many letters are visible while the text appears. The others already have their place, so that no word jumps to the next line.
    /// </summary>
    public int Letters
    {
        set => text.Text = value >= Text.Length ? Text : $"{Text[..value]}<color=#00000000>{Text[value..]}";
    }

    public string Name { get => name.Text; set => name.Text = value; }

    /// <summary>Whether the mark is shown that a tap continues.</summary>
    public bool HasMore { get => more.Active; set => more.Active = value; }

    protected override void Build()
    {
        Node.AddSketch(new Glass(34, 255)); // opaque, because it can lie over the texts of a screen
        text = Node.Add("Text").AddLabel(Style);
        text.Wraps = true;
        name = Node.Add("Name").Add<NamePlate>();
        name.Node.Pivot = new(0, .5f);
        more = Node.Add("More");
        more.AddSketch(new Arrow());
        more.DoFade(.2f, 1).With(Eases.Linear).Swing().InRealTime();
    }

    protected override void Arrange()
    {
        text.Node.FromTop(44, 54, Node.Size.X - 88, 0);
        text.Node.FromTop(44, 54, Node.Size.X - 88, text.PreferredHeight);
        name.Node.At(34, 1);
        more.At(Node.Size.X - 50, Node.Size.Y - 37, 32, 22);
    }

    sealed class NamePlate : Plate
    {
        static readonly PlateStyle Red = new(new Sticker(Look.Ribbon, 24), new(Look.Large, Look.White, Look.RibbonEdge), 70, 70, 220);

        protected override PlateStyle Style => Red;
    }

    sealed record Arrow : Drawing
    {
        public override float Margin => 6;

        public override void Draw(SKCanvas canvas, float width, float height) =>
            new Ink(canvas).Shape(Soft(5, (0, 0), (width, 0), (width / 2, height)), Look.Gold, 3.5f, 3, 0);
    }
}
