using System.Numerics;
using SkiaSharp;
using Tavix.Engine;

namespace Art;

/// <summary>Turns figures and effects into the assets that the engine plays: one picture each, and where what lies in it.</summary>
public static class Baking
{
    /// <summary>Clear pixels around every cell, else neighbours show at its edges.</summary>
    const int Gap = 2;
    const int Width = 1024;

    static readonly string[] HeroClips = ["idle", "attack", "skill", "hit", "win", "lose"];

    static readonly Dictionary<string, Motion.Clip> MonsterClips = new()
    {
        ["idle"] = new(1.8f, true, [
            (0, Monsters.Idle),
            (.5f, new()
            {
                ["body"] = new(1.5f, 0, 3), ["head"] = new(-2), ["arm"] = new(5), ["armFar"] = new(-5), ["wing"] = new(-14), ["wingFar"] = new(-14),
                ["wingL"] = new(16), ["wingR"] = new(-16), ["tail"] = new(6), ["sprout"] = new(8),
            }),
            (1, Monsters.Idle),
        ]), ["attack"] = new(.7f, false, [
            (0, Monsters.Idle), (.3f, new() { ["body"] = new(8, 14, 2) }), (.5f, Monsters.Strike), (.7f, Monsters.Strike), (1, Monsters.Idle)
        ]), ["damage"] = new(.5f, false, [
            (0, Monsters.Idle),
            (.2f, new() { ["body"] = new(12, 16, 0), ["head"] = new(-8), ["wingL"] = new(-20), ["wingR"] = new(20) }),
            (1, Monsters.Idle),
        ]),
    };

    /// <param name="zoom">Pixels for each unit of the figure.</param>
    public static FigureData Bake(HeroSpec hero, float zoom) =>
        Bake(Hero.Build(hero), HeroClips.ToDictionary(name => name, name => Motion.Make(hero, name)), Anchors.OfHero(hero), zoom);

    /// <param name="body">Its size on the battlefield, 1 to 4.</param>
    public static FigureData BakeMonster(int number, int body, float zoom) =>
        Bake(Monsters.All[number].Figure, MonsterClips, Anchors.OfMonster(number, body), zoom);

    static FigureData Bake(Figure figure, Dictionary<string, Motion.Clip> clips, Anchors anchors, float zoom)
    {
        var parts = figure.Parts;
        float[] scales = new float[parts.Count];
        int Parent(Part part) => parts.FindIndex(p => p.Name == part.Parent);
        for (int i = 0; i < scales.Length; i++) scales[i] = parts[i].Scale * (parts[i].Parent is null ? zoom : scales[Parent(parts[i])]);
        var (picture, cells) = Lay([.. parts.Select((part, i) => part.Draw is { } draw ? Cut(scales[i], draw) : default)]);
        return new(picture, [.. parts.Select((part, i) =>
                    new FigurePart(part.Name, Parent(part), new(part.X, part.Y), part.Z, part.Scale, part.Face ?? "", cells[i].Cell,
                        Divide(cells[i].Place, scales[i])))], clips.ToDictionary(c => c.Key,
                c =>
                    new FigureClip(c.Value.Seconds, c.Value.Loops, [.. c.Value.Keys.Select(k =>
                            new FigureKey(k.At, k.Pose.Face, [.. parts.Select(p => Turned(k.Pose, p))]))])),
            new Dictionary<string, Vector2>
            {
                ["Top"] = new(0, -anchors.Top), ["Center"] = new(0, -anchors.Center), ["Bottom"] = new(0, -anchors.Bottom),
            });
    }

    static PartTurn Turned(Pose pose, Part part) => pose.TryGetValue(part.Name, out var turn) ? new(turn.Angle, turn.Dx, turn.Dy) : default;

