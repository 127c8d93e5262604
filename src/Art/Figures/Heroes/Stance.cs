using SkiaSharp;

namespace Art;

/// <summary>
/// The directions of upper arm and forearm in degrees: 0 is down, 90 away from the body, 180 up, and negative values are across the body.
/// </summary>
public readonly record struct Arm(float Upper, float Fore)
{
    public static readonly Arm
        Hanging = new(16, 8), Akimbo = new(48, -48), AtHeart = new(14, -112), Offering = new(24, 100), Waving = new(62, 152), Trailing = new(34, 48),
        Holding = new(32, 92), Raised = new(106, 126);

    /// <summary>How far the shoulder moves up and outwards, so that a raised hand does not touch the large head.</summary>
    public float Shrug => Math.Max(0, Upper - 80) * .2f;
}

/// <summary>The way in which a hero shows joy.</summary>
public enum Temper { Lively, Proud, Gentle }

/// <summary>
/// A hero's posture, independent of the proportions. The leading arm is the one on the
/// right, towards the enemy. It holds the weapon, so that no blow crosses the face.
/// </summary>
/// <param name="Weapon">The angle of the weapon in degrees, clockwise from upright, like <paramref name="Lean"/> and <paramref name="Nod"/>.</param>
/// <param name="Stride">How far each leg is spread, in degrees.</param>
public sealed record Stance(Temper Temper, Arm Lead, float Weapon, Arm Free, float Stride = 2, float Lean = 0, float Nod = 0)
{
    public string Face { get; init; } = "calm";
    /// <summary>How far the whole hero is moved to the right, and how far off the ground.</summary>
    public float Step { get; init; }
    public float Lift { get; init; }
    /// <summary>How far the rear leg swings out, in addition to the stride.</summary>
    public float Kick { get; init; }
    /// <summary>How far the wind blows hair and cape to the left, in degrees.</summary>
    public float Wind { get; init; }
    /// <summary>How far the chest is lowered by breathing out.</summary>
    public float Breath { get; init; }
    /// <summary>The place on the weapon that the free hand holds; null if it does not.</summary>
    public SKPoint? Grip { get; init; }
    public bool IsBowDrawn { get; init; }
    /// <summary>How far the arrow has flown.</summary>
    public float Arrow { get; init; }

    /// <summary>Returns the turns of the joints that <see cref="Hero.Build"/> creates.</summary>
    public Pose Of(HeroSpec hero)
    {
        var free = Grip is { } grip ? Reach(hero.Body, grip) : Free;
        float sunk = (hero.Body.Leg - Limbs.Ankle) * (1 - MathF.Cos(float.DegreesToRadians(Stride)));
        float pull = IsBowDrawn ? float.RadiansToDegrees(MathF.Atan2(Weapons.BowDraw + Weapons.BowTipX, -Weapons.BowTipY)) : 0;
        return new()
        {
            Face = Face,
            ["hips"] = new(0, Step, sunk - Lift),
            ["legNear"] = new(Stride + Kick), ["footNear"] = new(-Stride - Kick * 1.5f), ["legFar"] = new(-Stride), ["footFar"] = new(Stride),
            ["torso"] = new(Lean, 0, Breath), ["skirt"] = new(Lean * .2f + Wind * .15f), ["head"] = new(Nod - Lean * .6f, 0, Breath * .5f),
            ["armFar"] = new(-Lead.Upper, Lead.Shrug, -Lead.Shrug), ["forearmFar"] = new(Lead.Upper - Lead.Fore),
            ["handFar"] = new(Lead.Fore + Weapon - Lean),
            ["armNear"] = new(free.Upper, -Free.Shrug, -Free.Shrug), ["forearmNear"] = new(free.Fore - free.Upper),
            ["handNear"] = new(hero.Keepsake is null ? 0 : -free.Fore - Lean),
            ["drapeFar"] = new(Lead.Fore - Lean + Wind * .5f), ["drapeNear"] = new(-free.Fore - Lean + Wind * .5f),
            ["stringUp"] = new(pull), ["stringDown"] = new(180 - pull), ["arrow"] = new(0, Arrow),
            ["hairBack"] = new(Wind * .25f - Nod * .6f), ["tail0"] = new(Wind), ["tail1"] = new(Wind * .4f), ["back"] = new(Wind * .6f - Lean * .5f),
            ["charms"] = new(0, 0, -Breath * 4), ["aura"] = new(Wind * .8f),
        };
    }

    /// <summary>Returns the free arm with its hand on the weapon and its elbow below.</summary>
    Arm Reach(Body body, SKPoint grip)
    {
        var lead = Along(-Lead.Upper) + Along(-Lead.Fore);
        var way = new SKPoint(2 * body.Shoulder.X, 0) + lead + SKMatrix.CreateRotationDegrees(Weapon - Lean).MapPoint(grip);
        float direction = float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y));
        float bend = float.RadiansToDegrees(MathF.Acos(Math.Min(1, way.Length / (2 * body.Arm))));
        return new(direction + bend, direction - bend);

        SKPoint Along(float turn) => SKMatrix.CreateRotationDegrees(turn).MapPoint(0, body.Arm);
    }
}
