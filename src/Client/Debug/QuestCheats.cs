namespace Game.Debug;

/// <summary>Takes away what stands between a developer and a quest.</summary>
static class QuestCheats
{
    /// <summary>The cheat codes that open a quest and pay for it; none if the player can start it as he is.</summary>
    public static IEnumerable<SendCheatCodeCmd> For(IQuestRecord quest, PlayerState player)
    {
        if (!quest.IsOpen(player) && WinTheOneBefore(quest, player) is { } win) yield return win;
        int lacking = quest.Stamina - player.QuestComp.QuestStamina;
        if (lacking > 0) yield return new() { Type = CheatCodeType.AddQuestStamina, Param1 = lacking };
    }

    static SendCheatCodeCmd? WinTheOneBefore(IQuestRecord quest, PlayerState player)
    {
        if (quest.QuestType == QuestType.S1Quest)
        {
            int last = player.Tables.Core.NormalAreaQuest.Records.Keys.Where(id => id < quest.Id).DefaultIfEmpty(quest.Id).Max();
            return new() { Type = CheatCodeType.SetS1OpenedQuest, Param1 = last };
        }
        if (quest.PrevQuest() is not { } before || before.IsClear(player)) return null;
        return new() { Type = CheatCodeType.SetDailyDungeon, Param1 = before.Id, Param2 = 1 };
    }
}
