using System.Numerics;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>How a text takes its place: broken at the width, cut with an ellipsis in place of shrinking, with tags read or shown.</summary>
readonly record struct Setting(Vector2 Room, bool Wraps, bool IsCut, bool IsPlain);

/// <summary>
/// Lays texts out: breaks them between the words of letters, and between any two characters of the others; shrinks or cuts what does not fit.
/// There is one for each font stack, so that a text which changes every frame needs no new lists.
/// </summary>
sealed class Typesetter(FontStack fonts)
{
    record struct Letter(int At, int Rune, FontStack.Glyph Glyph, TextTags.Look Look)
    {
        public readonly float Width => Glyph.Width * Look.Size;
        public readonly bool IsSpace => Rune == ' ';
    }

    readonly record struct Line(int First, int End, float Width, float Size, string Ellipsis = "");

    const string NeverFirst = "、。，．！？」』）】》〉：；・ー～…々ぁぃぅぇぉっゃゅょァィゥェォッャュョ!?,.)%", NeverLast = "「『（【《〈(";
    const float SmallestShrink = .5f;

    readonly List<Letter> letters = [];
    readonly List<Line> lines = [];
    readonly TextTags tags = new();
    readonly SKTextBlobBuilder builder = new();
    ushort[] ids = new ushort[64];
    SKPoint[] places = new SKPoint[64];

    public void Lay(TextLayout layout, string text, TextStyle style, Setting setting)
    {
        layout.Clear();
        layout.Style = style;
        Read(text, style, setting.IsPlain);
        float width = setting.Room.X > 0 ? setting.Room.X : float.MaxValue, height = setting.Room.Y > 0 ? setting.Room.Y + 1 : float.MaxValue;
        Break(setting.Wraps ? width : float.MaxValue);
        layout.Needs = new(lines.Count == 0 ? 0 : lines.Max(l => l.Width), Height(style));
        float scale = 1;
        if (setting.IsCut) Cut(width, setting.Wraps ? height : float.MaxValue, style);
        else if (!setting.Wraps) scale = Whole(Math.Min(1, width / layout.Needs.X), style);
        else
            while (Height(style) * scale > height && scale > SmallestShrink)
            {
                scale = Whole(scale * .95f, style);
                Break(width / scale);
            }
        layout.Size = style.Size * scale;
        Place(layout, text.Length, setting.Room, scale);
    }

    /// <summary>Sizes in quarters of a unit, so that there are not too many of them to keep.</summary>
    static float Whole(float scale, TextStyle style) => scale == 1 ? 1 : MathF.Floor(scale * style.Size * 4) / 4 / style.Size;

    void Read(string text, TextStyle style, bool isPlain)
    {
        letters.Clear();
        tags.Begin(style);
        int first = 0; // of a letter, with the tags that open before it
        for (int at = 0; at < text.Length;)
        {
            if (!isPlain && text[at] == '<' && tags.Read(text.AsSpan(at)) is > 0 and var length)
            {
                at += length;
                if (text[at - length + 1] == '/') first = at;
                continue;
            }
            System.Text.Rune.DecodeFromUtf16(text.AsSpan(at), out var rune, out int taken);
            int shown = rune.Value == TextTags.Bracket ? '<' : rune.Value;
            if (shown != '\r') letters.Add(new(first, shown, shown == '\n' ? default : fonts.Find(shown), tags.Now));
            first = at += taken;
        }
    }

    void Break(float width)
    {
        lines.Clear();
        if (letters.Count == 0) return;
        int first = 0, last = -1;
        float x = 0;
        for (int i = 0; i < letters.Count; i++)
        {
            var letter = letters[i];
            if (letter.Rune == '\n')
            {
                End(first, i);
                (first, last, x) = (i + 1, -1, 0);
                continue;
            }
            if (i > first && MayPart(letters[i - 1].Rune, letter.Rune)) last = i;
            x += letter.Width;
            if (x <= width || letter.IsSpace || i == first) continue;
            int end = last > first ? last : i;
            End(first, end);
            (first, last, x, i) = (end, -1, 0, end - 1);
        }
        End(first, letters.Count);
    }

    static bool MayPart(int before, int after) =>
        after != ' ' && (before == ' ' || !(IsOfWords(before) && IsOfWords(after)) && !Holds(NeverFirst, after) && !Holds(NeverLast, before));

    static bool IsOfWords(int rune) => rune is > ' ' and < '\u2000';
    static bool Holds(string runes, int rune) => rune <= char.MaxValue && runes.Contains((char)rune);

    void End(int first, int end)
    {
        int visible = end;
        while (visible > first && letters[visible - 1].IsSpace) visible--;
        float width = 0, size = 0;
        for (int i = first; i < visible; i++) (width, size) = (width + letters[i].Width, Math.Max(size, letters[i].Look.Size));
        lines.Add(new(first, visible, width, size));
    }

    float Height(TextStyle style)
    {
        float height = 0;
        foreach (var line in lines) height += Height(line, style);
        return height;
    }

    static float Height(Line line, TextStyle style) => (line.Size > 0 ? line.Size : style.Size) * style.LineHeight;

    /// <summary>Leaves out the lines that do not fit, and ends what is cut with an ellipsis.</summary>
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
        float y = (room.Y - Height(style) * scale) * style.Drop;
        var ink = new SKRect(float.MaxValue, y, 0, 0);
        int count = 0;
        var now = default(Letter);
        for (int l = 0; l < lines.Count; l++)
        {
            var line = lines[l];
            float height = Height(line, style) * scale, size = line.Size * scale, baseLine = y + height / 2 + size * .36f, width = line.Width * scale;
            float x = (room.X - width) * style.Align switch { SKTextAlign.Left => 0, SKTextAlign.Right => 1, _ => .5f };
            int from = At(line.First, textLength), to = l + 1 < lines.Count ? At(lines[l + 1].First, textLength) : textLength;
            layout.LineList.Add(new(from, to - from, width, height));
            ink = new(Math.Min(ink.Left, x), l == 0 ? baseLine - size * .76f : ink.Top, Math.Max(ink.Right, x + width), baseLine + size * .06f);
            for (int i = line.First; i < line.End + line.Ellipsis.Length; i++)
            {
                var letter = i < line.End ? letters[i] : new(0, 0, fonts.Find(line.Ellipsis[i - line.End]), line.End > line.First ? letters[line.End - 1].Look : new(style.Size, style.Color, false));
                if (count > 0 && (letter.Glyph.Face != now.Glyph.Face || letter.Look != now.Look))
                {
                    Add(now, count, scale);
                    count = 0;
                    if (letter.Look.Color != now.Look.Color) Finish(layout, now.Look.Color);
                }
                if (count == ids.Length)
                {
                    Array.Resize(ref ids, 2 * count);
                    Array.Resize(ref places, 2 * count);
                }
                now = letter;
                ids[count] = letter.Glyph.Id;
                places[count++] = new(x, baseLine);
                x += letter.Width * scale;
            }
            y += height;
        }
        if (count == 0) return;
        Add(now, count, scale);
        Finish(layout, now.Look.Color);
        layout.Shader = style.Gradient?.Over(ink);
    }

    int At(int letter, int textLength) => letter < letters.Count ? letters[letter].At : textLength;

    void Add(Letter like, int count, float scale) =>
        builder.AddPositionedRun(ids.AsSpan(0, count), fonts.Font(like.Glyph.Face, like.Look.Size * scale, like.Look.IsBold), places.AsSpan(0, count));

    void Finish(TextLayout layout, SKColor color)
    {
        if (builder.Build() is { } run) layout.Runs.Add(new(run, color));
    }
}
