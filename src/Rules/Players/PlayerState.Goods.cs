using Msg;

namespace Game.Players;

public sealed partial class PlayerState
{
    /// How much the player holds of something that is counted: gems of both kinds together, resources, or items.
    public int GetNum(ObjType type, int id = 0) => type switch
    {
        ObjType.FreeGem or ObjType.PaidGem => Base.Gems,
        ObjType.Rice or ObjType.Iron or ObjType.Mana => Base.GetResource(type.ToResourceType()),
        _ => Item.GetItemNum(type, id),
    };
}
