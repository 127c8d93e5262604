using System.Numerics;
using SkiaSharp;
using static Tavix.Engine.LineBreaks;

namespace Tavix.Engine;

/// <summary>
/// How a text is laid out: the available room, whether it is wrapped, whether it is cut with an ellipsis, and whether tags are shown as text.
/// </summary>
readonly record struct Setting(Vector2 Room, bool Wraps, bool IsCut, bool IsPlain);

/// <summary>
/// Lays out texts. It breaks them into lines, at the ends of phrases if there is room, and shrinks or cuts what does not fit. Each font stack has one
/// typesetter, which reuses its lists, since some texts change in every frame.
/// </summary>
sealed class Typesetter(FontStack fonts)
{
    record struct Letter(int At, int Rune, FontStack.Glyph Glyph, TextTags.Look Look)
    {
        public readonly float Width => Glyph.Width * Look.Size;
        public readonly bool IsSpace => Rune == ' ';
    }

    readonly record struct Line(int First, int End, float Width, float Size, string Ellipsis = "");

    /// <summary>
    /// The most characters by which a line is shortened to end with a phrase, and the fewest that may be left for the last line of a paragraph.
    /// </summary>
    const int MaxPhraseLength = 9, MinLastLineLength = 3;
    const float MinShrink = .5f, ShrinkStep = .95f;
    /// <summary>
    /// How far capitals reach above and below their baseline, and how far the baseline lies below the middle of the line, as shares of the font size.
    /// </summary>
    const float Ascent = .76f, Descent = .06f, BelowMiddle = .36f;
    /// <summary>How far descenders and accents reach beyond the capitals.</summary>
    const float Overhang = .35f;

    readonly List<Letter> letters = [];
    readonly List<Line> lines = [];
    readonly TextTags tags = new();
    readonly SKTextBlobBuilder builder = new();

    // The run of letters that is being collected:
    ushort[] ids = new ushort[64];
    SKPoint[] places = new SKPoint[64];
    int runLength;
    Letter last;

    public void Lay(TextLayout layout, string text, TextStyle style, Setting setting)
    {
        layout.Clear();
        layout.Style = style;
        Read(text, style, setting.IsPlain);
        float width = setting.Room.X > 0 ? setting.Room.X : float.MaxValue;
        float height = setting.Room.Y > 0 ? setting.Room.Y + 1 : float.MaxValue;
        Break(setting.Wraps ? width : float.MaxValue, keepsPhrases: true);
        if (setting.Wraps && Height(style) > height) Break(width, keepsPhrases: false);
        layout.Needs = new(lines.Count == 0 ? 0 : lines.Max(l => l.Width), Height(style));
        float scale = 1;
        if (setting.IsCut) Cut(width, setting.Wraps ? height : float.MaxValue, style);
        else if (!setting.Wraps) scale = InQuarters(Math.Min(1, width / layout.Needs.X), style);
        else
            while (Height(style) * scale > height && scale > MinShrink)
            {
                scale = InQuarters(scale * ShrinkStep, style);
                Break(width / scale, keepsPhrases: false);
            }
        // Only hiragana and spaces show where a phrase ends.
        layout.SplitsPhrases = letters.Exists(letter => IsHiragana(letter.Rune))
            && lines.Skip(1).Any(line => RuneAt(line.First - 1) != '\n' && !EndsPhraseAt(line.First));
        layout.Size = style.Size * scale;
        Place(layout, text.Length, setting.Room, scale);
    }

    /// <summary>Rounds a font size to a quarter of a unit, which limits the number of sizes that are kept.</summary>
    static float InQuarters(float scale, TextStyle style) => scale == 1 ? 1 : MathF.Floor(scale * style.Size * 4) / 4 / style.Size;

