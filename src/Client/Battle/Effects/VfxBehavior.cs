namespace Game.Battle.Effects;

/// <summary>An effect that is being played. It appears as soon as it is loaded; if it cannot be loaded, it ends.</summary>
/// <param name="key">Null for an effect created by the caller.</param>
public abstract class VfxBehavior(VfxBehaviorManager manager, string? key)
{
    /// <summary>A looping effect that ends fades out over this many seconds.</summary>
    const float FadeTime = .15f;

    readonly Task<EffectData>? effect = key is null ? null : manager.Load(key);
    TimeSpan start = manager.Host.Time.Now;
    Node? owner;
    Action<EffectView>? onReady;
    Action? onComplete;

    /// <summary>Seconds since the effect appeared or, while it is loading, since it was requested.</summary>
    protected float ElapsedTime => (float)(manager.Host.Time.Now - start).TotalSeconds;

    /// <summary>Null while the effect is loading.</summary>
    protected EffectView? View { get; private set; }

    /// <summary>Sets a callback that runs when the effect appears, or at once if it already has.</summary>
    public VfxBehavior OnReady(Action<EffectView> callback)
    {
        if (View is null) onReady = callback;
        else callback(View);
        return this;
    }

    /// <summary>Sets a callback that runs when the effect has ended or was released.</summary>
    public VfxBehavior OnComplete(Action callback)
    {
        onComplete = callback;
        return this;
    }

    /// <summary>Ends the effect when this node is destroyed, if not before.</summary>
    public VfxBehavior AddTo(Node node)
    {
        owner = node;
        return this;
    }

    /// <summary>Updates the effect for the current frame. Returns false when it is over.</summary>
    internal bool Tick()
    {
        if (!manager.Enable || owner is { IsDestroyed: true }) return false;
        if (effect is { IsFaulted: true })
        {
            manager.Host.Log.Info($"The effect {key} cannot be shown: {effect.Exception!.InnerException!.Message}");
            return false;
        }
        if (View is not null || effect is not { IsCompletedSuccessfully: true }) return Move();

        start = manager.Host.Time.Now;
        View = manager.Take(effect.Result);
        bool goesOn = Move();
        onReady?.Invoke(View);
        return goesOn;
    }

    /// <summary>Moves the view, if it is loaded, to its current place. Returns false when the effect is over.</summary>
    protected abstract bool Move();

    protected void Place(Vector2 at, float turn = 0)
    {
        if (View is null) return;
        View.Node.CanvasPosition = at;
        View.Node.Turn = turn;
    }

    /// <param name="seconds">Seconds since the fade-in began, or until the fade-out ends.</param>
    protected void Fade(float seconds) => View!.Tint = SKColors.White.WithAlpha((byte)(255 * Math.Clamp(seconds / FadeTime, 0, 1)));

    /// <summary>Ends the effect now. Further calls do nothing.</summary>
    public void Release()
    {
        if (!Drop()) return;
        onComplete?.Invoke();
        OnEnded();
    }

    /// <summary>Ends the effect without notifying anyone. Returns false if it had ended before.</summary>
    internal bool Drop()
    {
        if (!manager.Remove(this)) return false;
        if (View is not null) manager.Return(View);
        OnDropped();
        return true;
    }

    protected virtual void OnDropped() { }
    protected virtual void OnEnded() { }

    /// <summary>Returns by how many degrees an effect that points upwards must be turned to point in a direction.</summary>
    public static float TurnAlong(Vector2 way) => float.RadiansToDegrees(-MathF.Atan2(way.X, way.Y));
}
