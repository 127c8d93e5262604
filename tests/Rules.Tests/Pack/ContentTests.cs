/*
 * Checks the real content files: that they have no faults, that the rules find what they need in
 * them, and that a typing error is reported at its place. The constructor copies the content to a
 * temporary folder, from which Content reads files and collects faults. Some tests go on to load
 * the files through MasterManager, first the system file and then the rest by address. The test of
 * typing errors instead changes one line on disk and reads the folder anew.
 */
using System.ComponentModel;
using System.Reflection;
using Game.Character;
using Game.City;
using Game.Master;
using Game.Pack;
using Msg;

namespace Game.Tests.Pack;

/// <summary>The game's own content, with single lines changed as if by a typing error.</summary>
public sealed class ContentTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so a line changed by one case is not seen by
    /// another.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public ContentTests()
    {
        foreach (string part in (string[])["attributes", "stories", "tables", "texts"])
        {
            string copy = Directory.CreateDirectory(Path.Combine(folder, part)).FullName;
            // Only files directly in the four folders are copied; a folder nested in one of them
            // would be missed.
            foreach (string file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "content", part)))
                File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        }
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void The_games_own_content_is_sound() => Assert.Empty(new Content(folder).Faults);

    [Fact]
    public void The_mission_line_asks_for_the_castle_before_a_building_that_may_not_outgrow_it()
    {
        var files = new Content(folder).Files;
        var master = new MasterManager(files[SystemData.AssetKey].Write());
        // Assert.Fail is the callback for errors, so a failed load ends the test with the loader's
        // own message.
        Assert.True(master.LoadMasterData(address => files[address].Write(), Assert.Fail));
        int castle = 2; // its level after the tutorial
        var missions = master.Tables.Core.GardenMission.Records.Values.Where(mission => mission.Type == (int)GardenMissionType.BuildingNumUpTo);
        // The missions are walked in the order of chapter and then priority, since a mission may
        // rely only on castle levels asked for before it.
        foreach (var mission in missions.OrderBy(mission => (mission.Chapter, mission.Priority)))
        {
            // Here Value2 is the type of building and Value3 the level. A castle mission for level
            // 3 raises the limit to 3 for those that follow; Max keeps a later, lower one from
            // reducing it. The limit is raised before the check, so a castle mission passes its
            // own.
            if (mission.Value2 == (int)BuildingType.Base) castle = Math.Max(castle, mission.Value3);
            Assert.True(mission.Value3 <= castle, $"Mission {mission.Id} needs a higher castle.");
        }
    }

    [Fact]
    public void Every_text_that_the_rules_name_is_written()
    {
        var files = new Content(folder).Files;
        var master = new MasterManager(files[SystemData.AssetKey].Write());
        // This has to stay before LoadMasterData: the messages for results must be found with the
        // system file alone, when nothing else is loaded yet.
        Assert.All(Enum.GetNames<Result>().Except([nameof(Result.Ok)]), IsWritten);

        Assert.True(master.LoadMasterData(address => files[address].Write(), Assert.Fail));
        var sorting = typeof(CharaSortingMode).GetFields().Concat(typeof(EquipSortingMode).GetFields());
        // GetFields also returns the enum's hidden value field, which has no description; OfType
        // drops it and any mode without one.
        Assert.All(sorting.Select(mode => mode.GetCustomAttribute<DescriptionAttribute>()?.Description).OfType<string>(), IsWritten);
        Assert.All(Enum.GetValues<BuildingType>().SelectMany(type =>
            new[] { CityUtil.GetStorageLabel(type), CityUtil.GetProductionLabel(type), CityUtil.GetUpgradeLabel(type) }), IsWritten);
        // One trophy less than a league requires gives the name for a player who just misses it.
        // For the lowest league that is a number below all thresholds, which needs a name too.
        Assert.All(master.Tables.Core.PvpLeague.Records.Values
            .Select(league => master.Tables.Core.PvpLeague.GetLeagueName(league.RequiredTrophy - 1)), IsWritten);
        Assert.All(master.Tables.Core.General.Records.Values.Select(item => item.Length?.TextId).OfType<string>(), IsWritten);
        Assert.All(["BUD_PLACEMENT_UPPER_LIMIT", "BUD_WARNING_INSUFF_ARSENAL",
            "BUD_WARNING_INSUFF_UNLOCK", Words.Gems, Words.ItemSourceLine, Words.FindItHere], IsWritten);

        // Find gives back the id itself when there is no text, so an answer equal to the id means
        // that the text is missing.
        void IsWritten(string textId) => Assert.NotEqual(textId, master.TextTable.Find(textId));
    }

    /// <summary>
    /// The rows give a file, a line counted from 1, the text to replace, its replacement and the
    /// expected fault. They quote the real content, so a change there may need a change here. In
    /// the row that sets the waves of quest 201 to 2, the fault names 20102, the id of its second
    /// wave, which has no record.
    /// </summary>
    [Theory]
    [InlineData("tables/chara_rarity.tsv", 3, "\t", "\tx", "n_max_level = x30 is no Int")]
    [InlineData("tables/chara_rarity.tsv", 3, "2\t", "1\t", "Table \"chara_rarity\": id \"1\" is empty or is a duplicate.")]
    [InlineData("tables/chara_rarity.tsv", 3, "2\t", "2\t\t", "5 cells, not 4")]
    [InlineData("tables/item_material.tsv", 2, "\tMaterial_1_name", "\tMaterial_one_name", "s_name_id = Material_one_name is not in the texts")]
    [InlineData("tables/normal_area_quest.tsv", 3, "201\t2\t", "201\t12\t", "n_area_id = 12 is not in normal_area")]
    [InlineData("tables/booster_effect.tsv", 2, "Icons/Booster/", "Booster_", "s_icon_id = Booster_rice looks like an id, but the schema does not say of what")]
    [InlineData("tables/normal_area_quest.tsv", 3, "\t5\t1\t", "\t5\t2\t", "Table \"normal_area_wave_setting\" has no record 20102.")]
    [InlineData("attributes/basic_building_map.tsv", 2, "\"Key\":2001", "\"Key\":2099", "Table \"decoration_type\" has no record 99.")]
    [InlineData("tables/garden_mission.tsv", 11, "\t201\t", "\t202\t", "It depends on itself.")]
    [InlineData("tables/user_level.tsv", 3, "2\t", "99\t", "Level 2 is missing.")]
    [InlineData("tables/normal_area_quest_drop.tsv", 2, "\t1\t1\t10000", "\t2\t1\t10000", "Its minimum is greater than its maximum.")]
    [InlineData("attributes/system_const.city.tsv", 13, "400", "460", "This is no time of day (hhmm).")]
    [InlineData("tables/scenario.tsv", 3, "after", "before", "s_scenix = Story/before-tutorial.chapter is not in the stories")]
    [InlineData("attributes/player_initialization.tsv", 8, "11001", "11002", "n_chara_1 = 11002 is not in character_table")]
    [InlineData("attributes/player_initialization.tsv", 8, "n_chara_1", "n_chara_one", "the schema has no constant n_chara_one")]
    [InlineData("texts/system.tsv", 3, "\tはい", "\t", "Common_btn_yes lacks a language")]
    [InlineData("texts/system.tsv", 3, "\tはい", "\tはい{0}", "Common_btn_yes does not have the same places to fill in all languages")]
    [InlineData("stories/opening.md", 28, "Rosie", "Rosy", "nobody is called Rosy")]
    [InlineData("stories/opening.md", 27, "shout", "yell", "there is no face yell")]
    [InlineData("stories/opening.md", 27, "Rosie left shout", "Fog middle angry", "Fog has no face angry")]
    [InlineData("stories/opening.md", 27, "left", "above", "this is no line of a story")]
    [InlineData("stories/opening.md", 3, "music farewell", "jump nowhere", "there is no label nowhere")]
    [InlineData("stories/opening.md", 3, "music farewell", "jump end unless Hungry", "there is no variable Hungry")]
    [InlineData("stories/opening.md", 3, "music farewell", "sign", "0 languages follow, not 4")]
    [InlineData("stories/opening.md", 3, "music farewell", "command Tutorial_Dance", "there is no command Tutorial_Dance")]
    [InlineData("stories/opening.md", 3, "music farewell", "command Tutorial_CameraMove 1 x 2", "Tutorial_CameraMove takes Integer, Integer, Number")]
    [InlineData("stories/tutorial.md", 13, "InputName", "Battle", "step 1 of tutorial_flag asks for Tutorial_InputName with 0")]
    public void A_slip_is_named_with_file_and_line(string file, int line, string from, string to, string fault)
    {
        string path = Path.Combine(folder, file);
        var lines = File.ReadAllLines(path);
        // Replace changes all places in the line where the text occurs, so it must be long enough
        // to hit only the one that is meant.
        string changed = lines[line - 1].Replace(from, to);
        // Fails when the content has moved on and the line no longer holds the text; otherwise the
        // case would test an unchanged file.
        Assert.NotEqual(lines[line - 1], changed);
        lines[line - 1] = changed;
        File.WriteAllLines(path, lines);
        // Contains allows further faults, because one slip can break other lines that refer to the
        // changed one.
        Assert.Contains($"{file}({line}): {fault}", new Content(folder).Faults);
    }
}
