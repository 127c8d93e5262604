/*
 * Checks that the end of a castle upgrade, a research and a workshop job is announced once, be it
 * in view, in another scene or overnight. PutToWork starts all three, GetLongest tells how long
 * the last of them takes, and Listen lets time pass and gathers the lines of new messages. Since
 * each call of Listen covers its own stretch of time, an empty result before or after
 * AssertAnnounced proves that nothing came early or twice.
 */
using Game.City;
using Game.Gacha;
using Game.Mission;
using Game.Utility;

namespace Client.Tests;

/// <summary>The end of some work in the garden is announced once, wherever the player is at that moment.</summary>
public class FinishedWorkTests
{
    const int Research = 33001;

    static readonly string[] Announcements = ["Castle has been upgraded!", "Eureka! ", "Workshop: ready to collect!"];

    /// <summary>The castle, the academy and the workshop are at work for a minute or more.</summary>
    internal static void PutToWork(PlayerState player)
    {
        Working.Prepare(player);
        player.Begin(BuildingType.Academy, Research, 1, 0);
        player.Begin(BuildingType.Factory, 1, 1, 0);
        var castle = player.Find(BuildingType.Base);
        castle.Level++;
        castle.ActionStartTime = player.CurrentServerTime;
    }

    /// <summary>
    /// Milliseconds until the last work ends. The castle's upgrade is not among the tasks, so its
    /// end is appended before the maximum is taken. The tests divide by 1000 and listen ten seconds
    /// longer.
    /// </summary>
    static long GetLongest(PlayedGame game) => game.Run(() => game.Player.CityComp.BuildingTaskList.Select(task => game.Player.CityComp.GetTaskEndTime(task))
        .Append(game.Player.CityComp.GetActionEndTime(game.Player.Find(BuildingType.Base))).Max() - game.Player.CurrentServerTime);

    /// <summary>Returns the lines of all messages that appear within some seconds.</summary>
    static string[] Listen(PlayedGame game, double seconds)
    {
        // A message stays for several steps of a quarter second; Add returns true only the first
        // time, so its lines are taken once.
        HashSet<Message> seen = [];
        List<string> lines = [];
        for (double passed = 0; passed < seconds; passed += .25)
        {
            game.Step(.25);
            foreach (var message in Shown.All<Message>(game.Host.Root).Where(seen.Add)) lines.AddRange(message.Text.Split('\n'));
        }
        return [.. lines];
    }

    /// <summary>
    /// Single fails on a missing line as well as on a repeated one.
    /// </summary>
    static void AssertAnnounced(string[] lines) =>
        Assert.All(Announcements, text => Assert.Single(lines, line => line.StartsWith(text, StringComparison.Ordinal)));

    [Fact]
    public void What_ends_in_view_is_announced_at_once_and_not_again_after_a_restart()
    {
        using var game = PlayedGame.AtHome(PutToWork);
        AssertAnnounced(Listen(game, GetLongest(game) / 1000 + 10));
        using var next = game.Restart(TimeSpan.FromHours(1));
        next.EnterCity();
        Assert.Empty(Listen(next, 10));
    }

    [Fact]
    public void What_ends_in_another_scene_is_announced_together_after_the_return()
    {
        using var game = PlayedGame.AtHome(PutToWork);
        game.Tap("ButtonGacha");
        game.WaitFor<GachaTopMenu>();
        Assert.Empty(Listen(game, GetLongest(game) / 1000 + 10));
        game.Tap("BackButton");
        AssertAnnounced(Listen(game, 10));
        Assert.Empty(Listen(game, 10));
    }

    [Fact]
    public void What_ends_overnight_is_announced_when_the_news_of_the_day_are_closed()
    {
        using var before = PlayedGame.AtHome(PutToWork);
        using var game = before.Restart(TimeSpan.FromDays(2));
        game.EnterCity();
        game.WaitFor<DialogWebView>();
        // The web view and then the login popup hold the messages back; they come only after both
        // are closed.
        Assert.Empty(Listen(game, 5));
        game.Tap("ButtonOk");
        game.WaitFor<MissionLoginPopup>();
        Assert.Empty(Listen(game, 5));
        game.Tap("ButtonOk");
        AssertAnnounced(Listen(game, 5));
    }
}
