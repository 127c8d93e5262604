using Game.Utility;

namespace Game.Net.Transport;

/// <summary>
/// The reports that the game sends to the server by itself: that a day has ended, that a building or a research is finished, or only that the game is
/// still running. A new day changes the player's state at once; all other changes come with the reply.
/// </summary>
sealed class Reports(TimeProvider time, AppLog log)
{
    static readonly TimeSpan SyncDataInterval = TimeSpan.FromSeconds(30), CheckInterval = TimeSpan.FromSeconds(.1);
    /// <summary>The time to wait before a report that the server has refused is sent again.</summary>
    static readonly TimeSpan Pause = TimeSpan.FromSeconds(5);
    /// <summary>If the server's clock is behind, a reset has to be reported again after this time.</summary>
    static readonly TimeSpan ResetInterval = TimeSpan.FromSeconds(1);

    readonly List<(Request Report, long At)> sent = [];
    readonly IntervalTimer check = new(time, CheckInterval);
    long syncedAt = time.GetTimestamp(), resetAt;
    Request<OnTimeResetTriggeredReply>? reset;

    /// <param name="isIdle">Whether no other request is waiting.</param>
    public Request? Next(PlayerState player, bool isIdle)
    {
        var sinceReset = reset == null ? TimeSpan.MaxValue : time.GetElapsedTime(resetAt);
        bool mustRetryReset = reset?.Reply is { Rcode: not Result.Ok } && sinceReset >= Pause;
        var due = sinceReset >= ResetInterval ? player.Reset() : PeriodicResets.None;
        if (due != PeriodicResets.None || mustRetryReset)
        {
            LogResets(due, player.BaseComp);
            resetAt = time.GetTimestamp();
            return reset = new(new OnTimeResetTriggeredCmd()) { IsReport = true };
        }
        if (!isIdle || !check.IsTimeUp()) return null;
        sent.RemoveAll(earlier => earlier.Report.IsDone && time.GetElapsedTime(earlier.At) >= Pause);

        Request? report = null;
        var city = player.CityComp;
        if (city.GetEndedAction() is { } building)
            report = Create(new OnBuildingActionEndCmd { BuildingId = building.Id }, () => DescribeEnd(building));
        if (city.GetFinishedResearch() is { } research)
            report ??= Create(new TakeBuildingTaskResultCmd { BuildingId = research.Id }, () => city.GetDebugBuildingTaskInfo(research));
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

    /// <summary>Returns a report, or null if the same one is still pending or was replied to a moment ago.</summary>
    Request<TReply>? Create<TReply>(ICmd<TReply> cmd, Func<string> describe) where TReply : class, IReply, new()
    {
        if (sent.Exists(earlier => earlier.Report.Cmd.Equals(cmd))) return null;
        log.Debug(describe());
        var report = new Request<TReply>(cmd) { IsReport = true };
        sent.Add((report, time.GetTimestamp()));
        return report;
    }
}
