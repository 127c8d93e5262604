namespace Game.Sdk;

/// <summary>Takes the game's events to a service that counts them.</summary>
public interface IADTracker
{
    void Init(string customerInfo);
    void Track(string name, IReadOnlyDictionary<string, object> extraInfos);
}
