using Msg;
using Tavix.Utility;

namespace Tavix.Language;

/// <summary>The language in which the player reads the game.</summary>
public sealed class LanguageManager : Singleton<LanguageManager>
{
    public event Action<AppLanguageType>? LanguageChanged;

    public AppLanguageType CurrentLanguage { get; private set; } = AppLanguageType.En;

    public void Switch(AppLanguageType language)
    {
        CurrentLanguage = language;
        LanguageChanged?.Invoke(language);
    }
}
