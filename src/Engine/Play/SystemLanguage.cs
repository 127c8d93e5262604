using static SDL.SDL3;

namespace Tavix.Engine;

public static unsafe class SystemLanguage
{
    /// <summary>What the player has chosen for his desktop: "ja", "zh-TW", or nothing if he has not.</summary>
    public static string Name
    {
        get
        {
            using var locales = SDL_GetPreferredLocales();
            if (locales is null || locales.Count == 0) return "";
            var first = locales[0];
            string? language = PtrToStringUTF8(first.language), country = PtrToStringUTF8(first.country);
            return country is null ? language ?? "" : $"{language}-{country}";
        }
    }
}
