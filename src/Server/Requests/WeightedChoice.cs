namespace Game.Server;

static class WeightedChoice
{
    /// <summary>Picks a random row. The weights are the relative chances of the rows.</summary>
    public static T Pick<T>(this Random random, IEnumerable<T> rows, Func<T, int> weightOf)
    {
        int left = random.Next(rows.Sum(weightOf));
        return rows.First(row => (left -= weightOf(row)) < 0);
    }
}
