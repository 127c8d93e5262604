using Msg;

namespace Game.Balance;

/// <summary>Splits things into the three columns in which tables list them: types, ids and numbers.</summary>
static class Things
{
    public static int[] Types(this IEnumerable<ObjData> things) => [.. things.Select(thing => (int)thing.Type)];
    public static int[] Ids(this IEnumerable<ObjData> things) => [.. things.Select(thing => thing.Id)];
    public static int[] Nums(this IEnumerable<ObjData> things) => [.. things.Select(thing => thing.Num)];
}
