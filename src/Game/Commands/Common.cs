using System.CommandLine;

namespace Game.Commands;

/// <summary>What several commands take or say in the same way.</summary>
public static class Common
{
    public static Option<string> DataOption() =>
        new("--data") { Description = "The folder for all that the game keeps.", DefaultValueFactory = _ => Start.DataFolder };

    /// <summary>Says why a command cannot go on, and returns its exit code.</summary>
    public static int Refuse(string reason)
    {
        Terminal.Join();
        Console.Error.WriteLine(reason);
        return 1;
    }
}
