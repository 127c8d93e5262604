using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>The pictures of the title: the name of the game with what grows on it, and a garden as every player would like to have it.</summary>
public static class TitleArt
{
    /// <summary>In cells: from one building to the next, and from the middle to the wall.</summary>
    const float Pitch = 5.4f, Wall = 13;
    const string Green = "58b25a", Pink = "ff9fb8", Amber = "ffb85a";

    static readonly (int X, int Y, Action<Iso, int> Draw, int Stage, float Scale)[] Houses =
    [
        (0, 0, Buildings.Base, 3, 1.25f), (-2, -2, Buildings.Summon, 3, 1.08f), (-2, -1, Buildings.Academy, 2, 1),
        (-1, -2, Buildings.Forge, 2, 1.08f), (-1, 0, Buildings.ManaWell, 3, 1.16f), (0, -1, Buildings.Mine, 3, 1.08f),
        (-1, 1, Buildings.Storage, 2, 1.08f), (1, -1, Buildings.Notice, 1, 1.2f), (0, 1, Buildings.Factory, 3, 1.08f),
        (1, 0, Buildings.Arena, 2, 1.08f), (1, 1, Buildings.Farm, 3, 1.14f),
    ];

    static readonly (float X, float Y, string Leaf, float Scale)[] Trees =
    [
        (-12, -9.2f, Green, 1.1f), (-9.2f, -12, Pink, 1), (-6.4f, -4.4f, Green, .9f), (-4.4f, -6.4f, Pink, .9f), (-11.5f, .4f, Green, 1.2f),
        (.4f, -11.5f, Green, 1.2f), (-9.8f, 1.6f, Pink, 1), (1.6f, -9.8f, Amber, 1), (-2.6f, 2.4f, Green, .8f), (2.4f, -2.6f, Pink, .8f),
        (8, -2.6f, Green, 1), (-2.4f, 8, Amber, 1), (-.6f, 11.2f, Green, 1.15f), (11.2f, -.6f, Pink, 1.15f), (8, 2.6f, Green, 1),
        (2.6f, 8, Pink, .85f), (9.6f, 4.6f, Amber, 1.1f), (11.4f, 6, Green, 1.15f), (4.4f, 12, Pink, 1.1f), (8.2f, 8.2f, Green, 1),
        (-11, 10.6f, Pink, 1.2f), (-8.4f, 11.4f, Green, 1), (10.6f, -11, Green, 1.2f), (11.4f, -8.4f, Amber, 1),
    ];

    public static Picture? Find(string name) => name switch
    {
        "Name" => new(840, 580, 420, 280, Name),
        "Flower" => new(130, 130, 65, 65, Flower),
        "Sprout" => new(200, 150, 110, 124, Sprout),
        "Garden" => new(1030, 600, 515, 320, ink => ink.At(0, 0, () => Garden(new Iso(ink)), .56f)),
        _ => null,
    };

    static void Name(Ink ink)
    {
        Word(ink, "Tavix", 0, 262, Hex("ffd23c"), Hex("ff8a2a"), bend: 6);
        Word(ink, "Garden", 182, 190, Hex("c4f06a"), Hex("3fae5a"), bend: 4);
    }

    /// <summary>Letters on a soft arc, whose outlines melt into one.</summary>
    /// <param name="bend">The degrees by which the outermost letters lean.</param>
    static void Word(Ink ink, string word, float baseline, float size, SKColor top, SKColor low, float bend)
    {
        using var font = new SKFont(Letters.Round, size);
        float gap = -size * .015f, width = word.Sum(letter => font.MeasureText($"{letter}") + gap), left = -width / 2;
        var letters = new List<SKPath>();
        foreach (char letter in word)
        {
            float advance = font.MeasureText($"{letter}"), middle = left + advance / 2, side = middle / (width / 2);
            var place = SKMatrix.CreateTranslation(middle, baseline + side * side * bend * 5).PreConcat(SKMatrix.CreateRotationDegrees(side * bend));
            letters.Add(Map(font.GetTextPath($"{letter}", new SKPoint(-advance / 2, 0)), place));
            left += advance + gap;
        }
        foreach (var letter in letters) ink.Stroke(Move(letter, 0, 12), Line.WithAlpha(90), 46);
        foreach (var letter in letters) ink.Stroke(letter, Line, 46);
        foreach (var letter in letters) ink.Stroke(letter, SKColors.White, 30);
        foreach (var letter in letters) ink.Stroke(letter, Mix(low, Hex("3a1838"), .66f), 13);
        foreach (var letter in letters)
        {
            ink.Fill(letter, Down(new SKRect(0, baseline - size * .74f, 1, baseline + 6), Light(top), top, low));
            ink.Edge(letter, 0, 5, SKColors.White.WithAlpha(190));
        }
    }

