/*
 * Checks the core tables by running lookups on their records and turning what these throw into
 * faults. Check hands most tables to Each with a trial, such as Fight, while WithoutGaps looks at
 * level numbers alone. A trial reports by throwing a KeyNotFoundException or an ArgumentException,
 * so it gives one fault per record at most.
 */
using Game.Master;
using Game.Master.Core;

namespace Game.Pack;

/// What no single cell shows: everything that the game works out from its tables must be there.
static class Soundness
{
    public readonly record struct Fault(string Table, int Id, string What);

    public static IEnumerable<Fault> Check(CoreTables core) =>
    [
        .. Each(NormalAreaQuest.TableName, core.NormalAreaQuest.Records, Fight),
        .. Each(DailyDungeonStage.TableName, core.DailyDungeonStage.Records, Fight),
        .. Each(EventDungeonQuest.TableName, core.EventDungeonQuest.Records, Fight),
        .. Each(GardenMission.TableName, core.GardenMission.Records, mission => { Show(mission, mission); End(mission, core.GardenMission); }),
        .. Each(WeekMission.TableName, core.WeekMission.Records, mission => Show(mission, mission)),
        .. Each(DailyMission.TableName, core.DailyMission.Records, mission => Show(mission, mission)),
        .. WithoutGaps(UserLevel.TableName, core.UserLevel.Records.Keys),
        .. WithoutGaps(WallSetting.TableName, core.WallSetting.Records.Keys),
        .. WithoutGaps(BuildingMaxSetting.TableName, core.BuildingMaxSetting.Records.Keys),
    ];

    static IEnumerable<Fault> Each<T>(string table, IEnumerable<KeyValuePair<int, T>> records, Action<T> use)
    {
        foreach (var (id, record) in records)
        {
            // C# allows no yield return in a try block with a catch, so a variable carries the
            // message out.
            string? fault = null;
            try { use(record); }
            catch (Exception e) when (e is KeyNotFoundException or ArgumentException) { fault = e.Message; }
            if (fault != null) yield return new(table, id, fault);
        }
    }

    static void Fight(IQuestRecord quest)
    {
        if (quest.GetAreaRecord() == null) throw new KeyNotFoundException($"There is no area {quest.AreaId}.");
        foreach (var wave in quest.Waves())
            for (int i = 0; i < wave.MonsterCount(); i++) wave.GetMonsterSetting(i)!.GetMonsterTableRecord();
    }

    /// <summary>
    /// The values are dropped: reading them is the test, since a failed lookup throws.
    /// </summary>
    static void Show(IMission mission, INavigation link) => _ = (mission.Title, link.NavigationCommand);

    static void End(GardenMissionRecord mission, GardenMission missions)
    {
        // If 1 leads to 2 and 2 back to 1, the second visit to 1 throws. A mission that only leads
        // into such a ring is reported too.
        var seen = new HashSet<int>();
        for (var next = mission; next != null; next = missions.Find(next.Completed))
            if (!seen.Add(next.Id)) throw new ArgumentException("It waits for itself.");
    }

    /// <summary>
    /// Levels must count up from 1 in the order given: 1, 2, 4 gives a single fault with id 4,
    /// saying that level 3 is missing.
    /// </summary>
    static IEnumerable<Fault> WithoutGaps(string table, IEnumerable<int> levels) =>
        levels.Index().Where(level => level.Item != level.Index + 1).Take(1).Select(level => new Fault(table, level.Item, $"Level {level.Index + 1} is missing."));
}
