using System.CommandLine;

namespace Game.Commands;

/// <summary>The common parts of several commands.</summary>
public static class Common
{
    public static Option<string> DataOption() =>
        new("--data") { Description = "The folder for all that the game keeps.", DefaultValueFactory = _ => Start.DataFolder };

    /// <summary>Prints why a command failed, and returns its exit code.</summary>
    public static int Refuse(string reason)
    {
        Terminal.Join();
        Console.Error.WriteLine(reason);
        return 1;
    }
}
