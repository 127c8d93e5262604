using Game.Gallery;

namespace Client.Tests;

/// <summary>Every sheet of the gallery can be read and used. SHEETS=prefix checks only some.</summary>
public abstract class ScreenTests(AppLanguageType language)
{
    public static TheoryData<string> Names =>
        [.. ScreenSheet.All.Select(sheet => sheet.Name).Where(name => name.StartsWith(Environment.GetEnvironmentVariable("SHEETS") ?? ""))];

    [Theory, MemberData(nameof(Names))]
    public void Can_be_read_and_used(string name)
    {
        var sheet = ScreenSheet.All.Single(sheet => sheet.Name == name);
        using var game = sheet.Show(language);
        Assert.Equal("", string.Join('\n', sheet.Faults(game)));
    }

    // The tests of one class run one after the other, so each language has a class.
    public sealed class English() : ScreenTests(AppLanguageType.En);
    public sealed class Japanese() : ScreenTests(AppLanguageType.Ja);
    public sealed class SimplifiedChinese() : ScreenTests(AppLanguageType.ZhHans);
    public sealed class TraditionalChinese() : ScreenTests(AppLanguageType.ZhHant);
}
