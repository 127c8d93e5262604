using Game.InGame.Battle;
using Game.Players;
using Microsoft.Extensions.Logging;

namespace Game.Server;

/// <summary>Plays the record of a battle again, to see whether it went as it was reported.</summary>
static class BattleJudge
{
    /// <summary>What the battle came to; null for one that does not count.</summary>
    public static BattleReport? Review(PlayerState player, BattleStart start, string record, bool isWin, int paidContinues, ILogger log)
    {
        try
        {
            var report = BattleReplay.Run(player.Tables, start, record);
            if (report.GameSet == 1 != isWin) throw new BattleRecordException($"It ends with {report.GameSet}, but was reported as {(isWin ? "won" : "lost")}.");
            if (report.Continues > paidContinues) throw new BattleRecordException($"Of {report.Continues} continues {paidContinues} were paid for.");
            return report;
        }
        catch (BattleRecordException e)
        {
            log.LogWarning("A battle of type {Type}, quest {Quest}, does not count: {Reason}", start.Type, start.QuestId, e.Message);
            return null;
        }
    }

    /// <param name="maxErased">The replay does not tell the most pieces of one turn, and nothing is earned with them: the player's word will do.</param>
    public static void Count(PlayerState player, BattleReport report, int maxErased) =>
        player.Profile.CountBattle(Math.Min(maxErased, report.ErasedPieces.Sum()), report.MaxCombo);
}
