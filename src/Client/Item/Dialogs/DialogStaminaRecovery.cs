namespace Game.Item;

public sealed partial class DialogStaminaRecovery : DialogBehaviour
{
    public void Setup(int need) { }
}
