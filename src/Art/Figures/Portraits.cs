using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>Small pictures of heroes and monsters, drawn about 82 units wide around (0, 0).</summary>
public static class Portraits
{
    /// <summary>Returns a picture of a hero, such as "10001/Icon". "Default" is used for heroes without pictures.</summary>
    public static Picture? FindHero(string path)
    {
        if (path.Split('/') is not [var id, var kind]) return null;
        if (id == "Default") return Picture.Icon(Unknown);
        if (Roster.Find(id) is not { } hero) return null;
        return kind switch
        {
            "Icon" => Picture.Icon(ink => Icon(ink, hero), 164, 2),
            "Thumb" => new(164, 220, 82, 110, ink => ink.At(0, 0, () => Thumb(ink, hero), 2)) { Detail = 1.5f },
            "Fragment" => Picture.Icon(ink => Shard(ink, hero)),
            _ => null,
        };
    }

    /// <summary>Returns a picture of a monster, such as "1/Icon".</summary>
    public static Picture? FindMonster(string path) =>
        path.Split('/') is [var id, "Icon"] && Monsters.Find(id) is { } monster ? Picture.Icon(ink => Icon(ink, monster), 164, 2) : null;

    /// <summary>Draws the shard that the player receives for a hero that is already owned: a cut jewel with the face in it.</summary>
    public static void Shard(Ink ink, HeroSpec hero) => ink.At(0, 0, () =>
    {
        ink.Shape(Hexagon(54), Light(Pieces.All[hero.Colour].Color, 1.1f), 4, 6, 3);
        ink.Stroke(Hexagon(43), Line, 5);
        Pane(ink, hero, Hexagon(43), () =>
        {
            Face(ink, hero, .97f);
            ink.Fill(Poly((-60, -10), (10, -60), (34, -60), (-60, 14)), SKColors.White.WithAlpha(90));
            ink.Fill(Poly((-10, 60), (60, 0), (60, 12), (4, 60)), SKColors.White.WithAlpha(70));
        });
    }, .74f);

    static SKPath Hexagon(float radius) => Soft(radius * .16f, Corners(6, radius));

    static SKPath Square() => Box(-41, -41, 82, 82, 11);

    static void Unknown(Ink ink)
    {
        ink.Fill(Square(), Hex("b8a8d8"));
        Letters.Draw(ink, "?", 0, 0, 64, SKColors.White);
    }

    static void Icon(Ink ink, HeroSpec hero) => Pane(ink, hero, Square(), () => Face(ink, hero, 1));

    /// <summary>Draws head and shoulders.</summary>
    static void Thumb(Ink ink, HeroSpec hero) => Pane(ink, hero, Box(-41, -55, 82, 110, 11), () => ink.At(0, -6, () => Face(ink, hero, .9f)));

    /// <summary>Draws the hero with the face on (0, 0), and with lowered hands, so that they do not reach into the picture.</summary>
    public static void Face(Ink ink, HeroSpec hero, float scale, string face = "calm")
    {
        var sitting = hero.Stance with { Face = face, Lead = Arm.Hanging, Free = Arm.Hanging, Grip = null };
        ink.At(1, 7 * scale, () => Hero.DrawAboutFace(ink, hero.Unarmed, sitting), .42f * scale);
    }

    static void Pane(Ink ink, HeroSpec hero, SKPath pane, Action draw)
    {
        var color = Pieces.All[hero.Colour].Color;
        ink.Fill(pane, Down(pane.Bounds, Light(color, 1.7f), Light(color, .4f)));
        ink.Inside(pane, draw);
    }

    /// <summary>Draws the part of a monster around its face that fits into an icon.</summary>
    static void Icon(Ink ink, Monster monster)
    {
        const float Room = 150, Scale = 74 / Room;
        var pane = Square();
        ink.Fill(pane, Down(pane.Bounds, Hex("d8e8f8"), Hex("8fa8d0")));
        var (top, bottom, left, right) = Anchors.Of(monster.Figure);
        var face = monster.Figure.PlaceOf("face", new Pose()).MapPoint(0, 0);
        float x = Middle(face.X, left, right), y = Middle(face.Y, -top, -bottom);
        ink.Inside(pane, () => ink.At(-x * Scale, -y * Scale, () => monster.Figure.Draw(ink, new Pose()), Scale));

        static float Middle(float wanted, float from, float to) =>
            to - from <= Room ? (from + to) / 2 : Math.Clamp(wanted, from + Room / 2, to - Room / 2);
    }
}
