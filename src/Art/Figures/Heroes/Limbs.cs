/*
 * Draws the parts of a limb in the hero's measures and clothes: the body sets how far each part
 * reaches, and the outfit chooses the sleeves, the cut and the colours. Each method starts at its
 * own joint, so the caller must move the brush there first. Tube makes the core of arms and legs,
 * and cuffs, plates and boots are laid over it afterwards. The hands are drawn straight with Ink
 * and fixed line widths.
 */
using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>Arms, hands, legs and feet. Each hangs down from its joint at (0, 0), and is drawn for limbs with the scale 1.</summary>
public static class Limbs
{
    /// <summary>The height of the ankle above the ground.</summary>
    public const float Ankle = 13;

    /// <summary>
    /// Half the width of the arm at the elbow. The upper arm ends with it and the forearm starts
    /// with it, so that the two meet without a step.
    /// </summary>
    const float Elbow = 7;

    public static void UpperArm(Brush brush)
    {
        var (sleeves, length) = (brush.Hero.Outfit.Sleeves, brush.Hero.Body.Arm);
        var cloth = sleeves switch
        {
            Sleeves.Bare or Sleeves.Puffed => brush.Skin,
            Sleeves.Rolled => brush.Sub,
            _ => brush.Main,
        };
        // The arcs round off the shoulder and the elbow. With Limbs at .8 the shoulder's arc has
        // the radii 8 and 6.4, and Tube then narrows the 8 to 6.4 as well.
        Tube(brush, $"M-8,0 {Joint(brush, 8, 0)} L{Elbow},{length} {Joint(brush, -Elbow, length)}Z", cloth, from: -20);
        switch (sleeves)
        {
            case Sleeves.Bare: brush.Patch("M-8,12 L8,12 L8,17 L-8,17Z", Things.Gold); break;
            case Sleeves.Puffed:
                brush.Shape("M-10,12 C-20,0 -11,-12 0,-12 C11,-12 20,0 10,12Z", brush.Main);
                brush.Band("M-9,13 Q0,16 9,13", brush.Sub, 3.6f);
                break;
            case Sleeves.Plated:
                brush.Shape("M-12,4 L12,4 L12,15 Q0,20 -12,15Z", brush.Sub);
                brush.Shape("M-15,6 C-18,-18 18,-18 15,6 Q0,13 -15,6Z", brush.Sub, () => brush.Band("M-16,5 Q0,12 16,5", brush.Trim, 4.5f));
                break;
        }
    }

    public static void Forearm(Brush brush)
    {
        // The forearm is 6 shorter than the upper arm: an arm of 50 puts the wrist at 44.
        float wrist = brush.Hero.Body.Arm - 6;
        switch (brush.Hero.Outfit.Sleeves)
        {
            case Sleeves.Bell or Sleeves.Hanging:
                Tube(brush, Taper(14), brush.Main, from: 2);
                brush.Patch($"M-13,{wrist - 5} Q0,{wrist - 2} 13,{wrist - 5} L15,{wrist} Q0,{wrist + 4} -15,{wrist}Z", brush.Trim);
                break;
            case Sleeves.Plated:
                Tube(brush, Taper(7), brush.Main, from: 2);
                brush.Patch($"M-9,5 L0,1 L9,5 L8,{wrist} L-8,{wrist}Z", brush.Sub, () => brush.Stroke($"M-9,{wrist - 2} h18", brush.Trim, 4));
                break;
            case Sleeves.Fitted:
                Tube(brush, Taper(7), brush.Main, from: 2);
                brush.Patch(Box(-9, wrist - 7, 18, 8, 2), brush.Trim);
                break;
            case Sleeves.Rolled:
                Tube(brush, Taper(6), brush.Skin, from: 2);
                brush.Patch(Box(-9, -4, 18, 10, 4), brush.Sub);
                break;
            // Bare and Puffed arrive here, since both leave the forearm in the colour of the skin,
            // with only a band at the wrist.
            default:
                Tube(brush, Taper(5.5f), brush.Skin, from: 2);
                brush.Patch(Box(-7, wrist - 5, 14, 5, 2), brush.Trim);
                break;
        }

        // The parameter is half the width at the wrist. Against the 7 of the elbow, 14 flares, 7
        // stays straight and 5.5 narrows.
        string Taper(float end) => $"M{-Elbow},0 {Joint(brush, Elbow, 0)} L{end},{wrist} Q0,{wrist + 3} {-end},{wrist}Z";
    }

    /// <summary>Draws the long end of a wide sleeve, which always hangs down.</summary>
    public static void Drape(Brush brush) => brush.Shape("M-11,0 L11,0 Q16,24 13,42 Q0,50 -13,42 Q-16,24 -11,0Z", Dark(brush.Main, .2f), () =>
    {
        brush.Embroider(Light(brush.Main, 1.6f), .6f, (0, 28));
        brush.Band("M-15,40 Q0,48 15,40", brush.Trim, 5);
    });

