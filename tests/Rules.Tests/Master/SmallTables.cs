using Game.Master;

namespace Game.Tests.Master;

/// <summary>Master tables with only the contents that a test gives: the name and constants in the first line, then columns, then records.</summary>
static class SmallTables
{
    static readonly string[] Names = [.. typeof(MasterSet).Assembly.GetTypes().Select(t => t.GetField("TableName")?.GetRawConstantValue()).OfType<string>()];

    /// <summary>The constants and columns of each table, except for the tables of texts.</summary>
    static readonly ILookup<string, string> Columns = new[] { "attributes", "tables" }.SelectMany(ReadSchema).ToLookup(c => c.Table, c => c.Column);

    public static MasterSet Of(params string[] tables)
    {
        byte[] file = File(tables);
        return new(_ => file);
    }

    /// <summary>A master file with these tables and all others empty, so that it can be loaded in place of any other.</summary>
    public static byte[] File(params string[] tables)
    {
        var data = new MasterData();
        foreach (string table in tables) data.AddTable(Parse(table));
        foreach (string name in Names.Except(data.AllTables.Select(t => t.Name)).ToList()) data.AddTable(new MasterTable(name));
        return data.Write();
    }

    static MasterTable Parse(string text)
    {
        var lines = text.Split('\n').Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries)).ToList();
        var table = new MasterTable(lines[0][0]);
        var columns = lines[0].Skip(1).Select(constant => constant.Split('=')[0]).Concat(lines.ElementAtOrDefault(1) ?? []);
        if (Columns.Contains(table.Name) && columns.Except(Columns[table.Name]).FirstOrDefault() is { } unknown)
            throw new ArgumentException($"{table.Name} has no column {unknown}.");
        foreach (var constant in lines[0].Skip(1).Select(c => c.Split('=')))
            table.AddAttr(constant[0], MasterTable.Parse(KindOf(constant[0]), constant[1]));
        if (lines.Count == 1) return table;
        foreach (string column in lines[1]) table.AddColumn(column, KindOf(column));
        foreach (var cells in lines.Skip(2))
            table.AddRecord([.. lines[1].Select((column, i) => MasterTable.Parse(KindOf(column), cells.ElementAtOrDefault(i) ?? ""))]);
        return table;
    }

    static IEnumerable<(string Table, string Column)> ReadSchema(string name)
    {
        using var file = new StreamReader(typeof(SmallTables).Assembly.GetManifestResourceStream(name)!);
        return [.. file.ReadToEnd().Split('\n').Skip(1).Where(line => line != "").Select(line => line.Split('\t')).Select(cells => (cells[2], cells[4]))];
    }

    static Kind KindOf(string name) => name.Split('_')[0] switch { "n" => Kind.Int, "l" => Kind.Long, "f" => Kind.Float, _ => Kind.Text };
}
