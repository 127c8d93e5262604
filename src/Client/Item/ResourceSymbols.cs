namespace Game.Item;

public static class ResourceSymbols
{
    /// <summary>Returns the symbol of gems and resources, or null for things that have pictures of their own.</summary>
    public static Symbol? Of(ObjType type) => type switch
    {
        ObjType.FreeGem or ObjType.PaidGem => Symbols.Gem,
        ObjType.Rice => Symbols.Rice,
        ObjType.Iron => Symbols.Iron,
        ObjType.Mana => Symbols.Mana,
        ObjType.Exp => Symbols.Experience,
        _ => null,
    };

    public static Symbol? Of(ResourceType resource) => resource switch
    {
        ResourceType.Rice => Symbols.Rice,
        ResourceType.Iron => Symbols.Iron,
        ResourceType.Mana => Symbols.Mana,
        _ => null,
    };
}
