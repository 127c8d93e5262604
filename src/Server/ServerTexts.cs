using Msg;

namespace Game.Server;

/// <summary>The texts that the server writes itself: letters and the neighbours' names. The project file lists the files that are built in.</summary>
static class ServerTexts
{
    /// <summary>A line is an id, then one text for each language in the order of <see cref="AppLanguageType"/>.</summary>
    static readonly string[][] Lines = [.. ReadLines().Select(line => line.Split('\t'))];
    static readonly ILookup<string, string[]> LinesById = Lines.ToLookup(line => line[0]);

    /// <summary>English stands in for an unknown language, and an id that has no text is its own text.</summary>
    public static string Find(string id, AppLanguageType language)
    {
        if (LinesById[id].FirstOrDefault() is not { } line) return id;
        return line[(int)(language is >= AppLanguageType.En and <= AppLanguageType.ZhHant ? language : AppLanguageType.En)];
    }

    /// <summary>Each text whose id begins so, in all languages.</summary>
    public static IEnumerable<string[]> FindAll(string prefix) =>
        Lines.Where(line => line[0].StartsWith(prefix, StringComparison.Ordinal)).Select(line => line[1..]);

    static IEnumerable<string> ReadLines()
    {
        var assembly = typeof(ServerTexts).Assembly;
        foreach (string name in assembly.GetManifestResourceNames().Where(name => name.StartsWith("texts/", StringComparison.Ordinal)))
        {
            using var file = new StreamReader(assembly.GetManifestResourceStream(name)!);
            while (file.ReadLine() is { } line) yield return line.Replace("\\n", "\n");
        }
    }
}
