/*
 * Opens each screen of ScreenSheets.All in one running game per language and collects the labels
 * whose letters were laid out smaller than four fifths of the size in their style.
 */
using Game.Bots;
using Game.Gallery;
using Game.Samples;
using Msg;
using Tavix.Engine;
using Tavix.Scene;

namespace Framework.Tests;

public class WordsFitTests
{
    /// <summary>Letters may shrink by a fifth; what is longer needs more room or fewer words.</summary>
    const float Smallest = .8f;

    [Theory]
    [InlineData(AppLanguageType.En)]
    [InlineData(AppLanguageType.Ja)]
    [InlineData(AppLanguageType.ZhHans)]
    [InlineData(AppLanguageType.ZhHant)]
    public void All_words_fit_their_places_in_every_language(AppLanguageType language)
    {
        using var game = new SampleGame(language);
        var scene = game.WaitFor<SceneController>();
        var faults = new List<string>();
        foreach (var (name, open) in ScreenSheets.All)
        {
            open(game);
            game.Step(.5);
            // A label styled at 30 passes at 24 and fails at 23.
            var shrunk = Shown.All<Label>(game.Host.Root).Where(label => label.Text != "" && label.Layout.Size < Smallest * label.Style.Size);
            // AddRange runs the lazy query while the screen is still open; after the closing below
            // it would look at other labels.
            faults.AddRange(shrunk.Select(label => $"{name}: {label.Node}: {label.Text}"));
            game.Run(() =>
            {
                scene.GetDialogManager().CloseAllDialog();
                scene.MenuUIManager.CloseAllUi();
            });
            game.Step(.5);
        }
        Assert.Equal([], faults);
    }
}
