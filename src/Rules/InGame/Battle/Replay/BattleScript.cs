namespace Game.InGame.Battle;

/// <summary>
/// A battle written down before it is played: a line of JSON with the members of its start, the text of its first board unless that is drawn at
/// random, and the inputs as a record has them.
/// </summary>
public sealed record BattleScript(BattleStart Start, string? InitBoard, IReadOnlyList<BattleInput> Inputs)
{
    sealed record Play(IReadOnlyList<BattleInput> Inputs, string? InitBoard = null);

    public static BattleScript Parse(string line)
    {
        var play = BattleRecord.Read<Play>(line);
        return new(BattleRecord.Read<BattleStart>(line), play.InitBoard, play.Inputs);
    }
}
