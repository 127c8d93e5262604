using Game.Players;
using Game.Utility;
using Msg;

namespace Game.Server;

/// <summary>When the operator's banners run. Each always has its master id as its own id, so a player's pity bar survives a pause.</summary>
static class GachaSchedule
{
    const int NewcomersBanner = 6;
    const long TurnLength = 2 * DateTimeEx.OneWeekMilliseconds;

    static readonly int[] TakingTurns = [4, 5];
    static readonly long FirstTurn = new DateTimeOffset(2024, 1, 1, 4, 0, 0, TimeSpan.Zero).ToUnixTimeMilliseconds();

    public static void Publish(Member me)
    {
        foreach (var banner in Of(me.State, me.Hidden)) me.State.OpDataComp.OpGachaList.Put(banner);
    }

    /// <summary>
    /// Of the two alternating banners, one has the current turn and the other the next. A banner that the player has used up is withdrawn.
    /// </summary>
    public static IEnumerable<OpGachaData> Of(PlayerState player, HiddenData hidden)
    {
        yield return Entry(NewcomersBanner, player.BaseComp.StartOnTime, DateTimeEx.OneWeekMilliseconds, order: 2);
        long present = (long)Math.Floor((double)(player.CurrentServerTime - FirstTurn) / TurnLength);
        for (long turn = present; turn < present + TakingTurns.Length; turn++)
            yield return Entry(TakingTurns[Math.Abs(turn) % TakingTurns.Length], FirstTurn + turn * TurnLength, TurnLength, order: 1);

        OpGachaData Entry(int id, long start, long length, int order) => new()
        {
            Id = id, MasterId = id, StartTime = start, EndTime = start + length, OrderNum = order, Enabled = true,
            Deleted = player.Tables.Gacha.GachaConfig.Find(id) is not { } banner || FinishedDraws.IsUsedUp(hidden, banner),
        };
    }
}