    /// <param name="colour">0 to 4: that of a piece.</param>
    /// <param name="zoom">Pixels for each unit of the screen.</param>
    public static EffectData Bake(EffectPlan plan, int colour, float zoom)
    {
        const float unit = 64, largest = 4;
        var pictures = plan.Emitters.GroupBy(emitter => (emitter.Picture, emitter.Tint)).ToDictionary(g => g.Key,
            g => Math.Clamp(g.Max(emitter => Math.Max(emitter.Size, emitter.End)) / unit, .25f, largest) * zoom);
        var (picture, cells) = Lay([.. pictures.Select(p =>
                new Piece(SKRectI.Ceiling(SKRect.Create(-unit / 2 * p.Value, -unit / 2 * p.Value, unit * p.Value, unit * p.Value)), p.Value,
                    ink => Particles.Draw(ink, p.Key.Picture, colour, p.Key.Tint)))]);
        var found = pictures.Keys.Zip(cells, (key, cell) => (key, cell.Cell)).ToDictionary(c => c.key, c => c.Cell);
        return new(plan, picture, [.. plan.Emitters.Select(emitter => found[(emitter.Picture, emitter.Tint)])]);
    }

    readonly record struct Piece(SKRectI Box, float Scale, Action<Ink> Draw);

    /// <summary>Finds how much room a part takes about its joint, from a drawing so many times smaller.</summary>
    static Piece Cut(float scale, Action<Ink> draw)
    {
        const int smaller = 4;
        int half = (int)(260 * scale / smaller) + 1;
        using var pad = new SKBitmap(2 * half, 2 * half);
        using (var canvas = new SKCanvas(pad)) Draw(canvas, half, half, scale / smaller, draw);
        var pixels = pad.GetPixelSpan();
        int left = 2 * half, top = left, right = 0, bottom = 0;
        for (int y = 0; y < pad.Height; y++)
            for (int x = 0; x < pad.Width; x++)
                if (pixels[y * pad.RowBytes + x * 4 + 3] != 0)
                    (left, top, right, bottom) = (Math.Min(left, x), Math.Min(top, y), Math.Max(right, x + 1), y + 1);
        int At(int pixel) => (pixel - half) * smaller;
        return right == 0 ? default : new(new(At(left) - 2, At(top) - 2, At(right) + 2, At(bottom) + 2), scale, draw);
    }

    static void Draw(SKCanvas canvas, float x, float y, float scale, Action<Ink> draw)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(scale);
        draw(new Ink(canvas));
        canvas.Restore();
    }

    /// <summary>Draws all pieces into one picture, the highest first.</summary>
    static (SKImage Picture, (SKRect Cell, SKRect Place)[] Cells) Lay(Piece[] pieces)
    {
        int width = Math.Max(Width, pieces.Max(p => p.Box.Width) + 2 * Gap), x = Gap, y = Gap, row = 0;
        var cells = new (SKRect Cell, SKRect Place)[pieces.Length];
        foreach (int i in Enumerable.Range(0, pieces.Length).Where(i => pieces[i].Draw is not null).OrderByDescending(i => pieces[i].Box.Height))
        {
            var box = pieces[i].Box;
            if (x + box.Width + Gap > width) (x, y, row) = (Gap, y + row + Gap, 0);
            cells[i] = (SKRect.Create(x, y, box.Width, box.Height), box);
            (x, row) = (x + box.Width + Gap, Math.Max(row, box.Height));
        }
        using var surface = SKSurface.Create(new SKImageInfo(width, y + row + Gap));
        for (int i = 0; i < pieces.Length; i++)
        {
            if (pieces[i].Draw is not { } draw) continue;
            surface.Canvas.Save();
            surface.Canvas.ClipRect(cells[i].Cell);
            Draw(surface.Canvas, cells[i].Cell.Left - pieces[i].Box.Left, cells[i].Cell.Top - pieces[i].Box.Top, pieces[i].Scale, draw);
            surface.Canvas.Restore();
        }
        return (surface.Snapshot(), cells);
    }

    static SKRect Divide(SKRect rect, float by) => new(rect.Left / by, rect.Top / by, rect.Right / by, rect.Bottom / by);
}
