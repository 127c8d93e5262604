using Tavix.Engine;

namespace Tavix;

/// <summary>A plain object of which each game has one, created on first use.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    public static T Instance => GameHost.Current.GetOrCreate<T>();
}
