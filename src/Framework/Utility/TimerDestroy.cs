using R3;
using Tavix.Engine;

namespace Tavix.Utility;

/// <summary>Ends its node after a time.</summary>
public sealed class TimerDestroy : Component
{
    /// <param name="time">Seconds of game time.</param>
    /// <param name="onComplete">Runs when the node is gone, unless something else has ended it earlier.</param>
    public void Create(float time, Action? onComplete = null) => Observable.Timer(TimeSpan.FromSeconds(time), Host.Time).Listen(this, _ =>
    {
        Node.Destroy();
        onComplete?.Invoke();
    });
}
