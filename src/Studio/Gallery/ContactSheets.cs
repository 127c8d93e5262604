using Game.Samples;

namespace Game.Gallery;

/// <summary>Draws contact sheets of all that the game is seen by, for people to look at.</summary>
static class ContactSheets
{
    static readonly AppLanguageType[] Languages = [AppLanguageType.En, AppLanguageType.Ja, AppLanguageType.ZhHans, AppLanguageType.ZhHant];

    /// <summary>Writes the sheets whose name begins so into a folder.</summary>
    public static void Draw(string folder, string only = "")
    {
        Directory.CreateDirectory(folder);
        var wanted = Sheets().Where(sheet => sheet.Name.StartsWith(only, StringComparison.Ordinal));
        Parallel.ForEach(wanted, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, sheet =>
        {
            using var picture = sheet.Draw();
            using var file = picture.Encode(SKEncodedImageFormat.Png, 100);
            File.WriteAllBytes(Path.Combine(folder, sheet.Name + ".png"), file.Span);
        });
    }

    static IEnumerable<(string Name, Func<SKBitmap> Draw)> Sheets()
    {
        foreach (var sheet in ArtSheets.All) yield return sheet;
        foreach (var (name, build) in WidgetSheets.All) yield return (name, () => InEnglish(game => WidgetSheets.Picture(game, build)));
        foreach (var (name, draw) in BattleSheets.Films) yield return (name, () => InEnglish(draw));
        foreach (var (name, open) in ScreenSheets.All.Concat(ResultSheets.All).Concat(BattleSheets.Stills).Append(WidgetSheets.InAllLanguages))
            yield return (name, () => InAllLanguages(language => new SampleGame(language), open));
        foreach (var sheet in CitySheets.All) yield return (sheet.Name, () => InAllLanguages(sheet.Begin, sheet.Open));
    }

    static SKBitmap InEnglish(Func<HeadlessGame, SKBitmap> draw)
    {
        using var game = new SampleGame();
        return draw(game);
    }

    /// <summary>A screen in four languages side by side, and in a wide window.</summary>
    static SKBitmap InAllLanguages(Func<AppLanguageType, HeadlessGame> begin, Action<HeadlessGame> open)
    {
        const int Narrow = 540, Wide = 1200, Height = 960;
        var sheet = new SKBitmap(Narrow * Languages.Length + Wide, Height);
        using var canvas = new SKCanvas(sheet);
        foreach (var (place, language) in Languages.Index())
        {
            using var game = begin(language);
            open(game);
            game.Step(.5);
            Put(game, Narrow * place, Narrow);
            if (place == 0) Put(game, Narrow * Languages.Length, Wide);
        }
        return sheet;

        void Put(HeadlessGame game, int left, int width)
        {
            using var picture = game.Picture(width, Height);
            canvas.DrawBitmap(picture, left, 0, SKSamplingOptions.Default);
        }
    }
}
