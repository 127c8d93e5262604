using Game.Gallery;
using SkiaSharp;
using Tavix.Engine;

namespace Bench;

/// <summary>What each sheet of the gallery costs while nobody touches it, drawn at a window's pace. The desktop's share and the sound come on top.</summary>
static class Idle
{
    /// <summary>In seconds. The first is longer than a game stays lively after a touch.</summary>
    const double Resting = 6, Settling = 1, Measured = 3;

    public static void Run(string[] prefixes)
    {
        Console.WriteLine($"{"",-36} % of a core   pictures a second   ms a picture");
        using var pixels = new SKBitmap(new SKImageInfo(Scene.Width, Scene.Height, Bands.Colors, SKAlphaType.Opaque));
        foreach (var sheet in Opening.Sheets(prefixes))
        {
            using var game = sheet.Show(ScreenSheet.Languages[0]);
            using var frameBuffer = new FrameBuffer();
            var pace = new DrawingPace();
            List<double> pictures = [];
            void Show()
            {
                var before = Cost.Now;
                frameBuffer.Show(game.Host.Painter, pixels.GetPixels(), pixels.RowBytes, pixels.Width, pixels.Height);
                pictures.Add(Cost.Since(before).ProcessorMilliseconds);
            }

            game.Step(Resting);
            Show();
            game.PlayFrame = time =>
            {
                game.Host.Step(time);
                if (pace.IsDue(game.Host)) pace.Measure(Show);
            };
            game.Step(Settling);
            pictures.Clear();
            var start = Cost.Now;
            game.Step(Measured);
            double percent = Cost.Since(start).ProcessorMilliseconds / Measured / 10;
            Console.WriteLine($"  {sheet.Name,-34} {percent,11:F0} {pictures.Count / Measured,19:F0} {pictures.Average(),14:F1}"
                + (game.Host.IsLively ? "   still lively" : ""));
        }
    }
}
