namespace Game.Battle.Effects;

/// <summary>One effect that is being played. It is seen as soon as it is loaded; one that cannot be loaded is simply over.</summary>
public abstract class VfxBehavior(VfxBehaviorManager manager, string key)
{
    readonly Task<EffectData> effect = manager.Load(key);
    TimeSpan start = manager.Host.Time.Now;

    /// <summary>Seconds since it was asked for, and from then on since it appeared.</summary>
    protected float ElapsedTime => (float)(manager.Host.Time.Now - start).TotalSeconds;

    /// <summary>Nothing while it is being loaded.</summary>
    protected EffectView? View { get; private set; }

    /// <summary>Shows it as it is now. False when it is over.</summary>
    internal bool Tick()
    {
        if (effect.IsFaulted)
        {
            manager.Host.Log.Info($"The effect {key} cannot be shown: {effect.Exception!.InnerException!.Message}");
            return false;
        }
        if (View is null && effect.IsCompletedSuccessfully)
        {
            start = manager.Host.Time.Now;
            View = manager.Take(effect.Result);
        }
        return Move();
    }

    /// <summary>Puts its view, if it has one yet, where it belongs now. False when it is over.</summary>
    protected abstract bool Move();

    protected void Place(Vector2 at, float turn = 0)
    {
        if (View is null) return;
        View.Node.CanvasPosition = at;
        View.Node.Turn = turn;
    }

    /// <summary>Ends it now; a second time does nothing.</summary>
    public void Release()
    {
        if (Drop()) OnEnded();
    }

    /// <summary>Ends it without anybody hearing of it. False if it had ended before.</summary>
    internal bool Drop()
    {
        if (!manager.Remove(this)) return false;
        if (View is not null) manager.Return(View);
        return true;
    }

    protected virtual void OnEnded() { }

    /// <summary>By how many degrees an effect that points upwards is turned to point along a way.</summary>
    public static float TurnAlong(Vector2 way) => float.RadiansToDegrees(-MathF.Atan2(way.X, way.Y));
}
