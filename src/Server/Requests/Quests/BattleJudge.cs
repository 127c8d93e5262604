using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using Game.InGame.Battle;
using Microsoft.Extensions.Logging;

namespace Game.Server;

/// <summary>Plays the record of a battle again, to see whether it went as it was reported.</summary>
sealed class BattleJudge(ILogger log)
{
    /// <summary>Who gives up needs no record: he earns nothing, so there is nothing to prove.</summary>
    public static bool IsRetreat(string record, bool isWin) => record == "" && !isWin;

    /// <summary>Only a battle that was fought to its end counts for missions.</summary>
    public static bool IsFinished(BattleReport report) => report.GameSet != GameSets.GoesOn;

    /// <summary>What the battle came to; null for one that does not count.</summary>
    public BattleReport? Review(Member me, BattleStart start, string record, bool isWin, int paidContinues)
    {
        try
        {
            var report = BattleReplay.Run(me.State.Tables, start, record);
            bool isWon = report.GameSet == GameSets.Won;
            if (isWon != isWin) throw new BattleRecordException(isWin ? "It was reported as won, but is not." : "It was reported as lost, but is won.");
            if (report.Continues > paidContinues) throw new BattleRecordException($"Of {report.Continues} continues {paidContinues} were paid for.");
            if (isWon) NoteWin(me, report);
            return report;
        }
        catch (BattleRecordException e)
        {
            log.LogWarning("The battle of {Player} ({Type} {Quest}) does not count. {Reason}", me, start.Type, start.QuestId, e.Message);
            return null;
        }
    }

    /// <summary>The player's game draws the seed, so a win could be sent again. Seed and last board stay the same whatever idle taps are added.</summary>
    static void NoteWin(Member me, BattleReport report)
    {
        var record = BattleRecord.Parse(report.Record);
        long seed = Math.Abs((long)record.Seed); // a seed and its negative give the same battle
        ulong digest = BinaryPrimitives.ReadUInt64LittleEndian(SHA256.HashData(Encoding.UTF8.GetBytes($"{seed} {record.HashKey}")));
        if (me.Hidden.PaidWins.Contains(digest)) throw new BattleRecordException("It has been paid for before.");
        me.Hidden.PaidWins.Add(digest);
    }
}
