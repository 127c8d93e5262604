/*
 * Plays a few seeded duels between randomly picked teams and compares the screen with the rules
 * before each move, when the playback of the previous one has come to rest.
 */
using Game.InGame.Battle;
using Game.Samples;

namespace Client.Tests;

public sealed class AnyTeamTests : BattleStageTests
{
    const int Battles = 4, MaxActions = 25, Level = 30;

    /// <summary>Skills, counters and buffs occur here in combinations that no other test arranges.</summary>
    [Fact]
    public void Duels_of_any_heroes_are_shown_as_the_rules_deal_them()
    {
        int[] heroes = Played.Run(() => Player.Tables.Core.CharacterTable.Records.Keys.ToArray());
        // The fixed seed makes ids and rarities the same in each run, so a failure can be
        // repeated. Another draw in between changes the teams that follow.
        var random = new Random(1);
        BattleRuntimeCharaData Hero(int id) => new() { MasterId = id, Level = Level, Rarity = random.Next(1, 6) };
        BattleRuntimeCharaData[] Team() => [.. random.GetItems(heroes, BattleUtility.MaxHero).Select(Hero)];

        for (int seed = 0; seed < Battles; seed++)
        {
            Open(SampleBattle.Duel(seed: seed) with { Heroes = Team(), Opponents = Team() });
            foreach (var view in Battle.Fighters) Stage.FillMana(view.Chara);
            // The cap ends duels that drag on.
            for (int action = 0; action < MaxActions && !Battle.IsOver; action++)
            {
                AssertShown();
                Played.Act(Battle);
                Played.WaitForIdle(Battle);
            }
        }
    }
}
