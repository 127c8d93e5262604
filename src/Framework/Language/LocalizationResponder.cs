/*
 * Writes the localized text of an id into the label on the same node when the id is set, when the
 * component is enabled, and on language changes while it stays enabled.
 */
using Msg;
using Tavix.Engine;

namespace Tavix.Language;

/// <summary>Keeps the label beside it in the player's language.</summary>
public sealed class LocalizationResponder : Component
{
    string textId = "";

    LanguageManager Language => Host.GetOrCreate<LanguageManager>();

    public void SetTextId(string textId)
    {
        this.textId = textId;
        Refresh(Language.CurrentLanguage);
    }

    protected override void OnEnabled()
    {
        Language.LanguageChanged += Refresh;
        // Catches up with a language change that happened while it was unsubscribed.
        Refresh(Language.CurrentLanguage);
    }

    protected override void OnDisabled() => Language.LanguageChanged -= Refresh;

    void Refresh(AppLanguageType language)
    {
        if (textId != "" && Node.Get<Label>() is { } label) label.Text = StringLocalization.Localize(textId);
    }
}
