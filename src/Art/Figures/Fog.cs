/*
 * Defines the Fog figure as a tree of jointed parts, and the clips that move it. Figure ties each
 * part to a drawing method, and Clips holds poses that address the parts by the same names, so a
 * renamed part must be renamed in Posed too. The body carries the curl, face, cup and arms, while
 * the mist is a root of its own and stays at the ground. Soft edges come from drawing into a layer
 * and then calling Fade before the layer is restored.
 */
using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>
/// The fog, the last guest of the story: a shy cloud, nearly twice as high as a hero, that fades into mist at the ground. With each expression it also
/// moves differently: it trembles while it is sad, and holds its cup while it is happy.
/// </summary>
static class Fog
{
    /// <summary>
    /// These names link three things: the parts that belong to an expression, the Face of a pose,
    /// and the keys of the clips.
    /// </summary>
    const string Sad = "sad", Shock = "shock", Happy = "happy";

    static readonly SKColor Mist = Hex("dfe8fb"), Iris = Hex("8fb8ff");

    /// <summary>
    /// Thirteen ovals merged into one outline, in coordinates with the ground at y = 0. It rises to
    /// -574 and reaches 304 units to the right; Baking refuses a part that goes more than 320 from
    /// its joint, so there is little room to widen it.
    /// </summary>
    static readonly SKPath Body = Puffs((0, -190, 200, 150), (-132, -222, 112, 96), (134, -218, 114, 98), (-196, -112, 104, 92), (198, -108, 106, 94),
        (0, -110, 240, 110), (0, -410, 162, 120), (-120, -376, 74, 68), (122, -380, 76, 70), (-112, -452, 72, 64), (112, -456, 76, 68), (-46, -508, 74, 60),
        (52, -512, 78, 62));

    /// <summary>
    /// Positions are relative to the parent's joint: the face is at -290 - 154 = -444 above the
    /// ground. The body's drawing is shifted down by 290 to undo its joint's height. The curl has a
    /// lower order than the body, which hides its root.
    /// </summary>
    public static readonly Figure Figure = new Figure()
        .Add("mist", null, 0, -60, 1, Veil)
        .Add("body", null, 0, -290, 2, ink => ink.At(0, 290, () => DrawBody(ink)))
        .Add("curl", "body", 6, -270, 1, Curl)
        .Add("face", "body", 0, -154, 3, Blush)
        .Add("face-sad", "face", 0, 0, 4, DrawSad, face: Sad)
        .Add("face-shock", "face", 0, 0, 4, DrawShock, face: Shock)
        .Add("face-happy", "face", 0, -12, 4, DrawHappy, face: Happy)
        .Add("cup", "body", 0, -46, 5, ink => ink.At(0, 0, () => Cup(ink), .86f), face: Happy)
        .Add("armNear", "body", -108, -22, 6, Arm)
        .Add("armFar", "body", 108, -22, 6, ink => ink.At(0, 0, () => Arm(ink), flip: true));

    /// <summary>The animations: one for each expression, and the names that every figure in a story needs.</summary>
    public static readonly IReadOnlyDictionary<string, Clip> Clips = new Dictionary<string, Clip>
    {
        ["idle"] = Trembling(), ["talk"] = Trembling(), [Sad] = Trembling(),
        [Shock] = Loop(1.6f, Startled(0), Startled(5)),
        [Happy] = Loop(2.8f, Holding(-2.5f), Holding(2.5f)),
    };

    /// <param name="arms">The angle of both arms in degrees: 0 hangs down, and -90 points to the other one.</param>
    static Pose Posed(string face, float arms, float sway, float rise) => new()
    {
        Face = face,
        ["body"] = new(sway, 0, rise), ["mist"] = new(0, -sway * 4), ["curl"] = new(-sway * 5), ["face"] = new(0, sway, -rise * .4f),
        ["armNear"] = new(arms), ["armFar"] = new(-arms),
    };

    /// <summary>
    /// Negative offsets lift the body, here by 8 to 13 units. Posed moves the face back by 0.4 of
    /// that, so it lags behind: at 8 up, the face goes 3.2 down within the body.
    /// </summary>
    static Pose Startled(float rise) => Posed(Shock, -158, 0, -8 - rise);

    /// <summary>
    /// Both ends of the happy clip, -2.5 and 2.5, give the same 2.5 units down, so only the sway
    /// changes between them.
    /// </summary>
    static Pose Holding(float sway) => Posed(Happy, -88, sway, MathF.Abs(sway));

