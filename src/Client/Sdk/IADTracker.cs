namespace Game.Sdk;

/// <summary>Sends the game's events to a service that counts them.</summary>
public interface IADTracker
{
    void Init(string customerInfo);
    void SetUserId(string id);
    /// <param name="token">The service can later use this to ask the device whether the game is still installed.</param>
    void TrackUninstall(string token);
    void Track(string name, IReadOnlyDictionary<string, object> extraInfos);
}
