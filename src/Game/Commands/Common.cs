using System.CommandLine;
using System.CommandLine.Parsing;
using System.Globalization;

namespace Game.Commands;

/// <summary>The common parts of several commands.</summary>
public static class Common
{
    public static Option<string> DataOption() =>
        new("--data") { Description = "The folder for all that the game keeps.", DefaultValueFactory = _ => Start.DataFolder };

    /// <summary>Parses an option that takes a whole number. The library's own message for anything else names a .NET type.</summary>
    /// <param name="refusal">The rest of the message that begins with the text if this is no number from 0 to <paramref name="most"/>.</param>
    public static int ParseNumber(ArgumentResult given, string refusal, int most = int.MaxValue)
    {
        string text = given.Tokens[0].Value;
        if (int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int number) && number <= most) return number;
        given.AddError($"{text} {refusal}");
        return 0;
    }

    /// <summary>Prints why a command failed, and returns its exit code.</summary>
    public static int Refuse(string reason)
    {
        Terminal.Join();
        Console.Error.WriteLine(reason);
        return 1;
    }
}
