/*
 * Shows gallery sheets in a running game and fails when a text or control has faults, with one
 * subclass for each language. Names feeds the theory, which finds a sheet by its name and asks
 * Look for its Sight. Look keeps results in the static Sights, which the subclasses share, so
 * asking again about a sheet needs no second game. The guide pages bypass that cache and are
 * opened one after another in a SampleGame.
 */
using System.Collections.Concurrent;
using Game.Gallery;
using Game.Samples;

namespace Client.Tests;

/// <summary>Every sheet of the gallery can be read and used. SHEETS=prefix checks only some.</summary>
public abstract class ScreenTests(AppLanguageType language)
{
    public sealed record Sight(string[] Faults, Type[] Screens);

    /// <summary>
    /// GetOrAdd may call its factory twice in a race, but it stores and returns one Lazy, so a
    /// sheet is still played once.
    /// </summary>
    static readonly ConcurrentDictionary<(string, AppLanguageType), Lazy<Sight>> Sights = [];

    public static TheoryData<string> Names =>
        [.. ScreenSheet.All.Select(sheet => sheet.Name).Where(name => name.StartsWith(Environment.GetEnvironmentVariable("SHEETS") ?? ""))];

    [Theory, MemberData(nameof(Names))]
    public void Every_text_of_a_screen_is_readable_and_every_control_within_reach(string name) =>
        Assert.Equal("", string.Join('\n', Look(ScreenSheet.All.Single(sheet => sheet.Name == name), language).Faults));

    [Fact]
    public void Every_page_of_the_guides_can_be_read()
    {
        using var game = new SampleGame(language);
        var pages = game.Run(() => SamplePlayer.Tables.Core.TutorialTrigger.Records.Values.Where(page => page.ImgKey != "").ToArray());
        // Assert.All goes on after a failing page and reports the failures together.
        Assert.All(pages, page =>
        {
            var dialog = game.OpenDialog<DialogImageTutorial>(box => box.Setup([page]));
            Assert.Equal("", game.Run(() => string.Join('\n', ScreenCheck.Faults(dialog.Node))));
            game.TapAndWait("ButtonOk");
        });
    }

    /// <summary>Plays a sheet once, however many tests ask about it.</summary>
    public static Sight Look(ScreenSheet sheet, AppLanguageType language) => Sights.GetOrAdd((sheet.Name, language), _ => new(() =>
    {
        // The game is disposed of when this block ends, so the Sight takes texts and types out of
        // it, not live components.
        using var game = sheet.Show(language);
        return new(sheet.Faults(game), [.. Shown.All<Component>(game.Host.Root).Select(part => part.GetType()).Distinct()]);
    })).Value;

    // The tests of one class run one after the other, so each language has a class.
    public sealed class English() : ScreenTests(AppLanguageType.En);
    public sealed class Japanese() : ScreenTests(AppLanguageType.Ja);
    public sealed class SimplifiedChinese() : ScreenTests(AppLanguageType.ZhHans);
    public sealed class TraditionalChinese() : ScreenTests(AppLanguageType.ZhHant);
}
