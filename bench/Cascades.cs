using Game.Samples;
using Tavix.Engine;

namespace Bench;

/// <summary>
/// Measures the frames of a battle, from the end of its loading screen: bombs and blasts clear the whole board in front of five enemies, the enemies
/// attack, and a hero uses a skill. The first battle of a run is reported separately, since it runs most of the code for the first time.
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

    /// <summary>Plays a battle. The preparation of its state is not measured, since it does not occur in a real game.</summary>
    static List<Cost> Play(HeadlessGame game, Meter meter, int seed)
    {
        var stage = new StagedBattle(game, SampleBattle.Duel(level: 30, seed));
        var start = meter.Measure(() => stage.Wait(1));
        stage.SetWildBoard();
        var blast = meter.Measure(() => stage.Wait(1).Tap(StagedBattle.WildBomb).WaitForIdle());
        var hero = stage.Battle.HeroDict.Values.First(view => view.HP > 0).Chara;
        stage.FillMana(hero);
        return [.. start, .. blast, .. meter.Measure(() => stage.Wait(.5).Press($"Hero{hero.Index}").WaitForIdle().Wait(1))];
    }
}
