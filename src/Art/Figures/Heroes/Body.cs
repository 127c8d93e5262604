using SkiaSharp;

namespace Art;

/// <summary>The proportions of a hero. Lengths are in units; widths and the head are scales of the drawings.</summary>
/// <param name="Arm">The length of the upper arm, and of the forearm.</param>
/// <param name="Limbs">How thick arms and legs are.</param>
public sealed record Body(float Leg, float Torso, float Arm, float Chest, float Waist, float Limbs, float Head)
{
    /// <summary>The height of the torso, and of the waist above the ground, for which clothes are drawn.</summary>
    const float DrawnTorso = 58, DrawnSkirt = 92;

    /// <summary>The distance from the hips up to the waist.</summary>
    public const float Belly = 6;

    public static readonly Body
        Small = new(Leg: 64, Torso: 50, Arm: 31, Chest: .95f, Waist: 1.02f, Limbs: .95f, Head: .74f),
        Slim = new(Leg: 86, Torso: 60, Arm: 32, Chest: 1, Waist: .95f, Limbs: 1, Head: .72f),
        Tall = new(Leg: 104, Torso: 65, Arm: 35, Chest: 1.04f, Waist: .92f, Limbs: 1, Head: .68f),
        Youth = new(Leg: 82, Torso: 61, Arm: 32, Chest: 1.14f, Waist: 1.14f, Limbs: 1.1f, Head: .7f),
        Lanky = new(Leg: 100, Torso: 70, Arm: 36, Chest: 1.3f, Waist: 1.14f, Limbs: 1.15f, Head: .66f),
        Stout = new(Leg: 64, Torso: 58, Arm: 30, Chest: 1.25f, Waist: 1.7f, Limbs: 1.15f, Head: .72f),
        Strong = new(Leg: 92, Torso: 76, Arm: 37, Chest: 1.7f, Waist: 1.35f, Limbs: 1.45f, Head: .66f),
        Burly = new(Leg: 72, Torso: 84, Arm: 37, Chest: 1.9f, Waist: 2.4f, Limbs: 1.65f, Head: .68f);

    /// <summary>The right shoulder, from the centre of the waist.</summary>
    public SKPoint Shoulder => new(24 * Chest, -.8f * Torso);

    /// <summary>The distance of each leg from the centre.</summary>
    public float Hip => 4 + 7.5f * Waist;

    public SKMatrix TorsoFit => Taper(Waist, Chest, -DrawnTorso, -Torso);
    public SKMatrix SkirtFit => Taper(Waist, 1 + (Waist - 1) * .5f, DrawnSkirt, Leg + Belly);
    /// <summary>The transformation for things that hang from the shoulders to the ground.</summary>
    public SKMatrix BackFit => Taper(Chest, 1 + (Chest - 1) * .4f, DrawnTorso + DrawnSkirt, Torso + Leg + Belly);

    /// <summary>Stretches a drawing to a length, with one width at y = 0 and another at its end.</summary>
    static SKMatrix Taper(float startWidth, float endWidth, float drawnLength, float length)
    {
        float narrowing = startWidth / endWidth;
        return new(startWidth, 0, 0, 0, length / drawnLength * narrowing, 0, 0, (narrowing - 1) / drawnLength, 1);
    }
}
