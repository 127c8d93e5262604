/*
 * Checks skills, effects, items and the values of a hero against small tables written as text: the
 * name of a table, its columns, then its rows. The helper Use builds a skill from its parts,
 * starts a battle, fills the gauge with one move and returns the battle with the result of the
 * skill. Other tests work on a fighter or a calculation directly. Rates are in ten-thousandths, so
 * 5000 is one half.
 */
using Game.InGame.Battle;

namespace Game.Tests.Battle;

public class SkillTests
{
    /// <summary>
    /// With an attack of 0 and 99 turns to wait, it cannot disturb the numbers of a test.
    /// </summary>
    const string Monster = "1 0 99 10000";
    /// <summary>
    /// Ends after the columns, so each test adds its rows with a leading line break. A row may be
    /// shorter than this list.
    /// </summary>
    const string Parts = "skill_damage_heal\nn_skill_id n_hp_or_mana n_target_type n_damage_value n_damage_percentage"
        + " n_skill_attribute n_damage_or_heal n_heal_target_percent n_absorb_percentage";

    /// <summary>Hero 0 has a full gauge and uses a skill with these parts.</summary>
    static (BattleCore Core, BattleSkillResult? Result) Use(string parts, string monsters, params string[] tables)
    {
        // The first digit of a part is its type and the rest its number in the table of that type:
        // "11 41" gives the columns n_skill_type1 n_skill_id1 n_skill_type2 n_skill_id2 and the
        // row "1 1 1 4 1".
        var types = parts.Split(' ').Select((part, i) => $"n_skill_type{i + 1} n_skill_id{i + 1}");
        string skill = $"character_skill_main\nn_ID {string.Join(' ', types)}\n1 {string.Join(' ', parts.Split(' ').Select(part => $"{part[0]} {part[1..]}"))}";
        var core = SmallBattle.Start(monsters, [1], tables: [skill, .. tables]);
        // The gauge starts empty, so the first tap gives nothing. The swap then fills it, but also
        // lets the enemies have their turn.
        Assert.Null(core.TapHeroSkill(0).HeroSkillResult);
        core.DoSwapPiece(2, 0, 3, 0);
        return (core, core.TapHeroSkill(0).HeroSkillResult);
    }

    /// <summary>
    /// Against colour 3 the blow grows by a fifth, from 1250 to 1500. A critical rate of 10000 is
    /// certain and adds half again, which makes 2250.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 1250)]
    [InlineData(3, 0, 1500)]
    [InlineData(3, 10000, 2250)]
    public void A_blow_counts_defence_colour_and_critical_hits(int color, int critical, int damage)
    {
        var (_, result) = Use("11", "", Parts + "\n1 1 6 50 15000 1",
            $"character_table\nn_id n_attribute n_hp n_atk n_hit n_mana n_lv1_active_skill_id n_cri\n1 1 1000 1000 10000 1 1 {critical}",
            $"normal_area_monster_setting\nn_id n_attribute n_hp n_defense\n1 {color} 100000 400");
        Assert.Equal(-damage, result!.EnemyResults[0]!.HpChange);
    }

    [Fact]
    public void Later_parts_meet_the_first_target_unless_they_are_for_all()
    {
        var (core, result) = Use("11 41 42", Monster + ", " + Monster + ", " + Monster,
            Parts + "\n1 1 4 10", "skill_buff\nn_skill_id n_buff_id n_target_type\n1 101 4\n2 102 6");
        var target = Assert.Single(result!.EnemyResults, r => r?.IsTarget == true);
        // The target takes the damage and both effects, 101 and 102, while the other two enemies
        // get only 102, whose target type 6 is for all.
        Assert.Equal((-10, 2), (target!.HpChange, target.BuffMasterIds.Count));
        Assert.Equal(2, result.EnemyResults.Count(r => r is { IsTarget: false, BuffMasterIds: [102] }));

        Assert.True(core.TapEnemyTarget(2));
        // The first use emptied the gauge, so it must be filled again before the skill can hit the
        // newly chosen enemy.
        core.Combat.Heroes[0]!.AddMp(10000);
        Assert.Equal(-10, core.TapHeroSkill(0).HeroSkillResult!.EnemyResults[2]!.HpChange);
    }

    [Fact]
    public void Skills_heal_absorb_and_give_mana()
    {
        var (core, result) = Use("11 12 13", "1 100 1 10000", Parts + "\n1 1 4 100 0 0 0 0 5000\n2 1 0 0 0 0 1 1000\n3 0 0 300 0 0 1");
        // Half of the 100 damage is absorbed and a tenth of 1000 health is healed, 50 + 100 = 150.
        // The gauge pays 10000 and gets 300 back. The enemy's blow had left 900 health, so the
        // hero ends at the limit of 1000, although the result reports the full 150.
        Assert.Equal((150, 300 - 10000), (result!.HeroResults[0]!.HpChange, result.HeroResults[0]!.MpChange));
        Assert.Equal((1000, 300), (core.Combat.Heroes[0]!.CalcCurrHp, core.Combat.Heroes[0]!.CalcCurrMp));
    }

