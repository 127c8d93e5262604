namespace Game.Quest;

/// <summary>The areas of one family of quests, the newest on top.</summary>
public sealed partial class AreaSelection : PageTransition.IPage
{
    /// <summary>Story, daily dungeons and event dungeons. <see cref="Limit"/> has no areas of its own, and so no tab.</summary>
    public enum ToggleType { Main, Week, Limit, Event }

    static readonly ToggleType[] ShownTabs = [ToggleType.Main, ToggleType.Week, ToggleType.Event];

    List<IAreaRecord> areaRecords = [];

    /// <summary>What it shows when the player comes back to it without having been here.</summary>
    public ToggleType FirstTab { get; set; }

    static PlayerState Player => PlayerManager.Instance.State;

    protected override string Title() => "QuestChoice_text_40";

    protected override void OnCreated()
    {
        btnAreaInfo.OnClickExt(() => { }, "ui_select_a");
        toggleGroup.OnSelected(index =>
        {
            OnToggleChange(ShownTabs[index]);
            SoundEffects.Play("ui_select_a");
        });
    }

    protected override void OnEntry(object? param)
    {
        var held = ParameterManager.Instance.QuestParameter;
        Select(held.ToggleType ?? ToggleType.Main);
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

    /// <summary>Chooses a tab without a sound. Until the tutorial is over there is only the story.</summary>
    void Select(ToggleType type)
    {
        int chosen = Player.BaseComp.IsTutorialFinished ? Math.Max(0, Array.IndexOf(ShownTabs, type)) : 0;
        foreach (var (i, tab) in toggleGroup.All.Index())
        {
            tab.SetSilently(i == chosen);
            tab.Interactable = i == chosen || Player.BaseComp.IsTutorialFinished;
        }
        OnToggleChange(ShownTabs[chosen]);
    }

    void OnToggleChange(ToggleType type)
    {
        var tables = Player.Tables.Core;
        IEnumerable<IAreaRecord> areas = type switch
        {
            ToggleType.Week => tables.DailyDungeonArea.Records.Values.Where(area => area.IsOpen(Player)),
            ToggleType.Event => tables.EventDungeonArea.Records.Values,
            _ => tables.NormalArea.Records.Values.Where(area => area.IsValid(Player)),
        };
        areaRecords = [.. areas.OrderByDescending(area => area.Id)];
        ShowHeader(type);
        scroller.Show<AreaItem>(areaRecords.Count, AreaItem.Height, (cell, i) => cell.Setup(areaRecords[i], OnInfo, OnClick));
        scroller.RefreshList();
        scroller.JumpTo(areaRecords.FindIndex(area => area.IsOpen(Player)), inView: 1 - QuestLooks.FadeHeight / scroller.Node.Size.Y, inCell: 1);
    }

    /// <summary>A link has led to a quest that cannot be reached yet.</summary>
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
