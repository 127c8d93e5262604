namespace Game.Item;

public  partial class DialogItemDetail : DialogBehaviour
{
    public void Set(ObjType objType, int itemId) { }
    public void SetWithoutNum(ObjType objType, int itemId) { }
    public virtual void Set(ObjType objType, int itemId, int num) { }
}
