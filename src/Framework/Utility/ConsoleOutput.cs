using System.Globalization;
using Tavix.Engine;

namespace Tavix.Utility;

/// <summary>
/// Writes a game's log to the console. Each line has its time, level and thread, and
/// in a terminal the colour of its level. The caller never waits for the console.
/// </summary>
/// <param name="minLevel">The lowest level that is written.</param>
public sealed class ConsoleOutput(AppLogType minLevel)
{
    readonly LogThread thread = new();

    public void AddLog(LogLine line)
    {
        if (line.Type < minLevel) return;
        string text = line.WithPrefix
            ? Format(line, TimeProvider.System.GetLocalNow().DateTime, Environment.CurrentManagedThreadId) + Environment.NewLine
            : line.Text;
        thread.Post(() => Write(line, text));
    }

    /// <inheritdoc cref="LogThread.Flush"/>
    public void Flush() => thread.Flush();

    static void Write(LogLine line, string text)
    {
        var console = line.IsError ? Console.Error : Console.Out;
        bool isColored = !(line.IsError ? Console.IsErrorRedirected : Console.IsOutputRedirected);
        if (isColored && (line.WithPrefix ? ColorOf(line.Type) : ConsoleColor.DarkGray) is { } color) Console.ForegroundColor = color;
        try { console.Write(text); }
        finally
        {
            if (isColored) Console.ResetColor();
        }
    }

    public static string Format(LogLine line, DateTime time, int thread) =>
        string.Create(CultureInfo.InvariantCulture, $"[{time:yy/MM/dd HH:mm:ss}][{line.Type}][{thread}] {line.Text}");

    /// <summary>Normal lines keep the terminal's own colour, which is readable on any background.</summary>
    static ConsoleColor? ColorOf(AppLogType type) => type switch
    {
        AppLogType.Trace or AppLogType.HiInfo => ConsoleColor.Cyan,
        AppLogType.Trace2 => ConsoleColor.DarkYellow,
        AppLogType.Trace3 => ConsoleColor.Magenta,
        AppLogType.Trace4 or AppLogType.Trace5 => ConsoleColor.Blue,
        AppLogType.Debug => ConsoleColor.Green,
        AppLogType.Warning => ConsoleColor.Yellow,
        AppLogType.Error => ConsoleColor.Red,
        _ => null,
    };
}
