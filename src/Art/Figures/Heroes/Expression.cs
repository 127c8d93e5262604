namespace Art;

/// <summary>The changes that a feeling makes to any <see cref="Face"/>. Clips and stories refer to it by name.</summary>
/// <param name="Mouth">The mouth; null for the hero's own.</param>
/// <param name="Frown">From -1 for sadness to 1 for anger. It tilts brows and lids.</param>
public sealed record Expression(string Name, Action<Brush>? Mouth, Gaze Gaze = Gaze.Open, float Frown = 0, float BrowLift = 0)
{
    /// <summary>All expressions. The first is the face at rest.</summary>
    public static readonly Expression[] All =
    [
        new("calm", null),
        new("happy", Mouths.Laugh, Gaze.Shut, BrowLift: 3),
        new("angry", Mouths.Gritted, Frown: 1, BrowLift: -5),
        new("sad", Mouths.Downcast, Gaze.Tearful, Frown: -1),
        new("shock", Mouths.Gasp, Gaze.Wide, Frown: -.4f, BrowLift: 8),
        new("wink", Mouths.Laugh, Gaze.Winking, BrowLift: 2),
        new("shout", Mouths.Shout, Frown: .6f, BrowLift: -2),
    ];

    /// <summary>The face of an aiming archer. The arrow is visible only with this face.</summary>
    public static readonly Expression Aim = new("aim", Mouths.Firm, Gaze.Winking, Frown: .8f, BrowLift: -4);
}

/// <summary>The state of the eyes.</summary>
public enum Gaze { Open, Shut, Winking, Wide, Tearful }
