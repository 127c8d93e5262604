using Game.InGame.Battle;

namespace Game.Tests.Battle;

public class AttackTests
{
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
        var core = SmallBattle.Start(enemies.Replace(",", Idle + ",") + Idle, [.. heroes.Split(' ').Select(int.Parse)]);
        var hits = core.Strike();
        Assert.Equal(damage, string.Join(" ", hits.Select(hit => hit.Damage)));
        Assert.All(hits, hit => Assert.Equal(!heroes.Contains('1'), hit.IsNoHero));
    }

    /// <summary>Two red heroes strike two enemies with 100 each. What answers deals half of that, or of the enemy's own 20, to both.</summary>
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
