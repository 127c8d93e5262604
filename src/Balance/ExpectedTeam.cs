using static Game.Balance.BattleKnobs;

namespace Game.Balance;

/// <summary>The team for which the monsters of a quest are calculated.</summary>
public static class ExpectedTeam
{
    /// <summary>Returns its level and rank. Equipment makes up the rest of the power that the quest recommends.</summary>
    public static (int Level, int Rank) Find(int quest)
    {
        var (area, stage) = Areas.Any(area => area.Id == quest / 100) ? (quest / 100, quest % 100)
            : Dungeons.FirstOrDefault(dungeon => dungeon.Id == quest / 100)?.Stages[quest % 100 - 1].Like ?? EventStage.Like;
        var expected = StoryTables.GetExpected(area, stage);
        return ((int)Math.Round(expected.Level), expected.Rank);
    }
}
