using Game.Samples;

namespace Game.Gallery;

/// <summary>Draws contact sheets of all screens, widgets and pictures.</summary>
static class ContactSheets
{
    const int Narrow = 540, Wide = 1200, Height = 960;

    /// <summary>Saves the sheets whose names begin with a prefix, and prints the faults that the screen check finds.</summary>
    /// <param name="only">A single language at full size, in place of all four and a wide window.</param>
    public static void Draw(string folder, string prefix, AppLanguageType? only)
    {
        Directory.CreateDirectory(folder);
        var wanted = Sheets(only).Where(sheet => sheet.Name.StartsWith(prefix, StringComparison.Ordinal));
        Parallel.ForEach(wanted, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, sheet =>
        {
            using var picture = sheet.Draw();
            using var file = picture.Encode(SKEncodedImageFormat.Png, 100);
            File.WriteAllBytes(Path.Combine(folder, sheet.Name + ".png"), file.Span);
        });
    }

    static IEnumerable<(string Name, Func<SKBitmap> Draw)> Sheets(AppLanguageType? only)
    {
        foreach (var sheet in ArtSheets.All) yield return sheet;
        foreach (var (name, build) in WidgetSheets.All) yield return (name, () => InEnglish(game => WidgetSheets.Picture(game, build)));
        foreach (var (name, draw) in BattleSheets.Films) yield return (name, () => InEnglish(draw));
        foreach (var sheet in ScreenSheet.All) yield return (sheet.Name, () => only is { } language ? Alone(sheet, language) : InAllLanguages(sheet));
    }

    static SKBitmap InEnglish(Func<HeadlessGame, SKBitmap> draw)
    {
        using var game = new SampleGame();
        return draw(game);
    }

    static SKBitmap Alone(ScreenSheet sheet, AppLanguageType language)
    {
        using var game = Show(sheet, language);
        return game.Picture(Canvas.Width, Canvas.Height);
    }

    /// <summary>Draws a screen in four languages side by side, and in a wide window.</summary>
    static SKBitmap InAllLanguages(ScreenSheet sheet)
    {
        var languages = ScreenSheet.Languages;
        var whole = new SKBitmap(Narrow * languages.Length + Wide, Height);
        using var canvas = new SKCanvas(whole);
        foreach (var (place, language) in languages.Index())
        {
            using var game = Show(sheet, language);
            Put(game, Narrow * place, Narrow);
            if (place == 0) Put(game, Narrow * languages.Length, Wide);
        }
        return whole;

        void Put(HeadlessGame game, int left, int width)
        {
            using var picture = game.Picture(width, Height);
            canvas.DrawBitmap(picture, left, 0, SKSamplingOptions.Default);
        }
    }

    static HeadlessGame Show(ScreenSheet sheet, AppLanguageType language)
    {
        var game = sheet.Show(language);
        foreach (string fault in sheet.Faults(game)) Console.WriteLine($"{sheet.Name} {language}: {fault}");
        return game;
    }
}
