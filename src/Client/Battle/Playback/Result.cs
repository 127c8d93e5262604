using Game.Battle.Dialogs;
using Game.Battle.Results;
using Game.Story;
using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>The end of the battle: reports it to the server and shows the result to the player. A lost quest can be continued first.</summary>
public sealed class Result : IState<CoreGameController>
{
    /// <summary>Seconds for the last enemy to fall, and for its rewards to fly to their counters.</summary>
    const double SettleTime = .8;

    public override void Begin(CoreGameController owner)
    {
        CoreGameController.ScenixRaycastReciever(true);
        owner.SetGameSpeed();
        if (owner.IsWon)
            foreach (var hero in owner.HeroDict.Values) hero.PlayVictory();
        owner.StartRoutine(ShowEnd(owner));
    }

    static IEnumerator<Wait> ShowEnd(CoreGameController owner)
    {
        yield return Wait.Seconds(SettleTime);
        // The dialog that asks whether to give up may still be open.
        yield return Wait.Until(() => !owner.GetDialogManager().HasDialog);
        if (owner.IsRetired) yield break;

        if (owner.BattleCore.Start.Type == CombatType.PvP) EndDuel(owner);
        else if (owner.IsWon) WinQuest(owner);
        else LoseQuest(owner);
    }

    /// <summary>
    /// Reports the win, and then plays the quest's closing story. The order matters: players close the window during a story, and must not lose the win.
    /// </summary>
    static void WinQuest(CoreGameController owner) => owner.Reporter.EndQuestBattle(() =>
    {
        if (owner.IsPractice) ShowWin(owner);
        else ScenarioManager.Instance.PlayQuestScenario(owner.Combat.Quest!, QuestScenarioType.After, () => ShowWin(owner));
    });

    static void EndDuel(CoreGameController owner)
    {
        owner.Host.Log.Debug("EndPVP");
        int trophiesBefore = Player.BaseComp.Trophy;
        owner.Reporter.EndPvpBattle(() =>
        {
            int? trophyChange = owner.IsPractice ? null : Player.BaseComp.Trophy - trophiesBefore;
            var hero = owner.RandomHero(aliveOnly: owner.IsWon) ?? owner.RandomHero(aliveOnly: false)!;
            Show<BattleResultDummy>(owner).Set(owner.IsWon, hero.Hero.Master.Id, trophyChange);
        });
    }

    static void LoseQuest(CoreGameController owner)
    {
        owner.Reporter.Track("Battle_Lose");
        // The tutorial's battle cannot be continued for gems, and has to be repeated until it is won.
        if (owner.IsPractice || !Player.BaseComp.IsTutorialFinished) ShowLoss(owner);
        else OfferContinue(owner);
    }

    public static void OfferContinue(CoreGameController owner) => owner.GetDialogManager().CreateDialog<DialogCoreContinue>(dialog =>
    {
        dialog.OnYes = () => owner.Playback.ChangeState(PlaybackState.Continue);
        dialog.OnNo = () => owner.Reporter.EndQuestBattle(() => ShowLoss(owner));
    });

    static void ShowWin(CoreGameController owner)
    {
        var menu = Show<BattleResultWin>(owner);
        if (!CommandStepService.IsWaiting) menu.OfferRetry(owner.Retry);
        menu.Set(owner.IsPractice ? BattleRewards.OfPractice(owner.BattleCore) : BattleRewards.OfCurrentQuest());
        CommandStepService.Next(StepReport.WinAccepted);
        // The winning hit may also have beaten the last hero.
        if (owner.RandomHero(aliveOnly: true) is not { } hero) return;
        menu.SetCharacter(hero.Hero.Master.Id);
        hero.Speak(VoiceType.BattleClear);
    }

    static void ShowLoss(CoreGameController owner)
    {
        CoreGameController.ScenixRaycastReciever(false);
        var menu = Show<BattleResultLose>(owner);
        menu.OfferRetry(owner.Retry);
        var hero = owner.RandomHero(aliveOnly: false)!;
        menu.SetCharacter(hero.Hero.Master.Id);
        hero.Speak(VoiceType.GameOver);
    }

    static T Show<T>(CoreGameController owner) where T : ResultMenu, new()
    {
        CoreGameController.Forget();
        SoundManager.Existing?.PlayBGM(owner.IsWon ? Music.Victory : Music.Defeat);
        owner.Cleanup();
        return owner.MenuUIManager.CreateMenuUi<T>();
    }
}
