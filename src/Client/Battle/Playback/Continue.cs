using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>Revives the beaten heroes once the player has paid. If the payment fails, the player sees why and is asked again.</summary>
public sealed class Continue : IState<CoreGameController>
{
    public override void Begin(CoreGameController owner)
    {
        foreach (var hero in owner.HeroDict.Values) hero.SetHpZero();
        owner.StartRoutine(Pay(owner));
    }

    static IEnumerator<Wait> Pay(CoreGameController owner)
    {
        var quest = owner.Combat.Quest!;
        var dialogs = owner.GetDialogManager();
        var cmd = new ContinueQuestBattleCmd { QuestType = quest.QuestType, QuestId = quest.Id };
        if (!cmd.Passes(dialogs, OfferAgain)) yield break;
        var request = cmd.RequestResult(dialogs, CoreGameController.SavedTextId);
        yield return request.Wait();
        if (request.IsLogout) yield break;
        if (request.IsError) dialogs.CreateOkDialog(request.Result, OfferAgain);
        else owner.Revive();

        void OfferAgain() => Result.OfferContinue(owner);
    }
}
