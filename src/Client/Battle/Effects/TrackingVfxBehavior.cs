namespace Game.Battle.Effects;

/// <summary>An effect that goes wherever a node goes, until the node is gone.</summary>
sealed class TrackingVfxBehavior(VfxBehaviorManager manager, string key, Node followed) : VfxBehavior(manager, key)
{
    protected override bool Move()
    {
        if (followed.IsDestroyed) return false;
        Place(followed.CanvasPosition, followed.Turn);
        return View is null || View.IsPlaying;
    }
}
