namespace Tavix.Engine;

/// <summary>All running motions of a game.</summary>
public sealed class Tweens(GameHost host)
{
    /// <summary>
    /// The most motions that can start in one frame. A motion started by another shows its first
    /// moment in the same frame, and this limit stops motions that start each other without end.
    /// </summary>
    const int MaxNew = 1000;

    readonly List<Tween> running = [];
    readonly Dictionary<(IDestroyable Target, string Kind), Tween> owners = [];

    internal GameHost Host => host;

    /// <summary>Changes a number from one value to another.</summary>
    public Tween Start(IDestroyable target, float from, float to, double seconds, Action<float> set) =>
        Start(target, seconds, t => set(from + (to - from) * t));

    /// <summary>Animates anything: <paramref name="show"/> receives the progress from 0 to 1, and slightly more with some eases.</summary>
    /// <param name="begin">Runs before the first call of <paramref name="show"/>, to read the values at the start.</param>
    public Tween Start(IDestroyable target, double seconds, Action<float> show, Action? begin = null) => Add(new Tween(this, target, seconds, show, begin));

    /// <param name="owner">The sequence ends without completing when this is destroyed.</param>
    public Sequence Sequence(IDestroyable owner) => Add(new Sequence(this, owner));

    /// <summary>Stops all motions of a target, also those inside sequences, which continue without them.</summary>
    public void Kill(IDestroyable target)
    {
        for (int i = 0; i < running.Count; i++) running[i].Kill(target);
    }

    /// <summary>Completes all motions of a target.</summary>
    public void Complete(IDestroyable target)
    {
        for (int i = 0, now = running.Count; i < now; i++)
            if (running[i].Target == target) running[i].Complete();
    }

    /// <summary>Completes all motions below a node that was just created, since it has not been visible yet. Endless ones continue.</summary>
    internal void CompleteNew(Node made)
    {
        for (int i = 0; i < running.Count; i++)
            if (running[i] is { IsDone: false, IsEndless: false, Parent: null } tween && tween.Moves(made)) tween.Complete();
    }

    /// <summary>Ends the motions in list cells that now show another content.</summary>
    internal void EndOldContents()
    {
        for (int i = 0; i < running.Count; i++)
            if (running[i] is { IsDone: false, Parent: null } tween) tween.EndOldContents();
    }

    public bool IsMoving(IDestroyable target)
    {
        foreach (var tween in running)
            if (tween.Target == target && !tween.IsDone) return true;
        return false;
    }

    T Add<T>(T tween) where T : Tween
    {
        running.Add(tween);
        return tween;
    }

    internal void Frame()
    {
        int most = running.Count + MaxNew;
        for (int i = 0; i < running.Count && i < most; i++)
        {
            var tween = running[i];
            if (tween.IsDone || tween.Parent is not null) continue;
            try { tween.Frame(); }
            catch (Exception e)
            {
                tween.Kill();
                host.Log.Error($"a motion of {tween.Target}", e);
            }
        }
        running.RemoveAll(static t => t.IsDone || t.Parent is not null);
    }

    /// <summary>Makes a motion the only one that changes a property of a target. Returns the motion that it replaces.</summary>
    internal Tween? Claim(IDestroyable target, string? kind, Tween tween)
    {
        if (kind is null) return null;
        owners.TryGetValue((target, kind), out var older);
        owners[(target, kind)] = tween;
        return older;
    }

    internal bool Owns(IDestroyable target, string? kind, Tween tween) =>
        kind is null || owners.TryGetValue((target, kind), out var owner) && owner == tween;

    internal void Release(IDestroyable target, string? kind, Tween tween)
    {
        if (kind is not null && Owns(target, kind, tween)) owners.Remove((target, kind));
    }
}
