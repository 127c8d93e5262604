/*
 * Launches the game as a child process, one start after the other, and times two lines that it
 * writes to its standard output. MeasureAll owns a temporary data folder that all starts share, so
 * the first finds it empty and later ones find what earlier ones left. Measure handles one process
 * and ends it as soon as the title is ready. The exit code is 0 only if every start met its goals.
 */
using System.CommandLine;
using System.Diagnostics;
using Game.Boot;
using static Game.Commands.Common;

namespace Game.Commands;

/// <summary>Starts the game several times on a new data folder, each time as a program of its own, and tells how long a player waits.</summary>
sealed class StartupCommand : Command
{
    static readonly TimeSpan TitleGoal = TimeSpan.FromSeconds(2), FirstGoal = TimeSpan.FromSeconds(10), LaterGoal = TimeSpan.FromSeconds(3);
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    readonly Option<int> starts = new("--starts") { Description = "How many, the first one included.", DefaultValueFactory = _ => 4 };

    public StartupCommand() : base("startup", "Measure how soon the title is in full view, and how soon it is ready for the tap.")
    {
        Add(starts);
        SetAction((options, stop) => MeasureAll(options.GetValue(starts), stop));
    }

    static async Task<int> MeasureAll(int starts, CancellationToken stop)
    {
        var folder = Directory.CreateTempSubdirectory("game-");
        try
        {
            bool isInTime = true;
            for (int start = 1; start <= starts; start++)
            {
                // The pattern does not match null, so a failed start ends the series here, and the
                // finally block still deletes the folder.
                if (await Measure(folder.FullName, stop) is not var (title, ready)) return Refuse("The game did not get ready.");
                var goal = start == 1 ? FirstGoal : LaterGoal;
                // One slow start spoils the result, but the others are still measured. A second
                // start with the title after 1.8 s and ready after 3.4 s misses the later goal of
                // 3 s.
                isInTime &= title <= TitleGoal && ready <= goal;
                Console.WriteLine($"start {start}: title after {title.TotalSeconds:0.00} s (goal {TitleGoal.Seconds}), "
                    + $"ready for the tap after {ready.TotalSeconds:0.00} s (goal {goal.Seconds})");
            }
            return isInTime ? 0 : 1;
        }
        finally { folder.Delete(recursive: true); }
    }

    /// <summary>Both moments count from before the process is made, and are read off its log. Null if it ends or stays silent.</summary>
    static async Task<(TimeSpan Title, TimeSpan Ready)?> Measure(string folder, CancellationToken stop)
    {
        // Cancels the reading when the user stops the command or when a minute has passed, counted
        // anew for each start.
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(stop);
        patience.CancelAfter(Patience);
        var clock = Stopwatch.StartNew();
        using var game = Process.Start(new ProcessStartInfo(ProgramFile, ["--data", folder]) { RedirectStandardOutput = true })!;
        try
        {
            var title = TimeSpan.Zero;
            while (await game.StandardOutput.ReadLineAsync(patience.Token) is { } line)
            {
                // Only the end of a line is compared, so a prefix in the log does no harm.
                if (line.EndsWith(BootBehaviour.StartLine)) title = clock.Elapsed;
                if (line.EndsWith(TitleSceneController.ReadyLine)) return (title, clock.Elapsed);
            }
            // The output has ended without the ready line, so the game has closed it or quit.
            return null;
        }
        catch (OperationCanceledException) { return null; }
        finally
        {
            // The game would go on running after its title is ready. It has to be gone before the
            // next start uses the folder, or before the folder is deleted.
            game.Kill();
            // The other token may be cancelled already, and would end this wait at once.
            await game.WaitForExitAsync(CancellationToken.None);
        }
    }

    /// <summary>
    /// Location names the assembly's dll. The program beside it ends in exe on Windows, and has no
    /// extension elsewhere, which is what null gives.
    /// </summary>
    static string ProgramFile => Path.ChangeExtension(typeof(Start).Assembly.Location, OperatingSystem.IsWindows() ? "exe" : null);
}
