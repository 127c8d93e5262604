using System.Runtime.CompilerServices;

namespace Game.Master;

/// Columns of which a table has several alike, numbered from 1.
static class NumberedColumns
{
    public static int Pick(int number, ReadOnlySpan<int> columns, [CallerMemberName] string name = "", [CallerArgumentExpression(nameof(number))] string argument = "") =>
        number >= 1 && number <= columns.Length ? columns[number - 1] : throw new ArgumentException($"{name} 範囲外:{argument}({number})");
}
