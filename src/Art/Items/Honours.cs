/*
 * Maps the names of arena awards to pictures. Find picks either Medal, with a rank and a colour,
 * or Shield, with a league counted from 1; the latter takes its colour from the table of leagues.
 */
using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>The awards of the arena: medals for the first three places, and a shield for each league.</summary>
public static class Honours
{
    /// <summary>The colours of the leagues: bronze, silver, gold, rose, rainbow, star.</summary>
    static readonly SKColor[] Leagues = [Hex("d8905c"), Hex("b9c8dc"), Hex("ffc02e"), Hex("ff8fb8"), Hex("6fd0f0"), Hex("7a5fd0")];
    static readonly SKColor[] Rainbow = [Hex("ff8fb0"), Hex("ffd84a"), Hex("9df08a"), Hex("6fd8ff"), Hex("b58cff")];

    /// <summary>
    /// Counted from 1 like the argument of Shield, so it belongs to index 4 of Leagues.
    /// </summary>
    const int RainbowLeague = 5;

    /// <summary>
    /// The range 1 to 6 must match the length of Leagues, since Shield indexes it with league - 1:
    /// "league_3" takes index 2. Other numbers fall through to null.
    /// </summary>
    public static Picture? Find(string name) => name switch
    {
        "icon_ranking_goldclown" => Medal(1, Hex("ffc02e")),
        "icon_ranking_silverclown" => Medal(2, Hex("c3cfe0")),
        "icon_ranking_bronzeclown" => Medal(3, Hex("d8905c")),
        "sample_icon_league" => Shield(1),
        _ when name.StartsWith("league_", StringComparison.Ordinal) && PictureName.NumberOf(name) is >= 1 and <= 6 and var league => Shield(league),
        _ => null,
    };

    /// <summary>
    /// The disc is centred at y 12 so that the whole medal, from the ribbon's top at -50 to the
    /// disc's edge at 50, is balanced around 0.
    /// </summary>
    static Picture Medal(int rank, SKColor color) => Picture.Icon(ink =>
    {
        ink.Mirrored(() => ink.Shape(Path("M2,-6 L26,-10 L30,-50 L6,-50Z"), Hex("e8554a"), 4, 5, 2));
        ink.Shape(Oval(0, 12, 38, 38), color, 4.5f, 7, 3);
        ink.Stroke(Oval(0, 12, 28, 28), SKColors.White.WithAlpha(170), 3);
        Letters.Draw(ink, $"{rank}", 0, 12, 44, SKColors.White);
    }, scale: 1.68f);

    static Picture Shield(int league) => Picture.Icon(ink =>
    {
        var face = Path("M0,-48 C16,-38 28,-36 40,-36 C40,4 26,34 0,48 C-26,34 -40,4 -40,-36 C-28,-36 -16,-38 0,-48Z");
        ink.Shape(Path("M0,-66 C20,-52 40,-50 56,-50 C58,6 38,46 0,66 C-38,46 -58,6 -56,-50 C-40,-50 -20,-52 0,-66Z"), Leagues[league - 1], 5, 9, 4);
        // Only the inner face gets the gradient; the border keeps its league colour, and the white
        // line follows so that it stays visible.
        if (league == RainbowLeague) ink.Fill(face, Down(face.Bounds, Rainbow));
        ink.Stroke(face, SKColors.White.WithAlpha(190), 4);
        ink.At(0, -2, () => Things.Star(ink), 1.35f);
    }, size: 440, scale: 2.97f);
}
