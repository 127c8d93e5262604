/*
 * Draws the details that tell one hero's face from another. The public methods take just a Brush,
 * so that a face can hold them as actions: Head.Skin invokes the ears before the skull and the
 * marks and nose after it, while Hero puts the pieces of Face.Over on a layer above the eyes and
 * mouth. Direct strokes are in head space, with the neck at (0, 0); paths that go through OnCheeks
 * are relative to the centre of an eye and are drawn twice, mirrored. No state is kept between
 * calls.
 */
using SkiaSharp;
using static Art.Brush;
using static Art.Ink;

namespace Art;

/// <summary>Ears, noses, marks, beards and glasses, in the space of a <see cref="Head"/>.</summary>
public static class Features
{
    public static void RoundEars(Brush brush) => Ears(brush, "M68,-62 C84,-76 96,-50 82,-34 Q76,-28 66,-32Z", "M77,-56 Q85,-54 78,-42");

    public static void BigEars(Brush brush) => Ears(brush, "M68,-68 C96,-94 112,-48 88,-28 Q78,-20 66,-28Z", "M80,-62 Q96,-66 84,-40");

    public static void ElfEars(Brush brush) => Ears(brush, "M66,-66 Q100,-84 132,-88 Q116,-40 66,-34Z", "M80,-54 Q98,-68 114,-74");

    public static void SmallNose(Brush brush) => brush.Stroke("M11,-35 l2,3 l-3,1", Furrow(brush), 2.4f);

    public static void StraightNose(Brush brush) => brush.Stroke("M11,-48 L19,-27 L9,-23", Furrow(brush), 3.2f);

    public static void SnubNose(Brush brush) => brush.Stroke("M4,-30 Q10,-38 17,-30", Furrow(brush), 3);

    public static void BigNose(Brush brush) => brush.Patch(Oval(9, -33, 16, 13), Mix(brush.Skin, Red, .25f));

    public static void LongNose(Brush brush) => brush.Patch("M5,-52 C14,-52 30,-28 22,-21 C14,-16 -4,-18 -3,-26Z", Mix(brush.Skin, Red, .12f));

    /// <summary>
    /// The dots are segments only .1 long, so the width of the stroke, 3.6, gives their size. On
    /// both sides, x = -6 lies towards the nose and x = 20 towards the ear.
    /// </summary>
    public static void Freckles(Brush brush) =>
        OnCheeks(brush, () => brush.Stroke("M-6,27 h.1 M4,31 h.1 M13,26 h.1 M20,32 h.1 M10,36 h.1", Furrow(brush), 3.6f));

    public static void Flushed(Brush brush) => OnCheeks(brush, () => brush.Stroke("M2,27 l-3,8 M10,27 l-3,8 M18,27 l-3,8", Hex("f0607a"), 2.2f));

    public static void RosyCheeks(Brush brush) => OnCheeks(brush, () => brush.Ink.Fill(Oval(16, 28, 14, 10), Hex("ff8a9a").WithAlpha(190)));

    public static void Whiskers(Brush brush) => OnCheeks(brush, () => brush.Flat("M8,26 L33,18 L32,25Z M8,33 L30,30 L27,37Z", Dark(brush.Hair, 1.2f)));

    public static void WarPaint(Brush brush) => OnCheeks(brush, () => brush.Stroke("M-4,23 L20,21 M0,32 L18,31", White, 4));

    public static void Kohl(Brush brush) => OnCheeks(brush, () => brush.Stroke("M18,-4 L33,-7", Line, 3.4f));

    public static void Sleepless(Brush brush) => OnCheeks(brush, () => brush.Stroke("M-12,21 Q2,28 15,19", Hex("9a78c0").WithAlpha(170), 4));