    [Fact]
    public void An_effect_is_refreshed_replaced_or_swept_away()
    {
        var buffs = SmallBattle.Start(Monster, [1]).Combat.Heroes[0]!;
        var table = Master.SmallTables.Of(
            "buff_library\nn_skill_id n_buff_type n_buff_judge n_change_percentage n_change_value n_turn"
            + "\n1 0 1 2000 50 3\n2 0 0 0 1 2\n3 1 1 0 0 1").Core.BuffLibrary;
        buffs.AddBuff(new(table[1]));
        // 100 * 1.2 + 50.
        Assert.Equal(170, buffs.CalcCurrAtk);
        buffs.Buffs[0].TurnCountDown();
        buffs.AddBuff(new(table[1]));
        // The same effect again does not stack; it starts over with its three turns.
        Assert.Equal([(1, 3)], buffs.Buffs.Select(b => (b.BuffId, b.CurrTurn)));
        buffs.AddBuff(new(table[3]));
        buffs.AddBuff(new(table[2]));
        // Effect 2 has the same type as effect 1 and replaces it, but goes to the end of the list.
        // Effect 3 is of another type and stays.
        Assert.Equal([3, 2], buffs.Buffs.Select(b => b.BuffId));
        buffs.RemoveBuff(isBuff: true);
        Assert.Equal([2], buffs.Buffs.Select(b => b.BuffId));
        buffs.AddHp(-1000);
        // Losing all 1000 health ends the effects as well.
        Assert.Empty(buffs.Buffs);
    }

    [Fact]
    public void An_item_does_all_that_it_can_and_no_more_than_it_may()
    {
        const string item =
            "item_setting\nn_id n_max_num n_target_type n_item_function n_shuffle n_enemy_ap n_piece_up_rate n_piece_up_turn\n5 2 4 1 1 2 5000 1";
        var core = SmallBattle.Start(Monster + ", " + Monster, [1], 5,
            tables: [item, "skill_damage_heal\nn_skill_id n_hp_or_mana n_damage_reference n_damage_percentage n_damage_value\n1 1 3 1000 7"]);
        var result = core.TapItem(0, true, 1).ItemResult!;
        // A tenth of the enemy's 100000 health and 7 more make 10007.
        Assert.Equal((true, 5000, -10007), (result.IsShuffle, result.PieceAtkUp, result.EnemyResults[1]!.HpChange));
        Assert.Equal([0, 2, 0, 0, 0], result.EnemyTurnDelay);
        Assert.Equal(101, core.Combat.Enemies[1]!.CurrTurn);
        // The 100 of the hero are shared by two enemies and raised by half: 50 * 1.5 = 75. The
        // rise lasts one turn, so it is gone afterwards.
        Assert.Equal([75, 75], core.Strike().Select(hit => hit.Damage));
        Assert.Equal(0, core.Combat.PieceAtkUp);

        Assert.NotNull(core.TapItem(0, true, 1).ItemResult);
        // The table allows two uses in a battle, and the refused third is not counted.
        Assert.Null(core.TapItem(0, true, 1).ItemResult);
        Assert.Equal([2, 0, 0, 0], core.Conditions.UseItemCount);
    }

    /// <summary>
    /// Two levels add 2 * 10. Rank 3 adds 1 + 2 + 3, rank 9 stops at the five steps there are, and
    /// a negative rank adds nothing. Equipment is worth 15 percent of 333, cut from 49.95 to 49
    /// before it is added or taken away: hence 382 and 284, where cutting the final value would
    /// give 283. Number 0 finds no equipment.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, 333)]
    [InlineData(3, 0, 0, 353)]
    [InlineData(1, 3, 0, 339)]
    [InlineData(1, 9, 0, 348)]
    [InlineData(1, -1, 0, 333)]
    [InlineData(1, 0, 1, 382)]
    [InlineData(1, 0, 2, 284)]
    public void Level_rank_and_equipment_make_a_hero_stronger(int level, int rank, int equip, int hp)
    {
        var tables = Master.SmallTables.Of(
            "character_table\nn_id n_hp n_grow_hp n_hp_1_base n_hp_2_base n_hp_3_base n_hp_4_base n_hp_5_base\n1 333 10 1 2 3 4 5",
            "equipment_table\nn_id n_hp\n1 1500\n2 -1500").Core;
        Assert.Equal(hp, CharaCalculator.CalcCharaHp(tables.CharacterTable[1], rank, level, tables.EquipmentTable.Find(equip), 1));
    }
}
