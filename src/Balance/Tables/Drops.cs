using Msg;

namespace Game.Balance;

/// <summary>The columns that the drops of all kinds of quests share.</summary>
interface IDropLine
{
    int Id { set; }
    int QuestId { set; }
    int DropId { set; }
    int FirstWin { set; }
    int MinDrop { set; }
    int MaxDrop { set; }
    int DropRate { set; }
}

partial class NormalAreaQuestDropLine : IDropLine;
partial class DailyDungeonQuestDropLine : IDropLine;

/// <summary>One thing of a drop group. The weights of a group's things decide how often each is drawn.</summary>
readonly record struct Drop(ObjType Type, int Id = 0, int Amount = 1, int Weight = 1)
{
    /// <summary>The same kind of thing in all colours, each equally often.</summary>
    public static IEnumerable<Drop> OfEachColor(ObjType type, Func<int, int> getId) => ItemTables.AllColors.Select(color => new Drop(type, getId(color)));
}

/// <summary>The groups of things that quests draw from. Several quests may share one.</summary>
sealed class DropGroups
{
    readonly SortedDictionary<int, Drop[]> groups = [];

    public void Add(int id, IEnumerable<Drop> things) => groups.TryAdd(id, [.. things]);

    public IEnumerable<GeneralDropTableLine> Lines =>
        from drops in groups
        from drop in drops.Value.Index()
        select new GeneralDropTableLine
        {
            Id = drops.Key * 100 + drop.Index + 1,
            DropId = drops.Key,
            DropType = (int)drop.Item.Type,
            DropItemId = drop.Item.Id,
            DropNum = drop.Item.Amount,
            DropRate = drop.Item.Weight,
        };
}

/// <summary>What the quests of one kind drop.</summary>
sealed class DropTable<T>(DropGroups groups) where T : IDropLine, new()
{
    const int Always = 10000;

    readonly List<T> lines = [];

    public IReadOnlyList<T> Lines => lines;

    /// <summary>Given once, for the first victory.</summary>
    public void AddFirst(int quest, int group, Drop thing) => Add(quest, group, [thing], 1, 1, isFirst: true);

    /// <param name="rate">The chance of a drop, per ten thousand.</param>
    public void Add(int quest, int group, IEnumerable<Drop> things, int min, int max, int rate = Always, bool isFirst = false)
    {
        groups.Add(group, things);
        lines.Add(new()
        {
            Id = lines.Count + 1, QuestId = quest, DropId = group, FirstWin = isFirst ? 1 : 0, MinDrop = min, MaxDrop = max, DropRate = rate,
        });
    }
}
