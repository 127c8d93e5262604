using System.Runtime.InteropServices;

namespace Game.Commands;

/// <summary>
/// Connects the game to the terminal from which it was started. On Windows it is built as a program
/// without a console, so that players only see its window; commands that print something need this.
/// </summary>
static partial class Terminal
{
    const int OfParent = -1;

    /// <summary>Connects to the terminal. Call this before anything is written.</summary>
    public static void Join()
    {
        if (OperatingSystem.IsWindows()) _ = AttachConsole(OfParent);
    }

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(int process);
}
