/*
 * Draws a mouth as a plain line, painted lips, clenched teeth or an opening. Open is where the
 * hero's own teeth appear: it calls Face.Teeth within the clip of the mouth, unless hasTeeth is
 * false. The methods for teeth at the end rely on this clip and would stick out of the mouth
 * without it. Kitten, Scowl, Vampish and Nibbling draw teeth of their own, which do not depend on
 * Face.Teeth.
 */
using SkiaSharp;
using static Art.Brush;
using static Art.Ink;

namespace Art;

/// <summary>Mouths around their centre: those at rest, those of the expressions, and the teeth.</summary>
public static class Mouths
{
    const float Width = 3.6f;

    public static void Smile(Brush brush) => brush.Stroke("M-12,-2 Q0,8 12,-2", Line, Width);

    public static void Slight(Brush brush) => brush.Stroke("M-6,0 Q0,4 6,0", Line, Width);

    public static void Broad(Brush brush) => brush.Stroke("M-21,-4 Q0,12 21,-4 M-24,-2 l5,-4 M24,-2 l-5,-4", Line, Width);

    public static void Smirk(Brush brush) => brush.Stroke("M-11,2 Q5,6 16,-5 M14,-8 l5,4", Line, Width);

    public static void Firm(Brush brush) => brush.Stroke("M-13,2 L13,1", Line, Width);

    public static void Glum(Brush brush) => brush.Stroke("M-6,3 Q0,-1 6,3", Line, Width);

    public static void Shy(Brush brush) => brush.Stroke("M-11,2 Q-7,-3 -3,1 Q0,4 3,1 Q7,-3 11,2", Line, 3);

    public static void Kitten(Brush brush)
    {
        // The tooth comes first, so that the line of the lip covers its root.
        Tooth(brush, "M4,2 L9,12 L13,1Z");
        brush.Stroke("M-16,-3 Q-9,8 0,-2 Q9,8 16,-3", Line, Width);
    }

    public static void Scowl(Brush brush)
    {
        // This tooth stands up from the lower jaw: its tip is at y -11, above the lip.
        Tooth(brush, "M6,0 L12,-11 L16,2Z");
        brush.Stroke("M-17,5 Q0,-5 19,4", Line, 4.2f);
    }

    public static void Licking(Brush brush)
    {
        // The tongue lies under the line, which hides its lower edge.
        brush.Patch("M5,2 C5,-10 18,-12 17,-3Z", Hex("ff8f98"));
        brush.Stroke("M-15,-3 Q0,9 18,-3", Line, Width);
    }

    public static void Lips(Brush brush) => Painted(brush, "M-11,-1 Q0,4 11,-1", "e0708a");

    public static void Pout(Brush brush) => Painted(brush, "M-10,2 Q0,0 11,-1", "b8324a");

    public static void Vampish(Brush brush)
    {
        Painted(brush, "M-14,-1 Q2,5 16,-5", "a02a5a");
        // The fangs follow the lips, because they hang down over them.
        Tooth(brush, "M-10,1 L-7,10 L-4,2Z M6,1 L10,9 L12,-2Z");
    }

    public static void Wonder(Brush brush) => Open(brush, "M-5,1 C-5,-7 5,-7 5,1 C5,8 -5,8 -5,1Z", hasTeeth: false);

    public static void Singing(Brush brush) => Open(brush, "M-8,-4 Q2,-4 12,-8 C15,16 -10,17 -8,-4Z", hasTeeth: false);

    public static void Cheery(Brush brush) => Open(brush, "M-12,-5 Q0,-2 12,-5 C11,13 -11,13 -12,-5Z");

    public static void Sweet(Brush brush) => Open(brush, "M-8,-3 Q0,-1 8,-3 Q4,9 0,9 Q-4,9 -8,-3Z", hasTeeth: false);

    public static void Beaming(Brush brush) => Open(brush, "M-21,-7 Q0,-2 21,-7 C17,16 -17,16 -21,-7Z");

