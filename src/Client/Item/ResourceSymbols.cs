namespace Game.Item;

public static class ResourceSymbols
{
    /// <summary>The symbol of what is only counted, such as gems and rice; none for things with pictures of their own.</summary>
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
