using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>The pictures of the story's last lines: the party, and the garden on a morning and in a night after it.</summary>
static class Endings
{
    const float Width = Places.Panorama, Height = 1920, Horizon = .5f, Scale = Height * Horizon / 500;

    /// <summary>The height of the table's front edge, and where the guests behind it stand.</summary>
    const float Table = 150, Seats = 196;

    /// <summary>The distance from the centre to the first guest, and from one to the next.</summary>
    const float FirstGuest = 168, NextGuest = 87;

    /// <summary>The guests at both sides of the fog, from the centre outwards.</summary>
    static readonly (string Name, string Face)[]
        LeftGuests = [("Rosie", "happy"), ("Aurel", "wink"), ("Hazel", "happy"), ("Mirra", "wink"), ("Fenn", "happy"),
            ("Tabi", "happy"), ("Pip", "happy"), ("Kaede", "happy"), ("Sol", "happy")],
        RightGuests = [("Yuzu", "happy"), ("Selene", "calm"), ("Theo", "happy"), ("Reed", "happy"), ("Bram", "happy"),
            ("Lumi", "happy"), ("Coral", "wink"), ("Maple", "happy"), ("Nyx", "calm")];

    static readonly string[] Dishes = ["teapot", "strawberry", "bread", "honey-pot", "cookie", "grapes", "dango", "red-apple", "cheese-wedge", "rice-ball"];

    public static Picture? Find(string name) => name switch
    {
        "party" => Picture.Scene(Width, Height, Party) with { Detail = Places.Detail },
        "garden-dawn" => Picture.Scene(Width, Height, Dawn) with { Detail = Places.Detail },
        "garden-night" => Picture.Scene(Width, Height, Night) with { Detail = Places.Detail },
        _ => null,
    };

    /// <summary>Draws a long table in lantern light. The fog sits in the middle, with eight empty cups and its own.</summary>
    static void Party(Ink ink)
    {
        Places.Draw(ink, "orchard", Width, Height, Horizon, Places.Hour.Night);
        ink.At(Width / 2, Height * Horizon, () =>
        {
            var view = new View(ink, Width / 2 / Scale + 20, 500);
            ink.Glow(0, 40, 400, Hex("ffb45e").WithAlpha(130), add: false);
            Lanterns(view);
            ink.At(0, Seats + 66, () => Fog.Figure.Draw(ink, Fog.Clips["happy"].At(0)), .86f);
            Song(ink);
            for (int i = LeftGuests.Length - 1; i >= 0; i--)
            {
                float x = FirstGuest + i * NextGuest;
                Cast.Friend(ink, LeftGuests[i].Name, -x, Seats, .72f, LeftGuests[i].Face, "talk", bare: true);
                Cast.Friend(ink, RightGuests[i].Name, x, Seats, .72f, RightGuests[i].Face, "talk", flip: true, bare: true);
            }
            Board(view);
        }, Scale);
    }

    static void Lanterns(View view)
    {
        const float Top = -300;
        var ink = view.Ink;
        for (int i = -4; i < 4; i++)
        {
            float left = i * 250, right = left + 250;
            if (i != 0) ink.Shape(Box(left - 5, Top - 12, 10, 400, 3), Things.Wood, 3, 3, 0); // the fog sits in the middle
            view.Garland(left, Top, right, Top, 70, 4, number =>
            {
                var color = Pieces.All[Math.Abs(i * 4 + number) % Pieces.All.Length].Color;
                ink.Glow(0, 20, 58, Hex("ffc870").WithAlpha(190), add: false);
                var paper = Oval(0, 20, 15, 17);
                ink.Shape(paper, Light(color, 1.1f), 2.4f, 5, 1.5f);
                ink.Inside(paper, () => ink.Glow(0, 22, 17, Hex("fff8d0").WithAlpha(230), add: false));
                foreach (float y in new[] { 2f, 35f }) ink.Shape(Box(-7, y, 14, 4, 1.5f), Things.Wood, 2, 1, 0);
            });
        }
    }

    /// <summary>Draws the table with its cloth, from one end of the picture to the other.</summary>
    static void Board(View view)
    {
        var ink = view.Ink;
        const float Half = 880, Hem = 240;
        ink.Fill(Oval(0, Hem + 18, Half + 20, 20), Line.WithAlpha(90));
        foreach (float x in new[] { -1f, -.5f, 0, .5f, 1 }) ink.Shape(Box(x * (Half - 26) - 7, Hem - 16, 14, 36, 3), Things.Wood, 3, 3);
        ink.Shape(Box(-Half, Table, Half * 2, Hem - Table, 8), Hex("f6e4dc"), 3.4f, 10, 0);
        for (float x = -Half + 24; x < Half; x += 48) ink.Stroke(Path($"M{x},{Table + 16} q-4,34 0,{Hem - Table - 22}"), Dark(Hex("f6e4dc"), .7f), 2.6f);
        for (float x = -Half + 24; x < Half; x += 48)
            ink.At(x, Table + 14, () => ink.Shape(Path("M-24,-4 L24,-4 C22,22 -22,22 -24,-4Z"), Hex("ff9fb4"), 2.4f, 4, 1.2f));
        ink.Shape(Box(-Half - 8, Table - 22, Half * 2 + 16, 30, 12), Hex("fffaf2"), 3.4f, 5, 2);
        for (int i = 0; i < 26; i++)
        {
            float x = 118 + i % 13 * 60;
            ink.At(i < 13 ? x : -x, Table - 22, () =>
            {
                if (i % 3 == 1) ink.At(0, 4, () => Ghost.TeaCup(ink, Hex("c8803c")), .52f);
                else Icons.Picture(ink, Dishes[i % Dishes.Length], i % Dishes.Length == 0 ? 44 : 34, 2.2f);
            });
        }
        // The fog has had eight cups already, and still holds its own.
        foreach (var (side, level) in from side in new[] { -1, 1 } from level in Enumerable.Range(0, 4) select (side, level))
            ink.At(side * 66 + level % 2 * 3, Table - 12 - level * 15, () => EmptyCup(ink), 1, side * (level - 1.5f) * 2);
        ink.At(0, Table - 16, () => Props.Invitation(ink), .5f, -4);
    }