    static void Flower(Ink ink)
    {
        for (int petal = 0; petal < 5; petal++) ink.At(0, 0, () => ink.Shape(Oval(0, -31, 23, 25), Hex("ff7fa8"), 5, 5, 2), turn: petal * 72);
        ink.Shape(Oval(0, 0, 19, 19), Hex("ffe14a"), 4.5f, 4, 2);
    }

    static void Sprout(Ink ink)
    {
        var stem = Path("M0,0 C-2,-30 -10,-44 -16,-58");
        ink.Stroke(stem, Line, 22);
        ink.Stroke(stem, Hex("5fbf5a"), 11);
        ink.Shape(Path("M-16,-56 C-26,-96 -72,-106 -100,-86 C-86,-50 -46,-38 -16,-56Z"), Hex("8fdc5a"), 5, 7);
        ink.Shape(Path("M-14,-56 C-14,-94 28,-118 60,-102 C56,-64 18,-42 -14,-56Z"), Hex("6cc84e"), 5, 7);
    }

    internal static void Garden(Iso iso)
    {
        iso.Ground(-Wall - 1, -Wall - 1, Wall * 2 + 2, Wall * 2 + 2, Buildings.Grass, Buildings.Earth);
        for (int road = -2; road <= 1; road++)
            for (float along = -Wall + 1; along < Wall - 1; along++)
            {
                float across = (road + .5f) * Pitch - .5f;
                Slab(iso.Ink, across, along);
                Slab(iso.Ink, along, across);
            }

        var things = new List<(float Depth, Action Draw)>(Walls(iso));
        foreach (var (x, y, draw, stage, scale) in Houses) Put(x * Pitch, y * Pitch, () => draw(iso, stage), scale);
        foreach (var (x, y, leaf, scale) in Trees) Put(x, y, () => iso.Tree(0, 0, scale, Hex(leaf)), 1);
        Put(Pitch, 2 * Pitch, () => Buildings.Fountain(iso, 0, 0), 1.2f);
        foreach (var thing in things.OrderBy(thing => thing.Depth)) thing.Draw();

        void Put(float x, float y, Action draw, float scale)
        {
            var at = Iso.At(x, y);
            things.Add((x + y, () => iso.Ink.At(at.X, at.Y, draw, scale)));
        }
    }

    static IEnumerable<(float Depth, Action Draw)> Walls(Iso iso)
    {
        yield return (-2 * Wall - 1, () => Buildings.Pillar(iso, -Wall, -Wall));
        for (int piece = 0; piece < Wall; piece++)
        {
            float along = 2 * piece - Wall;
            yield return (along - Wall - .3f, () => Buildings.Wall(iso, along, -Wall - .3f));
            yield return (along - Wall - .2f, () => Buildings.Wall(iso, -Wall - .3f, along, alongX: false));
            yield return (along + Wall + 1, () => Buildings.Wall(iso, along, Wall - .2f));
            yield return (along + Wall + 1.1f, () => Buildings.Wall(iso, Wall - .2f, along, alongX: false));
        }
        yield return (2 * Wall + 3, () => Buildings.Pillar(iso, Wall, Wall));
    }

    static void Slab(Ink ink, float x, float y)
    {
        var slab = Soft(5, Iso.At(x + .06f, y + .06f), Iso.At(x + .94f, y + .06f), Iso.At(x + .94f, y + .94f), Iso.At(x + .06f, y + .94f));
        ink.Fill(Move(slab, 0, 2), Hex("a9885a"));
        ink.Fill(slab, Hex("f0dcae"));
    }
}
