namespace Game.Item;

public sealed partial class DialogResourceItemList : DialogBehaviour
{
    public void Set(ObjType objType, int requiredNum, Action? onRequest = null) { }
    public void Set(ResourceType type, int requiredNum, Action? onRequest = null) { }
    public void Set(IReadOnlyDictionary<ResourceType, int> notEnoughList, Action? onRequest = null) { }
    public void Set(ResourceType type, Action? onRequest = null) { }
}
