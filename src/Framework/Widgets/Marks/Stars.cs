using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>The stars of a rarity. They are as high as their node, and centred on it.</summary>
public sealed record Stars(int Count) : Drawing
{
    /// <summary>
    /// More stars than a hero can have. The limit protects against a wrong number from a server, with which drawing would never end.
    /// </summary>
    public const int Max = 10;

    public int Count { get; } = Math.Min(Count, Max);
    public override float Margin => 6;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        for (int i = 0; i < Count; i++) ink.At(width / 2 + (i - (Count - 1) / 2f) * height * .84f, height / 2, () => Things.Star(ink), height / 50);
    }
}

/// <summary>The stars of a quest. The bits of <paramref name="Won"/> say which ones the player has won.</summary>
public sealed record QuestStars(int Won, int Count = 3) : Drawing
{
    public override float Margin => 6;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        for (int i = 0; i < Count; i++)
            ink.At(width / 2 + (i - (Count - 1) / 2f) * height, height / 2, () => Star(ink, (Won & 1 << i) != 0), height / 50);
    }

    static void Star(Ink ink, bool won)
    {
        if (won)
        {
            Things.Star(ink);
            return;
        }
        var star = Things.StarShape();
        ink.Stroke(star, Line.WithAlpha(150), 7);
        ink.Fill(star, Hex("a79bb4"));
        ink.Edge(star, 0, 4, Hex("7d7090"));
    }
}

/// <summary>The emblem of one of the five colours, from 1.</summary>
public sealed record Emblem(int Attribute) : Symbol
{
    public override void Paint(Ink ink) => ink.At(0, 0, () => Pieces.Draw(ink, Attribute - 1, Pieces.Kind.Normal), .96f);
}

/// <summary>The rank badge: a crest with the number and, on the large one, wings and a pip for each rank.</summary>
public sealed record RankCrest(int Rank, bool Large = false) : Drawing
{
    static readonly SKColor[] Colors = [Hex("b3a8c4"), Hex("d99a62"), Hex("a9c4e4"), Hex("ffc93c"), Hex("5fd0b8"), Hex("ff7fa8")];

    public override float Margin => Large ? 40 : 4;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        ink.At(width / 2, height / 2, () => Paint(ink), height / 100);
    }

    void Paint(Ink ink)
    {
        var wing = Path("M24,-18 C40,-34 58,-34 62,-30 C60,-18 58,-12 54,-8 C56,-4 52,4 46,6 C46,12 36,18 26,16Z");
        if (Large && Rank >= 3) ink.Mirrored(() => ink.Shape(wing, Hex("fff6e4"), 4, 4, 2));
        var color = Colors[Math.Clamp(Rank, 0, Colors.Length - 1)];
        ink.Shape(Path("M0,-46 L34,-32 L34,6 C34,26 16,36 0,44 C-16,36 -34,26 -34,6 L-34,-32Z"), color, 4.5f, 6, 3);
        ink.Stroke(Path("M0,-34 L23,-24 L23,5 C23,18 12,25 0,31 C-12,25 -23,18 -23,5 L-23,-24Z"), Dark(color, 1.2f).WithAlpha(150), 3);
        Letters.Draw(ink, $"{Rank}", 0, -2, 48, SKColors.White);
        if (!Large) return;
        var pip = Soft(2, (0, -11), (10, 0), (0, 11), (-10, 0));
        int pips = Math.Min(Rank, Stars.Max);
        for (int i = 0; i < pips; i++) ink.At((i - (pips - 1) / 2f) * 22, 58, () => ink.Shape(pip, Hex(Rank >= 5 ? "ff7fa8" : "ffd23c"), 3, 3, 1.5f));
    }
}
