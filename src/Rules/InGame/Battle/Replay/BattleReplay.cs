using System.Text.Json;
using Game.Master;
using Game.Master.Core;
using Game.Players;

namespace Game.InGame.Battle;

/// <summary>Thrown for a battle record that an unmodified game cannot have written.</summary>
public sealed class BattleRecordException(string message, Exception? cause = null) : Exception(message, cause);

/// <summary>Replays a player's battle to find out its real outcome.</summary>
public static class BattleReplay
{
    /// <summary>
    /// The longest accepted record, in characters: far more than any real battle needs. It limits the work that a record can cause.
    /// </summary>
    public const int MaxLength = 1 << 19;

    /// <summary>
    /// Uses the seed of the record, because the player's game drew it. Everything else is as it was when the server started the battle.
    /// </summary>
    public static BattleReport Run(MasterSet tables, BattleStart start, string replayData)
    {
        var record = Read(replayData);
        var core = new BattleCore(tables.Core, start with { Seed = record.Seed });
        for (int i = 0; i < record.Inputs.Count; i++)
        {
            var input = record.Inputs[i];
            if (GetRefusalReason(core, input) is { } objection) throw new BattleRecordException($"Input {i + 1}: {objection}.");
            core.Play(input);
        }
        // This also rejects inputs that claim to be two actions at once, since the battle records only the one that it played.
        if (core.Record != replayData) throw new BattleRecordException("The inputs lead to another board than the record says.");
        return new()
        {
            GameSet = core.GameSet,
            Stars = core.Stars,
            UsedItems = [.. core.Conditions.UseItemCount],
            Continues = core.Conditions.ContinueCount,
            ErasedPieces = [.. core.Conditions.ErasedPieces],
            MaxErased = core.Conditions.MaxErasedBlocksInOneTurn,
            MaxCombo = core.Conditions.MaxComboInOneTurn,
            Record = core.Record,
        };
    }

    /// <summary>
    /// Returns a battle that the game itself has saved, as it was after its last input. Returns null if the same inputs no longer lead there, because the
    /// game has been updated.
    /// </summary>
    public static BattleCore? Restore(CoreTables tables, SavedBattle saved)
    {
        try
        {
            var core = new BattleCore(tables, saved.Start);
            foreach (var input in BattleRecord.Parse(saved.Record).Inputs) core.Play(input);
            return core.Record == saved.Record && core.GameSet == saved.GameSet ? core : null;
        }
        catch (Exception e) when (e is JsonException or InvalidDataException or KeyNotFoundException) { return null; }
    }

    /// <summary>Reads a record that the player's game has sent.</summary>
    public static BattleRecord Read(string text)
    {
        if (text.Length > MaxLength) throw new BattleRecordException($"A record of {text.Length} characters is too long.");
        BattleRecord record;
        try { record = BattleRecord.Parse(text); }
        catch (JsonException e) { throw new BattleRecordException("This is no battle record.", e); }
        if (record.ToJson() != text) throw new BattleRecordException("The record is not written as the game writes it.");
        return record.InitBoard == null ? record : throw new BattleRecordException("The record contains a first board of its own.");
    }

    /// <summary>Returns why the player's game would not have allowed an input, or null if it would. The battle itself rejects nothing.</summary>
    static string? GetRefusalReason(BattleCore core, BattleInput input) => input switch
    {
        { TapMonsters.IsValid: true } => null,
        { IsContinue: true } => core.GameSet == GameSets.Lost && core.Combat.Quest != null ? null : "there is nothing to continue",
        { IsShuffle: true } => core.IsShuffleDue || MoveSearch.IsStuck(core.Board.Pieces) ? null : "the board still has a move",
        _ when core.GameSet != GameSets.Undecided => "the battle is over",
        { BoardInput: { IsValid: true, IsTap: false } swap } => AreNeighbours(swap) ? null : "these pieces are no neighbours",
        _ => null,
    };

    static bool AreNeighbours(BoardInput swap) => Math.Abs((long)swap.SrcX - swap.DstX) + Math.Abs((long)swap.SrcY - swap.DstY) == 1;
}
