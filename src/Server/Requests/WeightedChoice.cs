namespace Game.Server;

static class WeightedChoice
{
    /// <summary>One of some rows, each as likely as its weight says.</summary>
    public static T Pick<T>(this Random random, IEnumerable<T> rows, Func<T, int> weightOf)
    {
        int left = random.Next(rows.Sum(weightOf));
        return rows.First(row => (left -= weightOf(row)) < 0);
    }
}
