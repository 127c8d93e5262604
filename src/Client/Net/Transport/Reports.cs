using Game.Utility;

namespace Game.Net.Transport;

/// <summary>
/// What the game tells the server without being told to: that a day has ended, that a building or a research is finished, or only that it is
/// still there. A new day changes the player's state at once, all else only with the reply.
/// </summary>
sealed class Reports(TimeProvider time, AppLog log)
{
    static readonly TimeSpan SyncDataInterval = TimeSpan.FromSeconds(30), CheckInterval = TimeSpan.FromSeconds(.1);
    /// <summary>What the server has not taken is reported again, but not at once.</summary>
    static readonly TimeSpan Pause = TimeSpan.FromSeconds(5);

    readonly List<(Request Report, long At)> told = [];
    readonly IntervalTimer check = new(time, CheckInterval);
    long syncedAt = time.GetTimestamp(), resetAt;
    Request<OnTimeResetTriggeredReply>? reset;

    /// <param name="isIdle">Nothing else waits to be sent.</param>
    public Request? Next(PlayerState player, bool isIdle)
    {
        bool isResetOwed = reset?.Reply is { Rcode: not Result.Ok } && time.GetElapsedTime(resetAt) >= Pause;
        var due = player.Reset();
        if (due != PeriodicResets.None || isResetOwed)
        {
            LogResets(due, player.BaseComp);
            resetAt = time.GetTimestamp();
            return reset = new(new OnTimeResetTriggeredCmd()) { IsReport = true };
        }
        if (!isIdle || !check.IsTimeUp()) return null;
        told.RemoveAll(earlier => earlier.Report.IsDone && time.GetElapsedTime(earlier.At) >= Pause);

        Request? report = null;
        var city = player.CityComp;
        if (city.GetEndedAction() is { } building)
            report = Tell(new OnBuildingActionEndCmd { BuildingId = building.Id }, () => DescribeEnd(building));
        if (city.GetFinishedResearch() is { } research)
            report ??= Tell(new TakeBuildingTaskResultCmd { BuildingId = research.Id }, () => city.GetDebugBuildingTaskInfo(research));
        if (time.GetElapsedTime(syncedAt) >= SyncDataInterval) report ??= Sync(player);
        return report;
    }

    static string DescribeEnd(BuildingData thing) => thing.Category == BuildingCategoryType.Obstacle
        ? $"obstacle removed, id={thing.Id}"
        : $"building upgraded, id={thing.Id}, type={thing.MasterId}, level={thing.Level}";

    void LogResets(PeriodicResets due, PlayerData player)
    {
        Log(PeriodicResets.EightHourly, "8-hourly", player.NextEightHourlyResetTime);
        Log(PeriodicResets.Daily, "daily", player.NextDailyResetTime);
        Log(PeriodicResets.Weekly, "weekly", player.NextWeeklyResetTime);
        Log(PeriodicResets.Monthly, "monthly", player.NextMonthlyResetTime);

        void Log(PeriodicResets kind, string name, long next)
        {
            if (due.HasFlag(kind)) log.Trace($"{name} reset event triggered, nextTriggeredTime={DateTimeEx.ToDateTimeString(next, utcFormat: false)}({next})");
        }
    }

    public Request Sync(PlayerState player)
    {
        RestartSyncInterval();
        return new Request<GetSyncDataReply>(new GetSyncDataCmd { PopupHintFlags = player.BaseComp.PopupHintFlags }) { IsReport = true };
    }

    public void RestartSyncInterval() => syncedAt = time.GetTimestamp();

    /// <summary>Null if the same report is still on its way, or was answered a moment ago.</summary>
    Request<TReply>? Tell<TReply>(ICmd<TReply> cmd, Func<string> describe) where TReply : class, IReply, new()
    {
        if (told.Exists(earlier => earlier.Report.Cmd.Equals(cmd))) return null;
        log.Debug(describe());
        var report = new Request<TReply>(cmd) { IsReport = true };
        told.Add((report, time.GetTimestamp()));
        return report;
    }
}
