namespace Game.Quest;

/// <summary>The areas of one kind of quests, the newest on top.</summary>
public sealed partial class AreaSelection : PageTransition.IPage
{
    List<IAreaRecord> areaRecords = [];

    /// <summary>The tab that is shown if Back leads here from a quest and the player has not chosen one.</summary>
    public QuestTab FirstTab { get; set; }

    protected override string Title() => Words.Quests;

    protected override void OnCreated()
    {
        btnAreaInfo.OnClickExt(() => { }, UiSound.Select);
        toggleGroup.OnSelected(index =>
        {
            OnToggleChange((QuestTab)index);
            SoundEffects.Play(UiSound.Select);
        });
    }

    protected override void OnEntry(object? param)
    {
        var held = ParameterManager.Instance.QuestParameter;
        Select(held.ToggleType ?? QuestTab.Main);
        held.ToggleType = null;
        if (held.AreaRecord is { } locked)
        {
            held.AreaRecord = null;
            PointAt(locked);
        }
        CommandStepService.Next(StepReport.AreasShown);
    }

    protected override void OnBack()
    {
        if (toggleGroup.Selected < 0) Select(FirstTab);
    }

    /// <summary>Selects a tab without a sound. Until the end of the tutorial, only the story is available.</summary>
    void Select(QuestTab type)
    {
        int chosen = Player.BaseComp.IsTutorialFinished ? (int)type : 0;
        foreach (var (i, tab) in toggleGroup.All.Index())
        {
            tab.SetSilently(i == chosen);
            tab.Interactable = i == chosen || Player.BaseComp.IsTutorialFinished;
        }
        OnToggleChange((QuestTab)chosen);
    }

    void OnToggleChange(QuestTab type)
    {
        var tables = Player.Tables.Core;
        IEnumerable<IAreaRecord> records = type switch
        {
            QuestTab.Week => tables.DailyDungeonArea.Records.Values.Where(area => area.IsOpen(Player)),
            QuestTab.Limit => [], // no areas belong to it yet
            QuestTab.Event => tables.EventDungeonArea.Records.Values,
            _ => tables.NormalArea.Records.Values.Where(area => area.IsValid(Player)),
        };
        areaRecords = [.. records.OrderByDescending(area => area.Id)];
        ShowHeader(type);
        noAreas.Active = areaRecords.Count == 0;
        areas.MinHeight = noAreas.Active ? EmptyHeight : 0;
        scroller.Show<AreaItem>(areaRecords.Count, AreaItem.Height, (cell, i) => cell.Setup(areaRecords[i], OnInfo, OnClick));
        scroller.RefreshList();
        scroller.JumpTo(areaRecords.FindIndex(area => area.IsOpen(Player)), inView: 1 - QuestCard.FadeHeight / scroller.Node.Size.Y, inCell: 1);
    }

    /// <summary>Points at the area of a quest to which a link has led, but which is still locked.</summary>
    void PointAt(IAreaRecord area)
    {
        int index = areaRecords.IndexOf(area);
        scroller.JumpTo(index, inView: .5f, inCell: .5f);
        if (scroller.Find(index) is not AreaItem cell) return;
        cell.Attention();
        ParameterManager.Instance.JumpParameter.Exec("[attention]");
    }

    void OnClick(IAreaRecord area) => PageTransition.Change<StageSelection>(area);

    void OnInfo(IAreaRecord area) => DialogManager.CreateDialog<DialogQuestDetailInfo>(dialog => dialog.Setup(area));
}
