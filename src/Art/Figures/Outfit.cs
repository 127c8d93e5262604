/*
 * Paints the clothes of a jointed hero, one method for each body part, in the coordinates of that
 * part. Each method chooses its shapes and colours by the kind, and paints from back to front, so
 * the order of calls within it matters. The methods change no state and do not depend on one
 * another. A kind without a case of its own falls to the default branches, and its torso stays
 * plain. Cape needs only a colour and is therefore static.
 */
using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>Clothes for the torso, skirt, sleeves, hands and legs, by kind and three colours.</summary>
public sealed class Outfit(string kind, SKColor main, SKColor sub, SKColor trim, SKColor skin)
{
    /// <summary>
    /// All outfits share this path, both as the torso's outline and as a clip, so it must not be
    /// changed after it is built.
    /// </summary>
    static readonly SKPath Body = Path("M-19,2 C-17,-16 -24,-30 -28,-46 C-22,-55 -10,-58 0,-58 C10,-58 22,-55 27,-46 C24,-30 17,-16 20,2Z");

    public void Torso(Ink ink)
    {
        // The neck ends at y -50, below the torso's top at -58, so the cloth painted next covers
        // its lower end.
        ink.Shape(Path("M-8,-50 L-7,-68 L9,-68 L9,-50Z"), skin, 3.5f, 3, 0);
        // Coat and tunic use the second colour here, because their main colour comes on top as
        // panels or a shoulder piece that leave this layer partly visible.
        ink.Shape(Body, kind is "coat" or "tunic" ? sub : main, 4, 6);
        switch (kind)
        {
            case "armor":
                ink.Shape(Path("M-27,-46 C-12,-54 14,-54 27,-46 C27,-30 16,-18 1,-14 C-14,-18 -25,-30 -27,-46Z"), sub, 3, 5);
                ink.Inside(Body, () => ink.Stroke(Path("M1,-50 L1,-14"), Hex("8d9ab5"), 3));
                ink.Shape(Oval(1, -36, 7, 8), trim, 3, 3);
                ink.Shape(Box(-22, -7, 44, 10, 4), trim, 3, 3);
                break;
            case "robe":
                ink.Shape(Path("M-16,-56 L1,-30 L18,-56 L27,-48 L8,-14 L8,2 L-6,2 L-6,-14 L-28,-48Z"), trim, 3, 3);
                ink.Shape(Oval(1, -28, 6, 7), sub, 3, 3);
                break;
            case "dress":
                ink.Shape(Path("M-26,-50 C-10,-40 12,-40 26,-50 L22,-36 C10,-28 -8,-28 -22,-36Z"), sub, 3, 3);
                ink.Shape(Path("M1,-36 C-12,-50 -22,-38 -14,-30 C-8,-27 -3,-30 1,-33 C5,-30 10,-27 16,-30 C24,-38 14,-50 1,-36Z"), trim, 3, 3);
                ink.Shape(Box(-21, -5, 42, 9, 4), trim, 3, 3);
                break;
            case "coat":
                // The two panels leave a gap, from x -4 to 8 at the bottom, in which the shirt
                // shows.
                ink.Shape(Path("M-12,-57 C-22,-55 -28,-50 -29,-46 C-25,-28 -20,-14 -22,4 L-4,4 C-6,-20 -8,-40 -12,-57Z"), main, 3, 4);
                ink.Shape(Path("M14,-57 C22,-55 27,-50 28,-46 C25,-28 20,-14 22,4 L8,4 C9,-20 11,-40 14,-57Z"), main, 3, 4);
                ink.Shape(Path("M-12,-58 L1,-34 L14,-58 L4,-52Z"), trim, 3, 3);
                ink.Shape(Box(-21, -8, 42, 9, 3), Hex("7a4a32"), 3, 3);
                // The buckle is 13 high on a belt of 9, so it stands out by 2 above and below.
                ink.Shape(Box(-4, -10, 12, 13, 3), trim, 3, 3);
                break;
            case "tunic":
                ink.Shape(Path("M-29,-48 C-16,-60 18,-60 28,-48 C24,-36 12,-32 1,-22 C-10,-32 -24,-36 -29,-48Z"), main, 3, 5);
                ink.Wire(Path("M-18,-30 L16,-4"), Hex("a3693f"), 4, 8);
                // The belt follows the strap to cover its lower end at y -4.
                ink.Shape(Box(-21, -5, 42, 9, 3), Hex("8a5636"), 3, 3);
                break;
            case "kimono":
                ink.Shape(Path("M-16,-57 L14,-24 L8,-18 L-27,-48Z"), trim, 3, 2);
                ink.Shape(Path("M17,-57 L-16,-20 L-10,-14 L27,-48Z"), trim, 3, 2);
                // The sash starts at y -18 and hides the lower ends of both lapels, so it has to
                // follow them.
                ink.Shape(Box(-22, -18, 44, 21, 4), sub, 3, 4);
                ink.Stroke(Path("M-20,-7 L22,-7"), trim, 4);
                break;
        }
    }

