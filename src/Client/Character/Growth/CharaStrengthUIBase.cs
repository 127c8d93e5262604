namespace Game.Character;

/// <summary>The part of the growth screen for one step, on the card below the tabs.</summary>
public abstract class CharaStrengthUIBase : Component
{
    public abstract void Refresh(CharaData chara);

    /// <summary>
    /// Plays the animation of a step that the server has accepted. The tab shows the hero's old state until <paramref name="grow"/> is called.
    /// </summary>
    /// <param name="grow">Called during the flash, to show the hero's new state.</param>
    public abstract IEnumerator<Wait> OnStrength(CharaSpineStrength spine, Action grow);

    /// <summary>Animates a cost that flies to the hero and bursts there.</summary>
    protected static IEnumerator<Wait> Fly(CostItemInfoUI cost, CharaSpineStrength spine, string effect, string sound)
    {
        cost.FlyTo(spine.GetSpineCenterPosition());
        yield return Wait.Seconds(CostItemInfoUI.BurstDelay);
        spine.Burst(effect);
        SoundEffects.Play(sound);
    }
}
