namespace Game.Quest;

/// <summary>The menu that leads to all quests. <see cref="QuestParameter"/> determines where it opens.</summary>
public sealed partial class QuestUI : MenuUIBase
{
    /// <summary>Opens the menu after a battle where the player had chosen it, if its quest is still stored.</summary>
    public static void Reopen()
    {
        if (ParameterManager.Instance.QuestParameter.HasParam) SceneController.Top.MenuUIManager.CreateMenuUi<QuestUI>(fade: false);
    }

    protected override void OnUiAwake()
    {
        pageTransition.Init(bar, onLeave: CloseUi);
        pageTransition.Add<QuestSelection>();
        var areas = pageTransition.Add<AreaSelection>();
        areas.BackTo<QuestSelection>();
        pageTransition.Add<StageSelection>().BackTo<AreaSelection>();
        pageTransition.Add<Preparation>().BackTo<StageSelection>();

        var held = ParameterManager.Instance.QuestParameter;
        var area = held.Record?.GetAreaRecord();
        held.Reset();
        if (area is null) pageTransition.Change<AreaSelection>();
        else
        {
            areas.FirstTab = area.Tab;
            pageTransition.Change<StageSelection>(area);
        }
        SoundManager.Existing?.PlayBGM(Music.Quests);
    }

    protected override void OnBack() => pageTransition.Reentry();

    protected override void OnUiHide(Action? onComplete)
    {
        base.OnUiHide(onComplete);
        SoundManager.Existing?.PlayBGM(Music.Home);
    }

    protected override void OnFrame() => staminaHeader.Active = pageTransition.CurrentPage is StageSelection or Preparation;
}
