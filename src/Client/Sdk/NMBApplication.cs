using Game.Protocol;

namespace Game.Sdk;

/// <summary>
/// Knows the player's account, and reports the player's actions to the trackers. These write to "logs/events.log" in the data folder, so nothing
/// leaves this machine.
/// </summary>
public sealed class NMBApplication : Singleton<NMBApplication>
{
    const string CustomerInfo = """{"g_id":"99999"}""";

    readonly AppLog log = GameHost.Current.Log;
    readonly ADTracker tracker;

    public NMBApplication()
    {
        var game = GameHost.Current;
        var file = game.DataFolder is { } folder ? new LogFile(Path.Combine(folder, "logs", "events.log")) : null;
        tracker = new(new LocalTracker("analytics", Write), new LocalTracker("attribution", Write));
        log.Debug("Initialize ADTracker");
        tracker.Init(CustomerInfo);
        Track("Game_Start", new() { ["memory"] = ApplicationManager.SystemMemorySize });

        void Write(string line) => file?.Write(game.RealTime.GetUtcNow(), line);
    }

    /// <summary>The number of the player's account; null until the account service has returned it.</summary>
    public int? ZovId { get; private set; }

    public string GameId { get; private set; } = "";

    /// <summary>The version as a number. Version 1.2.3 is 10203.</summary>
    public static int ClientVersion =>
        NMBConfiguration.GameVersion.Major * 10_000 + NMBConfiguration.GameVersion.Minor * 100 + NMBConfiguration.GameVersion.Build;

    public void Initialize(string gameId, int zovId)
    {
        GameId = gameId;
        ZovId = zovId;
        Track(ADTracker.SignUp, new() { ["userid"] = Masked.Id(zovId) });
        tracker.SetUserId(Masked.Id(zovId));
    }

    /// <param name="extraInfo">The event's parameters, which are reported as texts and in this order.</param>
    public void Track(string name, Dictionary<string, object>? extraInfo = null)
    {
        extraInfo ??= [];
        log.Debug($"LogEvent {name}");
        foreach (var (key, value) in extraInfo) log.Debug($"LogEvent Params: {key} : {value}");
        tracker.Track(name, extraInfo);
    }
}
