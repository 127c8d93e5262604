namespace Client.Tests;

/// <summary>The whole game under the hands of a <see cref="Monkey"/>. Each leaves his diary in the folder "monkeys" beside the test program.</summary>
public sealed class MonkeyTests
{
    const int RoundLength = 250, ShortRun = 2, LongRun = 8;
    /// <summary>Which screens he finds is up to chance, but he must get about. Most find three times as many.</summary>
    const int FewestScreens = 10;

    /// <summary>With MONKEYS=100-140 in the environment all these seeds play long, in place of two short ones.</summary>
    public static TheoryData<int, int> Runs()
    {
        if (Environment.GetEnvironmentVariable("MONKEYS")?.Split('-') is not [var first, var last]) return new() { { 100, ShortRun }, { 101, ShortRun } };
        return [.. Enumerable.Sequence(int.Parse(first), int.Parse(last), 1).Select(seed => (seed, LongRun))];
    }

    [Theory, MemberData(nameof(Runs))]
    public void A_monkey_breaks_nothing(int seed, int rounds)
    {
        var breeds = Enum.GetValues<Breed>();
        var breed = breeds[seed % breeds.Length];
        using var monkey = new Monkey(seed, breed);
        try
        {
            for (int round = 0; round < rounds; round++) monkey.PlayRound(RoundLength);
        }
        finally
        {
            string folder = Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, "monkeys")).FullName;
            string missed = string.Join(' ', GalleryTests.MenusAndDialogs.Except(monkey.Visited).Select(type => type.Name).Order());
            File.WriteAllLines(Path.Combine(folder, $"{seed}.txt"), [$"A {breed} saw {monkey.Visited.Count} screens.", $"Never reached: {missed}", .. monkey.Deeds]);
        }
        Assert.True(monkey.Visited.Count >= FewestScreens, $"He only saw {string.Join(", ", monkey.Visited.Select(type => type.Name))}.");
    }
}
