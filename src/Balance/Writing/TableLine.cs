using Game.Master;

namespace Game.Balance;

/// <summary>A column of a table, and what its cells hold.</summary>
readonly record struct Column(string Name, Kind Kind);

/// <summary>A line of a table. The build makes a class for every table of tables.tsv, with a property for each column.</summary>
interface ITableLine
{
    static abstract string TableName { get; }
    static abstract IReadOnlyList<Column> Columns { get; }
    /// <summary>In the order of the columns.</summary>
    object[] Cells { get; }
}

/// <summary>Constants of a table, in the order in which they were set. The build makes a class for the constants that attributes.tsv lists.</summary>
abstract class Constants
{
    readonly OrderedDictionary<string, object> values = [];

    public abstract string TableName { get; }
    public IReadOnlyCollection<KeyValuePair<string, object>> Values => values;

    public static T Join<T>(T first, T second) where T : Constants, new()
    {
        var all = new T();
        foreach (var (name, value) in first.values.Concat(second.values)) all.Set(name, value);
        return all;
    }

    protected T Get<T>(string name) => (T)values[name];
    protected void Set(string name, object value) => values.Add(name, value);
}
