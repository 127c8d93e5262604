namespace Game.Battle.Effects;

/// <summary>An effect that plays once in one place. One that loops fades in and out over a single round.</summary>
sealed class OneShotVfxBehavior(VfxBehaviorManager manager, string key, Vector2 at, float turn) : VfxBehavior(manager, key)
{
    const float FadeTime = .15f;

    protected override bool Move()
    {
        if (View is null) return true;
        Place(at, turn);
        float left = View.Seconds - ElapsedTime;
        if (View.Loops) View.Tint = SKColors.White.WithAlpha((byte)(255 * Math.Clamp(Math.Min(ElapsedTime, left) / FadeTime, 0, 1)));
        return left > 0;
    }
}
