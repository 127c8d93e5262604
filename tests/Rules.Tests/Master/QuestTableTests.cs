/*
 * Checks how the records of quests, equipment and heroes find what belongs to them in other tables
 * or in numbered columns. The tests build a few tables with SmallTables.Of, take one record and
 * compare what its methods return. Most links are computed from ids, so the ids in the tables are
 * chosen to fit together and cannot be changed singly.
 */
using Game.Master;
using Game.Master.Core;
using Msg;

namespace Game.Tests.Master;

public class QuestTableTests
{
    [Fact]
    public void Each_family_finds_its_waves_and_packs_the_enemies_to_the_front()
    {
        var core = SmallTables.Of(
            "monster_table\nn_id n_rarity\n9 5",
            "normal_area_quest\nn_id n_area_id n_wave\n1203 12 2",
            "normal_area_wave_setting\nn_id n_enemy_3 n_enemy_5 n_formation\n120301 1 2 31\n120302 0 2 32",
            "normal_area_monster_setting\nn_id n_monster_id n_hp\n1 9 10\n2 9 20",
            "daily_dungeon_stage\nn_id n_wave\n1203 1\n51203 1",
            "special_area_wave_setting\nn_id n_enemy_1 n_wave_number\n12031 1 41",
            "daily_dungeon_monster_setting\nn_id n_hp\n1 30",
            "event_dungeon_quest\nn_id n_wave\n12305 1",
            "event_dungeon_setting\nn_id n_enemy_2 n_wave_number\n123051 1 51",
            "event_dungeon_monster_setting\nn_id n_hp\n1 40").Core;

        var story = core.NormalAreaQuest[1203];
        // The id of a story wave is the quest's id times 100 plus the wave: 1203 and wave 1 give
        // 120301.
        var first = story.GetWaveSetting(1);
        Assert.Equal([31, 32], story.Waves().Select(w => w.Formation));
        Assert.Equal([2, 1], story.Waves().Select(w => w.MonsterCount()));
        // The enemies stand in columns 3 and 5 but are read at places 0 and 1; the places after
        // them give null instead of failing.
        Assert.Equal([10, 20, null, null, null], Enumerable.Range(0, 5).Select(i => first.GetMonsterSetting(i)?.Hp));
        Assert.Equal(5, first.GetMonsterSetting(1)!.GetMonsterTableRecord().Rarity);

        var daily = core.DailyDungeonStage[51203];
        Assert.Equal((512, 41, 30), (daily.AreaId, daily.GetWaveSetting(1).Formation, daily.GetWaveSetting(1).GetMonsterSetting(0)!.Hp));
        // Stage 51203 looks for its waves without the leading 5, so both stages share setting
        // 12031, which is 1203 followed by wave 1.
        Assert.Same(core.DailyDungeonStage[1203].GetWaveSetting(1), daily.GetWaveSetting(1));

        var raid = core.EventDungeonQuest[12305];
        // Id 12305 splits into area 12, difficulty 3 and a last part 05; its wave adds one digit,
        // 123051.
        Assert.Equal((12, 3, 51, 40), (raid.AreaId, raid.Difficulty, raid.GetWaveSetting(1).Formation, raid.GetWaveSetting(1).GetMonsterSetting(0)!.Hp));
    }

    [Fact]
    public void Drops_are_listed_once_and_by_the_win_that_brings_them()
    {
        var quest = SmallTables.Of(
            "normal_area_quest\nn_id\n101",
            "normal_area_quest_drop\nn_id n_quest_id n_drop_id n_first_win\n1 101 7 1\n2 101 8 0\n3 102 9 0\n4 101 6 0\n5 101 99 0",
            "general_drop_table\nn_id n_drop_id n_drop_type n_drop_item_id\n1 7 7 10001\n2 8 20 4\n3 6 20 3\n4 6 20 4\n5 9 20 5").Core.NormalAreaQuest[101];

        Assert.Equal([new ObjData { Type = ObjType.Chara, Id = 10001 }], quest.FirstItems);
        // Drop 8 brings material 4, then drop 6 brings 3 and again 4, which is left out. Drop 99
        // has no entries and adds nothing, and row 3 belongs to another quest.
        Assert.Equal([(ObjType.Material, 4, 0), (ObjType.Material, 3, 0)], quest.DropItems.Select(item => (item.Type, item.Id, item.Num)));
    }

    /// <summary>
    /// The last part of a text's id is a variant and not always the number itself, as 7 with 5
    /// shows. An unknown kind gives a message in place of an id and does not throw.
    /// </summary>
    [Theory]
    [InlineData(1, 0, "Star_info_1_1")]
    [InlineData(2, 1, "Star_info_2_1")]
    [InlineData(2, 2, "Star_info_2_2")]
    [InlineData(3, -1, "Star_info_3_1")]
    [InlineData(3, 1, "Star_info_3_2")]
    [InlineData(7, 5, "Star_info_7_3")]
    [InlineData(17, 0, "Star_info_17_0")]
    [InlineData(17, 3, "Star_info_17_1")]
    [InlineData(18, 3, "Condition:Id(18)が範囲外")]
    public void A_star_names_its_condition(int kind, int num, string textId) =>
        Assert.Equal(textId, new NormalAreaQuestRecord.Condition(kind, num).TextId);

    [Fact]
    public void A_forbidden_colour_without_a_text_of_its_own_has_that_of_a_limit() =>
        Assert.Equal("At most 0", new NormalAreaQuestRecord.Condition(17, 0).GetText(id => id == "Star_info_17_1" ? "At most {0}" : id));

    [Fact]
    public void Equipment_rises_by_experience_until_a_step_is_missing()
    {
        var steps = SmallTables.Of(
            "equipment_level_up_setting\nn_id n_required_exp\n2001 100\n2002 200\n2003 300\n3001 100\n3002 0\n3003 100").Core.EquipmentLevelUpSetting;
        // Steps add up: level 2 needs 100, level 3 needs 300 and level 4 needs 600. There is no
        // step 2004, so even the greatest experience stays at 4.
        Assert.Equal([1, 2, 3, 4, 4], new[] { 99, 299, 300, 600, int.MaxValue }.Select(exp => steps.GetLevel(2, exp)));
        // A step that costs 0 ends the rise like a missing one, although 3003 exists.
        Assert.Equal(2, steps.GetLevel(3, 500));
    }

    [Fact]
    public void Numbered_columns_refuse_a_number_that_is_not_there()
    {
        var hero = SmallTables.Of("character_table\nn_id n_lv5_active_skill_id n_hp_2_base\n1 55 22").Core.CharacterTable[1];
        Assert.Equal((55, 22), (hero.ActiveSkillId(5), hero.HpBase(2)));
        Assert.Equal("ActiveSkillId 範囲外:level(6)", Assert.Throws<ArgumentException>(() => hero.ActiveSkillId(6)).Message);
        Assert.Equal("AtkBase 範囲外:rank(0)", Assert.Throws<ArgumentException>(() => hero.AtkBase(0)).Message);
    }
}
