/*
 * Draws what hangs behind a hero's body, one method for each thing, in the colours of the given
 * Brush. Shape, Stroke, Rod and Band fit their paths to the hero's proportions, while Put fits
 * only the place and leaves the drawing unstretched. Inside Put the methods therefore draw with
 * brush.Ink directly, as the brush's own methods would apply the fit again. The capes share Cloak,
 * and paired things describe one side and leave the other to Mirrored.
 */
using static Art.Brush;
using static Art.Ink;
using static Art.Things;

namespace Art;

/// <summary>Things behind a hero that move with the body, such as wings and capes. The neck is (0, 0), the ground at y = 150.</summary>
public static class Backs
{
    public static void Cape(Brush brush) => Cloak(brush, "M-24,4 C-48,40 -70,86 -80,124 Q-62,120 -52,134 Q-30,124 -12,136 Q14,126 34,134 Q46,122 62,124 " +
        "C54,80 42,40 24,4Z", "M-80,122 Q-62,118 -52,132 Q-30,122 -12,134 Q14,124 34,132 Q46,120 62,122");

    /// <summary>
    /// The hem is a lone move without a line, so this cape gets no trim.
    /// </summary>
    public static void ShortCape(Brush brush) =>
        Cloak(brush, "M-24,4 Q-52,36 -66,78 L-48,74 L-42,92 L-24,82 L26,82 L40,90 L44,72 L54,74 Q44,36 24,4Z", "M0,0");

    /// <summary>
    /// The hem has two separate pieces, so the straight edge between x = -30 and 30 stays plain.
    /// </summary>
    public static void BatCape(Brush brush) => Cloak(brush,
        "M-24,4 C-60,20 -92,60 -102,108 Q-78,96 -68,126 Q-46,108 -30,136 L30,136 Q46,108 66,126 Q74,98 94,108 C86,60 58,20 24,4Z",
        "M-102,108 Q-78,96 -68,126 Q-46,108 -30,136 M30,136 Q46,108 66,126 Q74,98 94,108");

    public static void ScarfEnds(Brush brush)
    {
        // The darker end goes first, to lie behind the brighter one.
        brush.Shape("M-8,2 C-30,20 -52,10 -76,48 L-66,48 L-66,60 C-48,30 -26,40 -4,14Z", Dark(brush.Trim, .4f));
        brush.Shape("M-8,-4 C-36,-4 -44,-26 -74,-8 L-66,-2 L-74,10 C-48,-8 -36,18 -6,12Z", brush.Trim);
    }

    public static void Quiver(Brush brush) => brush.Put(-26, 34, () =>
    {
        // The middle arrow comes last, so its white feathers lie over the others.
        foreach (float x in new[] { -7f, 7, 0 })
        {
            brush.Ink.Wire(Path($"M{x},-20 L{x * 1.5f},-58"), Wood, 2, 6);
            // Shafts fan out from x to 1.5 times x, so the feathers are moved by the same amount:
            // -7 becomes -10.5.
            brush.Ink.Shape(Move(Path("M0,-46 L-6,-54 L-6,-68 L0,-62 L6,-68 L6,-54Z"), x * 1.5f, 0), x == 0 ? White : brush.Trim, 2, 2, 0);
        }
        // Drawn after the arrows, the case hides the shafts' lower ends, which start at y = -20,
        // below its top at -34.
        brush.Ink.Shape(Box(-13, -34, 26, 74, 8), Leather, Hero.BodyLine, 5, 2);
    }, turn: -48);

    public static void AngelWings(Brush brush) => brush.Ink.Mirrored(() => brush.Shape(
        "M10,26 C40,-4 84,-6 122,-26 Q126,2 106,14 L118,16 Q112,38 90,40 L98,48 Q84,64 64,56 Q56,72 36,62 Q18,54 10,26Z", White,
        () => brush.Stroke("M60,24 Q86,24 106,14 M54,36 Q72,44 90,40 M44,44 Q52,54 64,56", Dark(Ice), 2)));

    /// <summary>
    /// The ribs run from the wing's upper joint to the points between the scallops, (100,66) and
    /// (66,74); change them together with the outline.
    /// </summary>
    public static void BatWings(Brush brush) => brush.Ink.Mirrored(() => brush.Shape(
        "M10,30 Q50,22 84,-14 Q122,10 130,56 Q110,42 100,66 Q82,48 66,74 Q46,50 14,56Z", Dark(brush.Trim, .8f),
        () => brush.Stroke("M84,-12 L100,66 M84,-12 L66,74 M10,30 Q50,22 84,-14 Q122,10 130,56", brush.Main, 4)));

    public static void CatTail(Brush brush)
    {
        brush.Rod("M-10,80 C-50,116 -84,96 -78,62 Q-76,44 -90,36", brush.Hair, 13);
        // The white tip is 12 wide on a tail of 13, so the tail's outline stays visible around it.
        brush.Stroke("M-82,45 Q-85,39 -90,36", White, 12);
        brush.Stroke("M-40,92 l-2,10 M-60,92 l-6,8 M-73,76 l-10,2", Dark(brush.Hair, 1.2f), 3.4f);
    }

    public static void GreatBow(Brush brush) => brush.Ink.Mirrored(() =>
    {
        // The tails go first so that the loops cover their upper ends.
        brush.Shape("M8,56 Q40,80 52,124 L38,118 L32,130 Q20,90 4,66Z", Dark(brush.Sub, .3f));
        brush.Shape("M4,54 Q36,20 58,32 Q66,56 54,78 Q30,76 4,62Z", brush.Sub);
    });

    public static void Stole(Brush brush) => brush.Ink.Mirrored(() => brush.Shape(
        "M20,10 C70,-6 104,20 92,56 C84,82 100,100 122,104 Q106,112 108,124 C72,108 70,78 78,52 C84,26 56,14 22,24Z", Hex("e4dcff")));

    public static void Ghost(Brush brush) => brush.Put(-78, -6, () =>
    {
        brush.Ink.Shape(Path("M-20,0 C-22,-32 22,-32 21,0 Q20,20 30,30 Q16,34 10,26 Q2,34 -6,24 Q-20,26 -20,0Z"), Hex("eef6ff"), 3, 4, 0);
        brush.Ink.Stroke(Path("M-5,-8 v3 M9,-8 v3 M-1,2 q3,3 6,0"), Line, 3);
    });

    public static void WindUpKey(Brush brush) => brush.Put(-34, 44, () =>
    {
        brush.Ink.Wire(Path("M20,0 L-28,0"), Gold, 6, 12);
        foreach (float y in new[] { -13f, 13 }) brush.Ink.Wire(Oval(-36, y, 10, 11), Gold, 6, 12);
    }, turn: 14);

    /// <summary>
    /// The hem should follow the outline's lower edge, since anything beyond the outline is clipped
    /// away. A hero without a cape colour gets the main colour of the outfit.
    /// </summary>
    static void Cloak(Brush brush, string outline, string hem)
    {
        var color = Hex(brush.Hero.Outfit.Cape ?? brush.Hero.Outfit.Main);
        brush.Shape(outline, color, () =>
        {
            // The folds run down to y = 140, past the cloak's end, and the clip cuts them to its
            // edge. They come before the hem so as not to darken it.
            brush.Flat("M-20,10 L-56,140 L-38,140Z M-10,10 L-24,140 L28,140 L10,10Z M20,10 L36,140 L48,140Z", Dark(color, 1.2f).WithAlpha(170));
            brush.Band(hem, brush.Trim, 6);
        });
    }
}