    /// <summary>
    /// The creases around the eyes go through OnCheeks and appear twice. The lines on the forehead
    /// are in head space and are drawn once.
    /// </summary>
    public static void Wrinkles(Brush brush)
    {
        OnCheeks(brush, () => brush.Stroke("M21,0 l8,-3 M21,6 l8,3 M-9,17 Q2,23 13,16 M-12,30 Q-2,38 -4,50", Furrow(brush), 2.2f));
        brush.Stroke("M-22,-112 Q6,-119 34,-112 M-12,-123 Q6,-128 24,-123", Furrow(brush), 2.2f);
    }

    public static void Mole(Brush brush) => brush.Stroke("M44,-22 h.1", Line, 4.6f);

    /// <summary>
    /// The left eye is at (6 - 35, -54) = (-29, -54), so the mole sits 15 outwards and 25 below it.
    /// OnCheeks would add a second one on the right.
    /// </summary>
    public static void TearMole(Brush brush) => brush.Stroke("M-44,-29 h.1", Line, 4.6f);

    public static void CleftChin(Brush brush) => brush.Stroke("M7,16 l0,6", Furrow(brush), 2.6f);

    public static void Plaster(Brush brush) => Plaster(brush, -38, -17, 16);

    public static void NosePlaster(Brush brush) => Plaster(brush, 8, -36, 6);

    /// <summary>
    /// At eye level, y = -54, the long stroke passes x = -30, so it crosses the left eye, whose
    /// centre is at x = -29.
    /// </summary>
    public static void EyeScar(Brush brush) => brush.Stroke("M-18,-92 L-44,-12 M-44,-34 l12,4 M-46,-24 l11,4", Hex("b8505e"), 3.6f);

    public static void CheekScar(Brush brush) => brush.Stroke("M38,-30 L56,-16 M54,-33 L41,-14", Hex("c85a64"), 3.2f);

    public static void Soot(Brush brush) => brush.Stroke("M36,-20 l18,-7 l-12,11 l16,-5", Line.WithAlpha(90), 6);

    public static void PaintStroke(Brush brush) => brush.Flat("M-56,-30 Q-42,-31 -24,-22 L-32,-21 L-26,-17 Q-42,-16 -52,-20Z", Red);

    public static void MoonMark(Brush brush) => brush.Put(6, -100, () => brush.Ink.Fill(Motifs.Moon, Hex("7a6ae0")), .9f, turn: -50);

    public static void StarMark(Brush brush) => brush.Put(52, -22, () => brush.Ink.Fill(Motifs.Star, Hex("f0a020")), .6f);

    public static void Scales(Brush brush) => OnCheeks(brush, () => brush.Stroke("M10,39 q3,4 6,0 M3,44 q3,4 6,0", Hex("3fc0c8"), 2.2f));

    /// <summary>
    /// The fill reaches x = -80 and 80 and y = 40, past the jaw, so it is clipped to the outline of
    /// this hero's own face.
    /// </summary>
    public static void Stubble(Brush brush) => brush.Ink.Inside(Head.Outline(brush.Hero.Face), () =>
    {
        brush.Flat("M-80,-44 Q-56,-10 -26,-14 Q8,-26 40,-14 Q64,-12 80,-44 L80,40 L-80,40Z", Mix(brush.Hair, Line, .3f).WithAlpha(48));
        brush.Stroke("M-30,4 l-1,4 M-18,12 l-1,4 M-4,15 v4 M12,15 v4 M26,11 l1,4 M38,3 l1,4", Furrow(brush), 2);
    });

    public static void Goatee(Brush brush) => brush.Patch("M-14,12 Q8,6 8,2 Q8,6 30,12 Q24,34 8,42 Q-8,34 -14,12Z", brush.Hair);

    public static void FullBeard(Brush brush) => brush.Shape(
        "M-76,-62 Q-66,-24 -36,-22 L50,-22 Q72,-26 79,-62 Q96,-26 84,2 Q88,22 68,32 Q62,54 38,54 Q24,72 6,64 Q-14,72 -28,54 Q-54,54 -62,32 " +
        "Q-84,22 -80,2 Q-92,-26 -76,-62Z", brush.Hair,
        () => brush.Stroke("M-56,2 Q-56,20 -44,30 M-26,24 Q-24,38 -14,46 M36,24 Q34,38 26,46 M64,2 Q62,20 52,30", Dark(brush.Hair), 3));