    /// <summary>
    /// The last key repeats the first, so that the loop has no jump.
    /// </summary>
    static Clip Loop(float seconds, Pose from, Pose to) => new(seconds, Loops: true, (0, from), (.5f, to), (1, from));

    /// <summary>Returns a clip in which it shivers twice and breathes in between.</summary>
    static Clip Trembling()
    {
        // One step lasts 2.4 / 30 = 0.08 seconds. Step 30 has the same pose as step 0, which
        // closes the loop.
        const int Steps = 30;
        return new(2.4f, Loops: true, [.. Enumerable.Range(0, Steps + 1).Select(step =>
        {
            // The breath runs from 0 to 1 at step 15 and back. The shiver flips between 1 and -1
            // on steps 1 to 9 and 16 to 24, and is 0 on the others. The first bout starts with 1
            // and the second with -1, because the sign follows whether the step is odd.
            float breath = (1 - MathF.Cos(step * MathF.Tau / Steps)) / 2, shiver = step % 15 is > 0 and < 10 ? step % 2 * 2 - 1 : 0;
            var pose = Posed(Sad, -100 - shiver * 2, shiver * .35f, 4 * breath);
            // Posed leaves the sideways offset of the body at 0, so the shake is added here. The
            // parts joined to the body shake with it, but the mist does not.
            pose["body"] = pose["body"] with { Dx = shiver * 2.4f };
            return (step / (float)Steps, pose);
        })]);
    }

    /// <summary>
    /// Needs at least one puff, since the merge starts from the first.
    /// </summary>
    static SKPath Puffs(params (float X, float Y, float Rx, float Ry)[] puffs) =>
        puffs.Select(puff => Oval(puff.X, puff.Y, puff.Rx, puff.Ry)).Aggregate((all, puff) => all.Op(puff, SKPathOp.Union));

    static void DrawBody(Ink ink)
    {
        // The layer keeps the fade to this drawing; without it, whatever was painted before would
        // dissolve as well.
        ink.Canvas.SaveLayer();
        ink.Shape(Body, Mist, 5, 20, 4);
        ink.Inside(Body, () =>
        {
            ink.Glow(-20, -420, 190, SKColors.White.WithAlpha(210), add: false);
            foreach (var (x, y, scale, flip) in
                new[] { (-176f, -250f, 1f, false), (178f, -244f, 1f, true), (-214f, -126f, .9f, true), (212f, -130f, .9f, false) })
                ink.At(x, y, () => ink.Stroke(Path("M-34,12 C-40,-22 6,-34 18,-8 C24,12 -4,22 -10,6"), Dark(Mist, .9f), 5.5f), scale, flip: flip);
        });
        Fade(ink, from: -170, to: -20);
        ink.Canvas.Restore();
    }

