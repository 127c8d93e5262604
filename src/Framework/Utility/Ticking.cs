using R3;
using Tavix.Engine;

namespace Tavix.Utility;

public static class Ticking
{
    /// <summary>
    /// Runs an action now and then every second, for a countdown. It ends with its owner, or when the owner's list cell shows something else.
    /// </summary>
    public static IDisposable EverySecond(this Component owner, Action action)
    {
        action();
        return Observable.Interval(TimeSpan.FromSeconds(1), owner.Host.RealTime).Listen(owner, _ => action());
    }
}
