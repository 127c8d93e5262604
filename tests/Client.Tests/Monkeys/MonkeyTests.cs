using Game.Gallery;

namespace Client.Tests;

/// <summary>
/// The whole game under the hands of a <see cref="Monkey"/>. Each leaves a diary in the folder "monkeys" beside the test program, which begins with
/// the menus and dialogs that the monkey never reached.
/// </summary>
public sealed class MonkeyTests
{
    const int RoundLength = 250, VisitLength = 60, ShortRun = 2, LongRun = 6;
    /// <summary>
    /// From this seed on, monkeys start on the sheets of the gallery, one after the other, because chance seldom finds the remote ones.
    /// </summary>
    const int FirstVisitor = 1000;
    /// <summary>The fewest screens that a monkey must find. Which ones is up to chance, and most monkeys find several times as many.</summary>
    const int MinScreens = 8;

    enum Breed { Newcomer, Veteran, Pupil, Gardener, Developer, Pauper, Hoarder }

    /// <summary>With MONKEYS=100-140 in the environment all these seeds play long, in place of a newcomer and a veteran who play short.</summary>
    public static TheoryData<int, int> Runs()
    {
        if (Environment.GetEnvironmentVariable("MONKEYS")?.Split('-') is not [var first, var last]) return new() { { 0, ShortRun }, { 1, ShortRun } };
        return [.. Enumerable.Sequence(int.Parse(first), int.Parse(last), 1).Select(seed => (seed, LongRun))];
    }

    [Theory, MemberData(nameof(Runs))]
    public void A_monkey_breaks_nothing(int seed, int rounds)
    {
        if (seed >= FirstVisitor)
        {
            Visit(seed, ScreenSheet.All[(seed - FirstVisitor) % ScreenSheet.All.Count]);
            return;
        }
        var breeds = Enum.GetValues<Breed>();
        var breed = breeds[seed % breeds.Length];
        using var monkey = new Monkey(seed, PlayedGame.Seeded(seed, PreparationOf(breed), breed == Breed.Developer, playsTutorial: breed == Breed.Pupil));
        Play(monkey, seed, $"{breed}", rounds, RoundLength);
        Assert.True(monkey.Visited.Count >= MinScreens, $"He only saw {string.Join(", ", monkey.Visited.Select(type => type.Name))}.");
    }

    static void Visit(int seed, ScreenSheet sheet)
    {
        var shown = sheet.Show(ScreenSheet.Languages[seed % ScreenSheet.Languages.Length]);
        if (shown is not PlayedGame game)
        {
            shown.Dispose();
            Assert.Skip($"The sheet {sheet.Name} has no server.");
            return;
        }
        using var monkey = new Monkey(seed, game);
        game.LogInAgain(); // through the monkey's relay
        Play(monkey, seed, $"Visitor of {sheet.Name}", rounds: 1, VisitLength);
    }

    static void Play(Monkey monkey, int seed, string who, int rounds, int length)
    {
        try
        {
            for (int round = 0; round < rounds; round++) monkey.PlayRound(length);
        }
        finally
        {
            string folder = Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, "monkeys")).FullName;
            string missed = string.Join(' ', GalleryTests.MenusAndDialogs.Except(monkey.Visited).Select(type => type.Name).Order());
            File.WriteAllLines(Path.Combine(folder, $"{seed}.txt"), [$"{who}: {monkey.Visited.Count} screens", $"Never reached: {missed}", .. monkey.Actions]);
        }
    }

    static Action<PlayerState>? PreparationOf(Breed breed) => breed switch
    {
        Breed.Veteran or Breed.Developer => Veteran.Prepare,
        Breed.Gardener => Gardens.Busy,
        Breed.Pauper => Impoverish,
        Breed.Hoarder => Enrich,
        _ => null,
    };

    /// <summary>A far advanced player who can pay for nothing and loses all battles.</summary>
    static void Impoverish(PlayerState player)
    {
        Veteran.Prepare(player);
        (player.BaseComp.FreeGem, player.BaseComp.Rice, player.BaseComp.Iron, player.BaseComp.Mana) = (60, 100, 100, 100);
        foreach (var hero in player.CharaComp.CharaList) (hero.Level, hero.CharaRank) = (1, 0);
    }

    /// <summary>A player whose stores overflow, and who has the shards for another star of every hero.</summary>
    static void Enrich(PlayerState player)
    {
        Veteran.Prepare(player);
        player.BaseComp.Mana = player.BaseComp.ManaMaxNum;
        foreach (var hero in player.CharaComp.CharaList) hero.ShardNum = 999;
    }
}
