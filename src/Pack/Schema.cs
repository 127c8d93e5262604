using Game.Master;

namespace Game.Pack;

/// <summary>A column of a master table, or one of the table's constants: its file, its type, and what its cells refer to.</summary>
sealed record Field(string File, string Table, string Name, Kind Kind, string Refers);

/// <summary>Reads all columns and constants of the master tables from the schema files, from which the typed tables are generated too.</summary>
static class Schema
{
    public static readonly IReadOnlyList<Field> Columns = Read("tables"), Constants = Read("attributes");

    static List<Field> Read(string name)
    {
        using var text = new StreamReader(typeof(Schema).Assembly.GetManifestResourceStream(name)!);
        var lines = text.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => line.TrimEnd('\r').Split('\t')).ToList();
        return [.. lines.Skip(1).Where(line => line[1] != "")
            .Select(line => new Field(File: line[1], Table: line[2], Name: line[4], KindOf(line[5]), Refers: line[7]))];
    }

    static Kind KindOf(string type) => type switch { "int32" => Kind.Int, "int64" => Kind.Long, "float32" => Kind.Float, _ => Kind.Text };
}
