/*
 * Builds the tables of the story's areas, quests, waves, monsters and drops from the knobs in
 * Areas. AddTo calls AddQuest for each stage, which collects lines in the four fields, and only
 * then writes them. GetExpected gives the strength a team should have at a stage; it sets both the
 * monsters and the power shown for the quest. Ids are nested: an area's id leads that of its
 * quests, and a quest's id that of its waves.
 */
using Game.Master.Core;
using Msg;
using static Game.Balance.BattleKnobs;

namespace Game.Balance;

/// <summary>The quests of the story, with their monsters and drops.</summary>
sealed class StoryTables(StartingTeam team, DropGroups groups)
{
    const int TutorialArea = 1, LastStage = 10;

    /// <summary>
    /// Shares the drop groups passed to the constructor instead of having its own.
    /// </summary>
    readonly DropTable<NormalAreaQuestDropLine> drops = new(groups);
    readonly List<NormalAreaQuestLine> quests = [];
    readonly List<NormalAreaWaveSettingLine> waves = [];
    readonly List<NormalAreaMonsterSettingLine> monsters = [];

    /// <summary>The expected strength at a stage, between those at the area's first and last stage.</summary>
    public static Strength GetExpected(int areaId, int stage)
    {
        var area = Areas.FirstOrDefault(area => area.Id == areaId);
        // Level is 0 unless a stage sets its own. A missing area and a missing stage both give
        // null here, and so the same exception.
        int ownLevel = area?.Stages.ElementAtOrDefault(stage - 1)?.Level ?? throw new InvalidDataException(
            $"A dungeon is like stage {stage} of area {areaId}, which does not exist.");
        // The first half of the first area is for a team that has not grown yet.
        if (areaId == TutorialArea + 1) stage = Math.Max(1, stage * 2 - LastStage);
        // Runs from 0 at stage 1 to 1 at stage 10, so stage 4 gives a third. In area 2, stages 1
        // to 5 count as stage 1, and 6 to 10 as 2, 4, 6, 8 and 10.
        double part = (stage - 1) / (LastStage - 1.0);
        // A stage's own level replaces only the level. Rank cannot be interpolated, so it jumps
        // halfway: without the shift of area 2, stage 5 has the first rank and stage 6 the last.
        return new(
            ownLevel > 0 ? ownLevel : area.First.Level + (area.Last.Level - area.First.Level) * part,
            (part < 0.5 ? area.First : area.Last).Rank,
            area.First.Gear + (area.Last.Gear - area.First.Gear) * part);
    }

    public void AddTo(MadeFiles files)
    {
        foreach (var area in Areas)
        {
            // Later steps rely on this limit: GetStars has ten conditions to choose from, and
            // GetExpected would go beyond the area's last strength.
            if (area.Stages.Length > LastStage)
                throw new InvalidDataException($"Area {area.Id} has {area.Stages.Length} stages, but can only have {LastStage}.");
            foreach (var (index, stage) in area.Stages.Index()) AddQuest(area, index + 1, stage);
        }
        files.Add(Areas.Select(Describe), nameof(Areas));
        files.Add(quests, nameof(Areas), nameof(QuestRice), nameof(QuestIron), nameof(QuestExp));
        files.Add(waves, nameof(Areas));
        files.Add(monsters, nameof(Areas), nameof(Monsters));
        files.Add(drops.Lines, nameof(Areas));
        files.Add(new NormalAreaConstants { TutorialAreaId = TutorialArea }, nameof(Areas));
        // The season begins after the tutorial, with the second entry of Areas. Its end is
        // calculated, not looked up, so the last area must have all ten stages.
        int first = GetQuest(Areas[1].Id, 1), last = GetQuest(Areas[^1].Id, LastStage);
        files.Add(new NormalAreaQuestConstants { Season1FirstQuestId = first, Season1LastQuestId = last, Season1NormalLastQuestId = last }, nameof(Areas));
    }

    /// <summary>
    /// Stage 7 of area 3 is quest 307.
    /// </summary>
    static int GetQuest(int area, int stage) => area * 100 + stage;

    /// <summary>
    /// Areas are chained by id, so the ids must be consecutive; the first one points to 0.
    /// </summary>
    static NormalAreaLine Describe(Area area) => new()
    {
        Id = area.Id,
        Name = $"Area_{area.Id}_name",
        Title = $"Area_{area.Id}_title",
        PreviousAreaId = area.Id - 1,
        AreaInfo = $"Area_{area.Id}_info",
        Bgm = area.Music,
        DropItemIdN = [.. area.Materials, .. GetStones(area)],
    };

    /// <summary>Small stones in areas 2 and 3, middle ones from 4, large ones from 6; none in the tutorial.</summary>
    static IEnumerable<int> GetStones(Area area) =>
        area.Id == TutorialArea ? [] : ItemTables.AllColors.Select(color => ItemTables.GetStone(size: Math.Min(area.Id / 2, ItemTables.StoneSizes), color));

