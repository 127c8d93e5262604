namespace Game.Item;

/// <summary>Offers food to a player who has too little stamina for a quest. It stays open until the player closes it.</summary>
public sealed partial class DialogStaminaRecovery : DialogItemRows
{
    int need;
    int shownStamina;

    static QuestComponent Quest => Player.QuestComp;

    /// <param name="need">The stamina that the quest costs.</param>
    public void Setup(int need)
    {
        this.need = need;
        AddList(ListTop, GetRows().Count);
        this.Follow(Refresh);
        this.EverySecond(() =>
        {
            if (Quest.QuestStamina != shownStamina) Refresh();
        });
    }

    void Refresh()
    {
        shownStamina = Quest.QuestStamina;
        int max = Quest.MaxQuestStamina;
        stamina.Text = shownStamina < need ? $"<color=red>{shownStamina}</color>/{max}"
            : shownStamina < max ? $"{shownStamina}/{max}"
            : $"<color=green>{shownStamina}</color>/{max}";
        ShowRows(GetRows());
    }

    /// <summary>Returns the food to offer. A player whose stamina is full is only offered what raises it beyond the maximum.</summary>
    List<GeneralItemCellData> GetRows()
    {
        bool isFull = Quest.QuestStamina >= Quest.MaxQuestStamina;
        var rows = GeneralItemCellData.MakeRows(
            item => isFull ? item.IsRecover(RecoverItemEffectType.QUest_Over) : item.Type == (int)GeneralItemType.RecoverStamina,
            (id, useType) => new StaminaRecoveryCellData { MasterId = id, UseType = useType, OnUsed = PopStamina });
        return [.. rows.OrderBy(row => row.UseType).ThenBy(row => row.MasterId)];
    }
}
