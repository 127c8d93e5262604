/*
 * Checks what a matched red line does to the enemies: how the damage is split, in which order the
 * pieces strike, and how enemies under an effect answer. The small battles start from a few
 * numbers for each enemy and a list of hero colours. Where only the blow matters, the helper
 * Strike makes it; the test of cascades lays out its own board and plays a real swap.
 */
using Game.InGame.Battle;
using Game.Master;

namespace Game.Tests.Battle;

public class AttackTests
{
    /// <summary>
    /// Follows the colour of an enemy. The 99 turns until its own blow keep it from striking during
    /// a test.
    /// </summary>
    const string Idle = " 10 99 10000";

    [Theory]
    [InlineData("1", "1", "100")]
    [InlineData("1", "3", "120")]
    [InlineData("1", "2", "80")]
    [InlineData("1 1", "1", "200")]
    [InlineData("2 3", "1", "0")]
    [InlineData("1", "1, 3", "50 60")]
    public void A_piece_strikes_the_front_row_with_all_heroes_of_its_colour(string heroes, string enemies, string damage)
    {
        // "1, 3" becomes "1 10 99 10000, 3 10 99 10000". The blow is shared by the enemies, so 100
        // and 120 become 50 and 60.
        var core = SmallBattle.Start(enemies.Replace(",", Idle + ",") + Idle, [.. heroes.Split(' ').Select(int.Parse)]);
        var hits = core.Strike();
        Assert.Equal(damage, string.Join(" ", hits.Select(hit => hit.Damage)));
        Assert.All(hits, hit => Assert.Equal(!heroes.Contains('1'), hit.IsNoHero));
    }

    [Theory]
    [InlineData("R....../R....../.R...../......./.......", 0, 1, "100 from row 4, 100 from row 3, 100 from row 2")]
    [InlineData("......./......./RR.R.../...R.../.RR....", 2, 3, "100 from row 2, 110 from row 1")]
    public void The_nearest_pieces_strike_first_and_a_later_step_of_a_cascade_strikes_harder(string rows, int from, int to, string blows)
    {
        var start = new BattleStart(7, CombatType.Quest, 1, [new() { MasterId = 1, Level = 1, Rarity = 1 }], [], []);
        var core = new BattleCore(SmallBattle.Tables("1" + Idle), start, BoardTests.Text(rows));
        var attacks = core.DoSwapPiece(from, 2, to, 2).MatchAndBoard.Take(2).SelectMany(step => step.CombatResult);
        // Pieces of one row give the same text, which Distinct reduces to one. In the second case
        // the swap erases columns 0 to 2 of row 2; the two red pieces of row 0 move up beside the
        // one at column 3 of row 1 and strike with 110.
        Assert.StartsWith(blows, string.Join(", ", attacks.Select(attack => $"{attack.Results[0].Damage} from row {attack.Piece.PosY}").Distinct()));
    }

    /// <summary>
    /// Two red heroes strike two enemies with 100 each. Reflection returns half of the 100 damage, shared by the two heroes.
    /// A counterattack costs each hero half of the enemy's attack of 20.
    /// </summary>
    [Theory]
    [InlineData(BuffType.Invincible, DamageReaction.Void, 0, 0)]
    [InlineData(BuffType.Reflect, DamageReaction.Reflect, 0, 25)]
    [InlineData(BuffType.Counter, DamageReaction.Counter, 100, 10)]
    [InlineData(BuffType.HpLink, DamageReaction.HpShare, 50, 0)]
    [InlineData(BuffType.Stun, DamageReaction.None, 100, 0)]
    public void Enemies_answer_a_blow_by_their_own_effects(BuffType buff, DamageReaction reaction, int damage, int back)
    {
        var core = SmallBattle.Start("1 20 99 10000, 1 20 99 10000", [1, 1], 100 + (int)buff);
        core.TapItem(0, true, -1);
        var hits = core.Strike();
        Assert.All(hits, hit => Assert.Equal((reaction, damage), (hit.Reaction, hit.Damage)));
        Assert.Equal([back, back, 0, 0, 0], hits[0].CounterDamage);
    }
}
