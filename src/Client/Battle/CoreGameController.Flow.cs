using Game.Battle.Dialogs;
using Game.Battle.Playback;
using Game.Battle.Results;
using Game.Home;
using Game.InGame.Battle;
using Game.Quest;

namespace Game.Battle;

/// <summary>How a battle starts and ends, and the dialogs that open over it.</summary>
partial class CoreGameController
{
    /// <summary>Whether this is a practice battle, which is not reported to the server and earns nothing.</summary>
    public bool IsPractice { get; private set; }
    /// <summary>Whether the player has given up. Anything that is still being shown no longer counts.</summary>
    public bool IsRetired { get; private set; }
    /// <summary>Whether nothing more is shown, since the playback cannot continue without the enemies.</summary>
    bool isStopped;
    /// <summary>Whether the battle is won according to the rules, which are ahead of what is shown.</summary>
    public bool IsWon => BattleCore.GameSet == GameSets.Won;
    public BattleReporter Reporter => field ??= new(this);

    /// <summary>Leaves the current scene for the quest or duel that was started last.</summary>
    public static void Open()
    {
        if (GetCurrentBattle() is { } start)
        {
            BattlePreparation.WarmUp(Tables, start);
            Save(new(Tables, start)); // the server has started the battle, and loading it takes a moment
        }
        Enter(null);
    }

    /// <summary>Leaves the current scene for a practice battle.</summary>
    public static void Open(BattleStart start)
    {
        ParameterManager.Instance.ResetBattle();
        Enter(() => GameHost.Current.Scenes.Active!.Find<CoreGameController>()!.StartPractice(start));
    }

    static void Enter(Action? onLoaded) =>
        TransitionManager.Instance.ChangeScene(SceneType.CoreGame, onLoaded, isReload: true, fadeIn: LoadingTransitionController.Cover);

    static BattleStart? GetCurrentBattle()
    {
        var held = ParameterManager.Instance;
        return held.QuestParameter.HasParam ? held.QuestParameter.GetBattle() : held.PvpParameter.HasParam ? held.PvpParameter.GetBattle() : null;
    }

    void StartPractice(BattleStart start)
    {
        IsPractice = true;
        StartBattle(new(Tables, start));
    }

    /// <summary>Lets a developer set up a battle, as the scene was opened without one. Closing the dialog leaves the scene.</summary>
    void OpenSetUp() => GetDialogManager().CreateDialog<DialogDebugCore>(dialog =>
    {
        dialog.OnCloseAction = Leave;
        dialog.Set(DialogDebugCore.DefaultBattle, start =>
        {
            StartPractice(start);
            BeginBattle();
        });
    });

    /// <summary>Returns to the garden, and there to the menu from which the battle was started.</summary>
    public static void Leave() => Leave(null);

    /// <param name="onHome">Runs when the garden was created and is still covered.</param>
    static void Leave(Action? onHome)
    {
        Forget();
        TransitionManager.Instance.ChangeScene(SceneType.CityScene, () =>
        {
            var duel = ParameterManager.Instance.PvpParameter;
            if (duel.HasParam) FooterPanel.Instance.OnClickArena(fade: false);
            else QuestUI.Reopen();
            duel.Reset();
            onHome?.Invoke();
        });
    }

    /// <summary>Starts the same battle again. A quest costs its stamina again.</summary>
    public void Retry()
    {
        if (IsPractice) Open(BattleCore.Start);
        else ParameterManager.Instance.QuestParameter.Retry(GetDialogManager(), Open);
    }

    /// <summary>Revives all heroes with full health. The board and the enemies stay as they are.</summary>
    public void Revive()
    {
        BattleCore.ContinueGame();
        CurrentBattleResult = new();
        foreach (var hero in HeroDict.Values)
        {
            Recovery(hero, hero.Chara.CalcCurrHp);
            hero.Check();
        }
        PlaySE("heal");
        Playback.ChangeState(PlaybackState.BeginPlayback);
        SetGameSpeed();
    }

    /// <summary>
    /// Ends a battle in which the last hero fell together with the last enemy of a wave. In that case the rules only bring in the next wave, and
    /// notice the defeat at the next input. So one is made here, which the server can replay; otherwise the player would be left with a team that
    /// cannot act.
    /// </summary>
    public void ConcedeDefeat()
    {
        CurrentBattleResult = BattleCore.TapHeroSkill(HeroDict.Keys.First());
        Playback.ChangeState(PlaybackState.BeginPlayback);
    }

    void OnClickRetire()
    {
        if (IsOver) return;
        autoToggle.IsOn = false;
        HideItemInfo();
        GetDialogManager().CreateDialog<DialogCoreRetire>().Set(BattleCore.Start.Type == CombatType.PvP, RetireQuest);
    }

    void RetireQuest()
    {
        // The winning hit was already on its way when the player was asked, so the battle counts as won.
        if (IsWon) return;
        IsRetired = true;
        Forget();
        int trophiesBefore = Player.BaseComp.Trophy;
        Reporter.Retire(() =>
        {
            ParameterManager.Instance.QuestParameter.Reset();
            Leave(ParameterManager.Instance.PvpParameter.HasParam ? () => ShowSurrender(BattleCore, trophiesBefore) : null);
            BlockInput = isStopped = true;
            SetGameSpeed();
            Cleanup();
        });
    }

    /// <summary>Shows the result of a duel that the player has given up, over the garden.</summary>
    static void ShowSurrender(BattleCore duel, int trophiesBefore) => SceneController.Top.MenuUIManager.CreateMenuUi<BattleResultDummy>(fade: false)
        .Set(isWon: false, duel.Combat.Heroes.OfType<BattleHero>().First().Master.Id, Player.BaseComp.Trophy - trophiesBefore);

    /// <summary>Shows a fighter's details for as long as the finger stays down.</summary>
    public void OnLongPressBattleChara(BattleChara chara)
    {
        if (IsBlocked) return;
        PlaySE(UiSound.Select);
        DialogCoreDetail dialog = chara is BattleEnemyQuest monster
            ? GetDialogManager().CreateDialog<DialogCoreEnemyDetail>(detail => detail.Setup(monster))
            : GetDialogManager().CreateDialog<DialogCoreUnitDetail>(detail => detail.Setup((BattleUnit)chara));
        dialog.StartRoutine(CloseOnRelease());

        // The opening dialog takes the finger from the fighter's button, which therefore never receives the release.
        IEnumerator<Wait> CloseOnRelease()
        {
            yield return Wait.Until(() => Host.Touches.Fingers.Count == 0);
            dialog.Close();
        }
    }
}
