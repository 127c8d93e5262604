using System.Runtime.InteropServices;

namespace Game.Commands;

/// <summary>
/// Windows opens a console for every program that is made to write to one. The game is not, so that a player sees only its window, and what answers
/// in a terminal joins the one that it was started from.
/// </summary>
static partial class Terminal
{
    const int OfParent = -1;

    /// <summary>Before anything is written.</summary>
    public static void Join()
    {
        if (OperatingSystem.IsWindows()) AttachConsole(OfParent);
    }

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(int process);
}
