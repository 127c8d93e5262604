using System.Diagnostics;
using Tavix.Engine;

namespace Bench;

/// <summary>How long a player waits from the start of the built game until its window shows a picture.</summary>
static class FirstFrame
{
    const int Rounds = 7;
    /// <summary>Long enough for the title to appear and the game to write what it keeps.</summary>
    const string FramesPlayed = "90";

    public static void Run()
    {
        List<double> first = [], later = [];
        for (int round = 0; round < Rounds; round++)
        {
            var folder = Directory.CreateTempSubdirectory();
            first.Add(Start(folder.FullName));
            later.Add(Start(folder.FullName));
            folder.Delete(recursive: true);
        }
        Report("a player's first start", first);
        Report("later starts", later);
    }

    static double Start(string dataFolder)
    {
        string program = Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "Game.exe" : "Game");
        var watch = Stopwatch.StartNew();
        using var game = Process.Start(new ProcessStartInfo(program, ["--data", dataFolder, "--frames", FramesPlayed]) { RedirectStandardOutput = true })!;
        double? milliseconds = null;
        while (game.StandardOutput.ReadLine() is { } line)
            if (line.Contains(Window.FirstFrameNote)) milliseconds = watch.Elapsed.TotalMilliseconds;
        game.WaitForExit();
        return milliseconds ?? throw new InvalidOperationException("The game showed no window. Without a desktop, start this through xvfb-run.");
    }

    static void Report(string name, List<double> times) =>
        Console.WriteLine($"{name,-24} {times.Order().ElementAt(Rounds / 2),4:F0} ms   from {times.Min():F0} to {times.Max():F0}");
}
