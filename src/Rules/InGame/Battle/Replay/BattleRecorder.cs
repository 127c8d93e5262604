namespace Game.InGame.Battle;

/// <summary>Keeps the record of a battle while it is played: every input of the player, in order.</summary>
public sealed class BattleRecorder(int seed, string? initBoard)
{
    /// <summary>The number of inputs above which only those with an effect are kept, since the server limits the length of records.</summary>
    const int LongRecord = 400;

    readonly List<BattleInput> inputs = [];

    /// <summary>The record as of the last call of <see cref="Save"/>.</summary>
    public BattleRecord Record { get; private set; } = new(seed, initBoard, Inputs: [], HashKey: "");

    public void RecordSwapPiece(int srcX, int srcY, int dstX, int dstY) =>
        inputs.Add(new() { BoardInput = new(IsValid: true, IsTap: false, srcX, srcY, dstX, dstY) });

    public void RecordTapPiece(int srcX, int srcY) => inputs.Add(new() { BoardInput = new(IsValid: true, IsTap: true, srcX, srcY) });

    public void RecordTapHeros(int index) => inputs.Add(new() { TapHeros = new(IsValid: true, index) });

    public void RecordTapMonsters(int index) => inputs.Add(new() { TapMonsters = new(IsValid: true, index) });

    public void RecordTapItem(int index, bool useOnEnemy, int targetIndex) =>
        inputs.Add(new() { TapItems = new(IsValid: true, index, targetIndex, useOnEnemy) });

    public void RecordContinue() => inputs.Add(new() { IsContinue = true });

    public void RecordShuffle() => inputs.Add(new() { IsShuffle = true });

    /// <summary>Removes from a long record what the latest input has made unnecessary.</summary>
    /// <param name="hadEffect">Whether the latest input changed anything.</param>
    public void Shorten(bool hadEffect)
    {
        if (inputs.Count <= LongRecord) return;
        if (!hadEffect) inputs.RemoveAt(inputs.Count - 1);
        // Of several choices of an enemy in a row only the last one counts.
        else if (inputs is [.., { TapMonsters.IsValid: true }, { TapMonsters.IsValid: true }]) inputs.RemoveAt(inputs.Count - 2);
    }

    /// <summary>Updates the record to the current state of the battle.</summary>
    public void Save(BattleCore core) => Record = Record with { Inputs = [.. inputs], HashKey = BoardDigest.Of(core.Board.Pieces) };
}
