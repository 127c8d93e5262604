using Game.Item;

namespace Game.City;

/// <summary>What something in the garden costs in gems, rice, iron or mana. The caller decides whether the player has enough.</summary>
public sealed class CraftResource : Component
{
    Cost cost = null!;
    Symbol? resourceIcon;

    protected override void Build() => cost = Node.Add<Cost>();

    public void Set(ResourceType type, int num, bool isEnough) => Set(type.ToObjType(), num, isEnough);

    public void Set(ObjType type, int num, bool isEnough)
    {
        resourceIcon = ResourceSymbols.Of(type) ?? resourceIcon;
        SetCount(num, isEnough);
    }

    public void SetCount(int num, bool isEnough) => cost.Show(resourceIcon, CommonFunc.ConvertNumber(num), isEnough);
}
