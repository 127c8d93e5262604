using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>A short message over everything, for a moment.</summary>
public sealed class Message : Plate
{
    static readonly PlateStyle Dark = new(new Glass(46, 225), new(Look.Large, Look.White), 92, 130);

    protected override PlateStyle Style => Dark;
}

/// <summary>What a character says, with the name on a ribbon and a mark that there is more.</summary>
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

    /// <summary>How much of the text is seen while it runs in. The rest keeps its place, so that no word jumps to the next line.</summary>
    public int Letters
    {
        set => text.Text = value >= Text.Length ? Text : $"{Text[..value]}<color=#00000000>{Text[value..]}";
    }

    public string Name { get => name.Text; set => name.Text = value; }

    /// <summary>Whether a tap leads on.</summary>
    public bool HasMore { get => more.Active; set => more.Active = value; }

    protected override void Build()
    {
        Node.AddSketch(new Glass(34, 242));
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

/// <summary>
/// An explanation beside something, for an item with its name and stars. It grows upwards from its tip, which is where its node lies.
/// </summary>
public sealed class Tip : Component
{
    const float Edge = 32, Beak = 26;

    static readonly TextStyle NameStyle = Styles.Large.Left();
    static readonly TextStyle TextStyle = Styles.Body.Left();

    Sketch paper = null!, stars = null!;
    Label name = null!, text = null!;

    protected override void Build()
    {
        Node.Pivot = new(.5f, 0);
        paper = Node.AddSketch();
        name = Node.Add("Name").AddLabel(NameStyle);
        stars = Node.Add("Stars").AddSketch();
        text = Node.Add("Text").Add<Label>();
        text.Wraps = true;
    }

    /// <param name="beak">How far its tip lies beside its middle, where it would leave the screen otherwise.</param>
    /// <param name="hangs">Whether its tip is above it, so that it grows downwards.</param>
    public void Show(float width, string text, string name = "", int stars = 0, float beak = 0, bool hangs = false)
    {
        float head = name == "" ? 0 : stars > 0 ? 104 : 54, room = width - 2 * Edge;
        this.name.Text = name;
        this.text.Text = text;
        this.text.Style = name == "" ? TextStyle : TextStyle with { Color = Look.Soft };
        this.text.Node.Size = new(room, 0);
        float lines = this.text.PreferredHeight;
        float top = hangs ? Beak : 0;
        Node.Pivot = new(.5f + beak / width, hangs ? 1 : 0);
        Node.Size = new(width, lines + head + 52 + Beak);
        paper.Drawing = new Bubble(beak, hangs);
        this.name.Node.FromTop(Edge, top + 20, room, 56);
        this.stars.Drawing = stars > 0 ? new Stars(stars) : null;
        this.stars.Node.At(Edge + stars * 16, top + 96, stars * 32, 38);
        this.text.Node.FromTop(Edge, top + 26 + head, room, lines);
    }

    sealed record Bubble(float Tip, bool Hangs) : Drawing
    {
        public override float Margin => 12;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            float low = height - Beak, tip = width / 2 + Tip;
            var box = Box(0, 0, width, low, 26);
            var bubble = box.Op(Poly((tip - 24, low - 8), (tip + 24, low - 8), (tip, height)), SKPathOp.Union) ?? box;
            if (Hangs) bubble = Map(bubble, SKMatrix.CreateScale(1, -1, 0, height / 2));
            ink.Fill(Move(bubble, 0, 8), Line.WithAlpha(60));
            ink.Stroke(bubble, Line, 8);
            ink.Fill(bubble, Down(bubble.Bounds, Hex("fffdf6"), Hex("fff1d6")));
        }
    }
}
