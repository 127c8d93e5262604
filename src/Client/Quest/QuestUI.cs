namespace Game.Quest;

/// <summary>The menu through which the player reaches every quest. What it opens at is told by <see cref="QuestParameter"/>.</summary>
public sealed partial class QuestUI : MenuUIBase
{
    /// <summary>After a battle the player goes on where he chose it, if its quest is still held.</summary>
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
