using Game.InGame.Battle;
using Game.Sdk;
using Verdict = Msg.BattleResult;

namespace Game.Battle.Results;

/// <summary>Reports the course of a battle to the server and the trackers. Practice battles are not reported.</summary>
public sealed class BattleReporter(CoreGameController battle)
{
    BattleCore Core => battle.BattleCore;
    DialogManager Dialogs => battle.GetDialogManager();

    /// <summary>The text that says what is lost if the player leaves without a report.</summary>
    string? LossTextId => battle.IsWon ? "Label_battle_win_at_stake" : null;

    /// <summary>Tracks an event of a quest, with the quest's id as the first parameter. Duels are not tracked.</summary>
    public void Track(string name, params (string Name, object Value)[] parameters)
    {
        if (battle.IsPractice || Core.Combat.Quest is not { } quest) return;
        Dictionary<string, object> info = new() { ["mission"] = quest.Id };
        foreach (var parameter in parameters) info.Add(parameter.Name, parameter.Value);
        NMBApplication.Instance.Track(name, info);
    }

    public void EndQuestBattle(Action onAccepted)
    {
        if (battle.IsPractice)
        {
            onAccepted();
            return;
        }
        bool[] stars = Core.Stars;
        var cmd = CreateRetreat(Core);
        cmd.IsWin = battle.IsWon;
        cmd.ReplayData = Core.Record;
        cmd.TutorialId = ParameterManager.Instance.TutorialParameter.StepUp();
        cmd.Condition1Achieved = stars.ElementAtOrDefault(0);
        cmd.Condition2Achieved = stars.ElementAtOrDefault(1);
        cmd.Condition3Achieved = stars.ElementAtOrDefault(2);
        cmd.MaxErasedBlocksInOneTurn = Core.Conditions.MaxErasedBlocksInOneTurn;
        cmd.MaxComboInOneTurn = Core.Conditions.MaxComboInOneTurn;
        // One decimal digit for each star: 101 means the first and the third.
        if (cmd.IsWin) Track("Battle_Win", ("star", stars.Aggregate(0, (digits, isWon) => digits * 10 + (isWon ? 1 : 0))));
        Report(cmd, reply => reply.BattleResult, onAccepted);
    }

    public void EndPvpBattle(Action onAccepted)
    {
        if (battle.IsPractice) onAccepted();
        else Report(CreateDuelEnd(), reply => reply.BattleResult, onAccepted);
    }

    /// <summary>Reports the battle as lost. The player can leave whatever the server replies.</summary>
    public void Retire(Action onEnd)
    {
        Track("Battle_Exit");
        if (battle.IsPractice) onEnd();
        else if (Core.Start.Type == CombatType.PvP) Send(CreateDuelEnd(), _ => onEnd());
        else Send(CreateRetreat(Core), _ => onEnd());
    }

    /// <summary>Reports an interrupted battle as lost, without opening it again.</summary>
    public static void GiveUp(BattleCore core, SavedBattle saved, DialogManager dialogs, Action onEnd)
    {
        if (core.Combat.Quest is not null) CreateRetreat(core).Request(dialogs, _ => onEnd());
        else new EndPvpBattleCmd { TargetZovid = GetPvpTargetReply.Parser.ParseFrom(saved.Target).TargetInfo.Zovid }.Request(dialogs, _ => onEnd());
    }

    /// <summary>Returns the smallest report that ends a quest: it was lost, and these items were used.</summary>
    static EndQuestBattleCmd CreateRetreat(BattleCore core)
    {
        var quest = core.Combat.Quest!;
        var used = core.Conditions.UseItemCount;
        return new()
        {
            QuestType = quest.QuestType,
            QuestId = quest.Id,
            UseItem1Num = used[0],
            UseItem2Num = used[1],
            UseItem3Num = used[2],
            UseItem4Num = used[3],
        };
    }

    EndPvpBattleCmd CreateDuelEnd()
    {
        var duel = ParameterManager.Instance.PvpParameter;
        return new()
        {
            TargetZovid = duel.Target!.TargetInfo.Zovid,
            IsWin = battle.IsWon,
            ReplayData = Core.Record,
            MaxErasedBlocksInOneTurn = Core.Conditions.MaxErasedBlocksInOneTurn,
            MaxComboInOneTurn = Core.Conditions.MaxComboInOneTurn,
            TargetTeamPower = duel.PeerTeamPower,
        };
    }

    void Report<TReply>(ICmd<TReply> cmd, Func<TReply, Verdict> getVerdict, Action onAccepted) where TReply : class, IReply, new() =>
        Send(cmd, request =>
        {
            if (request.IsError) OfferReportRetry(request.Result, () => Report(cmd, getVerdict, onAccepted));
            else if (getVerdict(request.ResponseData!) == Verdict.Cheating) ShowNotCounted();
            else onAccepted();
        });

    /// <summary>Tells the player that the battle did not count. The server has closed it and paid nothing, so no reward may be shown.</summary>
    void ShowNotCounted() => Dialogs.CreateOkDialog("", Localize("Label_battle_not_counted"), CoreGameController.Leave);

    void OfferReportRetry(Result refusal, Action sendAgain) =>
        Dialogs.CreateRetryDialog("", GetErrorMessage(refusal), LossTextId, sendAgain, CoreGameController.Leave, "Label_battle_leave");

    /// <summary>Sends a report. The callback does not run if the player has given up a broken connection and is returning to the title.</summary>
    void Send<TReply>(ICmd<TReply> cmd, Action<WebApiRequest<TReply>> onEnd) where TReply : class, IReply, new() =>
        cmd.RequestResult(Dialogs, LocalData.Battle is not null ? CoreGameController.SavedTextId : LossTextId).Finally(battle, onEnd);
}
