using System.Globalization;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>A list of typefaces. The first one that has a character draws it, so their order decides which shapes a language gets.</summary>
public sealed class FontStack(params SKTypeface[] faces) : IDisposable
{
    /// <summary>A character with the typeface that draws it, and its width at a font size of 1.</summary>
    internal readonly record struct Glyph(int Face, ushort Id, float Width);

    /// <summary>The size at which widths are measured. They are proportional to the font size, so measuring them once is enough.</summary>
    const float MeasuredSize = 1024;

    /// <summary>Letters, digits and their punctuation lie below this code point, ideographs and their punctuation above.</summary>
    const int FirstBeyondLetters = 0x2000;

    /// <summary>
    /// Shown for characters that no typeface has, such as an emoji or an unsupported script. An empty space would look like an empty text.
    /// </summary>
    const int ReplacementCharacter = '□';

    readonly Dictionary<int, Glyph> glyphs = [];
    readonly Dictionary<(int Face, float Size, bool IsBold), SKFont> fonts = [];

    internal Typesetter Typesetter => field ??= new(this);

    public static FontStack Load(string folder, params string[] files) =>
        new([.. files.Select(f => SKTypeface.FromFile(Path.Combine(folder, f)) ?? throw new FileNotFoundException("Not a font that can be read.", f))]);

    /// <summary>The typeface that is tried first for letters.</summary>
    int LetterFace { get; init; }

    /// <summary>Returns the same typefaces with some moved to the front. Letters keep their typeface.</summary>
    public FontStack Prefer(params int[] first)
    {
        int[] order = [.. first.Where(face => face < faces.Length), .. Enumerable.Range(0, faces.Length).Except(first)];
        return new([.. order.Select(face => faces[face])]) { LetterFace = Array.IndexOf(order, LetterFace) };
    }

    /// <summary>Returns the width of a line of plain text.</summary>
    public float Width(ReadOnlySpan<char> text, float size)
    {
        float width = 0;
        foreach (var rune in text.EnumerateRunes()) width += Find(rune.Value).Width;
        return width * size;
    }

    internal Glyph Find(int rune)
    {
        if (glyphs.TryGetValue(rune, out var glyph) || faces.Length == 0) return glyph;
        if (IsInvisible(rune)) glyph = Find(' ') with { Width = 0 };
        else if (FaceOf(rune) is { } face) glyph = Measure(face, rune);
        else if (rune is ' ' or ReplacementCharacter) glyph = Measure(0, rune);
        else glyph = Find(IsBlank(rune) ? ' ' : ReplacementCharacter);
        return glyphs[rune] = glyph;
    }

    Glyph Measure(int face, int rune)
    {
        var font = Font(face, MeasuredSize, false);
        ushort id = font.GetGlyph(rune);
        return new(face, id, font.MeasureText([id]) / MeasuredSize);
    }

    /// <summary>Whether a character only controls how its neighbours are shown, such as the joiners within an emoji.</summary>
    static bool IsInvisible(int rune) => rune is >= 0xfe00 and <= 0xfe0f || CharUnicodeInfo.GetUnicodeCategory(rune) == UnicodeCategory.Format;

    /// <summary>Whether a character is a space of any width or a control character.</summary>
    static bool IsBlank(int rune) => CharUnicodeInfo.GetUnicodeCategory(rune)
        is UnicodeCategory.SpaceSeparator or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator or UnicodeCategory.Control;

    /// <summary>Whether a character can be shown.</summary>
    internal bool Has(int rune) => IsInvisible(rune) || IsBlank(rune) || FaceOf(rune) is not null;

    int? FaceOf(int rune)
    {
        if (rune < FirstBeyondLetters && Has(LetterFace, rune)) return LetterFace;
        for (int face = 0; face < faces.Length; face++)
            if (Has(face, rune)) return face;
        return null;
    }

    bool Has(int face, int rune) => Font(face, MeasuredSize, false).ContainsGlyph(rune);

    /// <summary>Whether a typeface is thinner than the first one. It is drawn bolder, since both can be mixed within a word.</summary>
    bool IsThin(int face) => faces[face].FontWeight < faces[0].FontWeight;

    internal SKFont Font(int face, float size, bool isBold)
    {
        if (fonts.TryGetValue((face, size, isBold), out var font)) return font;
        font = new(faces[face], size) { Edging = SKFontEdging.Antialias, Subpixel = true, Hinting = SKFontHinting.None, Embolden = isBold || IsThin(face) };
        fonts.Add((face, size, isBold), font);
        return font;
    }

    public void Dispose()
    {
        foreach (var font in fonts.Values) font.Dispose();
        foreach (var face in faces) face.Dispose();
    }
}
