namespace Art;

/// <summary>The features of a hero's face, which are the same for every expression.</summary>
/// <param name="Iris">The colour of the eyes.</param>
/// <param name="Mouth">The mouth at rest, see <see cref="Mouths"/>.</param>
public sealed record Face(Jaw Jaw, Eye Eye, string Iris, Brow Brow, Action<Brush> Mouth)
{
    public string Skin { get; init; } = "ffe0cc";
    public Action<Brush> Nose { get; init; } = Features.SmallNose;
    /// <summary>The ears; null if the hair hides them.</summary>
    public Action<Brush>? Ears { get; init; }
    /// <summary>Marks on the skin, below eyes and mouth.</summary>
    public Action<Brush>[] Marks { get; init; } = [];
    /// <summary>Things above eyes and mouth, such as glasses.</summary>
    public Action<Brush>[] Over { get; init; } = [];
    /// <summary>The teeth in the open mouth.</summary>
    public Action<Brush> Teeth { get; init; } = Mouths.EvenTeeth;
    /// <summary>How wide the mouth opens, as a scale.</summary>
    public float Voice { get; init; } = 1;
    /// <summary>From 0 to 1.</summary>
    public float Blush { get; init; } = .5f;
}

/// <param name="Outline">The outline from the left temple to the right one.</param>
/// <param name="Chin">How far the chin reaches below the neck joint.</param>
public sealed record Jaw(string Outline, float Chin)
{
    public static readonly Jaw
        Round = new("C-80,-36 -64,3 4,5 C68,3 82,-36 75,-80", 5),
        Plump = new("C-73,-62 -84,-48 -81,-27 C-76,1 -34,9 4,9 C44,9 79,1 84,-27 C87,-48 76,-62 75,-80", 9),
        Oval = new("C-75,-44 -60,-12 -20,4 C-5,10 16,10 30,3 C60,-12 75,-42 75,-80", 8),
        Pointed = new("C-73,-52 -66,-28 -44,-11 C-26,2 -4,12 8,14 C20,12 40,-1 53,-14 C69,-30 75,-52 75,-80", 13),
        Boyish = new("C-73,-60 -71,-38 -63,-22 C-48,-3 -16,12 7,13 C30,11 56,-4 67,-24 C73,-40 75,-60 75,-80", 13),
        Long = new("C-72,-56 -68,-30 -58,-12 C-46,4 -24,22 -8,26 L20,26 C38,18 56,-2 63,-16 C71,-36 75,-58 75,-80", 26),
        Square = new("L-70,-16 C-68,-4 -42,18 -24,22 L34,22 C50,16 70,-2 72,-16 L75,-80", 22),
        Heavy = new("C-76,-60 -84,-30 -78,-10 C-70,16 -30,24 4,24 C40,24 74,16 81,-10 C86,-30 78,-60 75,-80", 24);
}

/// <param name="Thickness">The thickness at the inner end.</param>
/// <param name="Slope">How much higher the outer end is than the inner one: stern above 0, worried below.</param>
/// <param name="Cocked">How much higher the right brow is.</param>
public sealed record Brow(float Length, float Thickness, float Arch, float Slope, float Cocked = 0)
{
    public static readonly Brow
        Soft = new(30, 4.5f, 6, -1),
        Arched = new(36, 4, 10, 5),
        Level = new(34, 6, 2, 4),
        Worried = new(30, 5, -2, -10),
        Fierce = new(38, 8, 2, 13),
        Dots = new(11, 11, 2, 0),
        Bold = new(36, 9, 5, 2),
        Heavy = new(44, 14, 0, 3),
        Bushy = new(42, 17, 7, -8),
        Quizzical = new(34, 6.5f, 7, 3, Cocked: 11);
}
