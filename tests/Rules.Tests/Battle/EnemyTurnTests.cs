/*
 * Checks what happens after the player's move: enemies strike or use skills, effects work and run
 * out, and the battle may be lost and continued. A test usually gives an effect with an item, then
 * plays the swap of columns 2 and 3 in row 0, which completes a red line on the small board and so
 * ends the turn. The last tests look at the conditions that the battle has kept count of.
 */
using Game.InGame.Battle;

namespace Game.Tests.Battle;

public class EnemyTurnTests
{
    /// <summary>
    /// Colour 1, attack 100, and a blow in every turn. Heroes of colour 4 take exactly 100 from it,
    /// while other colours can change the damage.
    /// </summary>
    const string Attacker = "1 100 1 10000";

    /// <summary>
    /// An enemy hits one of two heroes for 100. Reflection returns half of that damage, and a counterattack costs the enemy half of the hero's attack of 100.
    /// </summary>
    [Theory]
    [InlineData(BuffType.Silent, DamageReaction.None, 0, 100)]
    [InlineData(BuffType.Invincible, DamageReaction.Void, 0, 0)]
    [InlineData(BuffType.Reflect, DamageReaction.Reflect, 50, 0)]
    [InlineData(BuffType.Counter, DamageReaction.Counter, 50, 100)]
    [InlineData(BuffType.HpLink, DamageReaction.HpShare, 0, 100)]
    public void Heroes_answer_a_blow_by_their_own_effects(BuffType buff, DamageReaction reaction, int back, int lost)
    {
        // The number of the item holds the side and the effect: 100 and up for enemies, 200 and up
        // for heroes. TapItem must name the same side.
        var core = SmallBattle.Start(Attacker, [4, 4], 200 + (int)buff);
        core.TapItem(0, false, -1);
        var attack = Assert.Single(core.DoSwapPiece(2, 0, 3, 0).EnemyAttackResults);
        Assert.Equal((reaction, back), (attack.Reaction, attack.CounterDamage));
        // Two heroes begin with 1000 each. The sum hides who was hit, so HpLink, which shares the
        // blow, also loses 100 in all.
        Assert.Equal(2000 - lost, core.Combat.Heroes.Sum(hero => hero?.CalcCurrHp ?? 0));
    }

    [Theory]
    [InlineData(BuffType.DOT, -50000, 1)]
    [InlineData(BuffType.HOT, 50000, 1)]
    [InlineData(BuffType.Chaos, -100, 1)]
    [InlineData(BuffType.Stun, null, 0)]
    [InlineData(BuffType.Sleep, null, 1)] // the player's piece wakes the enemy
    public void Lasting_effects_work_and_wear_off_at_the_end_of_a_turn(BuffType buff, int? change, int attacks)
    {
        var core = SmallBattle.Start(Attacker, [1], 100 + (int)buff);
        core.TapItem(0, true, -1);
        var result = core.DoSwapPiece(2, 0, 3, 0);
        // An enemy has 100000 health, so DOT and HOT move half of it, and Chaos costs it 100, as
        // much as its own attack. Null means that no effect reported anything.
        Assert.Equal(change, result.EnemiesBuffResult.SingleOrDefault()?.HpChange);
        Assert.Equal(attacks, result.EnemyAttackResults.Count);

        // With the swap above these make three turns, the length of the effect.
        for (int turn = 0; turn < 2; turn++) BattleBot.Play(core, maxMoves: 1);
        Assert.Empty(core.Combat.Enemies[0]!.Buffs);
    }

    /// <summary>An enemy strikes in every turn. An item gives an effect of three turns to it, or to the hero.</summary>
    [Theory]
    [InlineData(BuffType.Stun, true, 2)]
    [InlineData(BuffType.Invincible, false, 2)]
    [InlineData(BuffType.Chaos, true, 3)]
    public void The_turns_that_an_effect_has_left_are_those_in_which_it_works(BuffType type, bool onEnemy, int turns)
    {
        var core = SmallBattle.Start(Attacker, [4], (onEnemy ? 100 : 200) + (int)type);
        core.TapItem(0, onEnemy, -1);
        BattleChara holder = onEnemy ? core.Combat.Enemies[0]! : core.Combat.Heroes[0]!;
        // Goes down to 0 inclusive: the last round proves that the effect has stopped, not only
        // that it worked before.
        for (int left = turns; left >= 0; left--)
        {
            Assert.Equal(left, holder.Find(type) is { } buff ? holder.GetTurnsLeft(buff) : 0);
            var result = core.Play(BattleBot.TrySwapPiece(core.Board.Pieces)!)!;
            // An invincible hero is still attacked, but for 0. Counting the attacks would
            // therefore miss the effect, and only those with damage count.
            bool works = type == BuffType.Chaos ? result.EnemiesBuffResult.Count > 0 : !result.EnemyAttackResults.Exists(attack => attack.Damage > 0);
            Assert.Equal(left > 0, works);
        }
    }

