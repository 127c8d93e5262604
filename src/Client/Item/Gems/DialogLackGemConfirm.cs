namespace Game.Item;

public sealed partial class DialogLackGemConfirm : DialogBehaviour
{
    public void Set(int gemNum) { }
}
