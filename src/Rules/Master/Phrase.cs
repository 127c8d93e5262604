using System.Globalization;

namespace Game.Master;

/// <summary>
/// A message in the player's language: a text id, and the values for the text's placeholders. Strings among the values are text ids as well.
/// </summary>
public sealed record Phrase(string TextId, params object[] Arguments)
{
    /// <summary>Precedes the text in every language, like the bullet of a list.</summary>
    public string Prefix { get; init; } = "";

    public string Say(Func<string, string> localize) =>
        Prefix + string.Format(CultureInfo.InvariantCulture, localize(TextId), [.. Arguments.Select(a => a is string textId ? localize(textId) : a)]);
}
