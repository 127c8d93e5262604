using Tavix.Language;

namespace Game.Story;

/// <summary>Translates the names in a chapter into the player's language.</summary>
public static class StoryNames
{
    static CoreTables Tables => Player.Tables.Core;

    /// <summary>Returns the hero's id, or null if the name is not that of a hero.</summary>
    public static int? FindHero(string name) => Array.Find(Art.Roster.Heroes, hero => hero.Name == name)?.Id;

    /// <summary>
    /// Returns the addresses of a figure, which is a hero or appears only in stories. Returns null for the narrator and for voices without a figure.
    /// </summary>
    public static string[]? FindFigure(string name) =>
        FindHero(name) is { } hero ? AssetAddress.CharacterModel(hero) : Art.Guests.Find(name) != null ? [AssetAddress.StoryFigure(name)] : null;

    public static string Of(string name)
    {
        if (name == "") return "";
        if (StoryText.AreaOf(name) is { } area) return Localize(Tables.NormalArea[area].Name);
        return Localize(FindHero(name) is { } hero ? Tables.CharacterTable[hero].NameId : $"Speaker_{name}");
    }

    public static string Localized(this StoryText text) => text.In(LanguageManager.Instance.CurrentLanguage, Of);

    /// <summary>Returns a chapter's name for the trackers, which is its address without the folder.</summary>
    public static string OfChapter(string address) => address[(address.LastIndexOf('/') + 1)..];
}
