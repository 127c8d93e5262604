/*
 * Turns the dungeons of BattleKnobs into lines for stages, waves, monsters and drops. AddTo runs
 * AddStage for each stage, which fills the lists held in the fields, and only then adds these
 * lists as files. The event dungeon has a single stage and goes straight into files of its own. In
 * both cases Enemies calculates the monsters from the team expected at a comparable stage of the
 * story.
 */
using Msg;
using static Game.Balance.BattleKnobs;

namespace Game.Balance;

/// <summary>The daily dungeons, and the one for events.</summary>
sealed class DungeonTables(StartingTeam team, DropGroups groups)
{
    /// <summary>
    /// Keeps the lines of the dungeons' drops here, but puts the things themselves into the shared
    /// groups, which the caller writes later.
    /// </summary>
    readonly DropTable<DailyDungeonQuestDropLine> drops = new(groups);
    readonly List<DailyDungeonStageLine> stages = [];
    readonly List<SpecialAreaWaveSettingLine> waves = [];
    readonly List<DailyDungeonMonsterSettingLine> monsters = [];

    public void AddTo(MadeFiles files)
    {
        // The four lists must be complete before they are added below. Stages count from 1, as
        // their ids do.
        foreach (var dungeon in Dungeons)
            foreach (var (index, stage) in dungeon.Stages.Index()) AddStage(dungeon, index + 1, stage);
        files.Add(Dungeons.Select((dungeon, i) => new DailyDungeonAreaLine
        {
            Area = dungeon.Id, Name = $"Daily_{dungeon.Id}_name", BannerId = dungeon.Id, Priority = i + 1, Type = i + 1, Bgm = dungeon.Music,
        }), nameof(Dungeons));
        files.Add(stages, nameof(Dungeons), nameof(DungeonRice), nameof(DungeonIron));
        files.Add(waves, nameof(Dungeons));
        files.Add(monsters, nameof(Dungeons), nameof(Monsters));
        files.Add(drops.Lines, nameof(Dungeons), nameof(DungeonMana));
        AddEventDungeon(files);
    }

    void AddStage(Dungeon dungeon, int number, DungeonStage stage)
    {
        // Stage 3 of dungeon 12 becomes quest 1203. ExpectedTeam splits the number again by 100,
        // so a dungeon can have at most 99 stages.
        int quest = dungeon.Id * 100 + number;
        var expected = StoryTables.GetExpected(stage.Like.Area, stage.Like.Stage);
        // Later stages take longer to win: the first is calculated for 9 moves, the fifth for 13.
        var enemies = new Enemies(quest, team, new(expected, Moves: 8 + number, Danger: 1, BossWeight: 1), stage.Waves);
        monsters.AddRange(enemies.Describe<DailyDungeonMonsterSettingLine>());
        // EnemyN holds the same ids that Describe gives to the monster lines, which ties the two
        // files together. Wave 2 of quest 1203 has the id 12032, so ids are unique for up to nine
        // waves.
        waves.AddRange(enemies.Waves.Select(wave => new SpecialAreaWaveSettingLine
        {
            Id = quest * 10 + wave.Number, DungeonId = quest, WaveNumber = wave.Formation, EnemyN = wave.Ids,
        }));
        stages.Add(new()
        {
            Id = quest,
            NameId = $"Daily_{quest}_name",
            Stamina = stage.Stamina,
            Wave = enemies.WaveCount,
            Power = team.GetPower(expected),
            StageExp = QuestExp(stage.Stamina),
            DropRice = DungeonRice(dungeon.Yield, number),
            DropIron = DungeonIron(dungeon.Yield, number),
            StageBk = dungeon.Id,
        });
        AddDrops(dungeon.Yield, quest, number);
    }

    void AddDrops(DungeonYield yield, int quest, int number)
    {
        // Quest 1203 uses the groups 12031 and 12032, and 10203 for the first victory. DropGroups
        // keeps the first content given for an id and ignores later ones, so groups with different
        // things need different ids.
        int group = quest * 10;
        drops.AddFirst(quest, 9000 + quest, new(ObjType.FreeGem, Amount: 20));
        switch (yield)
        {
            case DungeonYield.Stones:
                // The stage's number is also the size of its stones, so there can't be more stages
                // than sizes.
                if (number > ItemTables.StoneSizes)
                    throw new InvalidDataException($"Quest {quest}: stage {number} needs larger stones, but there are only {ItemTables.StoneSizes} sizes.");
                drops.Add(quest, group + 1, Drop.OfEachColor(ObjType.Material, color => ItemTables.GetStone(number, color)), 5, 7);
                // The first stage has no smaller size to add.
                if (number > 1) drops.Add(quest, group + 2, Drop.OfEachColor(ObjType.Material, color => ItemTables.GetStone(number - 1, color)), 3, 5);
                break;
            case DungeonYield.ManaAndGear:
                // Checked here because the list is read at number - 1 below, where the error would
                // not name the quest.
                if (number > DungeonMana.Length)
                    throw new InvalidDataException($"Quest {quest}: DungeonMana has no value for stage {number}.");
                drops.Add(quest, group + 1, [new(ObjType.Mana, Amount: DungeonMana[number - 1])], 1, 1);
                drops.Add(quest, group + 2, Drop.OfEachColor(ObjType.Equipment, color => ItemTables.GetGear(number, color)), 1, 2);
                break;
            case DungeonYield.Shards:
                // Shards of a starter are drawn three times as often as those of any other hero.
                var shards = Heroes.Select(hero => new Drop(ObjType.Chara, hero.Id, Weight: Starters.Contains(hero.Id) ? 3 : 1));
                // The amount grows with the stage: the fourth gives 4 to 5 draws.
                drops.Add(quest, group + 1, shards, number, number + 1);
                break;
        }
    }

    void AddEventDungeon(MadeFiles files)
    {
        // Event dungeon 7 would have quest 7101. ExpectedTeam falls back to EventStage.Like for
        // it, provided that no area or dungeon has the id 71.
        int quest = EventDungeon * 1000 + 101;
        var expected = StoryTables.GetExpected(EventStage.Like.Area, EventStage.Like.Stage);
        // A danger of 0.4 makes the monsters' blows weaker than in the daily dungeons, which use
        // 1, unless the upper limit in Enemies applies to both.
        var enemies = new Enemies(quest, team, new(expected, Moves: 10, Danger: 0.4, BossWeight: 1), EventStage.Waves);
        files.Add<EventDungeonAreaLine>([new() { Area = EventDungeon, Name = $"Event_{EventDungeon}_name", Priority = 1 }], nameof(EventDungeon));
        files.Add<EventDungeonQuestLine>(
        [
            new()
            {
                Id = quest,
                NameId = $"Event_{quest}_name",
                Stamina = EventStage.Stamina,
                Wave = enemies.WaveCount,
                Power = team.GetPower(expected),
                StageExp = QuestExp(EventStage.Stamina),
                DropRice = 200,
                DropIron = 100,
            },
        ], nameof(EventStage));
        files.Add(enemies.Waves.Select(wave => new EventDungeonSettingLine
        {
            Id = quest * 10 + wave.Number, DungeonId = quest, WaveNumber = wave.Formation, EnemyN = wave.Ids,
        }), nameof(EventStage));
        files.Add(enemies.Describe<EventDungeonMonsterSettingLine>(), nameof(EventStage), nameof(Monsters));
    }
}
