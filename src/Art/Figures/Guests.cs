namespace Art;

/// <param name="Name">The name by which chapters refer to it.</param>
public sealed record Guest(string Name, Figure Figure, IReadOnlyDictionary<string, Clip> Clips)
{
    /// <summary>The expressions that it has.</summary>
    public IEnumerable<string> Faces => Figure.Parts.Select(part => part.Face).OfType<string>().Distinct();
}

/// <summary>Figures that appear only in stories. They are neither heroes nor monsters, so no player can win or fight them.</summary>
public static class Guests
{
    public static readonly Guest[] All = [new("Fog", Fog.Figure, Fog.Clips)];

    public static Guest? Find(string name) => Array.Find(All, guest => guest.Name == name);
}
