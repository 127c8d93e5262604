namespace Game.Pack;

/// <summary>A file of tab-separated lines. The first one contains the names of the columns.</summary>
sealed class TableFile
{
    public readonly record struct Line(TableFile Table, int Number, string[] Cells)
    {
        /// <summary>The cell in a column; empty if the line is too short or there is no such column.</summary>
        public string this[string column] => Cells.ElementAtOrDefault(Table.columns.IndexOf(column)) ?? "";
    }

    readonly List<string> columns;

    public TableFile(string folder, string file)
    {
        Name = file;
        var lines = File.ReadAllLines(Path.Combine(folder, file));
        columns = [.. lines.FirstOrDefault("").Split('\t')];
        Lines = [.. lines.Skip(1).Select((text, i) => new Line(this, i + 2, text.Split('\t')))];
    }

    public string Name { get; }
    public IReadOnlyList<string> Columns => columns;
    public IReadOnlyList<Line> Lines { get; }
}
