using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>A resource in the bar at the top: its symbol and the amount. If the player can get more, it has a plus and is a button.</summary>
public sealed class ResourceCounter : PressArea
{
    public const float Height = 60;

    /// <summary>The seconds for counting up, which is about as long as a reward takes to fly to it.</summary>
    const double CountTime = .6;

    static readonly TextStyle Letters = new(Look.Body, Look.White, Align: SKTextAlign.Right);

    Sketch symbol = null!, plus = null!;
    Label amount = null!;
    int shown;

    /// <summary>The amount to which it was last set to count.</summary>
    public int? Counted { get; private set; }

    public Symbol? Symbol { get => (Symbol?)symbol.Drawing; set => symbol.Drawing = value; }
    public string Text { get => amount.Text; set => amount.Text = value; }

    public bool HasMore
    {
        get => plus.Node.Active;
        set
        {
            plus.Node.Active = value;
            Arrange();
        }
    }

    /// <summary>The touch area is slightly higher than the picture.</summary>
    protected override SKRect Reach => SKRect.Inflate(Node.Bounds, 0, (Look.Touch - Height) / 2);

    protected override void Build()
    {
        Node.AddSketch(new Trough());
        amount = Node.Add("Num").AddLabel(Letters);
        symbol = Node.Add("Icon").AddSketch();
        plus = Node.Add("Plus").AddSketch(new More());
    }

    protected override void Arrange()
    {
        float width = Node.Size.X, right = HasMore ? 58 : 22;
        amount.Node.FromTop(72, 2, width - 72 - right, Height);
        symbol.Node.At(32, 30, 80, 80);
        plus.Node.At(width - 26, 32, 46, 46);
    }

    /// <summary>
    /// Counts up or down to an amount, slowly at first, so that it ends when the rewards arrive. The first amount is shown at once.
    /// </summary>
    public void Count(int to, Func<int, string> write)
    {
        if (to == Counted) return;
        int from = shown;
        if (Counted is null) Show(1);
        else Host.Tweens.Start(this, CountTime, Show).With(Eases.InQuad).As("count");
        Counted = to;

        void Show(float way)
        {
            shown = from + (int)((double)way * ((long)to - from));
            Text = write(shown);
        }
    }

    /// <summary>Enlarges the symbol for a moment when a reward arrives.</summary>
    public void Pop() => Host.Tweens.Start(this, 0, 1, .15, way => symbol.Node.Scale = new(1 + .2f * MathF.Sin(way * MathF.PI)));

    sealed record Trough : Drawing
    {
        public override float Margin => 8;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            var pill = Box(18, 4, width - 18, 56, 28);
            ink.Fill(Move(pill, 0, 4), Line.WithAlpha(70));
            ink.Stroke(pill, Line, 7);
            ink.Fill(pill, Down(new SKRect(0, 0, 1, 60), Hex("3a2b56"), Hex("54407a")));
        }
    }
}
