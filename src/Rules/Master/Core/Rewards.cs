/*
 * Gathers the reward columns of three kinds of table row into lists of ObjData. Mission loot and
 * rankings pass numbered columns to NumberedColumns.Things, while obstacles have one column per
 * resource, so the type is set here and amounts below 1 are left out.
 */
using Msg;

namespace Game.Master.Core;

public partial class MissionLootRecord
{
    /// <summary>
    /// Built on the first read and then kept, so later reads share one list.
    /// </summary>
    public IReadOnlyList<ObjData> Rewards => field ??=
        NumberedColumns.Things((Type1, Id1, Value1), (Type2, Id2, Value2), (Type3, Id3, Value3), (Type4, Id4, Value4), (Type5, Id5, Value5));
}

public partial class ObstacleTypeRecord
{
    /// <summary>The rewards for clearing it away; the first is the one that is shown.</summary>
    public IReadOnlyList<ObjData> Rewards => [.. new ObjData[]
    {
        new() { Type = ObjType.FreeGem, Num = Gem },
        new() { Type = ObjType.Rice, Num = Rice },
        new() { Type = ObjType.Iron, Num = Iron },
        new() { Type = ObjType.Mana, Num = CardExp },
    }.Where(thing => thing.Num >= 1)];
}

public partial class RankingRewardsRecord
{
    /// <summary>The weekly rewards.</summary>
    public IReadOnlyList<ObjData> Rewards => NumberedColumns.Things((RewardType1, RewardId1, RewardNum1), (RewardType2, RewardId2, RewardNum2));
}
