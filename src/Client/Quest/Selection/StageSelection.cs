/*
 * Turns an area's open quests into the flat list of rows that the scroller asks for by index.
 * Refresh rebuilds items from the area and from the set of unfolded difficulties, then reloads the
 * scroller, which reads sizes and cells back through the IListSource methods. A press on a header
 * changes the set and runs Refresh again, and a press on a quest plays its scenario before the
 * preparation page opens.
 */
using Game.Story;

namespace Game.Quest;

/// <summary>
/// The open quests of an area, the newest on top. If they have different difficulties, they are grouped under headers that can be folded.
/// </summary>
public sealed partial class StageSelection : PageTransition.IPage, IListSource
{
    /// <summary>A row of the list: a quest or, without one, the header of a difficulty.</summary>
    readonly record struct Item(int Difficulty, IQuestRecord? Quest = null);

    readonly List<Item> items = [];
    /// <summary>
    /// Holds the unfolded difficulties. It is emptied on each entry, so groups with headers start
    /// folded.
    /// </summary>
    readonly HashSet<int> showDifficulty = [];
    IAreaRecord currentArea = null!;

    protected override string Title() => Words.Stages;

    protected override void OnCreated() => scroller.Source = this;

    protected override void OnEntry(object? param)
    {
        // The page must be opened with an IAreaRecord, as AreaSelection does.
        currentArea = (IAreaRecord)param!;
        showDifficulty.Clear();
        areaInfo.Setup(currentArea, OnAreaInfo);
        Refresh();
        AnimateNew(_ => true);
        CommandStepService.Next(StepReport.StagesShown);
    }

    void Refresh()
    {
        var open = currentArea.AllQuests().Where(quest => quest.IsOpen(Player)).OrderByDescending(quest => quest.Id);
        // GroupBy keeps the order of first appearance, so the group with the newest quest comes
        // first. Quests 9, 8 and 7 with difficulties 2, 1 and 2 give header 2, then 9 and 7 if
        // unfolded, then header 1.
        var groups = open.GroupBy(quest => quest.Difficulty).ToArray();
        bool hasHeaders = groups.Length > 1;
        items.Clear();
        foreach (var group in groups)
        {
            if (hasHeaders) items.Add(new(group.Key));
            // A single difficulty has no header to unfold it, so its quests are listed regardless
            // of the set.
            if (!hasHeaders || showDifficulty.Contains(group.Key)) items.AddRange(group.Select(quest => new Item(group.Key, quest)));
        }
        scroller.Reload();
    }

    public int GetNumberOfCells(ListView list) => items.Count;

    /// <summary>
    /// The test for a header must match the one in GetCellView, or a row gets the wrong height.
    /// </summary>
    public float GetCellViewSize(ListView list, int dataIndex) => items[dataIndex].Quest is null ? DifficultyItem.Height : StageItem.Height;

    public ListCell GetCellView(ListView list, int dataIndex)
    {
        var (difficulty, quest) = items[dataIndex];
        if (quest is null)
        {
            var header = list.Take<DifficultyItem>();
            header.Setup(difficulty, showDifficulty.Contains(difficulty), OnDifficulty);
            return header;
        }
        var row = list.Take<StageItem>();
        row.Setup(quest, OnQuestClick, OnInfo);
        return row;
    }

    void OnDifficulty(int difficulty)
    {
        // Remove returns false if the difficulty was folded, and only then is it added.
        if (!showDifficulty.Remove(difficulty)) showDifficulty.Add(difficulty);
        Refresh();
        // This must follow Refresh, because the cells are matched to the new items by index. After
        // folding, no quest of this difficulty is left to animate.
        AnimateNew(item => item.Quest is not null && item.Difficulty == difficulty);
    }

    void AnimateNew(Func<Item, bool> isNew) => scroller.ActiveCells.Where(cell => isNew(items[cell.DataIndex])).Select(cell => cell.Node).DoArrive();

    void OnQuestClick(IQuestRecord quest) =>
        ScenarioManager.Instance.PlayQuestScenario(quest, QuestScenarioType.Before, () => this.Alive?.PageTransition.Change<Preparation>(quest));

    void OnInfo(IQuestRecord quest) => DialogManager.CreateDialog<DialogStageClearCondition>(dialog => dialog.Setup(quest));

    void OnAreaInfo(IAreaRecord area) => DialogManager.CreateDialog<DialogQuestDetailInfo>(dialog => dialog.Setup(area));
}
