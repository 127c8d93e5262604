namespace Game.Item;

public static class ResourceSymbols
{
    public static Symbol? Of(ResourceType resource) => resource switch
    {
        ResourceType.Rice => Symbols.Rice,
        ResourceType.Iron => Symbols.Iron,
        ResourceType.Mana => Symbols.Mana,
        _ => null,
    };
}
