using Tavix.Engine;

namespace Tavix.Controls;

/// <summary>Lets the scroll view beside it roll on by itself, rest at its end and begin again. It waits while the player holds or moves it.</summary>
public sealed class AutoScroll : Component
{
    ScrollView view = null!;
    float restLeft;

    public float AwakeWaitSeconds { get; set; } = 1;
    /// <summary>How long it rests at the end; below 0 it stays there.</summary>
    public float RepetitionWaitSeconds { get; set; } = 1;
    /// <summary>Units in a second.</summary>
    public float ScrollSpeed { get; set; } = 50;

    protected override void OnStarted()
    {
        view = Node.Get<ScrollView>() ?? throw new InvalidOperationException($"{Node} has no scroll view.");
        restLeft = AwakeWaitSeconds;
    }

    protected override void OnFrame()
    {
        if (view.Overflow.Y <= 0 || IsMovedByPlayer()) return;
        float passed = (float)Host.Time.Passed.TotalSeconds;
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
