namespace Game.Sdk;

/// <summary>Takes the game's events to a service that counts them.</summary>
public interface IADTracker
{
    void Init(string customerInfo);
    void SetUserId(string id);
    /// <param name="token">By which the service can later ask the device whether the game is still there.</param>
    void TrackUninstall(string token);
    void Track(string name, IReadOnlyDictionary<string, object> extraInfos);
}
