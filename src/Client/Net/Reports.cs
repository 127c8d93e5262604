using Game.Players;
using Msg;

namespace Game.Net;

/// <summary>
/// What the game tells the server without being told to: that a day has ended, that a building or a research is finished, or only that it is
/// still there.
/// </summary>
sealed class Reports(TimeProvider time)
{
    static readonly TimeSpan SyncDataInterval = TimeSpan.FromSeconds(30), Look = TimeSpan.FromSeconds(.1);
    /// <summary>What the server has not taken is reported again, but not at once.</summary>
    static readonly TimeSpan Pause = TimeSpan.FromSeconds(5);

    readonly HashSet<ICmd> told = [];
    long syncedAt = time.GetTimestamp(), lookedAt, toldSince;

    /// <param name="isIdle">Nothing else waits to be sent.</param>
    public Request? Next(PlayerState player, bool isIdle)
    {
        if (player.TakeDueResets() != PeriodicResets.None) return new Request<OnTimeResetTriggeredReply>(new OnTimeResetTriggeredCmd());
        if (!isIdle || time.GetElapsedTime(lookedAt) < Look) return null;
        lookedAt = time.GetTimestamp();
        if (time.GetElapsedTime(toldSince) >= Pause)
        {
            told.Clear();
            toldSince = lookedAt;
        }
        if (player.City.GetEndedAction() is { } building && new OnBuildingActionEndCmd { BuildingId = building.Id } is var end && told.Add(end))
            return new Request<OnBuildingActionEndReply>(end);
        if (player.City.GetFinishedResearch() is { } research && new TakeBuildingTaskResultCmd { BuildingId = research.Id } is var take && told.Add(take))
            return new Request<TakeBuildingTaskResultReply>(take);
        if (time.GetElapsedTime(syncedAt) < SyncDataInterval) return null;
        syncedAt = lookedAt;
        return new Request<GetSyncDataReply>(new GetSyncDataCmd());
    }
}
