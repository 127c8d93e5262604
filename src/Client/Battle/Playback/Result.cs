using Game.Battle.Dialogs;
using Game.Battle.Results;
using Game.Story;
using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>The battle is decided: the server is told, and the player sees what it came to. A lost quest may be continued first.</summary>
public sealed class Result : IState<CoreGameController>
{
    /// <summary>Seconds in which the last one falls, and what he carried flies to its counter.</summary>
    const double Aftermath = .8;

    public override void Begin(CoreGameController owner)
    {
        CoreGameController.ScenixRaycastReciever(true);
        owner.Host.TimeScale = 1;
        if (owner.IsWon)
            foreach (var hero in owner.HeroDict.Values) hero.Rejoice();
        owner.StartRoutine(Conclude(owner));
    }

    static IEnumerator<Wait> Conclude(CoreGameController owner)
    {
        yield return Wait.Seconds(Aftermath);
        // The player may just be asked whether he retires.
        yield return Wait.Until(() => !owner.GetDialogManager().HasDialog);
        if (owner.IsRetired) yield break;

        if (owner.BattleCore.Start.Type == CombatType.PvP) EndDuel(owner);
        else if (owner.IsWon) WinQuest(owner);
        else LoseQuest(owner);
    }

    /// <summary>The closing story comes before the report, by which the player leaves the quest behind.</summary>
    static void WinQuest(CoreGameController owner)
    {
        if (owner.IsPractice) Report();
        else ScenarioManager.Instance.PlayQuestScenario(owner.Combat.Quest!, QuestScenarioType.After, Report);

        void Report() => owner.Reporter.EndQuestBattle(() => ShowWin(owner));
    }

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
        // The tutorial's battle stays open until it is won.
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
        menu.Set(owner.IsPractice ? Spoils.OfPractice(owner.BattleCore) : Spoils.OfHeldQuest());
        CommandStepService.Next(StepReport.WinAccepted);
        // The winning blow may have felled the last hero too.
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
        SoundManager.Existing?.PlayBGM(owner.IsWon ? Music.Victory : Music.Defeat);
        owner.Cleanup();
        return owner.MenuUIManager.CreateMenuUi<T>();
    }
}
