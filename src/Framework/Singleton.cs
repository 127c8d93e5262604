using Tavix.Engine;

namespace Tavix;

/// <summary>A plain object of which a game has one, made when it is first asked for.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    public static T Instance => GameHost.Current.Own<T>();
}
