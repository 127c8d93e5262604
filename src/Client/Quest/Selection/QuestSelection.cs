namespace Game.Quest;

/// <summary>The first page of the quest menu: a picture, and one way in.</summary>
public sealed partial class QuestSelection : PageTransition.IPage
{
    protected override void OnCreated() => mainQuest.OnClickExt(() => PageTransition.Change<AreaSelection>(), UiSound.Select);

    /// <summary>Most players never come here, so the picture is loaded only when one does.</summary>
    protected override void OnBack() => picture.Show("Quest/set_out");
}
