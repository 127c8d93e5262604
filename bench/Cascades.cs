using Game.Samples;
using Tavix.Engine;

namespace Bench;

/// <summary>
/// What the frames of a battle cost, from the moment its loading screen lifts: bombs and blasts take the whole board before five enemies,
/// the enemies answer, and a hero uses his skill. The first battle of a run is told apart, since it does everything for the first time.
/// </summary>
static class Cascades
{
    const int LaterBattles = 3;

    public static void Run()
    {
        using var game = new SampleGame();
        using var meter = new Meter(game);
        Meter.PrintHead("");
        Meter.Print("720 × 1280, first battle", Play(game, meter, seed: 0));
        Meter.Print("720 × 1280, later battles", [.. Enumerable.Range(1, LaterBattles).SelectMany(seed => Play(game, meter, seed))]);
        meter.Resize(1920, 1080);
        Meter.Print("1920 × 1080", Play(game, meter, seed: 1));
    }

    /// <summary>The staging, which no player's game would do, is left out of the count.</summary>
    static List<Cost> Play(HeadlessGame game, Meter meter, int seed)
    {
        var stage = new StagedBattle(game, SampleBattle.Duel(level: 30, seed));
        var start = meter.Measure(() => stage.Wait(1));
        stage.LayWild();
        var blast = meter.Measure(() => stage.Wait(1).Tap(StagedBattle.WildBomb).WaitForIdle());
        var hero = stage.Battle.HeroDict.Values.First(view => view.HP > 0).Chara;
        stage.FillMana(hero);
        return [.. start, .. blast, .. meter.Measure(() => stage.Wait(.5).Press($"Hero{hero.Index}").WaitForIdle().Wait(1))];
    }
}
