/*
 * Builds the generated files in two batches, first for battle and then for the city, and joins
 * them into one list. Each batch collects its files in a MadeFiles created with the name of its
 * knobs class, and the table classes add to it in turn. In the battle batch they also share the
 * skills, the starting team and the drop groups.
 */
namespace Game.Balance;

/// <summary>All files of the content folder that are generated from the lists.</summary>
public static class MadeContent
{
    /// <param name="folder">The content folder, which has the heroes' names and the sentences that describe skills.</param>
    public static IReadOnlyList<MadeFile> Make(string folder) => [.. MakeBattle(folder), .. MakeCity()];

    static IReadOnlyList<MadeFile> MakeBattle(string folder)
    {
        var files = new MadeFiles(nameof(BattleKnobs));
        var skills = new SkillTables();
        var groups = new DropGroups();
        var team = new StartingTeam(HeroTables.Characters);
        HeroTables.AddTo(files);
        skills.AddSkills(files);
        ItemTables.AddTo(files, skills);
        skills.AddParts(files);
        MonsterTables.AddTo(files);
        new StoryTables(team, groups).AddTo(files);
        new DungeonTables(team, groups).AddTo(files);
        // DungeonTables fills these groups while it adds its own files, so they come after it;
        // added earlier, its quests could name groups without lines.
        files.Add(groups.Lines, nameof(BattleKnobs.Areas), nameof(BattleKnobs.Dungeons));
        new SkillTexts(new(Path.Combine(folder, "texts/battle.tsv")), new(Path.Combine(folder, "skill-sentences.tsv"))).AddTo(files);
        return files.All;
    }

    static IReadOnlyList<MadeFile> MakeCity()
    {
        var files = new MadeFiles(nameof(CityKnobs));
        BuildingTables.AddTo(files);
        ResearchTables.AddTo(files);
        ShopTables.AddTo(files);
        new MissionTables().AddTo(files);
        LetterTables.AddTo(files);
        GachaTables.AddTo(files);
        MapTables.AddTo(files);
        files.Add(CityKnobs.NewPlayer, nameof(CityKnobs.NewPlayer));
        files.AddAs("system_const.city", CityKnobs.Rules, nameof(CityKnobs.Rules));
        return files.All;
    }
}
