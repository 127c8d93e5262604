using Msg;

namespace Game.Master.Core;

/// <summary>A group of things that a quest can bring, on its first win (1) or on every win (0).</summary>
public interface IQuestDropRecord
{
    int QuestId { get; }
    int DropId { get; }
    int FirstWin { get; }
    /// <summary>The chance that the group drops at all, per ten thousand, and then the number of draws from it.</summary>
    int DropRate { get; }
    int MinDrop { get; }
    int MaxDrop { get; }
}

public partial class NormalAreaQuestDropRecord : IQuestDropRecord;
public partial class DailyDungeonQuestDropRecord : IQuestDropRecord;

public partial class NormalAreaQuestDrop
{
    public List<ObjData> GetDropItems(int questId, int first) => tables.GeneralDropTable.GetDropItems(Records.Values, questId, first);
}

public partial class DailyDungeonQuestDrop
{
    public List<ObjData> GetDropItems(int questId, int first) => tables.GeneralDropTable.GetDropItems(Records.Values, questId, first);
}

public partial class GeneralDropTable
{
    /// <summary>Everything that can drop, once each and without an amount, since the server rolls the amounts.</summary>
    internal List<ObjData> GetDropItems(IEnumerable<IQuestDropRecord> drops, int questId, int first) => [.. drops
        .Where(drop => drop.QuestId == questId && drop.FirstWin == first)
        .SelectMany(drop => Records.Values.Where(r => r.DropId == drop.DropId))
        .Select(r => new ObjData { Type = (ObjType)r.DropType, Id = r.DropItemId })
        .Distinct()];
}
