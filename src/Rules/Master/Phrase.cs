using System.Globalization;

namespace Game.Master;

/// <summary>Something to say in the player's language: a text, and what stands in its places. A text among those is an id as well.</summary>
public sealed record Phrase(string TextId, params object[] Arguments)
{
    /// <summary>Stands before the text in every language, as the dot of a list does.</summary>
    public string Prefix { get; init; } = "";

    public string Say(Func<string, string> localize) =>
        Prefix + string.Format(CultureInfo.InvariantCulture, localize(TextId), [.. Arguments.Select(a => a is string textId ? localize(textId) : a)]);
}