    [Fact]
    public void Who_taunts_takes_every_blow()
    {
        var core = SmallBattle.Start($"{Attacker}, {Attacker}, {Attacker}", [4, 4, 4], 200 + (int)BuffType.Taunt);
        core.TapItem(0, false, -1); // all three heroes taunt, and the first of them counts
        Assert.Equal([0, 0, 0], core.DoSwapPiece(2, 0, 3, 0).EnemyAttackResults.Select(attack => attack.Defender.Index));
    }

    [Fact]
    public void A_full_gauge_does_not_wait_for_its_turn()
    {
        // Part type 4 with number 7 leads to row 7 of skill_buff, which gives effect 100. The
        // enemy's last two numbers are its gauge and its skill. With a gauge of 1 it acts at once
        // despite its 99 turns: by skill 7, or by a plain blow if the skill is 0.
        const string skill = "enemy_skill_main\nn_ID n_skill_type1 n_skill_id1\n7 4 7", buff = "skill_buff\nn_skill_id n_buff_id n_target_type\n7 100 4";
        var result = SmallBattle.Start("1 100 99 10000 1 7", [1], tables: [skill, buff]).DoSwapPiece(2, 0, 3, 0);
        Assert.Equal([100], Assert.Single(result.EnemiesSkillResults).HeroResults[0]!.BuffMasterIds);
        Assert.Empty(result.EnemyAttackResults);

        result = SmallBattle.Start("1 100 99 10000 1 0", [1]).DoSwapPiece(2, 0, 3, 0);
        Assert.Empty(result.EnemiesSkillResults);
        Assert.Single(result.EnemyAttackResults);
    }

    [Fact]
    public void A_lost_battle_goes_on_when_the_heroes_stand_up_again()
    {
        var core = SmallBattle.Start("1 5000 1 10000, 1 5000 1 10000, 1 5000 1 10000", [1, 2]); // the third has no target left
        Assert.Equal(-1, core.DoSwapPiece(2, 0, 3, 0).GameSet);
        core.ContinueGame();
        // Continuing restores the health of the heroes but does not take back the count of the
        // fallen.
        Assert.Equal((0, 1, 2), (core.GameSet, core.Conditions.ContinueCount, core.Conditions.FallenHeroes));
        Assert.All(core.Combat.Heroes.Take(2), hero => Assert.Equal(1000, hero!.CalcCurrHp));
        Assert.False(core.Conditions.Check(new(1, 0)));
        Assert.False(core.Conditions.Check(new(5, 1)));
    }

    [Theory]
    [InlineData(8, 2, true)]
    [InlineData(8, 3, false)]
    [InlineData(14, 2, false)]
    [InlineData(14, 3, true)]
    [InlineData(15, 0, true)]
    [InlineData(2, 1, false)]
    [InlineData(6, 1, true)]
    [InlineData(7, 0, false)]
    [InlineData(4, 0, false)]
    [InlineData(18, 0, false)]
    public void Stars_ask_for_many_things(int kind, int num, bool isMet)
    {
        // The conditions see two heroes of colour 1, three of colour 2, one used item and no move.
        // Paired rows mark a border: kind 8 holds for 2 but not for 3, and kind 14 the other way
        // round.
        var core = SmallBattle.Start(Attacker, [1, 1, 2, 2, 2], 100);
        core.TapItem(0, true, -1);
        // The gauge is still empty, so this tap must not count as a used skill.
        core.TapHeroSkill(0); // not ready
        Assert.Equal(isMet, core.Conditions.Check(new(kind, num)));
    }
}
