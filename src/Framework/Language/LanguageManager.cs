/*
 * Holds the current language, switches the game's fonts to suit it, and then tells listeners.
 */
using Msg;
using Tavix.Engine;

namespace Tavix.Language;

/// <summary>The language of the game that the player has chosen.</summary>
public sealed class LanguageManager : Singleton<LanguageManager>
{
    FontStack? fonts;

    public event Action<AppLanguageType>? LanguageChanged;

    public AppLanguageType CurrentLanguage { get; private set; } = AppLanguageType.En;

    public void Switch(AppLanguageType language)
    {
        var game = GameHost.Current;
        // Keeps the first font stack, so that each switch starts from it and not from one already
        // reordered for another language.
        fonts ??= game.Fonts;
        game.Fonts = fonts.For(language);
        CurrentLanguage = language;
        LanguageChanged?.Invoke(language);
    }
}
