namespace Game.Battle.Effects;

/// <summary>An effect that follows a node until the node is destroyed.</summary>
sealed class TrackingVfxBehavior(VfxBehaviorManager manager, string key, Node followed) : VfxBehavior(manager, key)
{
    protected override bool Move()
    {
        if (followed.IsDestroyed) return false;
        Place(followed.CanvasPosition, followed.Turn);
        return View is null || View.IsPlaying;
    }
}
