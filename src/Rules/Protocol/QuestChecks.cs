/*
 * Decides whether a quest may be started, continued or passed with items. The checks run from the
 * quest's record to the player's means, and the first failure is returned; the record must be
 * found first because its stamina and its conditions are read from it.
 */
using Game.Players;

namespace Msg;

public partial class StartQuestBattleCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        if (player.Tables.Quest.GetQuestRecord(QuestType, QuestId) is not { } quest) return Result.MasterDataError;
        // Quests of type S1Quest have no schedule check. For the others, the pattern keeps the
        // failing result in closed, so that the caller gets the exact reason.
        if (QuestType != QuestType.S1Quest && player.Quest.CheckSchedule(quest.AreaId) is not Result.Ok and var closed) return closed;
        if (!quest.IsOpen(player)) return Result.QuestNotOpened;
        if (player.Quest.QuestStamina < quest.Stamina) return Result.StaminaNotEnough;
        return player.Chara.CheckDeck(DeckId);
    }
}

public partial class ContinueQuestBattleCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player) => player.CheckPrice(ObjType.FreeGem, player.SystemConst.ContinueGem);
}

public partial class QuickPassQuestBattleCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        if (player.Tables.Quest.GetQuestRecord(QuestType, QuestId) is not { } quest) return Result.MasterDataError;
        // Only what was won before can be skipped.
        if (!quest.IsOpen(player) || !quest.IsClear(player)) return Result.QuestNotOpened;
        // The count must be at least 1: zero or a negative number would make the stamina needed
        // below zero or zero, and the next check would let it pass.
        if (UsingItemNum < 1 || player.Tables.Core.General.Find(UsingItemId) is not { Type: (int)GeneralItemType.QuestPassToken }) return Result.InvalidRequest;
        // Multiplies as long, since the count comes from the request: 10 stamina times 300,000,000
        // is more than an int can hold.
        if (player.Quest.QuestStamina < (long)quest.Stamina * UsingItemNum) return Result.StaminaNotEnough;
        return player.CheckPrice(ObjType.GeneralItem, UsingItemNum, UsingItemId);
    }
}
