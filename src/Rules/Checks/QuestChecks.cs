using Game.Master;
using Game.Players;

namespace Msg;

public partial class StartQuestBattleCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player)
    {
        if (player.Tables.Quest.GetQuestRecord(QuestType, QuestId) is not { } quest) return Result.MasterDataError;
        // A dungeon outside its hours is not open either, but its schedule gives the more helpful reason.
        var schedule = QuestType == QuestType.S1Quest ? Result.Ok : player.QuestComp.CheckSchedule(quest.AreaId);
        if (schedule != Result.Ok) return schedule;
        if (!quest.IsOpen(player)) return Result.QuestNotOpened;
        if (player.QuestComp.QuestStamina < quest.Stamina) return Result.StaminaNotEnough;
        return player.CharaComp.CheckDeck(DeckId);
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
        // A quest can be skipped only when there is nothing left to win in it, and only while it could be fought.
        bool isComplete = quest.IsClear(player) && quest.GetState(player) == QuestState.Complete;
        if (!isComplete || quest.GetAreaRecord()?.IsOpen(player) != true) return Result.QuestNotOpened;
        if (UsingItemNum < 1) return Result.InvalidRequest;
        if (player.QuestComp.QuestStamina < (long)quest.Stamina * UsingItemNum) return Result.StaminaNotEnough;
        bool isToken = player.Tables.Core.General.Find(UsingItemId) is { Type: (int)GeneralItemType.QuestPassToken };
        return player.CheckPrice(ObjType.GeneralItem, UsingItemNum, UsingItemId).Then(isToken ? Result.Ok : Result.InvalidRequest);
    }
}
