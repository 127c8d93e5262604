/*
 * Checks the list and array helpers: removal that returns the element taken, shuffling, and
 * sorting by two keys.
 */
using Game.Utility;

namespace Game.Tests.Utility;

public class CollectionTests
{
    [Fact]
    public void What_is_taken_from_a_list_is_what_stood_at_that_place()
    {
        // The value "a" stands twice on purpose: removing by value would take the first one and
        // leave "b", "a".
        List<string> list = ["a", "b", "a"];
        Assert.Equal("a", list.PopLast());
        Assert.Equal(["a", "b"], list);
        Assert.Throws<ArgumentOutOfRangeException>(() => list.GetAndRemove(2));
        Assert.Equal(["a", "b"], list);
    }

    [Fact]
    public void A_shuffle_gives_every_order_equally_often()
    {
        // The fixed seed makes the counts repeatable. Three letters have 6 orders, so 6000
        // shuffles should give each about 1000, and 80 either way is allowed.
        var random = new Random(1);
        var orders = Enumerable.Range(0, 6000).CountBy(_ =>
        {
            List<char> letters = ['a', 'b', 'c'];
            letters.Shuffle(random);
            return string.Concat(letters);
        }).ToList();
        Assert.Equal(6, orders.Count);
        Assert.All(orders, order => Assert.InRange(order.Value, 920, 1080));
    }

    [Fact]
    public void An_array_is_sorted_by_a_second_key_where_the_first_is_equal()
    {
        (int Rank, string Name)[] heroes = [(1, "b"), (2, "c"), (1, "a"), (2, "d")];
        // True sorts a key in descending order, so rank 2 comes before rank 1 while the names
        // within a rank ascend.
        heroes.Sort(h => h.Rank, true, h => h.Name, false);
        Assert.Equal(["c", "d", "a", "b"], heroes.Select(h => h.Name));
    }
}
