namespace Game.Battle.Effects;

/// <summary>An effect that plays in one place. A looping one plays until it is released.</summary>
/// <param name="isOneRound">Whether a looping effect plays only a single round, fading in and out.</param>
sealed class OneShotVfxBehavior(VfxBehaviorManager manager, string key, Vector2 at, float turn, bool isOneRound) : VfxBehavior(manager, key)
{
    protected override bool Move()
    {
        if (View is null) return true;
        Place(at, turn);
        if (View.Loops && !isOneRound) return true;
        float left = View.Seconds - ElapsedTime;
        if (View.Loops) Fade(Math.Min(ElapsedTime, left));
        return left > 0;
    }
}
