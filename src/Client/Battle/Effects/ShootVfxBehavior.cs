namespace Game.Battle.Effects;

/// <summary>
/// An effect that flies from one place to another, and stays there for the rest of its time. The arrival is reported even if the effect is never
/// visible.
/// </summary>
public sealed class ShootVfxBehavior(VfxBehaviorManager manager, string key, ShootVfxBehavior.Data data) : VfxBehavior(manager, key)
{
    public enum MoveType { Line, Bezier }

    /// <param name="MoveTime">Seconds of flight; 0 for the whole duration.</param>
    /// <param name="TotalTime">Seconds until the end; 0 for the effect's own length.</param>
    public sealed record Data(Vector2 Src, Vector2 Target, float MoveTime = 0, float TotalTime = 0, MoveType Type = MoveType.Line)
    {
        /// <summary>How far along the straight line the curve's control point lies, from 0 to 1.</summary>
        public float ControlPointScale { get; init; } = .5f;
        /// <summary>How far the control point lies to the left of the straight line.</summary>
        public float ControlPointHeight { get; init; }
    }

    readonly Vector2 contPos = GetControlPoint(data);
    Action? onMoved;

    /// <summary>Sets a callback that runs once, when the effect has arrived or has ended before that.</summary>
    public ShootVfxBehavior OnMoved(Action callback)
    {
        onMoved = callback;
        return this;
    }

    /// <summary>Returns the control point of the flight's curve. For a straight line it lies halfway.</summary>
    static Vector2 GetControlPoint(Data data)
    {
        if (data.Type == MoveType.Line || data.Src == data.Target) return (data.Src + data.Target) / 2;
        var way = Vector2.Normalize(data.Target - data.Src);
        var side = new Vector2(-way.Y, way.X) * (way.Y >= 0 ? 1 : -1);
        return Vector2.Lerp(data.Src, data.Target, data.ControlPointScale) + side * data.ControlPointHeight;
    }

    static Vector2 Bezier2(Vector2 start, Vector2 control, Vector2 end, float t) => (1 - t) * (1 - t) * start + 2 * t * (1 - t) * control + t * t * end;

    protected override bool Move()
    {
        if (View is null) return true;
        float totalTime = data.TotalTime > 0 ? data.TotalTime : View.Seconds;
        float t = Math.Min(ElapsedTime / (data.MoveTime > 0 ? data.MoveTime : totalTime), 1);
        Place(Bezier2(data.Src, contPos, data.Target, t), TurnAlong(Vector2.Lerp(contPos - data.Src, data.Target - contPos, t)));
        if (View.Loops) Fade(totalTime - ElapsedTime);
        if (t == 1) NotifyMoved();
        return ElapsedTime < totalTime;
    }

    protected override void OnEnded() => NotifyMoved();

    void NotifyMoved()
    {
        var callback = onMoved;
        onMoved = null;
        callback?.Invoke();
    }
}
