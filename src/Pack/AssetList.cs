/*
 * Turns the lines of assets.txt into groups of addresses, whose assets Packer then makes. The
 * constructor does all the work: a heading opens a group, and any other line is expanded into
 * addresses that join the latest group. Braces in a line stand for plain choices, number ranges,
 * file names or table cells. The order of the groups matters, since Packer installs the first with
 * the game and writes the rest for download.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Game.Pack;

/// <summary>The assets of a bundle, each with the file and line that refers to it.</summary>
sealed record AssetGroup(string[] Labels)
{
    public Dictionary<string, string> Addresses { get; } = [];
}

/// <summary>The addresses of all assets that the game uses, read from a file whose first lines explain its format.</summary>
sealed partial class AssetList
{
    const string FileName = "assets.txt";

    readonly string folder;
    readonly Dictionary<string, TableFile> tables = [];
    /// <summary>
    /// Spans all groups, so an address that comes up again stays only in the group that named it
    /// first.
    /// </summary>
    readonly HashSet<string> known = [];

    /// <summary>An address or a part of one, with the file and line from which it comes.</summary>
    readonly record struct Named(string Text, string Source);

    public AssetList(string folder)
    {
        this.folder = folder;
        foreach (var (index, line) in File.ReadLines(Path.Combine(folder, FileName)).Index())
        {
            string source = $"{FileName}({index + 1})";
            // Catching here, line by line, lets one run report the faults of all lines. Addresses
            // that were expanded before the fault stay in their group.
            try
            {
                Read(line, source);
            }
            catch (Exception e) when (e is FormatException or IOException)
            {
                Faults.Add($"{source}: {e.Message}");
            }
        }
    }

    public List<AssetGroup> Groups { get; } = [];
    public List<string> Faults { get; } = [];

    void Read(string line, string source)
    {
        if (line == "" || line.StartsWith('#')) return;
        // [art: a b] gives the labels a and b, and [art] gives none; the name itself is not kept.
        if (Heading.Match(line) is { Success: true } heading)
        {
            Groups.Add(new(heading.Groups["labels"].Value.Split(' ', StringSplitOptions.RemoveEmptyEntries)));
            return;
        }
        if (Groups.Count == 0) throw new FormatException("an address stands before the first bundle");
        foreach (var address in Expand(new(line, source)))
            if (known.Add(address.Text)) Groups[^1].Addresses.Add(address.Text, address.Source);
    }

    /// <summary>Replaces the first pair of braces by each of its values, and then those after it.</summary>
    IEnumerable<Named> Expand(Named pattern)
    {
        var braces = Braces.Match(pattern.Text);
        if (!braces.Success) return [pattern];
        string before = pattern.Text[..braces.Index];
        string after = pattern.Text[(braces.Index + braces.Length)..];
        // Each result is expanded again until no braces are left: {1-2}/{a|b} gives 1/a, 1/b, 2/a
        // and 2/b.
        return braces.Groups["choices"].Value.Split('|')
            .SelectMany(choice => Values(choice, pattern.Source))
            .SelectMany(value => Expand(value with { Text = before + value.Text + after }));
    }

    /// <summary>
    /// The forms are tried in this order: table.column, a range, subfolder/pattern, and last the
    /// choice itself as plain text. Only cells bring a source of their own.
    /// </summary>
    IEnumerable<Named> Values(string choice, string source)
    {
        if (Column.Match(choice) is { Success: true } column)
            return Cells(column.Groups["table"].Value, column.Groups["column"].Value, column.Groups["digits"].Length);
        IEnumerable<string> values = [choice];
        if (Range.Match(choice) is { Success: true } range) values = Numbers(range.Groups["first"].Value, range.Groups["last"].Value);
        else if (choice.Split('/') is [var subfolder, var pattern]) values = Files(subfolder, pattern);
        return values.Select(value => new Named(value, source));
    }

    IEnumerable<Named> Cells(string table, string column, int digits)
    {
        if (!tables.TryGetValue(table, out var file)) tables.Add(table, file = new(folder, $"tables/{table}.tsv"));
        if (!file.Columns.Contains(column)) throw new FormatException($"{table} has no column {column}");
        // With three zeros after the colon, a cell 7 becomes 007. Its source is the table's line,
        // so a later fault points there. Empty cells name no asset.
        return file.Lines.Where(line => line[column] != "")
            .Select(line => new Named(line[column].PadLeft(digits, '0'), $"{file.Name}({line.Number})"));
    }

    /// <summary>Returns all numbers of a range, with as many digits as the first one.</summary>
    static IEnumerable<string> Numbers(string first, string last)
    {
        // 08-10 gives 08, 09 and 10; a last number below the first gives nothing.
        for (int number = int.Parse(first, CultureInfo.InvariantCulture); number <= int.Parse(last, CultureInfo.InvariantCulture); number++)
            yield return $"{number}".PadLeft(first.Length, '0');
    }

    IEnumerable<string> Files(string subfolder, string pattern)
    {
        string[] files = Directory.GetFiles(Path.Combine(folder, subfolder), pattern);
        if (files.Length == 0) throw new FormatException($"no file is called {subfolder}/{pattern}");
        // GetFiles promises no order, so sorting keeps the groups the same on each run.
        return files.Select(file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal);
    }

    [GeneratedRegex(@"^\[[^:\]]+:?(?<labels>[^\]]*)\]$")] private static partial Regex Heading { get; }
    [GeneratedRegex(@"\{(?<choices>[^}]+)\}")] private static partial Regex Braces { get; }
    [GeneratedRegex(@"^(?<first>\d+)-(?<last>\d+)$")] private static partial Regex Range { get; }
    [GeneratedRegex(@"^(?<table>\w+)\.(?<column>\w+):?(?<digits>0*)$")] private static partial Regex Column { get; }
}
