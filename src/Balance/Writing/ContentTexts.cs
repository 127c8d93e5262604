/*
 * Reads a tab-separated file once, in the constructor, into a dictionary from id to texts, so that
 * later lookups need no file access.
 */
namespace Game.Balance;

/// <summary>A file of texts: an id, then the text in each language.</summary>
sealed class ContentTexts
{
    readonly string path;
    readonly Dictionary<string, string[]> texts = [];

    public ContentTexts(string path)
    {
        this.path = path;
        var lines = File.ReadAllLines(path).Select(line => line.Split('\t')).ToList();
        Languages = lines[0][1..];
        foreach (var (index, line) in lines.Index().Skip(1))
            if (line.Length != lines[0].Length || !texts.TryAdd(line[0], line[1..]))
                throw new InvalidDataException($"{path}({index + 1}): {line[0]} lacks a language or is a duplicate.");
    }

    public IReadOnlyList<string> Languages { get; }

    public bool Has(string id) => texts.ContainsKey(id);
    public string[] this[string id] => texts.GetValueOrDefault(id) ?? throw new InvalidDataException($"{path} lacks {id}.");
}
