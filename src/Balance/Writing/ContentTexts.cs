namespace Game.Balance;

/// <summary>A file of texts: an id, then the text in each language.</summary>
sealed class ContentTexts
{
    readonly string path;
    readonly Dictionary<string, string[]> texts;

    public ContentTexts(string path)
    {
        this.path = path;
        var lines = File.ReadAllLines(path).Select(line => line.Split('\t')).ToList();
        Languages = lines[0][1..];
        texts = lines.Skip(1).ToDictionary(line => line[0], line => line[1..]);
    }

    public IReadOnlyList<string> Languages { get; }

    public bool Has(string id) => texts.ContainsKey(id);
    public string[] this[string id] => texts.GetValueOrDefault(id) ?? throw new InvalidDataException($"{path} lacks {id}.");
}