    void Read(string text, TextStyle style, bool isPlain)
    {
        letters.Clear();
        tags.Begin(style);
        int first = 0; // the index of the current letter, or of the tags that open before it
        for (int at = 0; at < text.Length;)
        {
            int tagLength = !isPlain && text[at] == '<' ? tags.Read(text.AsSpan(at)) : 0;
            if (tagLength > 0)
            {
                bool closes = text[at + 1] == '/';
                at += tagLength;
                if (closes) first = at;
                continue;
            }
            System.Text.Rune.DecodeFromUtf16(text.AsSpan(at), out var rune, out int taken);
            int shown = rune.Value == TextTags.Bracket ? '<' : rune.Value;
            if (shown != '\r') letters.Add(new(first, shown, shown == '\n' ? default : fonts.Find(shown), tags.Now));
            at += taken;
            first = at;
        }
    }

    void Break(float width, bool keepsPhrases)
    {
        lines.Clear();
        if (letters.Count == 0) return;
        int first = 0;
        while (first <= letters.Count)
        {
            int end = EndOfLine(first, width);
            bool isBroken = RuneAt(end) != '\n';
            if (isBroken && keepsPhrases) end = EndOfPhrase(first, end);
            End(first, end);
            first = isBroken ? end : end + 1;
        }
    }

    /// <summary>Returns the first letter after a line: its line feed, or the letter with which the next line begins.</summary>
    int EndOfLine(int first, float width)
    {
        int parting = first, whole = first; // the last places where a new line may begin, and where a word that is too long can be split
        float x = 0;
        for (int i = first; i < letters.Count; i++)
        {
            var letter = letters[i];
            if (letter.Rune == '\n') return i;
            if (i > first && CanBreakBetween(letters[i - 1].Rune, letter.Rune)) parting = i;
            if (i > first && !AreJoined(letters[i - 1].Rune, letter.Rune)) whole = i;
            x += letter.Width;
            if (x > width && !letter.IsSpace && whole > first) return parting > first ? parting : whole;
        }
        return letters.Count;
    }

    /// <summary>Returns the best end for a full line: the end of a phrase, or else the last place that leaves enough for the next line.</summary>
    int EndOfPhrase(int first, int full)
    {
        int earliest = Math.Max(full - MaxPhraseLength, (first + full + 1) / 2);
        int? fair = null;
        for (int i = full; i >= earliest; i--)
        {
            if (!IsGoodBreak(i)) continue;
            if (EndsPhraseAt(i)) return i;
            fair ??= i;
        }
        return fair ?? full;
    }

    bool EndsPhraseAt(int at) => EndsPhrase(RuneAt(at - 2), RuneAt(at - 1), RuneAt(at), RuneAt(at + 1));

    /// <summary>
    /// Whether a line may end here. A whole word may be left for the last line, however short, but not one or two single characters.
    /// </summary>
    bool IsGoodBreak(int at)
    {
        if (!CanBreakBetween(RuneAt(at - 1), RuneAt(at))) return false;
        if (RuneAt(at - 1) == ' ') return true;
        for (int i = at; i < at + MinLastLineLength; i++)
            if (RuneAt(i) == '\n') return false;
        return true;
    }

    /// <summary>Returns a character of the text; a line feed before its start and after its end.</summary>
    int RuneAt(int letter) => letter >= 0 && letter < letters.Count ? letters[letter].Rune : '\n';

    void End(int first, int end)
    {
        int visible = end;
        while (visible > first && letters[visible - 1].IsSpace) visible--;
        float width = 0, size = 0;
        for (int i = first; i < visible; i++)
        {
            width += letters[i].Width;
            size = Math.Max(size, letters[i].Look.Size);
        }
        lines.Add(new(first, visible, width, size));
    }

    float Height(TextStyle style)
    {
        float height = 0;
        foreach (var line in lines) height += Height(line, style);
        return height;
    }

    static float Height(Line line, TextStyle style) => SizeOf(line, style) * style.LineHeight;

    /// <summary>Returns the size of a line's largest letter, or that of the style for an empty line.</summary>
    static float SizeOf(Line line, TextStyle style) => line.Size > 0 ? line.Size : style.Size;

