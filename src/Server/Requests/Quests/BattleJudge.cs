using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using Game.InGame.Battle;
using Microsoft.Extensions.Logging;
using BattleResult = Msg.BattleResult;

namespace Game.Server;

/// <summary>Replays the record of a battle, to check whether it matches the reported result.</summary>
sealed class BattleJudge(ILogger log)
{
    /// <summary>Whether the player gave up the battle. This needs no record, because it earns nothing.</summary>
    public static bool IsRetreat(string record, bool isWin) => record == "" && !isWin;

    /// <summary>Only a battle that was fought to its end counts for missions.</summary>
    public static bool IsFinished(BattleReport report) => report.GameSet != GameSets.Undecided;

    /// <summary>Returns the report of the replayed battle; null if the battle does not count.</summary>
    public BattleReport? Verify(Member me, BattleStart start, string record, bool isWin, int paidContinues)
    {
        try
        {
            var report = BattleReplay.Run(me.State.Tables, start, record);
            bool isWon = report.GameSet == GameSets.Won;
            if (isWon != isWin) throw new BattleRecordException(isWin ? "It was reported as won, but is not." : "It was reported as lost, but is won.");
            if (report.Continues > paidContinues) throw new BattleRecordException($"Only {paidContinues} of {report.Continues} continues were paid for.");
            if (isWon) RecordWin(me, report);
            return report;
        }
        catch (BattleRecordException e)
        {
            log.LogWarning("The battle of {Player} ({Type} {Quest}) does not count. {Reason}", me, start.Type, start.QuestId, e.Message);
            return null;
        }
    }

    /// <summary>
    /// Records a win, so that it is rewarded only once: the player's game draws the seed, and could send the same battle again. Seed and last board
    /// identify the battle even if taps without an effect are added.
    /// </summary>
    static void RecordWin(Member me, BattleReport report)
    {
        ulong digest = GetDigest(report.Record);
        if (me.Hidden.PaidWins.Contains(digest)) throw new BattleRecordException("It has been paid for before.");
        me.Hidden.PaidWins.Add(digest);
    }

    static ulong GetDigest(string replayData)
    {
        var record = BattleReplay.Read(replayData);
        long seed = Math.Abs((long)record.Seed); // a seed and its negative give the same battle
        return BinaryPrimitives.ReadUInt64LittleEndian(SHA256.HashData(Encoding.UTF8.GetBytes($"{seed} {record.HashKey}")));
    }

    /// <summary>
    /// Returns the outcome of a battle that is already closed, and changes nothing. It needs no replay, which an update may have made impossible.
    /// </summary>
    public BattleResult GetClosed(Member me, string record, bool isWin)
    {
        if (!isWin) return BattleResult.Lose;
        try
        {
            if (me.Hidden.PaidWins.Contains(GetDigest(record))) return BattleResult.Win;
            throw new BattleRecordException("No battle was open.");
        }
        catch (BattleRecordException e)
        {
            log.LogWarning("A battle of {Player} does not count. {Reason}", me, e.Message);
            return BattleResult.Cheating;
        }
    }
}
