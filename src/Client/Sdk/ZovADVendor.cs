namespace Game.Sdk;

/// <summary>What a service calls one of the marketing events, and its parameters.</summary>
public sealed record VendorEvent(string Name)
{
    /// <summary>The service's keys for the event's own, which stand here without the event's name before them. Null drops a parameter.</summary>
    public Dictionary<string, string?> Keys { get; init; } = [];

    /// <summary>Parameters that the service gets even if the event has none of that key.</summary>
    public Dictionary<string, object> Defaults { get; init; } = [];

    public bool IgnoresParameters { get; init; }
}

/// <summary>Tells a service of marketing events in its own words. Events for which it has none reach it as they are.</summary>
/// <param name="words">By the event's name; null for an event that the service is not to hear of.</param>
public sealed partial class ZovADVendor(IADTracker service, Dictionary<string, VendorEvent?> words)
{
    public void Initialize(string gameId) => service.Init($$"""{"g_id":"{{gameId}}"}""");

    /// <summary>Only the attribution service counts who leaves.</summary>
    public bool HearsOfUninstalls { get; init; }

    public void TrackUninstall(string token)
    {
        if (HearsOfUninstalls) service.TrackUninstall(token);
    }

    public void SendEvent(string name, IReadOnlyDictionary<string, object> parameters)
    {
        if (!words.TryGetValue(name, out var known)) service.Track(name, parameters);
        else if (known != null) service.Track(known.Name, Translate(name, known, parameters));
        else UniformLogger.Info(nameof(ZovADVendor), $"{name} is discarded.");
    }

    static Dictionary<string, object> Translate(string name, VendorEvent known, IReadOnlyDictionary<string, object> parameters)
    {
        var translated = new Dictionary<string, object>(known.Defaults);
        if (known.IgnoresParameters) return translated;
        var keys = known.Keys.ToDictionary(key => $"{name}_{key.Key}", key => key.Value);
        foreach (var (key, serviceKey) in keys)
            if (serviceKey != null && !parameters.ContainsKey(key)) UniformLogger.Info(nameof(ZovADVendor), $"{name} has no {key}.");
        foreach (var (key, value) in parameters)
            if (keys.GetValueOrDefault(key, key) is { } serviceKey) translated[serviceKey] = value;
            else UniformLogger.Info(nameof(ZovADVendor), $"{key} is discarded.");
        return translated;
    }
}
