using R3;
using Tavix.Engine;

namespace Tavix.Utility;

/// <summary>Destroys its node after some time.</summary>
public sealed class TimerDestroy : Component
{
    /// <param name="time">In seconds of game time.</param>
    /// <param name="onComplete">Runs when the node was destroyed, unless it was destroyed earlier by something else.</param>
    public void Create(float time, Action? onComplete = null) => Observable.Timer(TimeSpan.FromSeconds(time), Host.Time).Listen(this, _ =>
    {
        Node.Destroy();
        onComplete?.Invoke();
    });
}
