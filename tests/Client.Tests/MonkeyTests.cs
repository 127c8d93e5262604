namespace Client.Tests;

/// <summary>The whole game under the hands of a <see cref="Monkey"/>.</summary>
public sealed class MonkeyTests
{
    const int RoundLength = 300;

    public static TheoryData<int> Seeds => [.. Enumerable.Range(int.Parse(Environment.GetEnvironmentVariable("FIRST_MONKEY") ?? "100"), 20)];

    [Theory]
    [InlineData(100, false, "OptionMenu")]
    [InlineData(101, true, "CoreGameController")]
    public void A_monkey_breaks_nothing(int seed, bool isDeveloper, string screen)
    {
        using var monkey = new Monkey(seed, isDeveloper);
        for (int round = 0; round < 3; round++) monkey.PlayRound(RoundLength);
        Assert.Contains(screen, monkey.Visited);
    }

    /// <summary>Takes minutes: dotnet test --project tests/Client.Tests --explicit only. FIRST_MONKEY names other seeds.</summary>
    [Theory(Explicit = true), MemberData(nameof(Seeds))]
    public void No_monkey_breaks_the_game_in_a_long_time(int seed)
    {
        using var monkey = new Monkey(seed, isDeveloper: seed % 5 != 0);
        for (int round = 0; round < 10; round++) monkey.PlayRound(RoundLength);
        TestContext.Current.SendDiagnosticMessage($"Monkey {seed} was in {string.Join(", ", monkey.Visited)}.");
    }
}
