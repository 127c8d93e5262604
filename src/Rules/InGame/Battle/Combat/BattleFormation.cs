using System.Text.Json;

namespace Game.InGame.Battle;

/// <summary>Where the five enemies of a wave stand, by the formation's id.</summary>
public sealed class BattleFormation(string json)
{
    readonly Formation[] formations = JsonSerializer.Deserialize<AllFormation>(json)?.Formation ?? [];

    public Formation.Slot GetSlotInfo(int formationId, int index) =>
        formations.FirstOrDefault(f => f.Id == formationId)?.Slots.ElementAtOrDefault(index)
        ?? throw new InvalidDataException($"Formation {formationId} has no place {index}.");

    sealed record AllFormation(Formation[] Formation);
}

public sealed record Formation(int Id, Formation.Slot[] Slots)
{
    /// <summary>A place: the board columns whose pieces reach it, its distance from the board, and the places beside it.</summary>
    public sealed record Slot(Position Position, int[] Column, int Row, int[] Neighbour, int Size);

    /// <summary>From the middle of the enemies' area, y up.</summary>
    public sealed record Position(float X, float Y);
}
