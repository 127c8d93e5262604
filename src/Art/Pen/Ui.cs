using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>Parts of the interface that pictures show too.</summary>
public static class Ui
{
    static readonly SKColor[] Ranks = [Hex("b3a8c4"), Hex("d99a62"), Hex("a9c4e4"), Hex("ffc93c"), Hex("5fd0b8"), Hex("ff7fa8")];

    public static void Star(Ink ink) => ink.Shape(StarShape(), Hex("ffd23c"), 5, 5);

    public static SKPath StarShape() => Soft(3, Corners(10, 22, 10.5f));

    /// <summary>The crest of a hero's rank, from 0, with its number.</summary>
    public static void Crest(Ink ink, int rank)
    {
        var color = Ranks[Math.Clamp(rank, 0, Ranks.Length - 1)];
        ink.Shape(Path("M0,-46 L34,-32 L34,6 C34,26 16,36 0,44 C-16,36 -34,26 -34,6 L-34,-32Z"), color, 4.5f, 6, 3);
        ink.Stroke(Path("M0,-34 L23,-24 L23,5 C23,18 12,25 0,31 C-12,25 -23,18 -23,5 L-23,-24Z"), Dark(color, 1.2f).WithAlpha(150), 3);
        Letters.Draw(ink, $"{rank}", 0, -2, 48, SKColors.White);
    }

    /// <summary>A parchment panel in a gilded wooden frame; it scales as a nine-slice with 40-unit corners.</summary>
    public static void Panel(Ink ink, float x, float y, float width, float height)
    {
        ink.Fill(Box(x + 2, y + 9, width - 4, height, 30), Line.WithAlpha(80));
        ink.Shape(Box(x, y, width, height, 28), Hex("a8683f"), 4.5f, 8, 3);
        ink.Stroke(Box(x + 7, y + 7, width - 14, height - 14, 22), Hex("ffcf6a"), 3);
        var paper = Box(x + 13, y + 13, width - 26, height - 26, 17);
        ink.Stroke(paper, Line, 5);
        ink.Fill(paper, Down(paper.Bounds, Hex("fffaf0"), Hex("fdeed2")));
        ink.Inside(paper, () => ink.Stroke(Box(x + 13, y + 10, width - 26, height, 17), Hex("e8cfa4"), 7));
    }
}
