using Game.Battle.Results;
using Game.InGame.Battle;
using Game.Story;

namespace Game.Battle;

/// <summary>How a battle outlasts the end of the game: it is saved after every action, and goes on at the next start.</summary>
partial class CoreGameController
{
    /// <summary>The text that says that a battle goes on later, for players who leave because the server cannot be reached.</summary>
    public const string SavedTextId = "Label_battle_saved";

    /// <summary>
    /// Leads back to the battle that was interrupted by the end of the game, if there is one. Unless it is won, the player can also give it up.
    /// </summary>
    /// <param name="onStay">Runs if the player stays in the garden.</param>
    public static void OfferInterrupted(DialogManager dialogs, Action onStay)
    {
        if (LocalData.Battle is not { } saved)
        {
            onStay();
            return;
        }
        if (BattleReplay.Restore(Tables, saved) is not { } core)
        {
            Forget();
            // A win was reported before its closing story, so that only the story is missing.
            var quest = Player.Tables.Quest.GetQuestRecord((QuestType)saved.Start.Type, saved.Start.QuestId);
            if (quest is not null && saved is { GameSet: GameSets.Won, HasSeenEnding: false }) PlayEndingAgain(quest, onStay);
            else dialogs.CreateOkDialog("", Localize("Label_battle_outdated"), onStay);
            return;
        }
        dialogs.CreateDialog<DialogConfirm>(box =>
        {
            if (saved.GameSet == GameSets.Won) box.Set(DialogYesNoOk.Style.Ok, "", Localize("Label_battle_won_before"), ok: GoOn);
            else box.Set(DialogYesNoOk.Style.YesNo, "", Localize("Label_battle_interrupted"), yes: GoOn, no: GiveUp);
            box.SetLabels(yesText: Words.FightOn, noText: Words.GiveUp);
        });

        void GoOn()
        {
            ParameterManager.Instance.ResetBattle();
            Enter(() => GameHost.Current.Scenes.Active!.Find<CoreGameController>()!.Resume(core, saved));
        }

        void GiveUp()
        {
            int trophiesBefore = Player.BaseComp.Trophy;
            BattleReporter.GiveUp(core, saved, dialogs, () =>
            {
                Forget();
                if (core.Combat.Quest is null) ShowSurrender(core, trophiesBefore);
                onStay();
            });
        }
    }

    static void PlayEndingAgain(IQuestRecord quest, Action onEnd)
    {
        ScenarioManager.Forget([quest], QuestScenarioType.After);
        ScenarioManager.Instance.PlayQuestScenario(quest, QuestScenarioType.After, onEnd);
    }

    void Resume(BattleCore core, SavedBattle saved)
    {
        var held = ParameterManager.Instance;
        if (core.Combat.Quest is not { } quest) held.PvpParameter.Restore(saved);
        else
        {
            held.QuestParameter.Restore(saved, quest);
            // The closing story may have been interrupted, too.
            if (!saved.HasSeenEnding) ScenarioManager.Forget([quest], QuestScenarioType.After);
        }
        StartBattle(core);
        CountEarlierRewards();
    }

    /// <summary>Shows what was dropped by the waves that were beaten before the interruption. The current wave follows when it appears.</summary>
    void CountEarlierRewards()
    {
        if (Combat.Quest is not { } quest) return;
        var beatenWaves = quest.Waves().SkipLast(Combat.EnemyWaves + (IsWon ? 0 : 1));
        for (int left = beatenWaves.Sum(wave => wave.MonsterCount()); left > 0; left--) CountEarlierReward();
    }

    /// <summary>Shows what the next enemy has dropped, who was beaten before the interruption.</summary>
    public void CountEarlierReward()
    {
        foreach (var reward in ParameterManager.Instance.QuestParameter.GetRewardForEnemy() ?? []) Rewards.Count(reward);
    }

    public void Save()
    {
        if (!IsPractice && !IsRetired) Save(BattleCore);
    }

    static void Save(BattleCore core)
    {
        if (!Player.BaseComp.IsTutorialFinished) return; // the tutorial itself starts its battle again
        var held = ParameterManager.Instance;
        var battle = new SavedBattle(core.Start, core.Record, core.GameSet)
        {
            HasSeenEnding = LocalData.Battle?.HasSeenEnding ?? HasSeenEnding(core.Combat.Quest),
        };
        battle = held.QuestParameter.HasParam ? held.QuestParameter.Save(battle) : held.PvpParameter.Save(battle);
        PlayerManager.Instance.Remember(data => data.Battle = battle);
    }

    static bool HasSeenEnding(IQuestRecord? quest) =>
        quest is not null && LocalData.PlayedStories.Contains(ScenarioManager.GetMark(quest, QuestScenarioType.After));

    /// <summary>Removes the saved battle, because it is over and the player knows its result.</summary>
    public static void Forget()
    {
        if (LocalData.Battle is not null) PlayerManager.Instance.Remember(data => data.Battle = null);
    }
}
