/*
 * Small helpers that work directly on the list, array or sequence they are given; removing,
 * shuffling and sorting change the caller's collection and make no copy.
 */
using System.Runtime.InteropServices;

namespace Game.Utility;

public static class ListExtension
{
    public static bool IsEmpty<T>(this List<T> list) => list.Count == 0;

    public static void AddFirst<T>(this List<T> list, T element) => list.Insert(0, element);

    public static T GetAndRemove<T>(this List<T> list, int index)
    {
        if (index < 0 || index >= list.Count) throw new ArgumentOutOfRangeException(nameof(index), $"Index over range {list.Count}, No : {index})");
        var element = list[index];
        list.RemoveAt(index);
        return element;
    }

    /// <summary>
    /// Both throw ArgumentOutOfRangeException for an empty list; PopLast then passes -1. PopFirst
    /// moves all remaining elements, so its cost grows with the list.
    /// </summary>
    public static T PopFirst<T>(this List<T> list) => list.GetAndRemove(0);
    public static T PopLast<T>(this List<T> list) => list.GetAndRemove(list.Count - 1);

    /// <summary>
    /// The span covers the list's own storage, so the shuffle takes effect in the list itself.
    /// </summary>
    public static void Shuffle<T>(this List<T> list, Random random) => random.Shuffle(CollectionsMarshal.AsSpan(list));
}

public static class ArrayExtensions
{
    /// <summary>Sorts by one key, and equal elements by another one.</summary>
    public static void Sort<T, Key1, Key2>(this T[] array, Func<T, Key1> selector1, bool isDesc1, Func<T, Key2> selector2, bool isDesc2)
    {
        // Array.Sort is not stable: elements equal in both keys may change their order.
        Array.Sort(array, (x, y) =>
        {
            int first = Compare(selector1(x), selector1(y), isDesc1);
            return first != 0 ? first : Compare(selector2(x), selector2(y), isDesc2);
        });

        // Descending order swaps the operands instead of negating the result, since the negative
        // of int.MinValue is int.MinValue again.
        static int Compare<Key>(Key x, Key y, bool isDesc) => isDesc ? Comparer<Key>.Default.Compare(y, x) : Comparer<Key>.Default.Compare(x, y);
    }
}

public static class SequenceExtension
{
    public static void ForEach<T>(this IEnumerable<T> sequence, Action<T> action)
    {
        foreach (var element in sequence) action(element);
    }
}