    /// <summary>Draws four fingers around a vertical shaft through (0, 0), and the thumb above them.</summary>
    public static void Fist(Brush brush)
    {
        var color = HandColor(brush);
        brush.Ink.Shape(Path("M-9,-4 Q-8,-9 0,-9 L6,-9 Q11,-8 10,-4 Q12,-1 10,1 Q12,4 9,6 Q9,10 4,10 L-2,10 Q-11,8 -9,-4Z"), color, 2.6f, 2, 0);
        brush.Ink.Stroke(Path("M10,-3.5 L3,-3 M10,1 L2,1.2 M9,5.6 L2,5.4"), Mix(color, Line, .7f), 1.3f);
        brush.Ink.Shape(Path("M-8,-3 C-9,-12 0,-13 5,-10 C7,-7 3,-5 -1,-5 Q-2,-1 -5,0Z"), color, 1.5f, 1, 0);
    }

    public static void OpenHand(Brush brush)
    {
        var color = HandColor(brush);
        brush.Ink.Shape(Path("M5,-7 Q10,0 10,8 Q9,12 6,10 Q6,15 2,13 Q0,17 -3,13 Q-7,14 -6,3 Q-10,7 -13,4 Q-14,1 -5,-7Z"), color, 2.6f, 2, 0);
        brush.Ink.Stroke(Path("M6,10 L5,5 M2,13 L1.4,6 M-3,13 L-2.6,6"), Mix(color, Line, .7f), 1.2f);
    }

    public static void Leg(Brush brush)
    {
        var (cut, hose, shoes) = brush.Hero.Outfit.Legs;
        var color = hose is null ? brush.Skin : Hex(hose);
        // The leg is measured down to the ground, so the ankle is taken off. A leg of 76 has its
        // ankle at 63 and its knee at 37.8.
        float ankle = brush.Hero.Body.Leg - Ankle, knee = ankle * .6f;
        Tube(brush, $"M-10,0 C-10,-12 10,-12 10,0 Q9,{knee} 6.5,{ankle} L-6.5,{ankle} Q-9,{knee} -10,0Z", color, from: -20);
        // Shoes has no case, because the plain leg is enough for it. Baggy trousers take the
        // colour of the hose, and without hose they would have that of the skin.
        switch (cut)
        {
            case Legs.Baggy:
                brush.Shape($"M-11,-4 L11,-4 C15,{knee * .6f} 20,{ankle - 6} 7,{ankle - 6} L-7,{ankle - 6} C-20,{ankle - 6} -15,{knee * .6f} -11,-4Z", color,
                    () => brush.Stroke($"M-5,{knee} Q-6,{ankle - 14} -2,{ankle - 8} M7,{knee - 8} Q9,{ankle - 16} 4,{ankle - 8}", Dark(color), 1.6f));
                break;
            case Legs.Boots or Legs.Greaves:
                brush.Shape($"M-9,{knee} L9,{knee} L7.5,{ankle + 2} L-7.5,{ankle + 2}Z", Hex(shoes));
                if (cut == Legs.Boots) brush.Patch($"M-11,{knee - 3} L11,{knee - 3} L10,{knee + 7} Q0,{knee + 10} -10,{knee + 7}Z", Light(Hex(shoes), .7f));
                else brush.Patch($"M0,{knee - 10} L10,{knee - 2} L7,{knee + 7} L-7,{knee + 7} L-10,{knee - 2}Z", brush.Trim);
                break;
        }
    }

    /// <summary>Draws a foot with the toes to the right.</summary>
    public static void Foot(Brush brush)
    {
        var color = Hex(brush.Hero.Outfit.Legs.Shoes);
        // The sole lies at y 11 while the ground is at 13, which leaves 2 units for the outline.
        brush.Shape($"M-7.5,-3 Q0,0 7.5,-3 C12,2 19,3 18,{Ankle - 2} L-8,{Ankle - 2} Q-10,4 -7.5,-3Z", color,
            () => brush.Stroke($"M-10,{Ankle - 2} h30", Dark(color, 1.8f), 5));
    }

    /// <summary>Returns an arc to a point, which becomes a half circle when the limb is scaled to its thickness.</summary>
    static string Joint(Brush brush, float x, float y) => $"A{Math.Abs(x)},{Math.Abs(x) * brush.Hero.Body.Limbs} 0 0 1 {x},{y}";

    static SKColor HandColor(Brush brush) => brush.Hero.Outfit.Gloves is { } gloves ? Hex(gloves) : brush.Skin;

    /// <summary>
    /// Draws a part of a limb. It is shaded only along its length and has no outline near the joint, so that two parts connect without a seam.
    /// </summary>
    static void Tube(Brush brush, string outline, SKColor color, float from)
    {
        // Only the width is scaled, because the lengths in the outline are already those of the
        // hero.
        var (ink, path) = (brush.Ink, Map(Path(outline), SKMatrix.CreateScale(brush.Hero.Body.Limbs, 1)));
        // The stroke has twice the width of the line, since the fill then covers its inner half.
        // The clip begins at the given height: -20 shows the whole rounded end, while 2 leaves the
        // top of a forearm open towards the elbow.
        ink.Inside(Box(-50, from, 100, 200, 0), () => ink.Stroke(path, Line, 2 * Hero.BodyLine));
        ink.Fill(path, color);
        ink.Inside(Box(-50, from, 100, 200, 0), () => ink.Edge(path, -4, 0, Dark(color, .75f)));
    }
}
