/*
 * Follows events from the application and the vendors to the trackers, and checks the log file
 * that holds them. Play runs a whole game on the shared folder, so a second Play sees what the
 * first one stored, and Lines reads the events back from logs/events.log. The marketing test
 * instead catches a LocalTracker's lines in a list. The fonts are loaded once for each test and
 * outlive the games that it plays.
 */
using Game.Sdk;

namespace Client.Tests;

public sealed class TrackingTests : IDisposable
{
    readonly FontStack fonts = Game.Start.LoadFonts();
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose()
    {
        fonts.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    void Play(Action<NMBApplication> report)
    {
        using var game = new HeadlessGame(fonts, _ => report(NMBApplication.Instance), folder);
        game.Host.Quit();
    }

    /// <summary>The log's lines about an event, without their time.</summary>
    string[] Lines(string name) =>
        [.. File.ReadLines(Path.Combine(folder, "logs", "events.log")).Select(line => line.Split(' ', 3)[2]).Where(line => line.Contains($" {name} "))];

    [Fact]
    public void An_event_reaches_both_services_as_one_line_of_texts()
    {
        Play(application => application.Track("Gacha", new() { ["times"] = 10, ["rate"] = .5, ["name"] = "花\n\"" }));
        // Numbers arrive as texts, and the line break as a backslash and an n, which keeps the
        // event on one line of the log.
        const string Parameters = """{"times":"10","rate":"0.5","name":"花\n\""}""";
        Assert.Equal([$"analytics Gacha {Parameters}", $"attribution Gacha {Parameters}"], Lines("Gacha"));
    }

    [Fact]
    public void Each_start_is_tracked_but_only_the_first_sign_up_and_with_a_masked_id()
    {
        for (int run = 0; run < 2; run++)
            Play(application =>
            {
                application.Initialize("1", 123456789);
                application.Initialize("1", 123456789);
            });
        // Two runs times two services make 4, so the second Initialize within a run adds nothing.
        // SIGN_UP has one line for each service, both from the first run.
        Assert.Equal(4, Lines("Game_Start").Length);
        Assert.Equal(["analytics SIGN_UP {}", """attribution SIGN_UP {"userid":"***89"}"""], Lines("SIGN_UP"));
    }

    /// <summary>
    /// The expected lines follow the order of the vendors below: analytics, social network,
    /// attribution. A vendor that drops the event has no line: the purchase has one expected line,
    /// so 3 - 1 = 2 discards must be logged.
    /// </summary>
    [Theory]
    [InlineData("zov_tutorial_complete", "user_id", """tutorial_complete {"more":"2"}""", """fb_mobile_tutorial_completion {"more":"2"}""",
        """af_tutorial_completion {"userid":"1","more":"2"}""")]
    [InlineData("zov_purchase", "amount", """purchase {"amount":"1","currency":"","more":"2"}""")]
    [InlineData("SIGN_UP", "a", """SIGN_UP {"method":"guest"}""", "SIGN_UP {}", """SIGN_UP {"SIGN_UP_a":"1","more":"2"}""")]
    public void Each_service_receives_marketing_events_under_its_own_names_or_not_at_all(string name, string key, params string[] expected)
    {
        List<string> heard = [], logged = [];
        var service = new LocalTracker("", line => heard.Add(line.Trim()));
        Play(_ =>
        {
            UniformLogger.Instance.Append((_, _, message) => logged.Add(message));
            foreach (var vendor in new[] { ZovADVendor.ForAnalytics(service), ZovADVendor.ForSocialNetwork(service), ZovADVendor.ForAttribution(service) })
                vendor.SendEvent(name, new Dictionary<string, object> { [$"{name}_{key}"] = 1, ["more"] = 2 });
        });
        Assert.Equal(expected, heard);
        Assert.Equal(3 - expected.Length, logged.Count(line => line == $"{name} is discarded."));
        if (name == "zov_purchase") Assert.Contains("zov_purchase has no zov_purchase_currency.", logged);
    }

    [Fact]
    public void A_log_file_keeps_its_newest_lines_within_its_limit_and_survives_a_disk_that_takes_nothing()
    {
        string path = Path.Combine(folder, "small.log");
        var log = new LogFile(path, limit: 1000);
        for (int i = 0; i < 500; i++) log.Write(default, $"line {i}");
        // The 500 texts alone come to 3890 characters, so staying within 2100 bytes over all files
        // proves that old lines were dropped. The lower bound shows that a full limit's worth is
        // still kept.
        Assert.InRange(new DirectoryInfo(folder).GetFiles().Sum(file => file.Length), 1000, 2100);
        Assert.EndsWith("line 499", File.ReadLines(path).Last());

        // The parent of this path is a file, so no log can be created there. The test passes if
        // Write does not throw.
        new LogFile(Path.Combine(path, "below a file.log")).Write(default, "lost");
    }
}
