/*
 * Runs the tables of sheets and writes each picture as a PNG named after its sheet. Draw goes
 * through them by kind: art without a game, widgets in English, screens, results and cities in all
 * languages, and at last the battles. For the sheets that need a game, Begin assembles one with a
 * sample player, the sheet's own function brings it into the wanted state, and the picture is
 * taken from it. Games, fonts and bitmaps are disposed of as soon as their sheet or group is done.
 */
using Game.Battle;
using Msg;
using SkiaSharp;
using Tavix.Engine;
using Tavix.Language;
using Tavix.Scene;

namespace Game.Gallery;

/// <summary>Draws contact sheets of all that the game is seen by, for people to look at.</summary>
public static class Gallery
{
    static readonly AppLanguageType[] Languages = [AppLanguageType.En, AppLanguageType.Ja, AppLanguageType.ZhHans, AppLanguageType.ZhHant];

    /// <summary>Writes the sheets whose name begins so into a folder.</summary>
    public static void Draw(string folder, string only = "")
    {
        // Does nothing if the folder exists. Sheets in it with the same names are overwritten,
        // others stay.
        Directory.CreateDirectory(folder);
        // An empty prefix matches every name, so by default all sheets are drawn. The loop returns
        // only when all art sheets are written.
        Parallel.ForEach(ArtSheets.All.Where(s => s.Name.StartsWith(only)), sheet =>
        {
            using var picture = sheet.Draw();
            Save(picture, Path.Combine(folder, sheet.Name + ".png"));
        });
        // These sheets are drawn one after another and share one set of fonts, which must outlive
        // their games.
        using (var fonts = Start.LoadFonts())
            foreach (var (name, build) in WidgetSheets.All.Where(s => s.Name.StartsWith(only)))
            {
                using var game = Begin(fonts, AppLanguageType.En);
                WidgetSheets.Show(game, build);
                using var picture = game.Picture(Canvas.Width, Canvas.Height);
                Save(picture, Path.Combine(folder, name + ".png"));
            }
        foreach (var (name, open) in ScreenSheets.All.Concat(ResultSheets.All).Append(WidgetSheets.InAllLanguages).Where(s => s.Name.StartsWith(only)))
            DrawInAllLanguages(Path.Combine(folder, name + ".png"), open);
        // City sheets bring their own Begin, which takes the place of the one below.
        foreach (var sheet in CitySheets.All.Where(s => s.Name.StartsWith(only)))
            DrawInAllLanguages(Path.Combine(folder, sheet.Name + ".png"), sheet.Open, sheet.Begin);
        DrawBattles(folder, only);
    }

    static void DrawBattles(string folder, string only)
    {
        Parallel.ForEach(BattleSheets.Stills.Where(s => s.Name.StartsWith(only)),
            still => DrawInAllLanguages(Path.Combine(folder, still.Name + ".png"), still.Open));
        Parallel.ForEach(BattleSheets.Films.Where(s => s.Name.StartsWith(only)), film =>
        {
            // Films are drawn at the same time, so each loads its own fonts instead of sharing
            // them between threads.
            using var fonts = Start.LoadFonts();
            using var game = Begin(fonts, AppLanguageType.En);
            using var picture = film.Draw(game);
            Save(picture, Path.Combine(folder, film.Name + ".png"));
        });
    }

    /// <summary>A screen in four languages side by side, and in a wide window.</summary>
    /// <param name="begin">Makes another kind of game than the one without a server.</param>
    static void DrawInAllLanguages(string file, Action<HeadlessGame> open, Func<AppLanguageType, HeadlessGame>? begin = null)
    {
        // Four languages of 540 and the wide window of 1200 make 3360 pixels.
        using var sheet = new SKBitmap(540 * Languages.Length + 1200, 960);
        using var canvas = new SKCanvas(sheet);
        using var fonts = Start.LoadFonts();
        for (int i = 0; i < Languages.Length; i++)
        {
            using var game = begin?.Invoke(Languages[i]) ?? Begin(fonts, Languages[i]);
            open(game);
            // Lets what has just been opened play on for half a second; a still of a battle has
            // stopped time and does not change.
            game.Step(.5);
            using var picture = game.Picture();
            canvas.DrawBitmap(picture, 540 * i, 0, SKSamplingOptions.Default);
            // Only the first language, English, is also drawn wide, at the right end from 2160 on.
            if (i > 0) continue;
            using var wide = game.Picture(1200, 960);
            canvas.DrawBitmap(wide, 540 * Languages.Length, 0, SKSamplingOptions.Default);
        }
        Save(sheet, file);
    }

    /// <summary>A game with a player in the middle of it, without a server.</summary>
    public static HeadlessGame Begin(FontStack fonts, AppLanguageType language) => new(fonts, host =>
    {
        Start.Assemble(host);
        LanguageManager.Instance.Switch(language);
        host.Assets.Add(PackedContent.Download);
        // Enter takes the MasterManager from the locator without a check, so the game must be
        // assembled before.
        SamplePlayer.Enter(host);
        // Title and city are replaced by a mere backdrop, so that a way into them needs nothing
        // more. The battle and its loading transition are the real ones.
        host.Scenes.Add(nameof(Backdrop), scene => scene.Add<Backdrop>());
        host.Scenes.Add(SceneType.TitleScene.Name, scene => scene.Add<Backdrop>());
        host.Scenes.Add(SceneType.CityScene.Name, scene => scene.Add<Backdrop>());
        host.Scenes.Add(SceneType.CoreGame.Name, scene => scene.Add<CoreGameController>());
        host.Scenes.Add(SceneType.LoadingTransition.Name, scene => scene.Add<LoadingTransitionController>());
        host.Scenes.Active = host.Scenes.Load(nameof(Backdrop));
    });

    static void Save(SKBitmap picture, string file)
    {
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, data.Span);
    }
}
