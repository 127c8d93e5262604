using Msg;

namespace Game.Players;

public sealed partial class PlayerState
{
    /// <summary>
    /// How much the player has of something countable. For free gems this includes the paid ones, because both pay for prices in free gems.
    /// </summary>
    public int GetNum(ObjType type, int id = 0) => type switch
    {
        ObjType.FreeGem => BaseComp.Gems,
        ObjType.PaidGem => BaseComp.PaidGem,
        ObjType.Rice or ObjType.Iron or ObjType.Mana => BaseComp.GetResource(type.ToResourceType()),
        _ => ItemComp.GetItemNum(type, id),
    };

    /// <summary>Whether the player can pay an amount: Ok, or the code for what is missing.</summary>
    public Result CheckPrice(ObjType type, long num, int id = 0)
    {
        if (num < 0) return Result.InvalidRequest;
        if (num <= GetNum(type, id)) return Result.Ok;
        return type switch
        {
            ObjType.FreeGem or ObjType.PaidGem => Result.GemsNotEnough,
            ObjType.Rice or ObjType.Iron or ObjType.Mana => Result.ResourcesNotEnough,
            ObjType.Material => Result.MaterialNotEnough,
            _ => Result.ItemNotEnough,
        };
    }

    /// <summary>The same for several things, each a number of times.</summary>
    public Result CheckPrice(IEnumerable<ObjData> costs, long times = 1) =>
        costs.Select(cost => CheckPrice(cost.Type, cost.Num * times, cost.Id)).FirstOrDefault(code => code != Result.Ok);
}
