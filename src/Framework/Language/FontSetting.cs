using Msg;
using Tavix.Engine;

namespace Tavix.Language;

/// <summary>
/// The typefaces of the game. Many Chinese characters are drawn differently in each of the three East Asian languages; letters are the same in all.
/// </summary>
public static class FontSetting
{
    static readonly string[] Files = ["MPlusRounded-800.ttf", "NotoSans-jp-rest-Bold.otf", "NotoSans-sc-Bold.otf", "NotoSans-tc-Bold.otf"];

    public static FontStack Load(string folder) => FontStack.Load(folder, Files);

    public static FontStack For(this FontStack fonts, AppLanguageType language) => language switch
    {
        AppLanguageType.ZhHans => fonts.Prefer(2, 3),
        AppLanguageType.ZhHant => fonts.Prefer(3, 2),
        _ => fonts,
    };
}
