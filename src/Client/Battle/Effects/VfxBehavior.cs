using System.Numerics;
using Tavix.Engine;

namespace Game.Battle.Effects;

/// <summary>One effect that is being played.</summary>
public sealed class VfxBehavior(VfxBehaviorManager manager, string key, Task<EffectData> effect)
{
    EffectView? view;
    TimeSpan start;

    public Vector2 At { get; init; }
    public float Turn { get; init; }
    public Vector2? Target { get; init; }
    public double MoveTime { get; init; }
    public Node? Followed { get; init; }
    /// <summary>It has reached its target, or never will.</summary>
    internal Action? OnMoved { get; set; }
    internal Action? OnComplete { get; set; }

    /// <summary>Shows where it is now. True when it is over.</summary>
    internal bool Tick()
    {
        if (Followed is { IsDestroyed: true }) return true;
        if (!effect.IsCompleted) return false;
        if (!effect.IsCompletedSuccessfully)
        {
            manager.Host.Log.Info($"The effect {key} cannot be shown: {effect.Exception!.InnerException!.Message}");
            return true;
        }
        if (view is null) Begin();
        double time = (manager.Host.Time.Now - start).TotalSeconds;
        if (Followed is { } node) view!.Node.CanvasPosition = node.CanvasPosition;
        if (Target is { } target)
        {
            float way = MoveTime > 0 ? (float)Math.Min(1, time / MoveTime) : 1;
            view!.Node.CanvasPosition = Vector2.Lerp(At, target, way);
            if (way < 1) return false;
            Arrive();
            return true;
        }
        return !view!.IsPlaying;
    }

    void Begin()
    {
        start = manager.Host.Time.Now;
        view = manager.Take();
        (view.Node.CanvasPosition, view.Node.Turn) = (At, Turn);
        view.Effect = effect.Result;
    }

    void Arrive()
    {
        var onMoved = OnMoved;
        OnMoved = null;
        onMoved?.Invoke();
    }

    /// <summary>Ends it now.</summary>
    public void Release()
    {
        if (!manager.Remove(this)) return;
        if (view is not null) manager.Return(view);
        Arrive();
        OnComplete?.Invoke();
    }
}
