using System.Numerics;
using Tavix.Engine;

namespace Game.Battle.Effects;

/// <summary>Plays the effects of a battle, on views that are used again and again.</summary>
public sealed class VfxBehaviorManager : Component
{
    readonly Dictionary<string, Task<EffectData>> effects = [];
    readonly List<VfxBehavior> runBehaviorList = [];
    readonly Stack<EffectView> idle = [];

    public int Running => runBehaviorList.Count;

    /// <summary>Loads effects ahead, so that they begin at once.</summary>
    public void Prepare(IEnumerable<string> keys)
    {
        foreach (string key in keys) Load(key);
    }

    Task<EffectData> Load(string key) => effects.TryGetValue(key, out var known) ? known : effects[key] = Host.Assets.Load<EffectData>(key);

    /// <summary>An effect that is at hand; nothing if it is still on its way.</summary>
    public EffectData? Find(string key) => Load(key) is { IsCompletedSuccessfully: true } effect ? effect.Result : null;

    /// <summary>Plays an effect once at a place of the canvas. One that cannot be loaded is over at once.</summary>
    public VfxBehavior Play(string key, Vector2 at, float turn = 0, Action? onComplete = null) => Run(new(this, key, Load(key)) { At = at, Turn = turn, OnComplete = onComplete });

    /// <summary>Sends an effect from one place to another.</summary>
    public VfxBehavior Shoot(string key, Vector2 from, Vector2 to, double seconds, Action onMoved) =>
        Run(new(this, key, Load(key)) { At = from, Target = to, MoveTime = seconds, OnMoved = onMoved });

    /// <summary>Lets an effect go wherever a node goes, until the node is gone.</summary>
    public VfxBehavior Track(string key, Node node) => Run(new(this, key, Load(key)) { At = node.CanvasPosition, Followed = node });

    VfxBehavior Run(VfxBehavior behavior)
    {
        runBehaviorList.Add(behavior);
        behavior.Tick();
        return behavior;
    }

    protected override void OnFrame()
    {
        foreach (var behavior in runBehaviorList.ToArray())
            if (behavior.Tick()) behavior.Release();
    }

    internal bool Remove(VfxBehavior behavior) => runBehaviorList.Remove(behavior);

    internal EffectView Take()
    {
        if (!idle.TryPop(out var view)) return Node.Add("Vfx").Add<EffectView>();
        view.Node.Active = true;
        return view;
    }

    internal void Return(EffectView view)
    {
        if (view.IsDestroyed) return;
        (view.Effect, view.Node.Active) = (null, false);
        idle.Push(view);
    }

    /// <summary>Ends everything; nobody hears of it any more.</summary>
    public void ClearAll()
    {
        foreach (var behavior in runBehaviorList.ToArray())
        {
            (behavior.OnComplete, behavior.OnMoved) = (null, null);
            behavior.Release();
        }
    }

    protected override void OnDestroyed()
    {
        foreach (string key in effects.Keys) Host.Assets.Release<EffectData>(key);
    }
}
