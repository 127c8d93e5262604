using Art;
using Game.Asset;
using SkiaSharp;
using Tavix.Asset;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>A hero on a hill, for a page that would otherwise be empty. It is as large as the canvas.</summary>
public sealed class Hill : Component
{
    FigureView hero = null!;

    /// <summary>The hero with the shadow. Hide it where there is only room for the hill.</summary>
    public Node Hero { get; private set; } = null!;

    protected override void Build()
    {
        Node.Add("Ground").FromTop(-800, 1650, Canvas.Width + 1600, 270).AddBackdrop(new Ground());
        Hero = Node.Add("Hero").CoverCanvas();
        Hero.Add("Shadow").At(Canvas.Width / 2, 1802, 256, 40).AddSketch(new FootShadow());
        hero = Hero.Add("Figure").FromTop(Canvas.Width / 2, 1800, 0, 0).Add<FigureView>();
        hero.Node.Scale = new(1.7f);
    }

    public void Show(int heroId, string clip = "idle") => hero.Show(AssetAddress.CharacterModel(heroId), clip);

    sealed record Ground : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            canvas.Translate(width / 2, 0);
            // Its sides end level, since a wide window continues them.
            var hill = Path("M-1400,178 L-1340,178 C-1180,178 -1050,166 -900,144 C-640,105 -325,84 0,84"
                + " C325,84 640,105 900,144 C1050,166 1180,178 1340,178 L1400,178 V684 H-1400Z");
            ink.Stroke(hill, Line, 9);
            ink.Fill(hill, Down(hill.Bounds, Hex("b4ea7c"), Hex("5cb858"), Hex("3f9a52")));
            foreach (var (x, y, size) in new[] { (-420f, 172f, 1.65f), (424, 176, 1.9f) })
                ink.At(x, y, () => Plants.Tree(ink, Hex(x < 0 ? "ff9fb8" : "58b25a")), size);
            foreach (var (x, y) in new[] { (-290f, 182f), (272, 166), (-210, 230), (200, 234) }) ink.At(x, y, () => Plants.Flowers(ink), 1.4f);
        }
    }
}
