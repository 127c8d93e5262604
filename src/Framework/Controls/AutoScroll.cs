using Tavix.Engine;

namespace Tavix.Controls;

/// <summary>
/// Scrolls the view beside it automatically, waits at the end and starts again. It pauses while the player touches or scrolls the view.
/// </summary>
public sealed class AutoScroll : Component
{
    ScrollView view = null!;
    float restLeft;

    public float AwakeWaitSeconds { get; set; } = 1;
    /// <summary>The seconds for which it waits at the end. With a negative value it stays there.</summary>
    public float RepetitionWaitSeconds { get; set; } = 1;
    /// <summary>In units per second.</summary>
    public float ScrollSpeed { get; set; } = 50;

    protected override void OnStarted()
    {
        view = Node.Get<ScrollView>() ?? throw new InvalidOperationException($"{Node} has no scroll view.");
        restLeft = AwakeWaitSeconds;
    }

    protected override void OnFrame()
    {
        if (view.Overflow.Y <= 0 || IsMovedByPlayer()) return;
        float passed = (float)Host.Time.Delta.TotalSeconds;
        restLeft -= passed;
        if (restLeft > 0) return;
        if (view.Offset.Y < view.Overflow.Y)
        {
            view.Offset = view.Offset with { Y = view.Offset.Y + ScrollSpeed * passed };
            if (view.Offset.Y >= view.Overflow.Y) restLeft = RepetitionWaitSeconds;
        }
        else if (RepetitionWaitSeconds >= 0) view.Offset = view.Offset with { Y = 0 };
    }

    bool IsMovedByPlayer()
    {
        var fingers = Host.Touches.Fingers;
        for (int i = 0; i < fingers.Count; i++)
            if (Node.Contains(fingers[i].Start))
            {
                restLeft = RepetitionWaitSeconds;
                return true;
            }
        return view.Velocity != default || Host.Tweens.IsMoving(view);
    }
}
