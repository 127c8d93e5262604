using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>
/// The bar of a full-screen menu: a back button on the left, the title and, if needed, the cross that closes the whole menu on the right. It is as
/// wide as the canvas. Add further contents to its node.
/// </summary>
public sealed class Bar : Component
{
    public const float Height = 160;

    Label title = null!;

    public string Title { get => title.Text; set => title.Text = value; }

    /// <summary>The greatest width of the title, beside the other contents of the bar.</summary>
    public float Room
    {
        get;
        set
        {
            field = value;
            Arrange();
        }
    } = 560;

    public BackButton Back { get; private set; } = null!;
    public CloseButton Close { get; private set; } = null!;
    public bool HasClose { get => Close.Node.Active; set => Close.Node.Active = value; }

    /// <summary>Whether there is a back button. Without it, the title moves to its place.</summary>
    public bool HasBack
    {
        get => Back.Node.Active;
        set
        {
            Back.Node.Active = value;
            Arrange();
        }
    }

    protected override void Build()
    {
        Node.AddBackdrop(new Ground());
        title = Node.Add("Title").AddLabel(Styles.LightTitle.Left());
        Back = Node.Add("BackButton").Add<BackButton>();
        Close = Node.Add("CloseButton").Add<CloseButton>();
        HasClose = false;
    }

    protected override void Arrange()
    {
        Back.Node.At(84, 70);
        Close.Node.At(996, 70);
        title.Node.FromTop(HasBack ? 160 : 60, 30, Room, 80);
    }

    /// <summary>The background of the bar, whose ends are extended into the margins of a wide window.</summary>
    sealed record Ground : Drawing
    {
        public override float Margin => 16;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            var bar = Path("M-40,-40 L1120,-40 L1120,138 L1080,138 Q540,160 0,138 L-40,138Z");
            ink.Fill(Move(bar, 0, 10), Line.WithAlpha(70));
            ink.Stroke(bar, Line, 9);
            ink.Fill(bar, Down(new SKRect(0, 0, 1, 150), Look.BarTop, Look.BarLow));
            ink.Stroke(Path("M-40,126 L0,126 Q540,148 1080,126 L1120,126"), Look.Gold, 5);
            ink.Fill(Box(-40, 0, width + 80, 52, 0), SKColors.White.WithAlpha(28));
        }
    }
}

/// <summary>
/// The plum background at the lower edge of a page, for the buttons that are always visible. It is as wide as the canvas and ends at its lower edge.
/// </summary>
public sealed record Foot : Drawing
{
    public override float Margin => 40;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        var ground = Path($"M-60,0 L0,0 Q540,-34 1080,0 L1140,0 L1140,{height + 60} L-60,{height + 60}Z");
        ink.Stroke(ground, Line, 10);
        ink.Fill(ground, Down(new SKRect(0, -20, 1, height), Hex("6a4c96"), Hex("43306a")));
        ink.Stroke(Path("M-60,10 L0,10 Q540,-24 1080,10 L1140,10"), Look.Gold, 5);
    }
}
