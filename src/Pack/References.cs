using System.Text.RegularExpressions;

namespace Game.Pack;

/// <summary>
/// Checks that every id in a cell refers to something that exists. The schema says what a column refers to: "text", "story", a table, a table's
/// column ("general_drop_table.n_drop_id"), or something that depends on another cell of the line ("n_type: 11 normal_area_quest, 15
/// building_academy_setting"). "thing" means everything that a player can own. "-" marks a column that looks like an id but refers to nothing.
/// </summary>
sealed partial class References(IReadOnlyDictionary<string, TableFile> tables, HashSet<string> texts, HashSet<string> stories)
{
    const string Things = "7 character_table, 8 equipment_table, 20 item_material, 21 general, 22 item_setting, 40 scenario";

    readonly Dictionary<string, HashSet<string>> known = new() { ["text"] = texts, ["story"] = stories };
    readonly HashSet<Field> undeclared = [];

    /// <summary>Returns the fault of a cell, or null if there is none.</summary>
    public string? Fault(Field field, string cell, Func<string, string> beside)
    {
        if (field.Refers == "-" || cell is "" or "0" || cell.StartsWith('-')) return null;
        if (field.Refers == "")
        {
            bool isNewFault = LooksLikeAnId(field.Name, cell) && undeclared.Add(field); // reported once per column
            return isNewFault ? $"{field.Name} = {cell} looks like an id, but the schema does not say of what" : null;
        }
        string? target = Target(field.Refers, beside);
        if (target == null || IsKnown(target, cell)) return null;
        string place = target switch { "text" => "the texts", "story" => "the stories", _ => target };
        return $"{field.Name} = {cell} is not in {place}";
    }

    bool LooksLikeAnId(string name, string cell) =>
        name.StartsWith("s_", StringComparison.Ordinal) ? texts.Contains(cell) || TextId.IsMatch(cell) : IdName.IsMatch(name);

    static string? Target(string refers, Func<string, string> beside)
    {
        if (refers.Split(": ") is not [var column, var choices]) return refers;
        string kind = beside(column);
        return (choices == "thing" ? Things : choices).Split(", ").Select(choice => choice.Split(' ')).FirstOrDefault(choice => choice[0] == kind)?[1];
    }

    bool IsKnown(string target, string id)
    {
        if (!known.TryGetValue(target, out var ids))
        {
            var (table, column) = target.Split('.') is [var t, var c] ? (tables[t], c) : (tables[target], tables[target].Columns[0]);
            known.Add(target, ids = [.. table.Lines.Select(line => line[column])]);
        }
        return ids.Contains(id);
    }

    [GeneratedRegex(@"^[A-Z][A-Za-z]*_\w+$")] private static partial Regex TextId { get; }
    [GeneratedRegex(@"_id\d*(_|$)", RegexOptions.IgnoreCase)] private static partial Regex IdName { get; }
}
