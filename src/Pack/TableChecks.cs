/*
 * Finds the records and constants of the master tables that would fail once the game derives
 * something from them, and returns each as a Fault instead of stopping. Most checks do what the
 * game would do, such as looking up a record or building the battle formation, and discard the
 * result: only the exception matters. Try turns such an exception into a Fault, and Each applies
 * it to a whole table under the record's key. Constants come first, because the checks of waves
 * need the formation that is built from them.
 */
using System.Text.Json;
using Game.InGame.Battle;
using Game.Master;
using Game.Master.Core;

namespace Game.Pack;

/// <summary>Checks that everything exists that the game derives from several cells or tables.</summary>
sealed class TableChecks(CoreTables core, IReadOnlySet<string> texts)
{
    /// <summary>The id of a record, or the name of a constant.</summary>
    public readonly record struct Fault(string Table, string Id, string What);

    public IEnumerable<Fault> Check()
    {
        // Stays null if the constructor throws. Try runs its action at once, not when its result
        // is read, so the variable is settled before it is tested below.
        BattleFormation? formation = null;
        var constants = Try(SystemConst.TableName, "s_battle_formation", () => formation = new(core.SystemConst.Attribute.BattleFormation))
            .Concat(Try(BasicBuildingMap.TableName, "s_basic_map", CheckStartingGarden))
            .Concat(CheckResets()).ToList();
        // Without a formation no wave can be judged, so the faults of the constants are returned
        // alone and the records wait until those are corrected.
        return formation == null ? constants : [.. constants, .. CheckRecords(formation)];
    }

    /// <summary>Checks that every reset has a next time. Otherwise it would always be due.</summary>
    IEnumerable<Fault> CheckResets()
    {
        var at = core.SystemConst.Attribute;
        // The hour and the minutes are tested apart: 1275 is below 2359, but its remainder of 75
        // is no minute.
        if (at.ResetTime is < 0 or > 2359 || at.ResetTime % 100 > 59) yield return new(SystemConst.TableName, "n_reset_time", "This is no time of day (hhmm).");
        if (at.ResetDayOfWeek is < 0 or > 6) yield return new(SystemConst.TableName, "n_reset_day_of_week", "Weekdays run from 0, Sunday, to 6.");
        // The value is judged as a day of the month, not as the number of a month.
        if (at.ResetMonth is < 1 or > 31) yield return new(SystemConst.TableName, "n_reset_month", "Days of a month run from 1 to 31.");
    }

    /// <summary>
    /// A check throws at the first thing it dislikes, so a record yields at most one fault from
    /// each Each line; the next may show only after that one is gone.
    /// </summary>
    IEnumerable<Fault> CheckRecords(BattleFormation formation) =>
    [
        .. Each(NormalArea.TableName, core.NormalArea.Records, area => CheckText(area.LockTextId)),
        .. Each(NormalAreaQuest.TableName, core.NormalAreaQuest.Records, quest =>
        {
            CheckWaves(quest, formation);
            foreach (var condition in quest.Conditions) CheckText(condition.TextId);
        }),
        .. Each(DailyDungeonStage.TableName, core.DailyDungeonStage.Records, quest => CheckWaves(quest, formation)),
        .. Each(EventDungeonQuest.TableName, core.EventDungeonQuest.Records, quest => CheckWaves(quest, formation)),
        .. Each(GardenMission.TableName, core.GardenMission.Records, mission =>
        {
            // The mission is passed twice because its title and its navigation belong to two
            // separate interfaces.
            CheckMission(mission, mission);
            CheckNextMissions(mission);
        }),
        .. Each(WeekMission.TableName, core.WeekMission.Records, mission => CheckMission(mission, mission)),
        .. Each(DailyMission.TableName, core.DailyMission.Records, mission => CheckMission(mission, mission)),
        .. Each(DailyMissionBouns.TableName, core.DailyMissionBouns.Records, chest => ArgumentOutOfRangeException.ThrowIfNegativeOrZero(chest.Point)),
        .. Try(WeekMission.TableName, "n_last_reward_id", () => _ = core.WeekMission.Hero),
        .. Each(NormalAreaQuestDrop.TableName, core.NormalAreaQuestDrop.Records, CheckDrop),
        .. Each(DailyDungeonQuestDrop.TableName, core.DailyDungeonQuestDrop.Records, CheckDrop),
        .. Each(PvpLeague.TableName, core.PvpLeague.Records, CheckLeague),
        .. WithoutGaps(PvpLeague.TableName, core.PvpLeague.Records.Keys),
        .. WithoutGaps(UserLevel.TableName, core.UserLevel.Records.Keys),
        .. WithoutGaps(WallSetting.TableName, core.WallSetting.Records.Keys),
        .. WithoutGaps(BuildingMaxSetting.TableName, core.BuildingMaxSetting.Records.Keys),
    ];

