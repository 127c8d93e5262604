namespace Game.Battle.Effects;

/// <summary>Destroys an effect created by the caller when its time is over.</summary>
sealed class SpawnVfxBehavior(VfxBehaviorManager manager, Node vfxGo, float time, Action<Node>? onFin) : VfxBehavior(manager, key: null)
{
    protected override bool Move() => ElapsedTime < time;

    protected override void OnDropped() => vfxGo.Destroy();

    protected override void OnEnded() => onFin?.Invoke(vfxGo);
}
