using Game.Item;

namespace Game.Quest;

/// <summary>Shows the conditions for a quest's stars, the items that can be found, and the reward for the first win.</summary>
public sealed partial class DialogStageClearCondition : DialogBehaviour
{
    protected override void Init() => btnClose.OnClickExt(CloseDialog, UiSound.Cancel);

    public void Setup(IQuestRecord quest)
    {
        var conditions = (quest as NormalAreaQuestRecord)?.Conditions ?? [];
        bool[] won = quest.GetAchievement(Player)?.All ?? [];
        UpdateLayout([.. conditions.Zip(won, (condition, isWon) => (condition.GetText(Localize), isWon))], quest.DropItems, quest.FirstItems);
    }

    void OnClick(ObjType type, int id)
    {
        SoundEffects.Play(UiSound.Select);
        ItemInfoUI.ShowItemDetail(Manager, type, id, withoutNum: true);
    }
}
