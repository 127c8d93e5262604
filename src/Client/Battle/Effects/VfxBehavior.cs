namespace Game.Battle.Effects;

/// <summary>One effect that is being played. It is seen as soon as it is loaded; one that cannot be loaded is simply over.</summary>
/// <param name="key">Null for an effect that its caller has made.</param>
public abstract class VfxBehavior(VfxBehaviorManager manager, string? key)
{
    /// <summary>A looping effect that is given an end fades within this many seconds.</summary>
    const float FadeTime = .15f;

    readonly Task<EffectData>? effect = key is null ? null : manager.Load(key);
    TimeSpan start = manager.Host.Time.Now;
    Node? owner;
    Action<EffectView>? onReady;
    Action? onComplete;

    /// <summary>Seconds since it was asked for, and from then on since it appeared.</summary>
    protected float ElapsedTime => (float)(manager.Host.Time.Now - start).TotalSeconds;

    /// <summary>Nothing while it is being loaded.</summary>
    protected EffectView? View { get; private set; }

    /// <summary>Tells when it is seen, or at once if it is already.</summary>
    public VfxBehavior OnReady(Action<EffectView> callback)
    {
        if (View is null) onReady = callback;
        else callback(View);
        return this;
    }

    /// <summary>Tells when it has ended or was released.</summary>
    public VfxBehavior OnComplete(Action callback)
    {
        onComplete = callback;
        return this;
    }

    /// <summary>Lets it end with a node at the latest.</summary>
    public VfxBehavior AddTo(Node node)
    {
        owner = node;
        return this;
    }

    /// <summary>Shows it as it is now. False when it is over.</summary>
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

    /// <summary>Puts its view, if it has one yet, where it belongs now. False when it is over.</summary>
    protected abstract bool Move();

    protected void Place(Vector2 at, float turn = 0)
    {
        if (View is null) return;
        View.Node.CanvasPosition = at;
        View.Node.Turn = turn;
    }

    /// <param name="seconds">How far it is from a moment at which it is invisible.</param>
    protected void Fade(float seconds) => View!.Tint = SKColors.White.WithAlpha((byte)(255 * Math.Clamp(seconds / FadeTime, 0, 1)));

    /// <summary>Ends it now; a second time does nothing.</summary>
    public void Release()
    {
        if (!Drop()) return;
        onComplete?.Invoke();
        OnEnded();
    }

    /// <summary>Ends it without anybody hearing of it. False if it had ended before.</summary>
    internal bool Drop()
    {
        if (!manager.Remove(this)) return false;
        if (View is not null) manager.Return(View);
        OnDropped();
        return true;
    }

    protected virtual void OnDropped() { }
    protected virtual void OnEnded() { }

    /// <summary>By how many degrees an effect that points upwards is turned to point along a way.</summary>
    public static float TurnAlong(Vector2 way) => float.RadiansToDegrees(-MathF.Atan2(way.X, way.Y));
}
