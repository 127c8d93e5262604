/*
 * Compares the concrete menu and dialog classes found by reflection with the screens that the
 * gallery's sheets put on view, so a class without a sheet fails the test by name.
 */
using Game.Gallery;

namespace Client.Tests;

public class GalleryTests
{
    public static IEnumerable<Type> MenusAndDialogs => new[] { typeof(PlayerManager), typeof(MenuUIBase) }.SelectMany(type => type.Assembly.GetTypes())
        .Where(type => !type.IsAbstract && (type.IsSubclassOf(typeof(MenuUIBase)) || type.IsSubclassOf(typeof(DialogBehaviour))));

    /// <summary>A screen without a sheet would be missing from the gallery, and the screen tests would not check it.</summary>
    [Fact]
    public void Every_menu_and_dialog_has_a_sheet()
    {
        var shown = ScreenSheet.All.SelectMany(sheet => ScreenTests.Look(sheet, AppLanguageType.En).Screens).SelectMany(WithBases);
        string unseen = string.Join(", ", MenusAndDialogs.Except(shown).Select(type => type.Name));
        Assert.True(unseen == "", $"No sheet shows {unseen}. Add one to the feature's class in src/Studio/Gallery, as docs/adding-a-screen.md explains.");
    }

    /// <summary>
    /// Yields the bases as well, because a concrete dialog shown only through a subclass would
    /// otherwise be reported as unseen.
    /// </summary>
    static IEnumerable<Type> WithBases(Type type) => type.BaseType is { } below ? WithBases(below).Append(type) : [];
}