    public void Skirt(Ink ink)
    {
        // Draws a piece of cloth with a band along its edge. The dark stroke of 13 under the trim
        // of 8 leaves a line of 2.5 on each side. The edge should run past the cloth at both ends,
        // as the robe's does from -44 to 46, since the clip trims it and no stroke end shows.
        void Hem(string cloth, string edge, SKColor color)
        {
            var path = Path(cloth);
            ink.Shape(path, color, 4, 8);
            ink.Inside(path, () =>
            {
                ink.Stroke(Path(edge), Line, 13);
                ink.Stroke(Path(edge), trim, 8);
            });
        }
        switch (kind)
        {
            case "robe":
                Hem("M-20,-4 C-26,24 -36,50 -40,70 C-20,78 22,78 42,68 C36,50 26,24 21,-4Z", "M-44,62 C-20,70 22,70 46,60", main);
                ink.Stroke(Path("M-12,16 C-16,34 -20,48 -22,58 M14,16 C18,34 22,46 24,56"), Dark(main), 3.5f);
                break;
            case "kimono":
                Hem("M-21,-4 C-26,24 -32,44 -34,62 C-16,68 18,68 36,60 C32,44 26,24 22,-4Z", "M-38,55 C-16,61 18,61 40,53", main);
                ink.Stroke(Path("M4,2 C0,24 -6,40 -8,52"), Dark(main), 4);
                break;
            case "dress":
                Hem("M-20,-4 C-30,12 -46,26 -50,42 C-40,52 -34,44 -28,50 C-20,56 -14,48 -6,54 C2,58 10,48 18,53 C26,56 32,46 40,48 " +
                    "C46,46 50,42 50,38 C44,24 30,12 21,-4Z", "M-52,33 C-20,46 22,46 52,31", main);
                ink.Stroke(Path("M-14,8 C-20,20 -26,28 -28,34 M2,10 L2,36 M16,8 C22,20 28,26 30,32"), Dark(main), 3.5f);
                break;
            case "armor":
                Hem("M-21,-4 C-26,12 -34,24 -38,36 C-18,46 20,46 40,34 C34,22 26,12 22,-4Z", "M-42,29 C-18,39 20,39 44,27", main);
                ink.Shape(Path("M-22,-2 L-34,22 L-20,30 L-8,4Z"), sub, 3.5f, 4);
                ink.Shape(Path("M23,-2 L36,20 L22,29 L10,4Z"), sub, 3.5f, 4);
                break;
            case "coat":
                // The lining comes first and stays visible between the two coat tails.
                ink.Shape(Path("M-19,-4 L-22,22 L1,26 L24,22 L20,-4Z"), Dark(sub, 0.6f), 4, 5);
                Hem("M-22,-4 C-28,20 -38,42 -42,58 C-30,64 -18,62 -10,56 C-8,36 -8,16 -6,-4Z", "M-46,52 C-30,58 -18,56 -6,50", main);
                Hem("M23,-4 C28,20 36,40 42,54 C32,62 20,60 14,56 C12,36 10,16 8,-4Z", "M46,48 C32,56 20,54 10,50", main);
                break;
            default:
                // The edge at y 60 is far below the cloth, which ends at 38. Even its wide stroke
                // only reaches up to 53.5, so the clip removes it and this skirt has no band.
                Hem("M-21,-4 C-24,10 -30,20 -33,30 L-20,26 L-10,38 L2,28 L14,38 L22,26 L35,29 C30,18 25,10 22,-4Z", "M-60,60 L60,60", sub);
                break;
        }
    }

