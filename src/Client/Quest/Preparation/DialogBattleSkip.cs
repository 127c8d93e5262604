namespace Game.Quest;

/// <summary>Asks how many times to win a quest with passes, and shows how much stamina that costs.</summary>
public sealed partial class DialogBattleSkip : DialogBehaviour
{
    IQuestRecord quest = null!;
    Action<int> onUse = null!;
    int currentUse = 1;

    protected override void Init()
    {
        btnUse.OnClickExt(() => Answer(() => onUse(currentUse)), UiSound.Select);
        btnClose.OnClickExt(CloseDialog);
        use.More.OnClickExt(() => SetUse(currentUse + 1), UiSound.More, waitTime: 0);
        use.Less.OnClickExt(() => SetUse(currentUse - 1), UiSound.Less, waitTime: 0);
    }

    /// <param name="onUse">Receives the number that the player has chosen.</param>
    public void Setup(IQuestRecord quest, Action<int> onUse)
    {
        this.quest = quest;
        this.onUse = onUse;
        this.Follow(() => SetUse(currentUse));
    }

    void SetUse(int num)
    {
        var quests = Player.QuestComp;
        int itemMax = quests.PassNum, owned = quests.QuestStamina;
        currentUse = Math.Max(1, Math.Min(num, itemMax));
        int cost = currentUse * quest.Stamina;
        itemInfo.Set(ObjType.GeneralItem, quests.PassId, itemMax);
        use.Text = $"{currentUse}";
        stamina.Text = owned < cost ? $"<color=red>{cost}</color>({owned})" : $"{cost}({owned})";
        btnUse.Interactable = owned >= cost;
    }
}
