using System.Globalization;

namespace Game.Balance;

/// <summary>A file of the content folder that is generated from the lists.</summary>
/// <param name="Path">The path in the content folder.</param>
/// <param name="Lists">What to edit to change it.</param>
public sealed record MadeFile(string Path, string Text, string Lists);

/// <summary>Collects the files that are made from the lists of one class.</summary>
sealed class MadeFiles(string knobs)
{
    readonly List<MadeFile> files = [];

    public IReadOnlyList<MadeFile> All => files;

    /// <param name="lists">The lists that the lines come from.</param>
    public void Add<T>(IEnumerable<T> lines, params ReadOnlySpan<string> lists) where T : ITableLine => AddAs(T.TableName, lines, lists);

    /// <summary>For tables with the same columns, which share one class of lines.</summary>
    public void AddAs<T>(string table, IEnumerable<T> lines, params ReadOnlySpan<string> lists) where T : ITableLine =>
        Add($"tables/{table}.tsv", [T.Columns.Select(column => column.Name), .. lines.Select(Write)], lists);

    public void Add(Constants constants, params ReadOnlySpan<string> lists) => AddAs(constants.TableName, constants, lists);

    /// <summary>For a table whose constants are in several files.</summary>
    public void AddAs(string file, Constants constants, params ReadOnlySpan<string> lists) =>
        Add($"attributes/{file}.tsv", [["name", "value"], .. constants.Values.Select(constant => new[] { constant.Key, Write(constant.Value) })], lists);

    public void Add(string path, IEnumerable<IEnumerable<string>> lines, params ReadOnlySpan<string> lists) =>
        files.Add(new(path, string.Concat(lines.Select(cells => string.Join('\t', cells) + "\n")), $"{string.Join(", ", lists!)} in src/Balance/{knobs}.cs"));

    /// <summary>An empty cell is 0 or an empty text; only an id is always written out.</summary>
    static IEnumerable<string> Write<T>(T line) where T : ITableLine =>
        line.Cells.Select((cell, i) => i > 0 && cell is 0 or 0L or 0f ? "" : Write(cell));

    static string Write(object value) => Convert.ToString(value, CultureInfo.InvariantCulture)!;
}
