/*
 * Starts the game several times as its own process, all on one temporary data folder, and prints
 * when the title shows and when a tap is taken. Run owns the folder and deletes it even after a
 * failure; Measure runs one process, follows its standard output and kills it at the ready line.
 * Only the first start finds the folder empty, hence its separate limit.
 */
using System.Diagnostics;
using Game.Boot;

namespace Bench;

/// <summary>Measures the time from the start of the game until the title appears, and until it reacts to a tap.</summary>
static class Startup
{
    const int Starts = 4;
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            for (int start = 1; start <= Starts; start++)
            {
                var (title, ready) = Measure(folder.FullName);
                Console.WriteLine($"{(start == 1 ? "first start" : "later start")}: the title shows after {title.TotalSeconds:0.00} s (at most 2), "
                    + $"takes a tap after {ready.TotalSeconds:0.00} s (at most {(start == 1 ? 10 : 3)})");
            }
        }
        finally { folder.Delete(recursive: true); }
    }

    /// <summary>Returns both times, measured from before the process starts. They are read from its log.</summary>
    static (TimeSpan Title, TimeSpan Ready) Measure(string dataFolder)
    {
        string program = Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "Game.exe" : "Game");
        var watch = Stopwatch.StartNew();
        using var game = Process.Start(new ProcessStartInfo(program, ["--data", dataFolder]) { RedirectStandardOutput = true })!;
        // Killing a game that hangs ends its output, so ReadLine returns null, the loop stops and
        // the exception below is thrown.
        using var patience = new Timer(_ => game.Kill(), null, Patience, Timeout.InfiniteTimeSpan);
        var title = TimeSpan.Zero;
        while (game.StandardOutput.ReadLine() is { } line)
        {
            if (line.EndsWith(BootBehaviour.StartLine)) title = watch.Elapsed;
            if (!line.EndsWith(TitleSceneController.ReadyLine)) continue;
            var ready = watch.Elapsed;
            game.Kill();
            // Kill does not wait; the process must be gone before the next start uses the folder
            // or Run deletes it.
            game.WaitForExit();
            return (title, ready);
        }
        throw new InvalidOperationException("The game did not get ready. Without a desktop, start this through xvfb-run.");
    }
}
