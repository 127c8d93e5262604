/*
 * Draws the benchmark scene straight onto a canvas, back to front: background, panels, pieces,
 * figure parts, labels, then glowing particles. The constructor loads the fonts and paints the
 * panel into an image, and Draw then needs only a frame number and a time. Glyph runs, fonts and
 * colour filters are made on first use and kept in dictionaries, so the first frames cost more
 * than later ones. The paints are shared and changed before a drawing call, so one instance must
 * not draw on two threads at once.
 */
using SkiaSharp;
using static Bench.Scene;

namespace Bench;

/// <summary>The scene drawn by hand, with nothing between it and the canvas: what an engine is measured against.</summary>
sealed class BareScene
{
    const int MostTextsKept = 2000;

    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);
    static readonly string[] FontFiles = ["MPlusRounded-800.ttf", "NotoSans-jp-rest-Bold.otf", "NotoSans-sc-Bold.otf", "NotoSans-tc-Bold.otf"];

    readonly SKTypeface[] faces;
    readonly SKImage atlas, background, panel;
    readonly Dictionary<(string, float), SKTextBlob> texts = [];
    readonly Dictionary<(int, float), SKFont> fonts = [];
    readonly Dictionary<SKColor, SKColorFilter> tints = [];
    readonly SKPaint image = new(), fill = new() { IsAntialias = true }, glow = new() { BlendMode = SKBlendMode.Plus };
    readonly SKPaint edge = new() { IsAntialias = true, IsStroke = true, StrokeJoin = SKStrokeJoin.Round, Color = new(0xFF102040) };

    public BareScene(string folder, SKImage atlas, SKImage background)
    {
        this.atlas = atlas;
        this.background = background;
        faces = [.. FontFiles.Select(file => SKTypeface.FromFile(Path.Combine(folder, file)))];
        // The panel is painted once here and later frames only copy the image. The snapshot stays
        // valid after the surface is disposed at the end of the constructor.
        using var surface = SKSurface.Create(new SKImageInfo(PanelWidth, PanelHeight));
        new Panel().Draw(surface.Canvas, PanelWidth, PanelHeight);
        panel = surface.Snapshot();
    }

    public void Draw(SKCanvas canvas, int frame, float time)
    {
        canvas.DrawImage(background, 0, 0, Smooth, image);
        foreach (var at in Panels) canvas.DrawImage(panel, at.X, at.Y, SKSamplingOptions.Default, null);
        for (int i = 0; i < Pieces; i++) Draw(canvas, Piece(i, time), image);
        // One index runs over the parts of all figures: with 6 parts each, 13 would mean part 1 of
        // figure 2.
        for (int i = 0; i < Figures * Parts; i++) Draw(canvas, Part(i / Parts, i % Parts, time), image);
        foreach (var label in Labels)
        {
            var text = Text(label.Counts ? Count(frame, label.Y) : label.Text, label.Size);
            // The edge goes under the fill, which then covers the inner half of the stroke. At
            // size 48 the stroke is 8 wide, so 4 remain visible around the letters.
            edge.StrokeWidth = label.Size / 6;
            if (label.HasEdge) canvas.DrawText(text, label.X, label.Y, edge);
            fill.Color = label.Color;
            canvas.DrawText(text, label.X, label.Y, fill);
        }
        for (int i = 0; i < Particles; i++) Draw(canvas, Particle(i, time), glow);
    }

    /// <summary>
    /// Draws an atlas cell centred on the thing's position. The colour is split: its alpha goes
    /// into the paint and the rest into a filter, which is left out for white because multiplying
    /// by white changes nothing.
    /// </summary>
    void Draw(SKCanvas canvas, Thing thing, SKPaint paint)
    {
        var cell = Cell(thing.Cell);
        float halfWidth = cell.Width * thing.Scale / 2, halfHeight = cell.Height * thing.Scale / 2;
        paint.Color = SKColors.White.WithAlpha(thing.Color.Alpha);
        var tint = thing.Color.WithAlpha(255);
        paint.ColorFilter = tint == SKColors.White ? null : Filter(tint);
        if (thing.Angle == 0)
        {
            canvas.DrawImage(atlas, cell, new SKRect(thing.X - halfWidth, thing.Y - halfHeight, thing.X + halfWidth, thing.Y + halfHeight), Smooth, paint);
            return;
        }
        // The origin moves to the thing's centre before the rotation, so it turns about itself.
        // Without the restore, whatever is drawn next would inherit the transform.
        canvas.Save();
        canvas.Translate(thing.X, thing.Y);
        canvas.RotateRadians(thing.Angle);
        canvas.DrawImage(atlas, cell, new SKRect(-halfWidth, -halfHeight, halfWidth, halfHeight), Smooth, paint);
        canvas.Restore();
    }

    SKColorFilter Filter(SKColor tint)
    {
        if (!tints.TryGetValue(tint, out var filter)) tints.Add(tint, filter = SKColorFilter.CreateBlendMode(tint, SKBlendMode.Modulate));
        return filter;
    }

    /// <summary>
    /// Lays out a text once per size and keeps the result. A text is cut into runs of letters that
    /// share a face: if letters 0 and 1 are in face 0 and letter 2 is in face 1, the runs are 0 to
    /// 2 and 2 to 3. The pen position x carries on across runs.
    /// </summary>
    SKTextBlob Text(string text, float size)
    {
        if (texts.TryGetValue((text, size), out var known)) return known;
        using var builder = new SKTextBlobBuilder();
        float x = 0;
        for (int from = 0, to; from < text.Length; from = to)
        {
            int face = FaceOf(text[from]);
            for (to = from + 1; to < text.Length && FaceOf(text[to]) == face;) to++;
            var font = Font(face, size);
            var letters = font.GetGlyphs(text.AsSpan(from, to - from));
            var widths = font.GetGlyphWidths(letters);
            float[] places = new float[letters.Length];
            for (int i = 0; i < letters.Length; i++)
            {
                places[i] = x;
                x += widths[i];
            }
            builder.AddHorizontalRun(letters, font, places, 0);
        }
        // Counting labels keep bringing new texts, so the cache is emptied once it holds more than
        // the limit.
        if (texts.Count > MostTextsKept) texts.Clear();
        return texts[(text, size)] = builder.Build()!;
    }

    /// <summary>
    /// The first face in the list that has the letter wins. If none has it, FindIndex gives -1 and
    /// Max turns that into face 0. The size 16 only picks a font to ask.
    /// </summary>
    int FaceOf(char letter) => Math.Max(0, Array.FindIndex([0, 1, 2, 3], face => Font(face, 16).ContainsGlyph(letter)));

    SKFont Font(int face, float size) => fonts.TryGetValue((face, size), out var font) ? font : fonts[(face, size)] =
        new SKFont(faces[face], size) { Edging = SKFontEdging.Antialias, Subpixel = true, Hinting = SKFontHinting.None };
}
