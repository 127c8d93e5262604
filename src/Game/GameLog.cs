using System.Runtime.InteropServices;
using Tavix.Engine;
using Tavix.Utility;

namespace Game;

/// <summary>
/// The log of a game in a window. It is written to the terminal and to a file, since a game that is started from the desktop has no terminal.
/// </summary>
sealed class GameLog
{
    readonly LogThread disk = new();
    readonly ConsoleOutput console;
    readonly string path;

    public GameLog(string dataFolder, bool isDeveloper)
    {
        path = Path.GetFullPath(Path.Combine(dataFolder, "logs", "game.log"));
        console = new(isDeveloper ? AppLogType.Trace : AppLogType.Info);
        var file = new LogFile(path);
        Lines = new(line =>
        {
            var time = TimeProvider.System.GetUtcNow();
            console.AddLog(line);
            disk.Post(() => file.Write(time, $"[{line.Type}] {line.Text}"));
        });
        string system = $"{RuntimeInformation.OSDescription} {RuntimeInformation.OSArchitecture}";
        Lines.Info($"{Start.Name} {Start.Version}, {system}, {RuntimeInformation.FrameworkDescription}");
    }

    public AppLog Lines { get; }

    /// <summary>The message above the log's name when the game crashes. It is in English until the texts are loaded.</summary>
    public string CrashText { get; set; } = "Something went wrong, and the game has to close.\nThis file tells what happened:";

    /// <summary>Whether the game runs without a user, so that no message box may wait for a click.</summary>
    public bool IsUnattended { get; init; }

    /// <summary>Logs the exception that ends the game, and tells the player where the log is.</summary>
    public void ReportCrash(Exception fault)
    {
        if (fault is PlatformNotSupportedException) Lines.Error("The game cannot start", fault.Message);
        else Lines.Error("The game has crashed", fault);
        Flush();
        if (!IsUnattended) DesktopMessage.ShowError(Start.Name, $"{CrashText}\n\n{path}");
    }

    public void Flush()
    {
        disk.Flush();
        console.Flush();
    }
}
