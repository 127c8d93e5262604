using Tavix.Language;

namespace Game.Language;

/// <summary>The game's texts, available once the table of texts is loaded.</summary>
public sealed class TextMasterLocalizeService(TextTable texts) : ILocalizeService
{
    public string Localize(string textId) => texts.Find(textId, LanguageManager.Instance.CurrentLanguage);
}