    public static void Grin(Brush brush) => Clenched(brush, "M-19,-3 Q2,0 21,-9 C19,12 -10,15 -19,-3Z", "M10,-4 l-1,9");

    public static void Nibbling(Brush brush)
    {
        Tooth(brush, "M-6,0 L-5,10 L5,10 L6,0Z");
        brush.Stroke("M-13,-3 Q-6,4 0,0 Q6,4 13,-3", Line, Width);
    }

    public static void Laugh(Brush brush) => Open(brush, "M-17,-7 Q0,-2 17,-7 C16,19 -16,19 -17,-7Z");

    public static void Shout(Brush brush) => Open(brush, "M-16,-7 Q0,-11 17,-8 C20,22 -17,22 -16,-7Z");

    public static void Gasp(Brush brush) => Open(brush, "M-9,5 C-10,-12 10,-12 9,5 C9,15 -9,15 -9,5Z", hasTeeth: false);

    public static void Gritted(Brush brush) => Clenched(brush, "M-15,6 C-16,-8 16,-9 16,5 Q16,9 10,8 L-10,8 Q-15,9 -15,6Z", "M-13,2 L14,2");

    public static void Downcast(Brush brush) => brush.Stroke("M-11,6 Q0,-5 11,6", Line, Width);

    /// <summary>
    /// The top at y -14 is higher than the openings that show teeth, so the clip trims it along the
    /// upper lip.
    /// </summary>
    public static void EvenTeeth(Brush brush) => brush.Flat("M-24,-14 L24,-14 L24,-4 Q0,4 -24,-4Z", White);

    public static void Fangs(Brush brush) => brush.Flat("M-15,-14 L-10,4 L-5,-4 L5,-4 L10,4 L15,-14Z", White);

    public static void BuckTeeth(Brush brush) => brush.Flat("M-6,-14 L6,-14 L6,3 L-6,3Z", White);

    public static void GappedTeeth(Brush brush) => brush.Flat("M-24,-14 L1,-14 L1,2 L-24,-1Z M7,-14 L24,-14 L24,-1 L7,2Z", White);

    static void Tooth(Brush brush, string outline) => brush.Ink.Shape(Path(outline), White, 1.2f, 0, 0);

    static void Painted(Brush brush, string parting, string color)
    {
        brush.Flat("M-10,0 Q-4,-6 0,-3 Q4,-6 11,-1 Q7,8 0,8 Q-6,8 -10,0Z", Hex(color));
        brush.Stroke(parting, Mix(Line, Hex(color), .2f), 2.4f);
        brush.Stroke("M-3,5 l3,0.4", SKColors.White.WithAlpha(170), 1.6f);
    }

    static void Clenched(Brush brush, string outline, string gaps)
    {
        // The white fill hides the inner half of this stroke, so 2.8 of its 5.6 remain as the
        // outline. The order must stay.
        brush.Stroke(outline, Line, 5.6f);
        brush.Flat(outline, White);
        brush.Stroke(gaps, Hex("c8b0c0"), 1.6f);
    }

    static void Open(Brush brush, string outline, bool hasTeeth = true)
    {
        var (ink, path) = (brush.Ink, Path(outline));
        ink.Stroke(path, Line, 5.2f);
        ink.Fill(path, Hex("8c2440"));
        ink.Inside(path, () =>
        {
            // The tongue is centred on the lowest point of the mouth, so the clip leaves only its
            // upper part. Plain bounds would include the control points: Cheery ends at y 8.5, but
            // its control points are at 13, which would sink the tongue almost out of sight.
            ink.Fill(Oval(1, path.TightBounds.Bottom, 12, 7), Hex("ff8f98"));
            // The teeth come after the tongue and cover it where they meet.
            if (hasTeeth) brush.Hero.Face.Teeth(brush);
        });
    }
}