    /// <summary>Lets the current layer dissolve between two heights.</summary>
    static void Fade(Ink ink, float from, float to)
    {
        // Only the alpha of these colours counts: DstIn multiplies the layer by it. The drawing
        // stays whole on the far side of from, is half gone midway and vanishes beyond to. Passing
        // from greater than to makes it vanish upwards, as the arm does at its shoulder.
        using var shader = SKShader.CreateLinearGradient(new(0, from), new(0, to), [SKColors.Black, SKColors.Transparent], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { BlendMode = SKBlendMode.DstIn, Shader = shader };
        ink.Canvas.DrawPaint(paint);
    }

    static void Veil(Ink ink)
    {
        foreach (var (x, y, radius) in new[] { (-190f, 10f, 110f), (-70f, 24f, 120f), (70f, 20f, 120f), (190f, 12f, 110f) })
            ink.Glow(x, y, radius, Light(Mist).WithAlpha(150), add: false);
    }

    static void Curl(Ink ink) => ink.Shape(Path("M-34,20 C-40,-18 -14,-48 20,-46 C46,-42 48,-10 26,-8 C12,-8 10,-24 20,-26 C4,-30 0,-4 18,18Z"), Mist, 5, 6, 3);

    static void Blush(Ink ink)
    {
        // The cheeks lie one order below the expressions and are shared by them all.
        foreach (float x in new[] { -106f, 106f }) ink.Glow(x, 26, 34, Hex("ff8fae").WithAlpha(190), add: false);
    }

    static void DrawSad(Ink ink)
    {
        BothEyes(ink, () =>
        {
            Eye(ink, 21, 27, look: 4);
            // As x points outwards, the inner end of the brow at y = -58 is the higher one, which
            // gives the worried look.
            ink.Stroke(Path("M-26,-58 Q-2,-50 20,-36"), Line, 6.5f);
            ink.At(24, 30, () => ink.Shape(Motifs.Drop, Brush.Ice, 3, 3, 2), 1.35f);
        });
        ink.Stroke(Path("M-17,40 Q-9,30 0,37 Q9,30 17,40"), Line, 6);
    }

    static void DrawShock(Ink ink)
    {
        BothEyes(ink, () =>
        {
            Eye(ink, 25, 33, look: -3);
            ink.Stroke(Path("M-18,-56 Q2,-68 22,-60"), Line, 6.5f);
        });
        Mouth(ink, Oval(0, 44, 13, 17));
    }

    static void DrawHappy(Ink ink)
    {
        BothEyes(ink, () => ink.Stroke(Path("M-25,8 Q0,-26 25,8"), Line, 8));
        Mouth(ink, Path("M-27,22 Q0,30 27,22 C25,62 -25,62 -27,22Z"));
    }

    /// <summary>Draws at the centre of each eye, with x pointing outwards.</summary>
    static void BothEyes(Ink ink, Action draw)
    {
        // The drawing is written for the right eye and mirrored for the left, so it runs twice.
        foreach (int side in new[] { -1, 1 }) ink.At(side * 62, 0, draw, flip: side < 0);
    }

    /// <summary>
    /// Width and height are radii. The look moves only the white highlights, down when positive;
    /// the dark oval and the iris stay in place.
    /// </summary>
    static void Eye(Ink ink, float width, float height, float look)
    {
        ink.Fill(Oval(0, 0, width, height), Line);
        ink.Inside(Oval(0, 0, width - 3, height - 3), () => ink.Glow(0, height * .7f, height, Iris, add: false));
        ink.Fill(Oval(-width * .3f, -height * .34f + look, width * .36f, height * .32f), SKColors.White);
        ink.Fill(Oval(width * .34f, height * .3f + look, width * .17f, width * .17f), SKColors.White);
    }

    static void Mouth(Ink ink, SKPath path)
    {
        ink.Stroke(path, Line, 7);
        ink.Fill(path, Hex("8c2440"));
        // The tongue is centred on the lower bound and clipped by the mouth. For the shocked mouth
        // that is 44 + 17 = 61, so only its upper half, from 51 down, shows.
        ink.Inside(path, () => ink.Fill(Oval(0, path.Bounds.Bottom, 16, 10), Hex("ff8f98")));
    }

    /// <summary>Draws the left arm, which hangs from its shoulder and has no outline there.</summary>
    static void Arm(Ink ink)
    {
        ink.Canvas.SaveLayer();
        ink.Shape(Path("M-24,0 C-26,-30 24,-30 24,0 C24,22 36,44 34,66 C30,96 -24,98 -30,68 C-34,46 -22,22 -24,0Z"), Light(Mist, .3f), 5, 9, 3);
        Fade(ink, from: 34, to: -6);
        ink.Canvas.Restore();
    }

    /// <summary>Draws the cup that was kept for it: a large one, with a little cloud and its name.</summary>
    static void Cup(Ink ink)
    {
        ink.Stroke(Path("M-58,-46 q-13,-13 0,-26 q12,-13 0,-26 M60,-50 q-13,-13 0,-26 q12,-13 0,-26"), SKColors.White, 7);
        // Drawn before the cup, which then covers the inner part of the handle.
        ink.Wire(Oval(50, 2, 17, 18), Hex("fffaf4"), 9, 19);
        ink.Shape(Path("M-48,-36 L48,-36 C48,16 30,40 0,40 C-30,40 -48,16 -48,-36Z"), Hex("fffaf4"), 5, 9);
        ink.Shape(Oval(0, -36, 48, 11), Hex("d88a4a"), 4, 3, 0);
        ink.At(0, -6, () => ink.Fill(
            Path("M-28,22 C-44,20 -44,-2 -28,-4 C-30,-24 -4,-32 6,-18 C18,-26 36,-14 30,2 C44,6 40,22 28,22 C14,28 -14,28 -28,22Z"), Hex("7fb4f0")), .42f);
        ink.Stroke(Path("M-20,18 q5,-7 8,0 q4,6 8,-1 q4,-6 8,1 q4,5 9,-1 l7,0"), Hex("5a6fb8"), 3.4f);
    }
}
