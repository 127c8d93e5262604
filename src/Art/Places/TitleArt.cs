/*
 * Draws the title's parts, which Find returns by name, or null for an unknown name. The drawing
 * methods work around an origin of their own, and the third and fourth numbers in Find say where
 * it lies in the picture. A drawing that grows therefore needs a new size and origin there too.
 */
using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>The pictures of the title: the name of the game with plants on it, and a complete garden.</summary>
public static class TitleArt
{
    public static Picture? Find(string name) => name switch
    {
        "Name" => new(840, 580, 420, 280, Name),
        "Flower" => new(130, 130, 65, 65, Flower),
        "Sprout" => new(200, 150, 110, 124, Sprout),
        "Garden" => new(1030, 600, 515, 320, ink => ink.At(0, 0, () => Miniature.Draw(ink), .56f)),
        _ => null,
    };

    static void Name(Ink ink)
    {
        Word(ink, "Tavix", 0, 262, Hex("ffd23c"), Hex("ff8a2a"), bend: 6);
        Word(ink, "Garden", 182, 190, Hex("c4f06a"), Hex("3fae5a"), bend: 4);
    }

    /// <summary>Draws letters on a slight arc, with a common outline.</summary>
    /// <param name="bend">The angle of the outermost letters in degrees.</param>
    static void Word(Ink ink, string word, float baseline, float size, SKColor top, SKColor low, float bend)
    {
        using var font = new SKFont(Letters.Round, size);
        float gap = -size * .015f, width = word.Sum(letter => font.MeasureText($"{letter}") + gap), left = -width / 2;
        var letters = new List<SKPath>();
        foreach (char letter in word)
        {
            // The value of side runs from -1 at the word's left end to 1 at its right. With a bend
            // of 6, a letter at .5 turns by 3 degrees and sinks by .25 * 6 * 5 = 7.5.
            float advance = font.MeasureText($"{letter}"), middle = left + advance / 2, side = middle / (width / 2);
            // The rotation applies before the translation, so a letter turns about the middle of
            // its own baseline.
            var place = SKMatrix.CreateTranslation(middle, baseline + side * side * bend * 5).PreConcat(SKMatrix.CreateRotationDegrees(side * bend));
            letters.Add(Map(font.GetTextPath($"{letter}", new SKPoint(-advance / 2, 0)), place));
            left += advance + gap;
        }
        // Each layer is finished for all letters before the next begins, or a letter's outline
        // would cover its neighbour. The widths shrink from 46 to 13, so a rim of each layer stays
        // visible.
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
        // The petals begin 6 from the centre, where the disc of radius 19 then covers their inner
        // ends.
        for (int petal = 0; petal < 5; petal++) ink.At(0, 0, () => ink.Shape(Oval(0, -31, 23, 25), Hex("ff7fa8"), 5, 5, 2), turn: petal * 72);
        ink.Shape(Oval(0, 0, 19, 19), Hex("ffe14a"), 4.5f, 4, 2);
    }

    static void Sprout(Ink ink)
    {
        var stem = Path("M0,0 C-2,-30 -10,-44 -16,-58");
        // The wider dark stroke leaves an outline of 5.5 on either side of the green one.
        ink.Stroke(stem, Line, 22);
        ink.Stroke(stem, Hex("5fbf5a"), 11);
        ink.Shape(Path("M-16,-56 C-26,-96 -72,-106 -100,-86 C-86,-50 -46,-38 -16,-56Z"), Hex("8fdc5a"), 5, 7);
        ink.Shape(Path("M-14,-56 C-14,-94 28,-118 60,-102 C56,-64 18,-42 -14,-56Z"), Hex("6cc84e"), 5, 7);
    }
}
