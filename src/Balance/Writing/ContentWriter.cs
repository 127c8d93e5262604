using System.Security.Cryptography;
using System.Text;

namespace Game.Balance;

/// <summary>
/// Writes generated files into the content folder without losing manual changes. A list of checksums there records how each file was written, and
/// only files that are still the same are replaced.
/// </summary>
public sealed class ContentWriter(string folder)
{
    const string Checksums = "made.tsv";
    const int MaxLines = 5;

    /// <summary>Writes what has changed. If a person has changed one of these files, it writes none and returns the lines that would be lost.</summary>
    public IReadOnlyList<string> Write(IReadOnlyList<MadeFile> made, bool overwrites = false)
    {
        var changed = made.Where(file => Read(file.Path) != file.Text).ToList();
        if (!overwrites)
        {
            var written = Read(Checksums).Split('\n').ToHashSet();
            var lost = changed.Where(file => File.Exists(PathOf(file.Path)) && !written.Contains(GetChecksum(file.Path, Read(file.Path)))).ToList();
            if (lost.Count > 0) return [.. lost.SelectMany(Compare)];
        }
        foreach (var file in changed.Append(ListChecksums(made))) File.WriteAllText(PathOf(file.Path), file.Text);
        return [];
    }

    /// <summary>Every line of the folder that <see cref="Write"/> would change, and what to edit instead.</summary>
    public IReadOnlyList<string> FindDifferences(IReadOnlyList<MadeFile> made) => [.. made.Append(ListChecksums(made)).SelectMany(Compare)];

    IEnumerable<string> Compare(MadeFile made)
    {
        string text = Read(made.Path), origin = $"Lines of this file come from {made.Lists}.";
        if (text == made.Text) return [];
        var lines = made.Text.Split('\n').ToHashSet();
        var others = text.Split('\n').Index().Where(line => !lines.Contains(line.Item)).ToList();
        if (others.Count == 0) return [$"{made.Path}(1): lines are missing or in another order. {origin}"];
        return others.Take(MaxLines).Select(line => $"{made.Path}({line.Index + 1}): src/Balance would not write \"{line.Item}\". {origin}")
            .Concat(others.Count > MaxLines ? [$"{made.Path}(1): the same is true of {others.Count - MaxLines} more lines."] : []);
    }

    static MadeFile ListChecksums(IEnumerable<MadeFile> made)
    {
        var lines = made.Select(file => GetChecksum(file.Path, file.Text) + "\n").Order(StringComparer.Ordinal);
        return new(Checksums, string.Concat(lines), Lists: "a run of src/Balance");
    }

    static string GetChecksum(string path, string text) => $"{path}\t{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text))[..8])}";

    string PathOf(string path) => Path.Combine(folder, path);
    string Read(string path) => File.Exists(PathOf(path)) ? File.ReadAllText(PathOf(path)) : "";
}
