/*
 * Keeps the player's options in PlayerStorage, with a default for each volume that has not been
 * stored. Setters go through Keep, which writes the value and then saves. They only store: callers
 * pass a new volume or language on to the sound or language manager themselves. A language that
 * was not chosen is derived from the desktop's list by GetSystemLanguage and ToAppLanguage.
 */
using Tavix.Storage;

namespace Game.Option;

/// <summary>The player's options. Each change is saved at once.</summary>
public static class OptionUtility
{
    public static bool OptionVolumeOnOff
    {
        get => PlayerStorage.GetBool("OPTION_VOLUME", true);
        set => Keep(() => PlayerStorage.SetBool("OPTION_VOLUME", value));
    }

    public static float OptionBgmVolume
    {
        get => PlayerStorage.GetFloat("OPTION_BGM_VOLUME", .5f);
        set => Keep(() => PlayerStorage.SetFloat("OPTION_BGM_VOLUME", value));
    }

    public static float OptionSeVolume
    {
        get => PlayerStorage.GetFloat("OPTION_SE_VOLUME", .5f);
        set => Keep(() => PlayerStorage.SetFloat("OPTION_SE_VOLUME", value));
    }

    public static float OptionVoiceVolume
    {
        get => PlayerStorage.GetFloat("OPTION_VOICE_VOLUME", 1);
        set => Keep(() => PlayerStorage.SetFloat("OPTION_VOICE_VOLUME", value));
    }

    /// <summary>The language of the game. Until the player chooses one, it is the desktop's.</summary>
    public static AppLanguageType OptionLanguage
    {
        get
        {
            var stored = (AppLanguageType)PlayerStorage.GetInt("DEBUG_LANGUAGE");
            // A number outside this range counts as no choice. A new language must therefore lie
            // between these two values, or its choice would be ignored when it is read back.
            return stored is >= AppLanguageType.En and <= AppLanguageType.ZhHant ? stored : GetSystemLanguage();
        }
        set => Keep(() => PlayerStorage.SetInt("DEBUG_LANGUAGE", (int)value));
    }

    /// <summary>Returns the first of the desktop's languages that the game supports.</summary>
    public static AppLanguageType GetSystemLanguage() =>
        GameHost.Current.SystemLanguages.Select(ToAppLanguage).FirstOrDefault(language => language != AppLanguageType.UnknownAppLanguage, AppLanguageType.En);

    /// <summary>
    /// The order of the cases matters: "zh-Hans-HK" has to meet the Hans case before the one that
    /// looks at the region, which would make it ZhHant. "zh-TW" becomes ZhHant by its region, while
    /// "zh" and "zh-CN" fall through to ZhHans. The comparison is exact, so "en_US" is unknown.
    /// </summary>
    static AppLanguageType ToAppLanguage(string name) => name.Split('-') switch
    {
        ["en", ..] => AppLanguageType.En,
        ["ja", ..] => AppLanguageType.Ja,
        ["zh", "Hans", ..] => AppLanguageType.ZhHans,
        ["zh", .., "Hant" or "TW" or "HK" or "MO"] or ["zh", "Hant", ..] => AppLanguageType.ZhHant,
        ["zh", ..] => AppLanguageType.ZhHans,
        _ => AppLanguageType.UnknownAppLanguage,
    };

    static void Keep(Action set)
    {
        set();
        PlayerStorage.Save();
    }
}
