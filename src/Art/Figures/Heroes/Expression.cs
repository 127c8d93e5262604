namespace Art;

/// <summary>How a feeling changes any <see cref="Face"/>. Clips and stories ask for it by its name.</summary>
/// <param name="Mouth">Nothing for the hero's own.</param>
/// <param name="Frown">From -1 for grief to 1 for anger: it slants brows and lids.</param>
public sealed record Expression(string Name, Action<Brush>? Mouth, Gaze Gaze = Gaze.Open, float Frown = 0, float BrowLift = 0)
{
    /// <summary>The first is the face at rest.</summary>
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

    /// <summary>Only archers make this face, and only with it is their arrow seen.</summary>
    public static readonly Expression Aim = new("aim", Mouths.Firm, Gaze.Winking, Frown: .8f, BrowLift: -4);
}

/// <summary>What the eyes do.</summary>
public enum Gaze { Open, Shut, Winking, Wide, Tearful }
