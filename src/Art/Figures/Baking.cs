using System.Numerics;
using SkiaSharp;
using Tavix.Engine;

namespace Art;

/// <summary>Converts figures and effects into the assets that the engine plays: one picture each, with the places of its parts.</summary>
public static class Baking
{
    /// <summary>Pixels per unit of a figure.</summary>
    const float FigureZoom = 2;

    /// <summary>
    /// The least height of a hero's "Top" point. Screens scale heroes by it, and a small hero should not be enlarged to the height of a tall one.
    /// </summary>
    const float MinHeroTop = 292;

    /// <summary>The greatest distance of any part from its joint, in units.</summary>
    const float MaxPartLength = 320;

    /// <summary>Transparent pixels around every cell. Without them, neighbouring cells would show at its edges.</summary>
    const int Gap = 2;

    /// <summary>A drawing that gets a cell, and the pixels around its (0, 0) that the cell contains.</summary>
    sealed record Cutout(SKRectI Box, float Scale, Action<Ink> Draw);

    /// <param name="zoom">Pixels per unit; use more for a screen that shows the hero very large.</param>
    public static FigureData Bake(HeroSpec hero, float zoom = FigureZoom)
    {
        var body = Anchors.Of(Hero.Build(hero.Unarmed with { Back = [], IsRare = false }));
        return Bake(Hero.Build(hero), new HeroClips(hero).All, body with { Top = Math.Max(body.Top, MinHeroTop) }, zoom);
    }

    public static FigureData Bake(Monster monster) => Bake(monster.Figure, MonsterClips.All, Anchors.Of(monster.Figure), FigureZoom);

    public static FigureData Bake(Guest guest) => Bake(guest.Figure, guest.Clips, Anchors.Of(guest.Figure), FigureZoom);

    /// <param name="colour">The colour of a piece, from 0.</param>
    public static EffectData Bake(EffectPlan plan, int colour)
    {
        var looks = plan.Emitters.GroupBy(emitter => (emitter.Picture, emitter.Tint)).ToList();
        var (sheet, cells) = DrawSheet([.. looks.Select(same => Cut(same.Key.Picture, same.Key.Tint, same.Max(Largest)))]);
        return new(plan, sheet, [.. plan.Emitters.Select(emitter => cells[looks.FindIndex(same => same.Contains(emitter))])]);

        static float Largest(Emitter emitter) => Math.Max(emitter.Size, emitter.End);

        Cutout Cut(string picture, int tint, float size)
        {
            float scale = Math.Clamp(size / Particles.Size, .25f, 4);
            float half = Particles.Size / 2 * scale;
            return new(SKRectI.Ceiling(SKRect.Create(-half, -half, 2 * half, 2 * half)), scale, ink => Particles.Draw(ink, picture, colour, tint));
        }
    }

    static FigureData Bake(Figure figure, IReadOnlyDictionary<string, Clip> clips, Anchors anchors, float zoom)
    {
        var parts = figure.Parts;
        Cutout?[] cutouts = [.. parts.Select(part => part.Draw is null ? null : Cut(part.Draw, ScaleOf(part)))];
        var (sheet, cells) = DrawSheet(cutouts);
        var points = new Dictionary<string, Vector2>
        {
            ["Top"] = new(0, -anchors.Top),
            ["Center"] = new(0, -anchors.Center),
            ["Bottom"] = new(0, -anchors.Bottom),
            ["Left"] = new(anchors.Left, -anchors.Center),
            ["Right"] = new(anchors.Right, -anchors.Center),
        };
        return new(sheet, [.. parts.Select(Baked)], clips.ToDictionary(clip => clip.Key, clip => Bake(clip.Value, parts)), points);

        int ParentOf(Part part) => parts.FindIndex(other => other.Name == part.Parent);

        float ScaleOf(Part part) => part.Scale * (part.Parent is null ? zoom : ScaleOf(parts[ParentOf(part)]));

        FigurePart Baked(Part part, int index)
        {
            var place = cutouts[index] is var (box, scale, _)
                ? new SKRect(box.Left / scale, box.Top / scale, box.Right / scale, box.Bottom / scale)
                : SKRect.Empty;
            return new(part.Name, ParentOf(part), new(part.X, part.Y), part.Order, part.Scale, part.Face ?? "", cells[index], place);
        }
    }

    static FigureClip Bake(Clip clip, List<Part> parts)
    {
        return new(clip.Seconds, clip.Loops, [.. clip.Keys.Select(key => new FigureKey(key.At, key.Pose.Face, Turns(key.Pose)))]);

        PartTurn[] Turns(Pose pose) =>
            [.. parts.Select(part => pose.GetValueOrDefault(part.Name)).Select(turn => new PartTurn(turn.Angle, turn.Dx, turn.Dy))];
    }

    /// <summary>Finds the area of a part. It is measured on a smaller drawing, which is much faster.</summary>
    static Cutout? Cut(Action<Ink> draw, float scale)
    {
        const int Smaller = 4;
        int reach = (int)(MaxPartLength * scale / Smaller) + 1;
        var seen = Extent.Of(draw, scale / Smaller, new SKRectI(-reach, -reach, reach, reach), faintest: 0);
        if (seen.IsEmpty) return null;
        if (new[] { -seen.Left, -seen.Top, seen.Right, seen.Bottom }.Max() >= reach)
            throw new InvalidOperationException($"A part of a figure reaches more than {MaxPartLength} units from its joint, and would be cut off.");
        var box = new SKRectI(seen.Left * Smaller, seen.Top * Smaller, seen.Right * Smaller, seen.Bottom * Smaller);
        return new(SKRectI.Inflate(box, Gap, Gap), scale, draw);
    }

    /// <summary>Draws all parts into one picture.</summary>
    static (SKImage Sheet, SKRect[] Cells) DrawSheet(Cutout?[] cutouts)
    {
        var drawn = cutouts.Index().Where(entry => entry.Item is not null).Select(entry => (entry.Index, Cutout: entry.Item!)).ToList();
        var places = SheetLayout.Find([.. drawn.Select(entry => entry.Cutout.Box.Size + new SKSizeI(Gap, Gap))]);
        var cells = new SKRect[cutouts.Length];
        foreach (var ((index, cutout), place) in drawn.Zip(places))
            cells[index] = SKRect.Create(place.Left + Gap, place.Top + Gap, cutout.Box.Width, cutout.Box.Height);

        using var surface = SKSurface.Create(new SKImageInfo((int)cells.Max(cell => cell.Right) + Gap, (int)cells.Max(cell => cell.Bottom) + Gap));
        var ink = new Ink(surface.Canvas);
        foreach (var (index, (box, scale, draw)) in drawn)
        {
            ink.Canvas.Save();
            ink.Canvas.ClipRect(cells[index]);
            ink.At(cells[index].Left - box.Left, cells[index].Top - box.Top, () => draw(ink), scale);
            ink.Canvas.Restore();
        }
        return (surface.Snapshot(), cells);
    }
}
