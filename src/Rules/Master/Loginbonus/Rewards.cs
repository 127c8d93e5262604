/*
 * Turns the numbered item columns of login bonus rows into reward lists, with three slots in one
 * table and eight in the other.
 */
using Msg;

namespace Game.Master.Loginbonus;

public partial class DLoginbonusItemRecord
{
    /// <summary>
    /// Built again on each read, unlike MissionLootRecord.Rewards, which keeps its list.
    /// </summary>
    public IReadOnlyList<ObjData> Rewards =>
        NumberedColumns.Things((Item1Type, Item1Id, Item1Value), (Item2Type, Item2Id, Item2Value), (Item3Type, Item3Id, Item3Value));
}

public partial class ELoginbonusItemRecord
{
    public IReadOnlyList<ObjData> Rewards => NumberedColumns.Things(
        (Item1Type, Item1Id, Item1Value), (Item2Type, Item2Id, Item2Value), (Item3Type, Item3Id, Item3Value), (Item4Type, Item4Id, Item4Value),
        (Item5Type, Item5Id, Item5Value), (Item6Type, Item6Id, Item6Value), (Item7Type, Item7Id, Item7Value), (Item8Type, Item8Id, Item8Value));
}
