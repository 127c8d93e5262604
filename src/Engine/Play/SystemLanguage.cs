using static SDL.SDL3;

namespace Tavix.Engine;

public static unsafe class SystemLanguage
{
    /// <summary>The languages of the player's desktop, the preferred one first, such as "ja" and "zh-TW".</summary>
    public static string[] Names => OperatingSystem.IsLinux() ? FromVariables(Environment.GetEnvironmentVariable) : FromDesktop();

    static string[] FromDesktop()
    {
        using var locales = SDL_GetPreferredLocales();
        string[] names = new string[locales?.Count ?? 0];
        for (int i = 0; i < names.Length; i++)
            names[i] = $"{PtrToStringUTF8(locales![i].language)}-{PtrToStringUTF8(locales[i].country)}".TrimEnd('-');
        return names;
    }

    /// <summary>
    /// Reads the languages on Linux. The first of three variables that has a value sets the language for messages. The list of languages is preferred to it,
    /// but is ignored if no language for messages is set.
    /// </summary>
    public static string[] FromVariables(Func<string, string?> read)
    {
        string main = new[] { "LC_ALL", "LC_MESSAGES", "LANG" }.Select(read).FirstOrDefault(value => !string.IsNullOrEmpty(value)) ?? "";
        string[] all = main is "" or "C" or "POSIX" || main.StartsWith("C.") ? [] : [.. (read("LANGUAGE") ?? "").Split(':'), main];
        return [.. all.Select(name => name.Split('.', '@')[0].Replace('_', '-')).Where(name => name != "")];
    }
}
