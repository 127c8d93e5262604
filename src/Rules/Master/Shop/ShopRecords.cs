/*
 * Gathers a pass's four numbered reward columns into one list without the empty places, and lists
 * the stamp records.
 */
using Msg;

namespace Game.Master.Shop;

public partial class VipPassRecord
{
    /// <summary>What the pass gives each day.</summary>
    public IReadOnlyList<ObjData> GetReward() => NumberedColumns.Things((Type1, Id1, Num1), (Type2, Id2, Num2), (Type3, Id3, Num3), (Type4, Id4, Num4));
}

public partial class StampShop
{
    public IReadOnlyList<StampShopRecord> GetStampList() => Records.Values;
}
