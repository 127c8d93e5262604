using System.Globalization;
using System.Text.RegularExpressions;

namespace Game.Pack;

/// <summary>The assets of one bundle, each with the file and line that asks for it.</summary>
sealed record AssetGroup(string Name, string[] Labels)
{
    public Dictionary<string, string> Addresses { get; } = [];
}

/// <summary>The addresses that the game asks for, as the content folder lists them.</summary>
sealed partial class AssetList
{
    const string File = "assets.txt";

    readonly string folder;
    readonly Dictionary<string, Sheet> tables = [];

    public AssetList(string folder)
    {
        this.folder = folder;
        var groups = new List<AssetGroup>();
        var known = new HashSet<string>();
        foreach (var (i, line) in System.IO.File.ReadLines(Path.Combine(folder, File)).Index())
        {
            if (line == "" || line.StartsWith('#')) continue;
            if (Heading.Match(line) is { Success: true } heading)
            {
                groups.Add(new(heading.Groups[1].Value, heading.Groups[2].Value.Split(' ', StringSplitOptions.RemoveEmptyEntries)));
                continue;
            }
            foreach (var (address, source) in Expand(line, $"{File}({i + 1})"))
                if (known.Add(address)) groups[^1].Addresses.Add(address, source);
        }
        Groups = groups;
    }

    public IReadOnlyList<AssetGroup> Groups { get; }

    /// <summary>Replaces the first braces by each of their values, and goes on with what follows.</summary>
    IEnumerable<(string Address, string Source)> Expand(string pattern, string source)
    {
        var braces = Braces.Match(pattern);
        if (!braces.Success) return [(pattern, source)];
        return braces.Groups[1].Value.Split('|').SelectMany(choice => Values(choice, source))
            .SelectMany(value => Expand(pattern[..braces.Index] + value.Text + pattern[(braces.Index + braces.Length)..], value.Source));
    }

    IEnumerable<(string Text, string Source)> Values(string choice, string source)
    {
        if (Range.Match(choice) is { Success: true } range)
        {
            string first = range.Groups[1].Value;
            return Enumerable.Range(int.Parse(first, CultureInfo.InvariantCulture), int.Parse(range.Groups[2].Value, CultureInfo.InvariantCulture) - int.Parse(first, CultureInfo.InvariantCulture) + 1)
                .Select(n => (n.ToString(new string('0', first.Length), CultureInfo.InvariantCulture), source));
        }
        if (choice.Split('/') is [var subfolder, var files])
            return Directory.GetFiles(Path.Combine(folder, subfolder), files).Select(f => Path.GetFileNameWithoutExtension(f)!).Order(StringComparer.Ordinal).Select(f => (f, source));
        return Column.Match(choice) is { Success: true } column ? Cells(column.Groups[1].Value, column.Groups[2].Value, column.Groups[3].Value) : [(choice, source)];
    }

    IEnumerable<(string Text, string Source)> Cells(string table, string column, string digits)
    {
        if (!tables.TryGetValue(table, out var sheet)) tables.Add(table, sheet = new(folder, $"tables/{table}.tsv"));
        foreach (var line in sheet.Lines)
            if (line[column] is var cell and not "")
                yield return (digits == "" ? cell : long.Parse(cell, CultureInfo.InvariantCulture).ToString(digits, CultureInfo.InvariantCulture), $"{sheet.File}({line.Number})");
    }

    [GeneratedRegex(@"^\[([^:\]]+):?([^\]]*)\]$")] private static partial Regex Heading { get; }
    [GeneratedRegex(@"\{([^}]+)\}")] private static partial Regex Braces { get; }
    [GeneratedRegex(@"^(\d+)-(\d+)$")] private static partial Regex Range { get; }
    [GeneratedRegex(@"^(\w+)\.(\w+):?(0*)$")] private static partial Regex Column { get; }
}
