namespace Game.Sdk;

/// <summary>A service's name for a marketing event, and its parameters.</summary>
public sealed record VendorEvent(string Name)
{
    /// <summary>
    /// The service's name for each parameter of the event. The keys are without the event's name in front. Null removes a parameter.
    /// </summary>
    public Dictionary<string, string?> Keys { get; init; } = [];

    /// <summary>Parameters that the service receives even if the event does not have them.</summary>
    public Dictionary<string, object> Defaults { get; init; } = [];

    public bool IgnoresParameters { get; init; }
}

/// <summary>Translates marketing events for a service into its own names. Unknown events are passed on unchanged.</summary>
/// <param name="words">The translations, by the event's name. Null for an event that the service must not receive.</param>
public sealed partial class ZovADVendor(IADTracker service, Dictionary<string, VendorEvent?> words)
{
    public void Initialize(string gameId) => service.Init($$"""{"g_id":"{{gameId}}"}""");

    /// <summary>Whether the service counts uninstalls, which only the attribution service does.</summary>
    public bool TracksUninstalls { get; init; }

    public void TrackUninstall(string token)
    {
        if (TracksUninstalls) service.TrackUninstall(token);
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
