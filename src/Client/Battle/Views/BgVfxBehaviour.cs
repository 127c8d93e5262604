namespace Game.Battle.Views;

/// <summary>The weather in the landscape of a battle.</summary>
public sealed class BgVfxBehaviour : Component
{
    /// <summary>Added to the address of a landscape, this gives the address of its weather.</summary>
    const string Suffix = "Vfx";

    EffectView vfx = null!;

    protected override void Build()
    {
        vfx = Node.Add<EffectView>();
        vfx.Overflows = true;
    }

    /// <summary>Plays the weather of the first of these landscapes that has one.</summary>
    public void PlayVfx(string[] addresses) => vfx.Show(addresses.Select(address => address + Suffix));
}