    /// <summary>Removes the lines that do not fit, and adds an ellipsis to the last one.</summary>
    void Cut(float width, float height, TextStyle style)
    {
        int kept = 0;
        for (float y = 0; kept < lines.Count && (kept == 0 || y + Height(lines[kept], style) <= height); kept++) y += Height(lines[kept], style);
        bool isShort = kept < lines.Count;
        lines.RemoveRange(kept, lines.Count - kept);
        for (int i = 0; i < kept; i++)
        {
            var line = lines[i];
            if (line.Width <= width && !(isShort && i == kept - 1)) continue;
            string ellipsis = line.End > line.First && IsOfWords(letters[line.First].Rune) ? "..." : "…";
            float room = line.Width + fonts.Width(ellipsis, style.Size);
            int end = line.End;
            while (end > line.First && (room > width || letters[end - 1].IsSpace)) room -= letters[--end].Width;
            lines[i] = line with { End = end, Width = room, Ellipsis = ellipsis };
        }
    }

    void Place(TextLayout layout, int textLength, Vector2 room, float scale)
    {
        var style = layout.Style;
        float y = (room.Y - Height(style) * scale) * style.Drop, largest = 0;
        float align = style.Align switch { SKTextAlign.Left => 0, SKTextAlign.Right => 1, _ => .5f };
        SKRect ink = default;
        for (int l = 0; l < lines.Count; l++)
        {
            var line = lines[l];
            float width = line.Width * scale, height = Height(line, style) * scale, size = SizeOf(line, style) * scale;
            float x = (room.X - width) * align, baseLine = y + height / 2 + size * BelowMiddle;
            int from = At(line.First, textLength), to = l + 1 < lines.Count ? At(lines[l + 1].First, textLength) : textLength;
            layout.LineList.Add(new(from, to - from, width, height));

            var lineInk = new SKRect(x, baseLine - size * Ascent, x + width, baseLine + size * Descent);
            ink = l == 0 ? lineInk : SKRect.Union(ink, lineInk);
            largest = Math.Max(largest, size);
            for (int i = line.First; i < line.End + line.Ellipsis.Length; i++)
            {
                var letter = i < line.End ? letters[i] : Dot(line, i - line.End, style);
                Add(layout, letter, new(x, baseLine), scale);
                x += letter.Width * scale;
            }
            y += height;
        }
        if (runLength == 0) return;
        EndRun(scale);
        EndColor(layout);
        layout.Shader = style.Gradient?.Over(ink);
        float reach = largest * (Overhang + (layout.IsEdged ? style.EdgeWidth : 0));
        layout.Extent = SKRect.Inflate(ink, reach, reach);
        layout.Ink = ink;
    }

    /// <summary>Returns a character of a line's ellipsis, in the style of the letter before it.</summary>
    Letter Dot(Line line, int index, TextStyle style)
    {
        var look = line.End > line.First ? letters[line.End - 1].Look : new(style.Size, style.Color, false);
        return new(0, 0, fonts.Find(line.Ellipsis[index]), look);
    }

    int At(int letter, int textLength) => letter < letters.Count ? letters[letter].At : textLength;

    /// <summary>
    /// Adds a letter to the layout. Neighbours with the same typeface and style form a run, and runs of the same colour are drawn at once.
    /// </summary>
    void Add(TextLayout layout, Letter letter, SKPoint at, float scale)
    {
        if (runLength > 0 && (letter.Glyph.Face != last.Glyph.Face || letter.Look != last.Look))
        {
            EndRun(scale);
            if (letter.Look.Color != last.Look.Color) EndColor(layout);
        }
        if (runLength == ids.Length)
        {
            Array.Resize(ref ids, 2 * runLength);
            Array.Resize(ref places, 2 * runLength);
        }
        ids[runLength] = letter.Glyph.Id;
        places[runLength] = at;
        runLength++;
        last = letter;
    }

    void EndRun(float scale)
    {
        int length = runLength;
        runLength = 0;
        builder.AddPositionedRun(ids.AsSpan(0, length), fonts.Font(last.Glyph.Face, last.Look.Size * scale, last.Look.IsBold), places.AsSpan(0, length));
    }

    void EndColor(TextLayout layout)
    {
        if (builder.Build() is { } run) layout.Runs.Add(new(run, last.Look.Color));
    }
}
