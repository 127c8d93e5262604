using Tavix.Engine;

namespace Tavix.Inputs;

/// <summary>Reports presses outside of its node, so that something can close itself. It does nothing while input is off.</summary>
public sealed class PushOutside : Component
{
    /// <summary>Raised in every frame in which a finger is down outside.</summary>
    public event Action? OnPushOutside;
    public event Action? OnReleaseOutside;

    /// <summary>Further nodes that do not count as outside.</summary>
    public List<Node> Addition { get; } = [];

    protected override void OnFrame()
    {
        var fingers = Host.Touches.Fingers;
        for (int i = 0; i < fingers.Count && Host.Touches.Enabled; i++)
        {
            if (IsInside(fingers[i])) continue;
            if (fingers[i].Phase is TouchPhase.Began or TouchPhase.Moved) OnPushOutside?.Invoke();
            else OnReleaseOutside?.Invoke();
        }
    }

    bool IsInside(Finger finger) => Node.Contains(finger.At) || Addition.Exists(node => !node.IsDestroyed && node.Contains(finger.At));
}
