namespace Game.Pack;

/// <summary>A file of tab-separated lines, the first of which names the columns.</summary>
sealed class Sheet
{
    public readonly record struct Line(Sheet Sheet, int Number, string[] Cells)
    {
        /// <summary>The cell under a column; empty where the line is too short or the sheet has no such column.</summary>
        public string this[string column] => Cells.ElementAtOrDefault(Sheet.columns.IndexOf(column)) ?? "";
    }

    readonly List<string> columns;

    public Sheet(string folder, string file)
    {
        File = file;
        var lines = System.IO.File.ReadAllLines(Path.Combine(folder, file));
        columns = [.. lines.FirstOrDefault("").Split('\t')];
        Lines = [.. lines.Skip(1).Select((text, i) => new Line(this, i + 2, text.Split('\t')))];
    }

    public string File { get; }
    public IReadOnlyList<string> Columns => columns;
    public IReadOnlyList<Line> Lines { get; }
}
