/*
 * Checks how the game's language is chosen and followed: the option falls back to the desktop's
 * languages, Linux variables become language tags, visible labels follow a switch, and glyphs
 * differ by language. The first and the label tests use a shared headless game whose text service
 * is a small stub; tests that need real fonts or a restart build games of their own. Work on the
 * game's state goes through game.Run, and the assertions then look at what the labels, options or
 * pictures have become.
 */
using Game.Option;
using Msg;
using Tavix;
using Tavix.Engine;
using Tavix.Language;

namespace Framework.Tests;

public sealed class LanguageTests : IDisposable
{
    sealed class Texts : ILocalizeService
    {
        /// <summary>
        /// The backslash and the n are two characters here, while the tests expect a real line
        /// break in the label, so the unescaping on the way there is covered too. Other ids come
        /// back unchanged.
        /// </summary>
        public string Localize(string textId) => textId == "greeting" ? $"Hello,\\n{LanguageManager.Instance.CurrentLanguage}" : textId;
    }

    readonly HeadlessGame game = new(new FontStack(), _ => ServiceLocator<ILocalizeService>.SetLocator(new Texts()));

    [Theory]
    [InlineData("ja-JP", AppLanguageType.Ja)]
    [InlineData("zh-CN", AppLanguageType.ZhHans)]
    [InlineData("zh", AppLanguageType.ZhHans)]
    [InlineData("zh-TW", AppLanguageType.ZhHant)]
    [InlineData("zh-Hant-HK", AppLanguageType.ZhHant)]
    [InlineData("zh-Hans-HK", AppLanguageType.ZhHans)]
    [InlineData("pt-BR", AppLanguageType.En)]
    [InlineData("pt-BR ja en", AppLanguageType.Ja)]
    [InlineData("en-GB ja", AppLanguageType.En)]
    [InlineData("", AppLanguageType.En)]
    public void The_game_speaks_as_the_desktop_does_until_the_player_chooses(string desktop, AppLanguageType language)
    {
        // An empty string splits into one empty entry, not into none, so the last case offers the
        // game a single blank language and expects En.
        game.Host.SystemLanguages = desktop.Split(' ');
        game.Run(() =>
        {
            // Nothing has been chosen yet, so the getter goes by the desktop's list in order:
            // "pt-BR ja en" gives Ja, because pt-BR matches no language of the game and ja comes
            // next.
            Assert.Equal(language, OptionUtility.OptionLanguage);
            OptionUtility.OptionLanguage = AppLanguageType.ZhHant;
            Assert.Equal(AppLanguageType.ZhHant, OptionUtility.OptionLanguage);
            OptionUtility.OptionLanguage = (AppLanguageType)99; // a settings file of another version
            Assert.Equal(language, OptionUtility.OptionLanguage);
        });
    }

    [Theory]
    [InlineData("LANG=zh_TW.UTF-8", "zh-TW")]
    [InlineData("LANG=en_US.UTF-8 LC_ALL=ja_JP.UTF-8", "ja-JP")]
    [InlineData("LANG=de_DE.UTF-8@euro LANGUAGE=de:ja", "de ja de-DE")]
    [InlineData("LANG=ja_JP.UTF-8 LC_ALL=C.UTF-8 LANGUAGE=ja", "")]
    public void Linux_names_its_languages_in_variables(string variables, string languages)
    {
        // The method group returns null for a variable that is not set. A value must hold neither
        // a space nor an equals sign, or this splitting would cut it.
        var values = variables.Split(' ').Select(variable => variable.Split('=')).ToDictionary(variable => variable[0], variable => variable[1]);
        // The entries of LANGUAGE come before the locale, which loses its encoding and modifier:
        // "de:ja" with de_DE.UTF-8@euro gives de, ja, de-DE. LC_ALL outranks LANG, and a C locale
        // yields nothing even if LANGUAGE is set.
        Assert.Equal(languages, string.Join(' ', SystemLanguage.FromVariables(values.GetValueOrDefault)));
    }

    [Fact]
    public void The_next_start_speaks_the_chosen_language_from_its_first_text_on()
    {
        string folder = Directory.CreateTempSubdirectory("language").FullName;
        using var fonts = Game.Start.LoadFonts();
        // Both games get the same folder, and the first has quit and been disposed before the next
        // is built, so the choice has to survive a restart.
        using (var first = new HeadlessGame(fonts, _ => OptionUtility.OptionLanguage = AppLanguageType.ZhHant, folder)) first.Host.Quit();
        using (var next = new HeadlessGame(fonts, Game.Start.Assemble, folder))
            Assert.Equal("確定", next.Run(() => StringLocalization.Localize("Common_btn_ok")));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_text_follows_the_language_while_it_can_be_seen()
    {
        var label = game.Host.Root.Add("Text").Add<Label>();
        game.Run(() => label.Node.Add<LocalizationResponder>().SetTextId("greeting"));
        Assert.Equal("Hello,\nEn", label.Text);

        // A label that is switched off keeps its old text through a change of language and catches
        // up when it is activated again.
        label.Node.Active = false;
        game.Run(() => LanguageManager.Instance.Switch(AppLanguageType.Ja));
        Assert.Equal("Hello,\nEn", label.Text);
        game.Run(() => label.Node.Active = true);
        Assert.Equal("Hello,\nJa", label.Text);
        game.Run(() => LanguageManager.Instance.Switch(AppLanguageType.En));
        Assert.Equal("Hello,\nEn", label.Text);
    }

    [Fact]
    public void Each_language_has_its_own_ideographs_but_the_same_letters()
    {
        using var fonts = Game.Start.LoadFonts();
        // The local hides the field, so the pictures are drawn with the fonts loaded here. It is
        // declared after the fonts and therefore disposed before them.
        using var game = new HeadlessGame(fonts, _ => { });
        var label = game.Host.Root.Add("Text").FromTop(0, 0, 1000, 1000).Add<Label>();
        label.Style = new(800, SkiaSharp.SKColors.White);
        // Counts how many different pictures the text gives over the languages, by comparing
        // hashes of the pixels. The lowest enum value is skipped. One means that the languages
        // share the glyphs.
        int Shapes(string text)
        {
            label.Text = text;
            return Enum.GetValues<AppLanguageType>().Skip(1).Select(language =>
            {
                game.Run(() => LanguageManager.Instance.Switch(language));
                using var picture = game.Picture();
                return Convert.ToHexString(System.Security.Cryptography.SHA256.HashData(picture.GetPixelSpan()));
            }).Distinct().Count();
        }

        Assert.Equal((1, 3), (Shapes("R2"), Shapes("骨")));
    }

    public void Dispose() => game.Dispose();
}