    public static void LongBeard(Brush brush) => brush.Shape(
        "M-62,-24 Q-40,-6 -22,-14 L38,-14 Q54,-8 67,-26 Q70,22 40,48 Q30,76 -2,94 Q4,78 -4,68 Q-20,62 -28,46 Q-62,22 -62,-24Z", brush.Hair,
        () => brush.Stroke("M-28,12 Q-22,34 -10,48 M8,22 Q14,46 10,66 M40,12 Q36,30 28,42", Dark(brush.Hair), 3));

    /// <summary>
    /// Only one half is described, from its inner edge at x = 0 outwards. The 8 equals Head.Middle
    /// + 2, the x at which Head.EyesAndMouth puts the mouth.
    /// </summary>
    public static void Moustache(Brush brush) => brush.Ink.Mirrored(() =>
        brush.Patch("M0,-22 C14,-28 26,-14 42,-20 C40,-2 12,-2 0,-14Z", Light(brush.Hair, .3f)), 8);

    public static void Walrus(Brush brush) => brush.Ink.Mirrored(() =>
        brush.Shape("M0,-22 C22,-34 42,-16 56,-14 Q68,-14 72,-26 C80,6 40,12 26,0 Q10,-2 0,-12Z", brush.Hair), 8);

    public static void PencilMoustache(Brush brush) =>
        brush.Ink.Mirrored(() => brush.Flat("M2,-21 Q16,-20 24,-18 Q32,-18 34,-26 Q36,-11 22,-13 Q10,-14 2,-17Z", Dark(brush.Hair, 1.6f)), 8);

    public static void RoundGlasses(Brush brush) => Glasses(brush, Oval(0, 0, 25, 23));

    public static void ReadingGlasses(Brush brush) => Glasses(brush, Path("M-23,5 L23,5 C23,32 -23,32 -23,5Z"));

    static void Glasses(Brush brush, SKPath lens) => OnCheeks(brush, () =>
    {
        brush.Ink.Fill(lens, SKColors.White.WithAlpha(46));
        // Half of the bridge: negative x points to the nose. The left half ends at -29 + 36 = 7
        // and the right one at 41 - 36 * .95 = 6.8, so they meet. The rim comes last and covers
        // the end at the lens.
        brush.Band("M-24,3 Q-30,-2 -36,-1", Things.Gold, 2);
        brush.Ink.Wire(lens, Things.Gold, 2.2f, 6);
    });

    static void Plaster(Brush brush, float x, float y, float turn) => brush.Put(x, y, () =>
    {
        brush.Ink.Shape(Box(-14, -5.5f, 28, 11, 4), Hex("fff0d8"), 1.4f, 1.5f, 0);
        brush.Ink.Fill(Box(-4.5f, -4, 9, 8, 1), Hex("f0b890"));
    }, turn: turn);

    /// <summary>
    /// The inner edge, at x = 66, reaches under the skull, which Head.Skin draws afterwards and
    /// which hides the join.
    /// </summary>
    static void Ears(Brush brush, string outline, string fold) => brush.Ink.Mirrored(() =>
    {
        brush.Shape(outline, brush.Skin);
        brush.Stroke(fold, Furrow(brush), 2.6f);
    });

    /// <summary>
    /// Ignores the side that Head.BothSides passes, so a detail drawn this way is the same on both
    /// cheeks, apart from the mirroring and the scale of .95 on the right.
    /// </summary>
    static void OnCheeks(Brush brush, Action draw) => Head.BothSides(brush.Ink, _ => draw());

    static SKColor Furrow(Brush brush) => Mix(brush.Skin, Hex("6a2434"), .55f);
}
