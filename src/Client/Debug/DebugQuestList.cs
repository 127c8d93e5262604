namespace Game.Debug;

/// <summary>The quests of some areas as a list: the picture of each area, and its quests side by side below it.</summary>
sealed partial class DebugQuestList(IEnumerable<IAreaRecord> areas, PlayerState player, Action<IQuestRecord> onChosen) : IListSource
{
    const int QuestColumns = 2;

    /// <param name="Quest">Null for the picture of the area.</param>
    sealed record Entry(IAreaRecord Area, IQuestRecord? Quest = null);

    readonly List<Entry> entries = [.. areas.SelectMany(area => area.AllQuests().Select(quest => new Entry(area, quest)).Prepend(new(area)))];

    public int IndexOf(IQuestRecord quest) => entries.FindIndex(entry => entry.Quest == quest);

    public int GetNumberOfCells(ListView list) => entries.Count;
    public int GetColumns(ListView list, int dataIndex) => entries[dataIndex].Quest is null ? 1 : QuestColumns;
    public float GetCellViewSize(ListView list, int dataIndex) => entries[dataIndex].Quest is null ? AreaCell.Height : QuestCell.Height;

    public ListCell GetCellView(ListView list, int dataIndex)
    {
        var (area, quest) = entries[dataIndex];
        if (quest is null)
        {
            var picture = list.Take<AreaCell>();
            picture.Show(area);
            return picture;
        }
        var cell = list.Take<QuestCell>();
        cell.Show(quest, player, () => onChosen(quest));
        return cell;
    }
}
