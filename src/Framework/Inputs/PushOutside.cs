using Tavix.Engine;

namespace Tavix.Inputs;

/// <summary>Tells when the player presses somewhere else than here, so that something can close itself.</summary>
public sealed class PushOutside : Component
{
    public event Action? OnPushOutside;
    public event Action? OnReleaseOutside;

    /// <summary>What else does not count as outside.</summary>
    public List<Node> Addition { get; } = [];

    protected override void OnFrame()
    {
        foreach (var finger in Host.Touches.Fingers)
        {
            if (Contains(Node, finger) || Addition.Exists(node => Contains(node, finger))) continue;
            if (finger.Phase is TouchPhase.Began or TouchPhase.Moved) OnPushOutside?.Invoke();
            else if (finger.Phase == TouchPhase.Ended) OnReleaseOutside?.Invoke();
        }
    }

    static bool Contains(Node node, Finger finger)
    {
        if (node.IsDestroyed) return false;
        var at = node.FromCanvas(finger.At);
        return node.Bounds.Contains(at.X, -at.Y);
    }
}
