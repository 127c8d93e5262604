using System.Runtime.CompilerServices;
using Msg;

namespace Game.Master;

/// <summary>Reads similar columns of a table that are numbered from 1.</summary>
static class NumberedColumns
{
    public static int Pick(
        int number, ReadOnlySpan<int> columns, [CallerMemberName] string name = "", [CallerArgumentExpression(nameof(number))] string argument = "") =>
        number >= 1 && number <= columns.Length ? columns[number - 1] : throw new ArgumentException($"{name} 範囲外:{argument}({number})");

    /// <summary>The things that a record gives: up to eight, each with its kind, id and number. A kind of 0 leaves a place empty.</summary>
    public static IReadOnlyList<ObjData> Things(params ReadOnlySpan<(int Type, int Id, int Num)> places)
    {
        var things = new List<ObjData>(places.Length);
        foreach (var (type, id, num) in places)
            if (type != 0) things.Add(new() { Type = (ObjType)type, Id = id, Num = num });
        return things;
    }
}
