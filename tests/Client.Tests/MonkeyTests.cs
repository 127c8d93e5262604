namespace Client.Tests;

/// <summary>The whole game under the hands of a <see cref="Monkey"/>.</summary>
public sealed class MonkeyTests
{
    const int RoundLength = 300, ShortRun = 2, LongRun = 10;
    /// <summary>Every so many monkeys one is an ordinary player; the others are developers, who can go into battles.</summary>
    const int PlayerEvery = 5;
    /// <summary>Which of the many screens behind the home screen he finds is up to chance, but he must get about.</summary>
    const int FewestScreens = 6;

    /// <summary>With MONKEYS=100-140 in the environment all these seeds play long, in place of two short ones.</summary>
    public static TheoryData<int, int> Runs()
    {
        if (Environment.GetEnvironmentVariable("MONKEYS")?.Split('-') is not [var first, var last]) return new() { { 100, ShortRun }, { 101, ShortRun } };
        return [.. Enumerable.Sequence(int.Parse(first), int.Parse(last), 1).Select(seed => (seed, LongRun))];
    }

    [Theory, MemberData(nameof(Runs))]
    public void A_monkey_breaks_nothing(int seed, int rounds)
    {
        bool isDeveloper = seed % PlayerEvery != 0;
        using var monkey = new Monkey(seed, isDeveloper);
        for (int round = 0; round < rounds; round++) monkey.PlayRound(RoundLength);
        TestContext.Current.SendDiagnosticMessage($"Monkey {seed} did {monkey.DeedCount} things in {string.Join(", ", monkey.Visited)}.");
        Assert.True(monkey.Visited.Count >= FewestScreens, $"He only saw {string.Join(", ", monkey.Visited)}.");
    }
}