    public void Sleeve(Ink ink)
    {
        switch (kind)
        {
            case "armor":
                ink.Shape(Path("M-8,-4 L8,-4 L8,28 L-8,28Z"), main, 4, 4);
                // The shoulder plate follows the sleeve, to cover its upper end.
                ink.Shape(Path("M-15,4 C-18,-12 -8,-18 1,-17 C12,-16 17,-8 15,5 C6,11 -6,11 -15,4Z"), sub, 4, 5);
                ink.Stroke(Path("M-12,1 C-5,6 6,6 12,1"), trim, 3.5f);
                break;
            case "dress":
                ink.Shape(Path("M-7,0 L7,0 L7,30 L-7,30Z"), skin, 4, 4, 0);
                ink.Shape(Path("M-14,6 C-20,-8 -10,-15 0,-15 C11,-15 19,-8 14,6 C8,13 -8,13 -14,6Z"), main, 4, 5);
                ink.Stroke(Path("M-11,7 C-5,12 5,12 11,7"), sub, 4);
                break;
            case "robe" or "kimono":
                ink.Shape(Path("M-11,-8 C-5,-14 6,-14 11,-8 L15,30 L-15,30Z"), main, 4, 5);
                break;
            default:
                // The tunic's sleeve takes the second colour, like the torso below its shoulder
                // piece.
                ink.Shape(Path("M-10,-8 C-5,-13 6,-13 10,-8 L10,29 L-10,29Z"), kind == "tunic" ? sub : main, 4, 5);
                break;
        }
    }

    public void Hand(Ink ink)
    {
        // The hand comes before the cuffs, which cover its upper part. Armor, coat and tunic have
        // gloves; the other kinds show skin.
        ink.Shape(Oval(0, 21, 9.5f, 10), kind is "armor" ? Hex("c9d2e4") : kind is "coat" or "tunic" ? Hex("8a5636") : skin, 4, 4, 0);
        switch (kind)
        {
            case "armor":
                ink.Shape(Path("M-8,-5 L8,-5 L11,15 L-11,15Z"), sub, 4, 4);
                ink.Stroke(Path("M-8,12 L8,12"), trim, 3.5f);
                break;
            case "robe" or "kimono":
                // The wide sleeve's lower edge is at y 21 in the middle, which is the hand's
                // centre, so the lower half of the hand looks out.
                var path = Path("M-15,-3 L15,-3 C20,8 23,16 22,24 C8,20 -8,20 -22,24 C-23,16 -20,8 -15,-3Z");
                ink.Shape(path, main, 4, 5);
                ink.Inside(path, () => ink.Stroke(Path("M-26,22 C-8,16 8,16 26,22"), trim, 8));
                break;
            case "dress":
                ink.Shape(Path("M-7,-5 L7,-5 L7,10 L-7,10Z"), skin, 4, 4, 0);
                ink.Shape(Box(-10, 7, 20, 8, 4), sub, 3, 2);
                break;
            default:
                // A tunic leaves the forearm bare under a fixed brown cuff; other kinds here have
                // a sleeve in the main colour and a cuff in the trim colour.
                ink.Shape(Path("M-10,-5 L10,-5 L10,11 L-10,11Z"), kind == "tunic" ? skin : main, 4, 4, 0);
                ink.Shape(Box(-12, 6, 24, 10, 4), kind == "tunic" ? Hex("a3693f") : trim, 3, 3);
                break;
        }
    }

    public void Leg(Ink ink)
    {
        var (thigh, boot) = kind switch
        {
            "armor" => (Dark(main, .5f), sub), "dress" => (Hex("fffaf5"), sub), "kimono" => (Hex("fffaf5"), trim),
            "robe" => (Dark(main, .8f), sub), "coat" => (Dark(sub, .7f), Hex("7a4a32")), _ => (skin, Hex("a3693f")),
        };
        ink.Shape(Path("M-10,-8 L10,-8 L9,58 L-9,58Z"), thigh, 4, 4, 0);
        // The leg ends at y 58, so it reaches into the boot by 4 for low shoes and by 20 for tall
        // boots. A top below 58 would open a gap.
        float top = kind is "dress" or "kimono" or "robe" ? 54 : 38;
        ink.Shape(Path($"M-12,{top} L11,{top} L11,62 C22,64 27,72 24,80 L-12,80 C-14,74 -13,66 -12,{top}Z"), boot, 4, 5);
        // Only tall boots get a cuff: with a top of 38 it runs from y 34 to 44 and covers the
        // boot's upper edge.
        if (top < 50) ink.Shape(Box(-14, top - 4, 28, 10, 4), trim, 3.5f, 3);
    }

    public static void Cape(Ink ink, SKColor color)
    {
        ink.Shape(Path("M-22,-4 C-44,30 -62,76 -66,112 C-50,108 -44,122 -28,116 C-14,110 -6,124 10,118 C24,112 32,120 46,112 C44,72 34,30 22,-4Z"),
            color, 4.5f, 10);
        // The folds derive their colour from the cape and end above its hem.
        ink.Stroke(Path("M-14,14 C-26,50 -36,80 -38,100 M4,14 C4,50 4,80 2,104"), Dark(color), 4);
    }
}
