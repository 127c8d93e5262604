/*
 * Offers ready-made poses as shared, read-only values, which Stance.Of turns into joint angles for
 * a particular hero. Because a Stance can only be set while it is created, a variation has to be a
 * copy made with a "with" expression. Anything not named keeps its default, such as a stride of 2
 * degrees and no lean.
 */
using static Art.Temper;

namespace Art;

/// <summary>The stances of heroes at rest.</summary>
public static class Stances
{
    /// <summary>
    /// Weapon angles hold against the upright whatever the lean, because Of subtracts the other
    /// turns. For Prowling, torso 8, upper arm -34, forearm -46 and hand 114 add up to 42.
    /// Strumming and Jigging leave the free arm at default, since their Grip makes Of compute it
    /// from the body's measures; the default also keeps the shrug of that shoulder at 0.
    /// </summary>
    public static readonly Stance
        OnGuard = new(Proud, new(34, 104), 12, Arm.Offering, Stride: 5),
        Eager = new(Lively, new(30, 98), 19, Arm.Akimbo, Stride: 10, Lean: -4, Nod: -5) { Step = -12 },
        Prowling = new(Lively, new(34, 80), 42, new(40, 160), Stride: 16, Lean: 8, Nod: 6),
        Leaning = new(Proud, new(40, 122), 180, Arm.Offering, Stride: 9) { Step = -16 },
        Braced = new(Proud, new(14, 112), 3, new(14, -70), Stride: 10) { Step = -14 },
        Lowered = new(Gentle, new(20, 50), 158, new(28, -30), Stride: 5, Lean: -3, Nod: -7),
        Fencing = new(Proud, new(30, 52), 146, new(76, 140), Stride: -4, Lean: -5, Nod: 5) { Kick = 18 },
        Sentry = new(Proud, Arm.Holding, 4, Arm.Akimbo, Stride: 11),
        Haughty = new(Proud, new(44, 100), 9, Arm.Akimbo, Stride: -2, Lean: -5, Nod: -8),
        Levelled = new(Proud, new(26, 66), 30, Arm.Trailing, Stride: 10, Lean: 3, Nod: 3),
        Hurrying = new(Lively, Arm.Holding, 16, Arm.Waving, Stride: 4, Lean: 7, Nod: 3) { Kick = 34 },
        Drowsy = new(Gentle, new(42, 88), 17, Arm.Hanging, Lean: 4, Nod: 7),
        Modest = new(Gentle, Arm.Holding, 9, Arm.AtHeart, Stride: -2, Nod: 5),
        Strolling = new(Gentle, Arm.Holding, 20, Arm.Trailing, Lean: -3, Nod: -7) { Kick = 12 },
        Floating = new(Gentle, new(40, 96), 14, new(44, 70), Stride: -2, Nod: -6) { Lift = 14, Kick = 14 },
        Serving = new(Gentle, new(36, 108), 26, Arm.Offering, Stride: 0, Nod: 6),
        Fanning = new(Gentle, new(20, 70), 48, new(16, -62), Stride: -2, Nod: -3),
        Lecturing = new(Gentle, new(22, 76), 8, Arm.Waving, Lean: 4, Nod: 2),
        Reading = new(Gentle, new(20, 72), 10, new(22, -70), Lean: 5, Nod: 6),
        Roaming = new(Lively, new(30, 66), 14, Arm.Akimbo, Stride: 11, Nod: -5),
        Watching = new(Proud, new(22, 52), 22, Arm.Hanging, Stride: 5, Nod: 3),
        Joking = new(Lively, new(34, 86), 2, new(30, 112), Stride: 3, Lean: -5, Nod: -5) { Kick = 10 },
        Strumming = new(Gentle, new(22, 66), 72, default, Stride: -2, Lean: -3, Nod: -8) { Grip = new(0, Weapons.LuteStrings + 8) },
        Jigging = new(Lively, new(24, 78), 66, default, Stride: 6, Lean: -7, Nod: -2) { Kick = 22, Grip = new(0, Weapons.LuteStrings + 8) };
}
