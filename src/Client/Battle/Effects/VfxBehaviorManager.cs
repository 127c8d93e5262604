namespace Game.Battle.Effects;

/// <summary>Plays the effects of a battle, and reuses their views. Positions are on the canvas.</summary>
public sealed class VfxBehaviorManager : Component
{
    readonly Dictionary<string, Task<EffectData>> effects = [];
    readonly List<VfxBehavior> runBehaviorList = [], snapshot = [];
    readonly Stack<EffectView> idle = [];

    public int Running => runBehaviorList.Count;

    /// <summary>While this is false, every effect ends in the next frame.</summary>
    public bool Enable { get; set; } = true;

    /// <summary>Loads effects in advance, so that they can start at once.</summary>
    public void Prepare(IEnumerable<string> keys)
    {
        foreach (string key in keys) Load(key);
    }

    /// <summary>Returns an effect, or null if it is still loading.</summary>
    public EffectData? Find(string key) => Load(key) is { IsCompletedSuccessfully: true } effect ? effect.Result : null;

    public bool IsActive(VfxBehavior? behavior) => behavior is not null && runBehaviorList.Contains(behavior);

    /// <param name="isOneRound">Whether a looping effect ends by itself after one round. Otherwise the caller must release it.</param>
    public VfxBehavior Play(string key, Vector2 at, float turn = 0, bool isOneRound = false) => Run(new OneShotVfxBehavior(this, key, at, turn, isOneRound));

    public ShootVfxBehavior Shoot(string key, ShootVfxBehavior.Data data) => Run(new ShootVfxBehavior(this, key, data));

    /// <summary>Creates an empty node at a position, for an effect that the caller builds and passes to <see cref="Spawn"/>.</summary>
    public static Node InstanteVfx(string name, Node parent, Vector2 pos, Sorting? sorting = null)
    {
        var vfxGo = parent.Add(name);
        vfxGo.CanvasPosition = pos;
        vfxGo.Sorting = sorting;
        return vfxGo;
    }

    public VfxBehavior Spawn(Node vfxGo, float time, Action<Node>? onFin = null) => Run(new SpawnVfxBehavior(this, vfxGo, time, onFin));

    public VfxBehavior Track(string key, Node node) => Run(new TrackingVfxBehavior(this, key, node));

    /// <summary>Ends all effects without running their callbacks.</summary>
    public void ClearAll()
    {
        while (runBehaviorList.Count > 0) runBehaviorList[^1].Drop();
    }

    /// <summary>Starts an effect. It is visible in the current frame, and ends in the next one at the earliest.</summary>
    T Run<T>(T behavior) where T : VfxBehavior
    {
        runBehaviorList.Add(behavior);
        behavior.Tick();
        return behavior;
    }

    protected override void OnFrame()
    {
        // When one effect ends, its callback may start or end others.
        snapshot.AddRange(runBehaviorList);
        try
        {
            foreach (var behavior in snapshot)
                if (IsActive(behavior) && !behavior.Tick()) behavior.Release();
        }
        finally { snapshot.Clear(); }
    }

    internal Task<EffectData> Load(string key)
    {
        if (!effects.TryGetValue(key, out var effect)) effects.Add(key, effect = Host.Assets.Load<EffectData>(key));
        return effect;
    }

    internal bool Remove(VfxBehavior behavior) => runBehaviorList.Remove(behavior);

    internal EffectView Take(EffectData effect)
    {
        if (!idle.TryPop(out var view))
        {
            view = Node.Add("Vfx").Add<EffectView>();
            view.Overflows = true; // effects at the board's edge must not be cut off in a wide window
        }
        view.Node.Active = true;
        view.Tint = SKColors.White;
        view.Effect = effect;
        return view;
    }

    internal void Return(EffectView view)
    {
        if (view.IsDestroyed) return;
        view.Effect = null;
        view.Node.Active = false;
        idle.Push(view);
    }

    protected override void OnDestroyed()
    {
        foreach (string key in effects.Keys) Host.Assets.Release<EffectData>(key);
    }
}
