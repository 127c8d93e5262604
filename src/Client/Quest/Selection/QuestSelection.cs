namespace Game.Quest;

/// <summary>The first page of the quest menu, with a picture and a single button.</summary>
public sealed partial class QuestSelection : PageTransition.IPage
{
    protected override void OnCreated() => mainQuest.OnClickExt(() => PageTransition.Change<AreaSelection>(), UiSound.Select);

    /// <summary>Loads the picture only now, because most players never see this page.</summary>
    protected override void OnBack() => picture.Show("Quest/set_out");
}
