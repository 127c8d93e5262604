using Tavix.Language;

namespace Game.Language;

/// <summary>The game's texts, as soon as its text table is there.</summary>
public sealed class TextMasterLocalizeService(TextTable texts) : ILocalizeService
{
    public string Localize(string textId) => texts.Find(textId, LanguageManager.Instance.CurrentLanguage);
}
