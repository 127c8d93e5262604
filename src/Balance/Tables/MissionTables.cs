/*
 * Builds the rows for all missions and thanks letters, and gathers their rewards in one list on
 * the way. AddReward stores a reward and returns its id, so a row can name its reward while it is
 * being built. The rewards are therefore written last, and queries that call AddReward are run at
 * once instead of being left lazy. Use a new object for each AddTo: the list is never emptied, so
 * a second call would store the same ids twice.
 */
using Msg;
using static Game.Balance.CityKnobs;

namespace Game.Balance;

/// <summary>The missions of the garden, of each day and of the first week, the letters for achievements, and all their rewards.</summary>
sealed class MissionTables
{
    // The rewards of all missions are in one table. Each kind has its own range of ids.
    const int WeekRewards = 1000, ChestRewards = 2000, ThanksRewards = 3000;

    readonly List<MissionLootLine> rewards = [];

    public void AddTo(MadeFiles files)
    {
        AddChapters(files);
        // Daily missions give points and have no reward of their own, so this query may stay lazy.
        // The chests below turn points into things.
        files.Add(DailyMissions.Select(Describe), nameof(DailyMissions));
        // The reward's id comes from the points: a chest at 60 points gets 2060. So no two chests
        // may ask for the same points, and these must stay below 1000.
        files.Add(Chests.Select((chest, i) => new DailyMissionBounsLine
        {
            Id = i + 1, Point = chest.Points, BonusId = AddReward(ChestRewards + chest.Points, chest.Things),
        }).ToList(), nameof(Chests));
        files.Add(FirstWeek.SelectMany((day, i) => day.Select((mission, n) => Describe(mission, i + 1, n + 1))).ToList(), nameof(FirstWeek));
        // The final gift takes id 1000 itself, which is free because the missions of the week
        // start at 1011.
        files.Add(new WeekMissionConstants
        {
            LastRewardId = AddReward(WeekRewards, [FirstWeekGift]), LastRewardDays = FirstWeek.Length, MissionOpenTime = FirstWeekDays,
        }, nameof(FirstWeekGift), nameof(FirstWeek), nameof(FirstWeekDays));
        files.Add(ThanksLetters.SelectMany((thanks, i) => Describe(thanks, i + 1)).ToList(), nameof(ThanksLetters));
        // Must stay the last step, when all the steps above have stored their rewards.
        files.Add(rewards, nameof(Chapters), nameof(FirstWeek), nameof(Chests), nameof(ThanksLetters));
    }

    void AddChapters(MadeFiles files)
    {
        List<GardenChapterLine> chapters = [];
        List<GardenMissionLine> missions = [];
        foreach (var (index, chapter) in Chapters.Index())
        {
            int id = index + 1;
            // The gift of chapter 1 has id 100 and unlocks wall level 2. Chapters must stay below
            // 10, as the tenth would reach the ids of the first week.
            chapters.Add(new() { Id = id, Title = $"Chapter_{id}", BonusId = AddReward(id * 100, chapter.Gift, wall: id + 1) });
            missions.AddRange(chapter.Missions.Select((_, i) => DescribeMission(chapter, id, i)));
        }
        files.Add(chapters, nameof(Chapters));
        files.Add(missions, nameof(Chapters));
    }

    /// <param name="wall">The level of the garden's wall that the reward unlocks.</param>
    int AddReward(int id, IReadOnlyList<ObjData> things, int wall = 0)
    {
        rewards.Add(new() { Id = id, TypeN = things.Types(), IdN = things.Ids(), ValueN = things.Nums(), WallUnlock = wall });
        return id;
    }

    /// <summary>
    /// The third mission of chapter 2 has index 2 and gets id 203, which its reward shares.
    /// Completed holds the id of the mission before it if NeedsFirst asks for that, else 0. The
    /// first mission of a chapter has none before it, so it is never locked this way.
    /// </summary>
    GardenMissionLine DescribeMission(Chapter chapter, int number, int index)
    {
        var (goal, reward) = chapter.Missions[index];
        int id = number * 100 + index + 1;
        return new()
        {
            Id = id,
            Chapter = number,
            Priority = index + 1,
            Type = (int)goal.Garden,
            Value = goal.Value,
            Value2 = goal.Value2,
            Value3 = goal.Value3,
            BonusId = AddReward(id, reward),
            Text = goal.Text,
            Completed = index > 0 && NeedsFirst(goal, chapter.Missions[index - 1].Goal) ? id - 1 : 0,
        };
    }

    /// <summary>Whether a mission stays locked until the one before it is done: research needs its building, and crafting needs its recipe.</summary>
    static bool NeedsFirst(Goal goal, Goal before) => goal.Garden switch
    {
        GardenMissionType.SpecifiedResearchFinished => before.Garden == GardenMissionType.BuildingNumUpTo
            && (BuildingType)before.Value2 is BuildingType.Academy or BuildingType.Factory or BuildingType.Forge,
        GardenMissionType.CraftedSpecifiedBattleItem or GardenMissionType.CraftedSpecifiedEquipment =>
            before.Garden == GardenMissionType.SpecifiedResearchFinished && ResearchTables.IsRecipe(before.Value),
        _ => false,
    };

    /// <summary>
    /// The type serves as the id, so each type can stand in DailyMissions only once. If a mission
    /// needs both a castle level and a quest, the message speaks of the castle.
    /// </summary>
    static DailyMissionLine Describe(DailyMission mission) => new()
    {
        Id = (int)mission.Type,
        Type = (int)mission.Type,
        Value = mission.Amount,
        Value2 = mission.Resource,
        Point = mission.Points,
        Text = $"Mission_day_{(int)mission.Type}",
        UnlockStage = mission.Quest,
        UnlockPalacelv = mission.Castle,
        ErrorText = mission.Castle > 0 ? "Mission_needs_castle" : mission.Quest > 0 ? "Mission_needs_quest" : "",
    };

    /// <summary>
    /// Mission 3 of day 2 gets id 23 and reward 1023, so a day can have at most nine missions.
    /// </summary>
    WeekMissionLine Describe(Mission mission, int day, int number) => new()
    {
        Id = day * 10 + number,
        Days = day,
        Type = (int)mission.Goal.Week,
        Value = mission.Goal.Value,
        Value2 = mission.Goal.Value2,
        Value3 = mission.Goal.Value3,
        BonusId = AddReward(WeekRewards + day * 10 + number, mission.Reward),
        Text = mission.Goal.Text,
    };

    /// <summary>
    /// Zip stops at the shorter list, so five marks with four amounts of gems give four steps.
    /// </summary>
    IEnumerable<AchievementExLine> Describe(Thanks thanks, int group) => thanks.Marks.Zip(thanks.Gems, (mark, gems) => (mark, gems)).Select((step, i) =>
    {
        // Step 3 of group 2 gets id 3023, for both the letter and its reward, and requires 3022. A
        // group can have at most nine steps before its ids meet those of the next.
        int id = ThanksRewards + group * 10 + i + 1;
        return new AchievementExLine
        {
            Id = AddReward(id, [new() { Type = ObjType.FreeGem, Num = step.gems }]),
            Category = group,
            Type = thanks.Counter,
            Value = step.mark,
            Step = i + 1,
            Precondiction = i > 0 ? id - 1 : 0,
            Title = $"Thanks_{group}_title",
            Description = $"Thanks_{group}_text",
            Show = 1,
        };
    });
}
