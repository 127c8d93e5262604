using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>Small pictures of those who live in the garden, about 82 units wide around (0, 0).</summary>
public static class Portraits
{
    /// <summary>A picture of a hero: "10001/Icon". There is one for a hero that has none.</summary>
    public static Picture? FindHero(string path)
    {
        if (path.Split('/') is not [var id, var kind]) return null;
        if (id == "Default") return kind == "Fragment" ? Picture.Icon(ink => Goods.Stone(ink, 2, 4)) : Picture.Icon(Unknown);
        if (!int.TryParse(id, out int number) || Of(number) is not (>= 0 and var hero) || hero >= Roster.Heroes.Length) return null;
        return kind switch
        {
            "Icon" => Picture.Icon(ink => Icon(ink, hero), 164, 2),
            "Thumb" => new(164, 220, 82, 110, ink => ink.At(0, 0, () => Thumb(ink, hero), 2)) { Detail = 1.5f },
            "Fragment" => Picture.Icon(ink => Shard(ink, hero)),
            "Cutin" => new(Cutin.W, 1240, 0, 140, ink => Cutin.Draw(ink, Roster.Heroes[hero], Pieces.All[Colours[hero]].Color)),
            _ => null,
        };
    }

    /// <summary>A monster's face: "1/Icon".</summary>
    public static Picture? FindMonster(string path)
    {
        if (path.Split('/') is not [var id, "Icon"]) return null;
        int number = id == "Default" ? 1 : Catalogue.NumberOf(id);
        return number > 0 && number <= Monsters.All.Length ? Picture.Icon(ink => Monster(ink, number - 1), 164, 2) : null;
    }

    static void Unknown(Ink ink)
    {
        ink.Fill(Box(-41, -41, 82, 82, 11), Hex("b8a8d8"));
        Letters.Draw(ink, "?", 0, 0, 64, SKColors.White);
    }

    /// <summary>The hero with a number of the tables: 10001 to 10029 in the roster's order, 11001 for Rosie.</summary>
    public static int Of(int id) => id == 11001 ? 3 : id - 10001 is < 3 and >= 0 and var early ? early : id - 10000;

    /// <summary>The colour of each hero, in the roster's order.</summary>
    public static readonly int[] Colours = [1, 4, 2, 0, 0, 2, 3, 4, 0, 1, 3, 3, 2, 3, 0, 1, 1, 2, 4, 3, 1, 4, 0, 0, 4, 2, 4, 3, 2, 1];

    public static void Face(Ink ink, int hero, float scale = 1, string face = "calm") => ink.At(-1, 121 * scale, () =>
    {
        var who = Roster.Heroes[hero];
        var pose = Hero.Idle(who);
        pose.Face = face;
        Hero.Build(who).Draw(ink.Canvas, pose);
    }, .6f * scale);

    static void Pane(Ink ink, int hero, SKPath path, Action draw)
    {
        var color = Pieces.All[Colours[hero]].Color;
        ink.Fill(path, Down(path.Bounds, Light(color, 1.7f), Light(color, .4f)));
        ink.Inside(path, draw);
    }

    /// <summary>A face on its colour, 82 x 82.</summary>
    public static void Icon(Ink ink, int hero) => Pane(ink, hero, Box(-41, -41, 82, 82, 11), () => Face(ink, hero));

    /// <summary>Head and shoulders on their colour, 82 x 110.</summary>
    public static void Thumb(Ink ink, int hero) => Pane(ink, hero, Box(-41, -55, 82, 110, 11), () => ink.At(0, -6, () => Face(ink, hero, .9f)));

    /// <summary>What a hero met again turns into: a cut jewel with the face in it.</summary>
    public static void Shard(Ink ink, int hero)
    {
        var color = Pieces.All[Colours[hero]].Color;
        SKPath Six(float radius) =>
            Soft(radius * .16f, [.. Enumerable.Range(0, 6).Select(i => (MathF.Sin(i * MathF.PI / 3) * radius, -MathF.Cos(i * MathF.PI / 3) * radius))]);
        ink.At(0, 0, () =>
        {
            ink.Shape(Six(54), Light(color, 1.1f), 4, 6, 3);
            ink.Stroke(Six(43), Line, 5);
            Pane(ink, hero, Six(43), () =>
            {
                Face(ink, hero, .97f);
                ink.Fill(Poly((-60, -10), (10, -60), (34, -60), (-60, 14)), SKColors.White.WithAlpha(90));
                ink.Fill(Poly((-10, 60), (60, 0), (60, 12), (4, 60)), SKColors.White.WithAlpha(70));
            });
        }, .74f);
    }

    public static void Monster(Ink ink, int number)
    {
        var path = Box(-41, -41, 82, 82, 11);
        ink.Fill(path, Down(path.Bounds, Hex("d8e8f8"), Hex("8fa8d0")));
        var anchors = Anchors.OfMonster(number, 1);
        float scale = 70 / Math.Max(anchors.Top - anchors.Bottom, (anchors.Right - anchors.Left) * .8f);
        ink.Inside(path, () => ink.At(-(anchors.Left + anchors.Right) / 2 * scale, 36 + anchors.Bottom * scale,
                () => Monsters.All[number].Figure.Draw(ink.Canvas, Monsters.Idle), scale));
    }
}
