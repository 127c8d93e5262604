namespace Game.Character;

/// <summary>What the growth screen shows of one step, on the card below the tabs.</summary>
public abstract class CharaStrengthUIBase : Component
{
    public abstract void Refresh(CharaData chara);

    /// <summary>Plays a step that the server has accepted. The tab shows the hero's old state until <paramref name="grow"/> is called.</summary>
    /// <param name="grow">Called at the flash, to show the hero's new state.</param>
    public abstract IEnumerator<Wait> OnStrength(CharaSpineStrength spine, Action grow);

    /// <summary>Lets a cost fly into the hero and burst there.</summary>
    protected static IEnumerator<Wait> Fly(CostItemInfoUI cost, CharaSpineStrength spine, string effect, string sound)
    {
        cost.FlyTo(spine.GetSpineCenterPosition());
        yield return Wait.Seconds(CostItemInfoUI.BurstDelay);
        spine.Burst(effect);
        SoundEffects.Play(sound);
    }
}