    static IEnumerable<Fault> Each<T>(string table, IEnumerable<KeyValuePair<int, T>> records, Action<T> use) =>
        records.SelectMany(record => Try(table, $"{record.Key}", () => use(record.Value)));

    /// <summary>
    /// Only these four kinds of exception, and those derived from them, become faults;
    /// ArgumentOutOfRangeException is an ArgumentException. Any other passes through to the caller
    /// and ends the whole check.
    /// </summary>
    static IEnumerable<Fault> Try(string table, string id, Action use)
    {
        try { use(); }
        catch (Exception e) when (e is KeyNotFoundException or ArgumentException or InvalidDataException or JsonException)
        {
            return [new(table, id, e.Message)];
        }
        return [];
    }

    /// <summary>Checks a text whose id is computed, so that it appears in no cell.</summary>
    void CheckText(string textId)
    {
        // An empty id stands for no text and passes.
        if (textId != "" && !texts.Contains(textId)) throw new KeyNotFoundException($"There is no text {textId}.");
    }

    void CheckStartingGarden()
    {
        foreach (var tile in core.BasicBuildingMap.Attribute.Map.TileInfos)
            if (tile.Category == Msg.BuildingCategoryType.Decoration) _ = core.DecorationType[tile.MasterId];
            else _ = core.ObstacleType[tile.MasterId];
    }

    static void CheckWaves(IQuestRecord quest, BattleFormation formation)
    {
        if (quest.GetAreaRecord() == null) throw new KeyNotFoundException($"There is no area {quest.AreaId}.");
        foreach (var wave in quest.Waves())
            for (int i = 0; i < wave.MonsterCount(); i++)
            {
                wave.GetMonsterSetting(i)!.GetMonsterTableRecord();
                // Monster i stands in slot i, so a wave of three needs slots 0, 1 and 2 in its
                // formation.
                formation.GetSlotInfo(wave.Formation, i);
            }
    }

    void CheckDrop(IQuestDropRecord drop)
    {
        if (drop.MinDrop > drop.MaxDrop) throw new ArgumentException("Its minimum is greater than its maximum.");
        // A group whose things all have a rate of 0 is refused just like a group that doesn't
        // exist.
        if (!core.GeneralDropTable.Records.Values.Any(thing => thing.DropId == drop.DropId && thing.DropRate > 0))
            throw new ArgumentException($"Nothing in group {drop.DropId} has a chance.");
    }

    void CheckLeague(PvpLeagueRecord league)
    {
        core.Pvp5MatchesRewards.Attribute.GetGain(league.League);
        // Relies on leagues numbered from 1 without gaps. With 1, 2 and 4 the count is 3 and no
        // league passes for the last; WithoutGaps reports that case.
        bool isLast = league.League == core.PvpLeague.Records.Count;
        if (isLast && league.RequiredTrophy >= 0) throw new ArgumentException("The last league has no end: write -1.");
    }

    void CheckMission(IMission mission, INavigation link)
    {
        _ = link.NavigationCommand;
        // Strings among the arguments are taken for text ids; numbers and other values are
        // skipped.
        foreach (string textId in mission.Title!.Arguments.OfType<string>()) CheckText(textId);
    }

    void CheckNextMissions(GardenMissionRecord mission)
    {
        var seen = new HashSet<int>();
        // Follows the chain until Find returns null. With A leading to B and B back to A, the
        // second A is refused by the set; without it the loop would never end. A mission that
        // merely leads into such a circle is reported too.
        for (var next = mission; next != null; next = core.GardenMission.Find(next.Completed))
            if (!seen.Add(next.Id)) throw new ArgumentException("It depends on itself.");
    }

    /// <summary>
    /// Expects the keys in ascending order. For 1, 2, 4, 5 the key 4 stands at index 2, where 3
    /// belongs, so level 3 is reported under id 4. After a gap the later keys are shifted as well,
    /// hence only the first is taken. An empty table has no gap.
    /// </summary>
    static IEnumerable<Fault> WithoutGaps(string table, IEnumerable<int> levels) => levels.Index()
        .Where(level => level.Item != level.Index + 1).Take(1)
        .Select(level => new Fault(table, $"{level.Item}", $"Level {level.Index + 1} is missing."));
}
