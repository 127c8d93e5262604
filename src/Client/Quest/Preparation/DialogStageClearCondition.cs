using Game.Item;

namespace Game.Quest;

/// <summary>What earns a quest's stars, what can be found there, and what its first win brings.</summary>
public sealed partial class DialogStageClearCondition : DialogBehaviour
{
    protected override void Init() => btnClose.OnClickExt(CloseDialog, UiSound.Cancel);

    public void Setup(IQuestRecord quest)
    {
        var conditions = (quest as NormalAreaQuestRecord)?.Conditions ?? [];
        bool[] won = quest.GetAchievement(Player)?.All ?? [];
        Lay([.. conditions.Zip(won, (condition, isWon) => (Localize(condition.TextId, condition.Num), isWon))], quest.DropItems, quest.FirstItems);
    }

    void OnClick(ObjType type, int id)
    {
        SoundEffects.Play(UiSound.Select);
        ItemInfoUI.ShowItemDetail(Manager, type, id, withoutNum: true);
    }
}
