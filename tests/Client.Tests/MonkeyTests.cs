namespace Client.Tests;

/// <summary>The whole game under the hands of a <see cref="Monkey"/>.</summary>
public sealed class MonkeyTests
{
    const int RoundLength = 300;

    public static TheoryData<int> Seeds => [.. Enumerable.Range(int.Parse(Environment.GetEnvironmentVariable("FIRST_MONKEY") ?? "100"), 20)];

    /// <summary>Takes minutes: dotnet test --project tests/Client.Tests --explicit only. FIRST_MONKEY names other seeds.</summary>
    [Theory(Explicit = true), MemberData(nameof(Seeds))]
    public void No_monkey_breaks_the_game_in_a_long_time(int seed)
    {
        using var monkey = new Monkey(seed, isDeveloper: seed % 5 != 0);
        for (int round = 0; round < 10; round++) monkey.PlayRound(RoundLength);
        TestContext.Current.SendDiagnosticMessage($"Monkey {seed} was in {string.Join(", ", monkey.Visited)}.");
    }
}
