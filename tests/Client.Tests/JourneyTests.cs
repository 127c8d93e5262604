using Game.Journeys;

namespace Client.Tests;

public class JourneyTests
{
    /// <summary>The journey itself throws if a request is refused, or if the game's state differs from the server's.</summary>
    [Fact]
    public void The_first_three_days_can_be_played_without_cheats()
    {
        using var journey = new Journey(seed: 1);
        while (journey.Day < 3) journey.PlayDay();

        var player = journey.Player;
        Assert.All(["chapter 2", "area 2", "castle 3"], milestone => Assert.NotNull(journey.Diary.Days[milestone]));
        Assert.All([1, 2, 3], day => Assert.True(player.Tables.Core.WeekMission.IsDayDone(day, player), $"Day {day} of the seven is not done."));
    }
}
