using Game.InGame.Battle;
using Game.Master;
using Game.Master.Core;
using Game.Tests.Master;

namespace Game.Tests.Battle;

/// <summary>
/// Battles with round numbers: five heroes, one of each colour, of 1000 hit points and an attack of 100, who never miss and need one piece for their
/// skill; and the monsters that a test defines. For every kind of effect there is an item for either side.
/// </summary>
static class SmallBattle
{
    /// <summary>The red pieces of columns 0 to 2 form a line when 20 and 30 are swapped. There is no other move.</summary>
    public const string OneMove = "......./......./......./......./RR.R...";

    static readonly string Rules = "system_const n_battle_damage_formula_param1=5000 n_battle_damage_formula_param2=1000 n_battle_damage_formula_param3=10000"
        + " n_battle_good_attribute_coefficient=12000 n_battle_bad_attribute_coefficient=8000 n_battle_critical_coefficient=15000 n_battle_no_hero_damage=5"
        + " n_combo_coefficient=1000 n_mana_base=10000 n_hit_enemy_character_mana=10000 n_hit_nonthing_character_mana=5000"
        + " n_change_turnt_enemy_mana=10000 n_pvp_ap=4"
        + """ s_battle_formation={"Formation":[{"Id":1,"Slots":[""" + Slot("1,2") + "," + Slot("0") + "," + Slot("0") + "]}]}";

    static string Slot(string neighbours) => """{"Position":{"X":0,"Y":0},"Column":[0,1,2,3,4,5,6],"Row":0,"Neighbour":[""" + neighbours + """],"Size":1}""";

    static readonly string Heroes = "character_table\nn_id n_attribute n_hp n_atk n_hit n_mana n_lv1_active_skill_id"
        + string.Concat(Enumerable.Range(1, 5).Select(color => $"\n{color} {color} 1000 100 10000 1 1"));

    static readonly string Buffs = "buff_library\nn_skill_id n_buff_type n_change_percentage n_turn n_each_turn"
        + string.Concat(Enum.GetValues<BuffType>().Select(type => $"\n{100 + (int)type} {(int)type} 5000 3 1"));

    static readonly string Items = "item_setting\nn_id n_max_num n_target_type n_buff_1"
        + string.Concat(Enum.GetValues<BuffType>().Select(type =>
            $"\n{100 + (int)type} 9 {(int)TargetType.OpAll} {100 + (int)type}\n{200 + (int)type} 9 {(int)TargetType.MyAll} {100 + (int)type}"));

    /// <summary>
    /// Each monster is given by its colour, attack, turns between attacks and hit rate, and by its mana and skill if the test needs them. Further tables
    /// replace those that are defined here.
    /// </summary>
    public static CoreTables Tables(string monsters, params string[] tables)
    {
        var enemies = monsters.Split(", ").Select((monster, i) => $"\n{i + 1} 100000 {monster}").ToList();
        string[] usual =
        [
            Rules, Heroes, Buffs, Items,
            "character_skill_main\nn_ID\n1",
            "normal_area_quest\nn_id n_wave\n1 1",
            "normal_area_wave_setting\nn_id n_formation n_enemy_1 n_enemy_2 n_enemy_3\n101 1 " + string.Join(' ', Enumerable.Range(1, enemies.Count)),
            "normal_area_monster_setting\nn_id n_hp n_attribute n_attack n_attack_count n_hit n_mana n_skill_id" + string.Concat(enemies),
        ];
        return SmallTables.Of([.. tables.Concat(usual).DistinctBy(table => table.Split(' ', '\n')[0])]).Core;
    }

    public static BattleCore Start(string monsters, int[] heroes, int item = 0, params string[] tables) =>
        new(Tables(monsters, tables),
            new(7, CombatType.Quest, 1, [.. heroes.Select(hero => new BattleRuntimeCharaData { MasterId = hero, Level = 1, Rarity = 1 })],
            [new() { MasterId = item, Count = 9 }], []), BoardTests.Text(OneMove));

    /// <summary>Makes the one move, and returns what its first piece did.</summary>
    public static IReadOnlyList<BattleCombatPieceResult> Strike(this BattleCore core) =>
        core.DoSwapPiece(2, 0, 3, 0).MatchAndBoard[0].CombatResult[0].Results;
}