    void AddQuest(Area area, int stage, Stage knobs)
    {
        int quest = GetQuest(area.Id, stage);
        bool hasBoss = knobs.Waves.Contains(Enemies.BossMark), isLast = stage == LastStage, isTutorial = area.Id == TutorialArea;
        var expected = GetExpected(area.Id, stage);
        // The tutorial comes before the bosses, so a boss there does not change its moves. Stages
        // without a boss go evenly from FirstMoves to LastMoves.
        double moves = isTutorial ? TutorialMoves
            : hasBoss ? isLast ? LastBossMoves : MiddleBossMoves
            : FirstMoves + (LastMoves - FirstMoves) * (stage - 1) / (LastStage - 1);
        // The enemies are fitted to the expected team, the moves and the stage's danger; the last
        // stage gives its boss more weight.
        var enemies = new Enemies(quest, team, new(expected, moves, knobs.Danger, BossWeight: isLast ? 4 : 3), knobs.Waves);
        monsters.AddRange(enemies.Describe<NormalAreaMonsterSettingLine>());
        // Wave 2 of quest 307 gets 30702.
        waves.AddRange(enemies.Waves.Select(wave => new NormalAreaWaveSettingLine
        {
            Id = quest * 100 + wave.Number, QuestId = quest, Formation = wave.Formation, EnemyN = wave.Ids,
        }));
        // The experience is calculated from this sum, so the extra stamina for a boss counts there
        // too.
        int stamina = area.Stamina + (hasBoss ? BossStamina : 0);
        var stars = GetStars(area.Id, stage, hasBoss);
        quests.Add(new()
        {
            Id = quest,
            AreaId = area.Id,
            NameId = $"Quest_{quest}_name",
            Stamina = stamina,
            Wave = enemies.WaveCount,
            Power = team.GetPower(expected),
            StarConditionN = [.. stars.Select(star => (int)star.Condition)],
            StarConditionNumN = [.. stars.Select(star => star.Number)],
            StageExp = QuestExp(stamina),
            DropRice = QuestRice(area.Id, hasBoss),
            DropIron = QuestIron(area.Id, hasBoss),
            StoryBeforeId = knobs.StoryBefore,
            BossStoryOut = isLast ? quest : 0,
        });
        AddDrops(area, quest, stage, hasBoss);
    }

    /// <summary>Three conditions: win without a continue, keep the heroes standing, and a different one for each stage.</summary>
    static (StarCondition Condition, int Number)[] GetStars(int area, int stage, bool hasBoss)
    {
        const int Colors = 5;
        if (area == TutorialArea) return [(StarCondition.ContinuesAtMost, 0), (StarCondition.FallenAtMost, 0), (StarCondition.ItemsAtMost, 0)];
        // The conditions for the five colours must follow each other in the enum, starting with
        // red. The offsets 0, 3 and 2 keep the three colours different: area 7 gets 2, 0 and 4.
        var some = StarCondition.RedAtLeast + area % Colors;
        var others = StarCondition.RedAtLeast + (area + 3) % Colors;
        var without = StarCondition.RedAtMost + (area + 2) % Colors;
        (StarCondition, int)[] third =
        [
            (StarCondition.ItemsAtMost, 0),
            (StarCondition.SkillsAtMost, 3),
            (some, 2),
            (StarCondition.ItemsAtLeast, 1),
            (StarCondition.BossBySkill, 0),
            (without, 0),
            (StarCondition.SkillsAtLeast, 1),
            (StarCondition.SkillsAtLeast, 2),
            (others, 2),
            (StarCondition.BossBySkill, 0),
        ];
        // From area 6 on, one hero may fall in a quest with a boss. The third condition goes by
        // the stage, and the fifth and tenth entries presuppose a boss.
        return [(StarCondition.ContinuesAtMost, 0), (StarCondition.FallenAtMost, area >= 6 && hasBoss ? 1 : 0), third[stage - 1]];
    }

    void AddDrops(Area area, int quest, int stage, bool hasBoss)
    {
        bool isLast = stage == LastStage;
        // Area 3 uses ids from 300 to 391, while the groups of single quests start at 1010. The
        // two ranges stay apart as long as area ids are below 10.
        int groups = area.Id * 100; // the ids of an area's groups are consecutive
        drops.AddFirst(quest, groups + (isLast ? 91 : 90), new(ObjType.FreeGem, Amount: isLast ? 50 : 10));
        // Goes round the battle items: with 6 of them, quest 307 gives (307 + 7) % 6 + 1, the
        // third.
        drops.AddFirst(quest, quest * 10, new(ObjType.BattleItem, (quest + stage) % BattleItems.Length + 1, Amount: 2));
        if (area.Id == TutorialArea) return;

        int[] found = [.. area.Materials.Where(id => FindMaterial(area, id).Stage <= stage)];
        // Materials only join as the stages go on, so their count identifies the set, and stages
        // with the same set share a group. Weights fall from 10 by 2, which leaves room for five
        // materials.
        drops.Add(quest, groups + found.Length, found.Select((id, i) => new Drop(ObjType.Material, id, Weight: 10 - 2 * i)), hasBoss ? 3 : 2, hasBoss ? 5 : 3);
        drops.Add(quest, groups + 50, GetStones(area).Select(id => new Drop(ObjType.Material, id)), 1, hasBoss ? 2 : 1, hasBoss ? 10000 : 5000);
        drops.Add(quest, groups + 60, area.Friends.Select(hero => new Drop(ObjType.Chara, hero)), 1, 1, hasBoss ? 2500 : 800);
        if (!hasBoss) return;
        // Checked only for quests with a boss, since the others have returned and drop no gear.
        if (area.BossGear < 1) throw new InvalidDataException($"Area {area.Id} has a boss, but no BossGear.");
        drops.Add(quest, groups + 70, Drop.OfEachColor(ObjType.Equipment, color => ItemTables.GetGear(area.BossGear, color)), 1, 1, 3000);
    }

    static Material FindMaterial(Area area, int id) =>
        Materials.FirstOrDefault(material => material.Id == id) ?? throw new InvalidDataException($"Area {area.Id}: {id} is not in Materials.");
}
