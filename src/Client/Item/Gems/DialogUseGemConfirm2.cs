namespace Game.Item;

public sealed partial class DialogUseGemConfirm2 : DialogBehaviour
{
    public void Set(ObjType objType, int itemId, int itemNum, Action yesCallback) { }
}
