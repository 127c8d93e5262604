using Game.Utility;
using Msg;

namespace Game.Server;

/// <summary>The texts that the server writes itself, and the words that players must not use. The project file lists the embedded files.</summary>
static class ServerTexts
{
    /// <summary>A line is an id, then one text for each language in the order of <see cref="AppLanguageType"/>.</summary>
    static readonly string[][] Lines = [.. ReadLines("texts/")];
    static readonly ILookup<string, string[]> LinesById = Lines.ToLookup(line => line[0]);

    public static NGWord BannedWords { get; } = ReadBannedWords();

    /// <summary>Returns the English text for an unknown language, and the id itself if it has no text.</summary>
    public static string Find(string id, AppLanguageType language)
    {
        if (LinesById[id].FirstOrDefault() is not { } line) return id;
        return line[(int)(language is >= AppLanguageType.En and <= AppLanguageType.ZhHant ? language : AppLanguageType.En)];
    }

    /// <summary>Each text whose id begins with the prefix, in all languages.</summary>
    public static IEnumerable<string[]> FindAll(string prefix) =>
        Lines.Where(line => line[0].StartsWith(prefix, StringComparison.Ordinal)).Select(line => line[1..]);

    static NGWord ReadBannedWords()
    {
        const int InChat = 1, InNames = 2;
        string[][] lines = [.. ReadLines("tables/banned_word")];
        return new(chat: Words(InChat, "1"), chatAnywhere: Words(InChat, "2"), names: Words(InNames, "1"));

        string[] Words(int column, string value) => [.. lines.Where(line => line.ElementAtOrDefault(column) == value).Select(line => line[0])];
    }

    /// <summary>The cells of all lines in the files whose names begin with the prefix.</summary>
    static IEnumerable<string[]> ReadLines(string prefix)
    {
        var assembly = typeof(ServerTexts).Assembly;
        foreach (string name in assembly.GetManifestResourceNames().Where(name => name.StartsWith(prefix, StringComparison.Ordinal)))
        {
            using var file = new StreamReader(assembly.GetManifestResourceStream(name)!);
            while (file.ReadLine() is { } line) yield return line.Replace("\\n", "\n").Split('\t');
        }
    }
}
