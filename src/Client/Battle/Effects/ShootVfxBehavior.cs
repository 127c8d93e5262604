namespace Game.Battle.Effects;

/// <summary>An effect that flies straight from one place to another. Whoever waits for it hears of its arrival even if it is never seen.</summary>
sealed class ShootVfxBehavior(VfxBehaviorManager manager, string key, Vector2 src, Vector2 target, float moveTime, Action onMoved)
    : VfxBehavior(manager, key)
{
    protected override bool Move()
    {
        Place(Vector2.Lerp(src, target, Math.Min(ElapsedTime / moveTime, 1)), TurnAlong(target - src));
        return ElapsedTime < moveTime;
    }

    protected override void OnEnded() => onMoved();
}