    static void EmptyCup(Ink ink)
    {
        ink.Wire(Oval(17, -9, 5, 5), Hex("fffaf4"), 2.6f, 7);
        ink.Shape(Path("M-17,-17 L17,-17 C17,-4 10,0 0,0 C-10,0 -17,-4 -17,-17Z"), Hex("fffaf4"), 2.6f, 4, 1.2f);
    }

    /// <summary>Draws the song about sheep above the singer.</summary>
    static void Song(Ink ink)
    {
        foreach (var (x, y, scale, turn) in new[] { (-200f, -196f, .8f, -12f), (0f, -330f, .84f, 0f), (204f, -200f, .8f, 12f) })
            ink.At(x, y, () =>
            {
                foreach (float leg in new[] { -16f, -6, 12, 22 }) ink.Shape(Box(leg, 12, 7, 20, 3), Hex("6a5a7a"), 2.6f, 2, 0);
                ink.Shape(Brush.Puffs(17, [.. Corners(7, 24), (0, 0)]), Hex("fffaf6"), 3.4f, 7, 2);
                ink.Shape(Oval(-31, -4, 14, 17), Hex("6a5a7a"), 3.2f, 4, 1.4f);
                ink.Stroke(Path("M-39,-5 q4,4 8,0 M-29,-5 q4,4 8,0"), SKColors.White, 2.4f);
            }, scale, turn);
        foreach (var (x, y, hex, turn) in new[] { (-118f, -302f, "ffd24a", -10f), (122f, -304f, "ff9fbe", 8f), (-222f, -112f, "8fdcff", -16f),
                (224f, -116f, "a8e87a", 14f) })
            ink.At(x, y, () => Things.Note(ink, Hex(hex)), .46f, turn);
    }

    /// <summary>Draws the early morning: the fog looks over the wall, and there is dew on the rice.</summary>
    static void Dawn(Ink ink)
    {
        Places.Draw(ink, "heights", Width, Height, Horizon, Places.Hour.Dawn);
        ink.At(Width / 2, Height * Horizon, () =>
        {
            // Its hands and its cup are behind the wall.
            ink.At(0, -22, () => Fog.Figure.Draw(ink, new Pose { Face = "happy", ["cup"] = new(0, 0, 160) }), .68f);
            Garden(ink, Hex("fff0ea"));
            ink.Fill(Box(-Width, 262, 2 * Width, 400, 0), Down(new SKRect(0, 262, 1, 420), Hex("7fc25a"), Hex("4f9a54")));
            for (int i = 0; i < 48; i++)
                ink.At((i - 23.5f) * 39 + 16 * View.Chance(i, 1), 290, () => Rice(ink, i), 1.2f + .35f * View.Chance(i, 3), flip: View.Chance(i, 4) > .5f);
        }, Scale);
    }

    static void Night(Ink ink)
    {
        Places.Draw(ink, "heights", Width, Height, Horizon, Places.Hour.Night);
        ink.At(Width / 2, Height * Horizon, () => Garden(ink, Hex("7080d0"), Hex("ffc25e")), Scale);
    }

    /// <summary>Draws the whole garden above the clouds.</summary>
    /// <param name="air">The colour of the light that lies on it.</param>
    /// <param name="lamps">The colour of the light in its houses; null by day.</param>
    static void Garden(Ink ink, SKColor air, SKColor? lamps = null)
    {
        ink.At(0, -40, () =>
        {
            using var light = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(air, SKBlendMode.Modulate) };
            ink.Canvas.SaveLayer(light);
            Miniature.Draw(ink);
            ink.Canvas.Restore();
            if (lamps is not { } lamp) return;
            foreach (var (x, y) in Miniature.Lights) ink.Glow(x, y, 120, lamp.WithAlpha(210));
        }, .46f);
    }

    /// <summary>Draws an ear of rice with drops of dew.</summary>
    static void Rice(Ink ink, int number)
    {
        Things.Cord(ink, "M0,0 C-4,-60 4,-104 34,-122", Hex("7fc25a"), 4.4f, 4.6f);
        ink.Shape(Path("M-2,-8 C-26,-40 -34,-70 -30,-104 C-18,-78 -4,-56 2,-30Z"), Hex("8fd062"), 2.4f, 4, 1.2f);
        for (int i = 0; i < 7; i++)
            ink.At(30 + i * 7.4f, -126 + i * i * 1.5f, () => ink.Shape(Oval(0, 5, 5, 8.4f), Hex("ffd468"), 2.2f, 3, 1), 1, -50 + i * 9);
        foreach (var (x, y, size) in new[] { (78f, -56f, 1f), (-26f, -86f, .8f), (2f, -52f, .6f) })
            if (View.Chance(number, (int)x + 40) > .3f)
                ink.At(x, y, () =>
                {
                    ink.Shape(Motifs.Drop, Hex("bfeeff"), 1.8f, 2, 1.2f);
                    ink.Fill(Oval(-2, 2, 2, 3), SKColors.White);
                }, size);
    }
}
