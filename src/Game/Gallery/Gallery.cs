using Tavix.Engine;

namespace Game.Gallery;

/// <summary>Draws contact sheets of all that the game is seen by, for people to look at.</summary>
public static class Gallery
{
    /// <summary>Writes the sheets whose name begins so into a folder.</summary>
    public static void Draw(string folder, string only = "")
    {
        Directory.CreateDirectory(folder);
        foreach (var (name, build) in WidgetSheets.All.Where(s => s.Name.StartsWith(only)))
        {
            using var fonts = Start.LoadFonts();
            using var game = new HeadlessGame(fonts, host => build(host.Scenes.Persistent));
            game.Step(.5);
            Save(game.Picture(Canvas.Width, Canvas.Height), Path.Combine(folder, name + ".png"));
        }
    }

    static void Save(SkiaSharp.SKBitmap picture, string file)
    {
        using (picture)
        using (var data = picture.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100)) File.WriteAllBytes(file, data.Span);
    }
}
