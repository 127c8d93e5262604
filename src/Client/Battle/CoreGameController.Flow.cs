using Game.Battle.Dialogs;
using Game.Battle.Playback;
using Game.Battle.Results;
using Game.InGame.Battle;
using Game.Quest;

namespace Game.Battle;

/// <summary>The ways into a battle and out of it, and the dialogs that stand over it.</summary>
partial class CoreGameController
{
    /// <summary>The server hears nothing of this battle, and it brings nothing.</summary>
    public bool IsPractice { get; private set; }
    /// <summary>The player has given up; whatever is still being shown counts for nothing.</summary>
    public bool IsRetired { get; private set; }
    /// <summary>Whether it is won by the rules, which are ahead of what is shown.</summary>
    public bool IsWon => BattleCore.GameSet == GameSets.Won;
    public BattleReporter Reporter => field ??= new(this);

    /// <summary>Leaves the present scene for the quest or the duel that was started last.</summary>
    public static void Open()
    {
        if (GetHeldBattle() is { } start) BattlePreparation.Rehearse(Tables, start);
        Enter(null);
    }

    /// <summary>Leaves the present scene for a practice battle.</summary>
    public static void Open(BattleStart start)
    {
        ParameterManager.Instance.ResetBattle();
        Enter(() => GameHost.Current.Scenes.Active!.Find<CoreGameController>()!.StartPractice(start));
    }

    static void Enter(Action? onLoaded) =>
        TransitionManager.Instance.ChangeScene(SceneType.CoreGame, onLoaded, isReload: true, fadeIn: LoadingTransitionController.Cover);

    static BattleStart? GetHeldBattle()
    {
        var held = ParameterManager.Instance;
        return held.QuestParameter.HasParam ? held.QuestParameter.GetBattle() : held.PvpParameter.HasParam ? held.PvpParameter.GetBattle() : null;
    }

    void StartPractice(BattleStart start)
    {
        IsPractice = true;
        StartBattle(start);
    }

    /// <summary>The scene was entered without a battle, so a developer puts one together. Without that there is nothing to stay for.</summary>
    void OpenSetUp() => GetDialogManager().CreateDialog<DialogDebugCore>(dialog =>
    {
        dialog.OnCloseAction = Leave;
        dialog.Set(DialogDebugCore.DefaultBattle, start =>
        {
            StartPractice(start);
            BeginBattle();
        });
    });

    public static void Leave() => TransitionManager.Instance.ChangeScene(SceneType.CityScene, QuestUI.Reopen);

    /// <summary>The same battle once more. A quest costs its stamina again.</summary>
    public void Retry()
    {
        if (IsPractice) Open(BattleCore.Start);
        else ParameterManager.Instance.QuestParameter.Retry(GetDialogManager(), Open);
    }

    /// <summary>All heroes stand up with full health, before the same board and the same enemies.</summary>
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
    /// The last hero fell together with the last enemy of a wave, for which the rules only brought in the next wave. They find the defeat at
    /// the next input, so one is made here that the server can replay, and the player is not left with a team that cannot act.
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
        // The winning blow was already on its way when he was asked: the win is his.
        if (IsWon) return;
        IsRetired = true;
        Reporter.Retire(() =>
        {
            ParameterManager.Instance.ResetBattle();
            Leave();
            Host.TimeScale = 0; // the playback cannot go on without the enemies
            Cleanup();
        });
    }

    /// <summary>Tells about a fighter for as long as the finger stays down.</summary>
    public void OnLongPressBattleChara(BattleChara chara)
    {
        if (IsBlocked) return;
        PlaySE(UiSound.Select);
        DialogCoreDetail dialog = chara is BattleEnemyQuest monster
            ? GetDialogManager().CreateDialog<DialogCoreEnemyDetail>(detail => detail.Setup(monster))
            : GetDialogManager().CreateDialog<DialogCoreUnitDetail>(detail => detail.Setup((BattleUnit)chara));
        dialog.StartRoutine(CloseOnRelease());

        // The opening dialog takes the finger from the fighter's button, which never hears it leave.
        IEnumerator<Wait> CloseOnRelease()
        {
            yield return Wait.Until(() => Host.Touches.Fingers.Count == 0);
            dialog.Close();
        }
    }
}
