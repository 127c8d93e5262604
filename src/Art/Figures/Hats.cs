/*
 * Draws one hat over a finished head, chosen by a word in the hero's specification. Hero.Build
 * calls Draw from the "hat" part, which sits at the head's origin and is numbered 43, after the
 * faces at 41 and the front hair at 42. Each case paints from back to front at fixed coordinates,
 * so later calls cover earlier ones and their order matters. Nothing is kept between calls.
 */
using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>What heroes wear on their heads, in the space of a <see cref="Head"/> and in the colours of their clothes and hair.</summary>
public static class Hats
{
    /// <summary>
    /// A kind without a case draws nothing and raises no error, so a misspelt name shows only as a
    /// bare head.
    /// </summary>
    public static void Draw(Ink ink, string kind, SKColor main, SKColor sub, SKColor trim, SKColor hair)
    {
        switch (kind)
        {
            case "bunny":
                // Only one ear is described; Mirrored adds its partner. The pink must come second,
                // or the ear would cover it.
                ink.Mirrored(() =>
                {
                    ink.Shape(Path("M14,-170 C8,-220 14,-262 34,-264 C56,-262 54,-206 44,-158Z"), hair, 5, 7);
                    ink.Fill(Path("M24,-180 C20,-220 24,-246 34,-248 C44,-244 42,-204 36,-176Z"), Hex("ffb3b8"));
                }, 4, 0);
                break;
            case "beret":
                ink.Shape(Path("M-82,-134 C-104,-176 -40,-206 16,-200 C74,-196 104,-166 84,-132 C40,-152 -40,-152 -82,-134Z"), main, 5, 9);
                // The rim follows the cap's lower edge and hides it. Wire takes the line's width,
                // then the width with its outline: 8 and 15 leave 3.5 on each side.
                ink.Wire(Path("M-80,-136 C-40,-152 40,-152 82,-134"), trim, 8, 15);
                ink.Shape(Oval(10, -202, 9, 8), trim, 4, 3);
                break;
            case "band":
                ink.Shape(Path("M-86,-108 C-60,-138 60,-138 88,-108 L86,-92 C56,-120 -56,-120 -84,-90Z"), trim, 4.5f, 4);
                // Two closed figures in one path make the loose ends of the knot. They trail to
                // the left because heroes look to the right.
                ink.Shape(Path("M-84,-104 C-104,-112 -118,-104 -126,-88 C-110,-86 -98,-84 -86,-92Z M-86,-96 C-100,-90 -112,-76 -114,-60 " +
                    "C-98,-66 -88,-76 -82,-88Z"), trim, 4, 4);
                break;
            case "goggles":
                ink.Wire(Path("M-84,-112 C-50,-140 50,-140 86,-110"), Hex("8a5636"), 12, 20);
                foreach (float x in new[] { -24f, 32f })
                {
                    // The smaller glass leaves a ring of this colour, 9 wide at the sides and 8
                    // above and below.
                    ink.Shape(Oval(x, -132, 24, 21), trim, 4.5f, 5);
                    ink.Shape(Oval(x, -132, 15, 13), Hex("7fd8f2"), 3.5f, 4);
                }
                break;
            case "halo":
                ink.Wire(Oval(4, -208, 46, 13), Hex("ffe27a"), 9, 17);
                break;
            case "glasses":
                // The rings are only stroked, so the eyes stay visible through them.
                foreach (float x in new[] { -28f, 41f }) ink.Stroke(Oval(x, -52, 26, 25), Line, 5);
                // The lenses' inner edges are at -28 + 26 = -2 and 41 - 26 = 15, so a bridge from
                // -3 to 16 overlaps both. Move it along with them.
                ink.Stroke(Path("M-3,-54 C4,-60 10,-60 16,-54"), Line, 5);
                break;
            case "hood":
                // The outline returns along the inner edge, which leaves an opening for the face.
                // The trim below repeats that edge and must change with it.
                ink.Shape(Path("M-92,-30 C-122,-130 -66,-208 6,-206 C78,-206 122,-130 98,-34 C88,-40 84,-44 80,-56 C92,-120 54,-158 4,-158 " +
                    "C-48,-158 -88,-118 -74,-52 C-78,-42 -84,-36 -92,-30Z"), main, 5, 9);
                ink.Stroke(Path("M-74,-54 C-86,-118 -48,-156 4,-156 C54,-156 90,-118 79,-58"), trim, 6);
                break;
            case "witch":
                ink.Shape(Path("M-66,-136 C-58,-186 -34,-222 -70,-256 C-16,-250 34,-214 62,-138Z"), main, 5, 10);
                ink.Shape(Path("M-68,-146 C-30,-128 30,-128 64,-148 L62,-130 C30,-110 -32,-110 -70,-128Z"), trim, 4, 4);
                // The brim comes after cone and band to cover their lower ends.
                ink.Shape(Path("M-122,-120 C-84,-150 -70,-134 0,-130 C66,-132 86,-150 126,-124 C96,-98 52,-94 0,-94 C-52,-94 -96,-96 -122,-120Z"),
                    main, 5, 8);
                ink.Shape(Path("M14,-146 l6,12 l13,2 l-9,9 l2,13 l-12,-6 l-12,6 l2,-13 l-9,-9 l13,-2Z"), sub, 3.5f, 3);
                break;
            case "crown":
                ink.Shape(Path("M-36,-164 L-46,-206 L-22,-190 L0,-216 L24,-190 L48,-206 L40,-164 C16,-156 -12,-156 -36,-164Z"),
                    Hex("ffc93c"), 4.5f, 6);
                ink.Shape(Oval(2, -176, 8, 9), sub, 3.5f, 3);
                break;
            case "ribbon":
                ink.Shape(Path("M44,-158 C20,-190 -2,-184 4,-160 C8,-142 30,-142 44,-152 C58,-140 82,-136 86,-154 C90,-178 66,-186 44,-158Z"), trim,
                    4.5f, 5);
                // The knot hides the point at (44,-158) where both loops meet.
                ink.Shape(Oval(45, -156, 9, 10), Dark(trim, .4f), 3.5f, 3);
                break;
            case "cat":
                ink.Mirrored(() =>
                {
                    ink.Shape(Path("M22,-168 C34,-200 56,-220 74,-226 C84,-200 86,-168 78,-134Z"), hair, 5, 7);
                    ink.Fill(Path("M44,-168 C52,-188 60,-200 70,-206 C74,-188 74,-168 70,-150Z"), Hex("ffb3b8"));
                }, 4, 0);
                break;
            case "horns":
                ink.Mirrored(() => ink.Shape(Path("M34,-166 C58,-172 82,-184 84,-214 C104,-186 98,-152 60,-138Z"), Hex("efe2cf"), 4.5f, 7), 2, 0);
                break;
            case "flower":
                // Petals stand 15 from the flower's middle, turned by 0, 72, 144, 216 and 288
                // degrees. The yellow disc then covers their inner ends.
                for (int i = 0; i < 5; i++) ink.At(58, -130, () => ink.Shape(Oval(0, -15, 11, 13), trim, 4, 4), turn: i * 72);
                ink.Shape(Oval(58, -130, 9, 9), Hex("ffd75e"), 3, 3);
                break;
            case "wings":
                ink.Shape(Path("M-74,-124 C-50,-150 54,-150 80,-126 L78,-108 C50,-130 -50,-130 -74,-106Z"), Hex("ffc93c"), 4.5f, 4);
                // The wings differ slightly in shape, so each has its own path instead of a
                // mirrored one.
                ink.Shape(Path("M-66,-122 C-98,-140 -112,-170 -114,-198 C-96,-190 -88,-186 -80,-176 C-80,-188 -78,-194 -74,-200 " +
                    "C-58,-180 -50,-152 -54,-126Z"), Hex("f7fbff"), 4.5f, 6);
                ink.Shape(Path("M72,-122 C100,-140 114,-166 116,-192 C100,-186 92,-182 84,-172 C84,-184 82,-190 78,-196 C62,-176 56,-150 60,-126Z"),
                    Hex("f7fbff"), 4.5f, 6);
                break;
        }
    }
}
