namespace Game.Item;

public sealed partial class DialogBoostItemEffects : DialogBehaviour
{
    public void Setup(IReadOnlyList<BoostItemEffect> boostItemEffects) { }
}
