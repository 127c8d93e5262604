using Game.Sdk;

namespace Game.Parameter;

/// <summary>The functions of the story player that the tutorial uses.</summary>
public interface IStoryTeller
{
    void PlayTutorialSpeech(string chapterName, Action? onComplete);
    void PlayAfterTutorial(Action onComplete);
    void StopScenario();
}

/// <summary>
/// Guides a new player from step to step, and shows each guide when its screen is opened for the first time. The server alone decides which step
/// comes next.
/// </summary>
public sealed class TutorialParameter
{
    /// <summary>The mark with which the player's local data records that the story at the end of the tutorial was played.</summary>
    internal const string EndingStory = "AfterTutorialScenario";

    /// <summary>The guide after the story that ends the tutorial.</summary>
    const int EndingTrigger = 8;

    /// <summary>The step that is being played.</summary>
    public TutorialFlagRecord? Record { get; private set; }

    /// <summary>Whether the game was closed before the player had seen the end of the tutorial.</summary>
    public bool IsEndingOpen =>
        Record == null && Player.BaseComp.IsTutorialFinished && LocalData.HasReachedEnding && !LocalData.HasTutorialTrigger(EndingTrigger);

    static IStoryTeller Stories => ServiceLocator<IStoryTeller>.Instance!;
    static AppLog Log => GameHost.Current.Log;

    /// <summary>Returns the tutorial id for a request that completes a step.</summary>
    public int StepUp() => Record?.StepId ?? 0;

    /// <summary>Continues the tutorial, unless a step is being played or all are done.</summary>
    public void Do()
    {
        if (IsEndingOpen)
        {
            PlayerManager.Instance.Remember(data => data.PlayedStories.Remove(EndingStory));
            PlayEnding();
        }
        if (Record != null || Player.BaseComp.IsTutorialFinished) return;
        if (Player.Tables.Core.TutorialFlag.GetCurrent(Player) is { } step) PlayTutorialSpeech(step);
        else Log.Error("PlayTutorialSpeech", $"存在しない Flag({Player.BaseComp.TutorialId}) を再生");
    }

    void PlayTutorialSpeech(TutorialFlagRecord step)
    {
        Record = step;
        Stories.PlayTutorialSpeech(step.Scenario, () =>
        {
            if (Record == step) EndStep(step);
        });
    }

    void EndStep(TutorialFlagRecord step)
    {
        if (Player.Tables.Core.TutorialFlag.GetCurrent(Player)?.Id == step.Id)
        {
            // The message box keeps a chapter that cannot be played from restarting in an endless loop.
            SceneController.Top.GetDialogManager().CreateOkDialog("", Localize("Label_tutorial_again"), () => Replay("its chapter has ended too early"));
            return;
        }
        NMBApplication.Instance.Track("Tutorial", new() { ["step"] = step.Id });
        Record = null;
        if (Player.BaseComp.IsTutorialFinished) PlayEnding();
        else Do();
    }

    /// <summary>Gives up a step that cannot continue. The garden is loaded again, and then plays the step that the server has stored.</summary>
    public void Replay(string reason)
    {
        Log.Warn($"Step {Record?.Id} of the tutorial is given up: {reason}.");
        ParameterManager.Instance.ResetGuidance();
        ParameterManager.Instance.ResetBattle();
        TransitionManager.Instance.ChangeScene(SceneType.CityScene, isReload: true);
    }

    /// <summary>Ends the step that is being played, with its speech and its arrow. The next step does not start by itself.</summary>
    public void Reset()
    {
        Record = null;
        Stories.StopScenario();
        ServiceLocator<ICommandStep>.SetLocator(null);
    }

    /// <summary>Throws if a chapter runs a different command than its step expects.</summary>
    public void Check(string command, int param)
    {
        if (Record == null) return;
        if (command != Record.Command)
            throw new InvalidDataException($"Tutorialのコマンド実行順番に問題があります:TutorialFlagRecord[{Record.Id}] 実行されたコマンド[{command}]");
        if (param != Record.Param) throw new InvalidDataException($"Tutorialのコマンドのパラメータに問題があります:TutorialFlagRecord[{Record.Id}]");
    }

    /// <summary>Reports the end of the tutorial to the server. A refusal is shown, and the player can try again.</summary>
    public void Finished(Action cb)
    {
        PlayerManager.Instance.Remember(data => data.HasReachedEnding = true);
        RoutineRunner.StartProcess(Ask());

        IEnumerator<Wait> Ask()
        {
            var request = new FinishTutorialCmd().RequestResult();
            yield return request.Wait();
            if (request.IsLogout) yield break;
            if (!request.IsError)
            {
                cb();
                yield break;
            }
            SceneController.Top.GetDialogManager().CreateOkDialog("", GetErrorMessage(request.Result), () => Finished(cb), okText: "Common_btn_retry");
        }
    }

    void PlayEnding() => Stories.PlayAfterTutorial(() => PlayTrigger(EndingTrigger, null, afterTutorial: true));

    /// <summary>Shows a guide, once for each player.</summary>
    /// <param name="dialogs">Where its pages open; null for the top scene.</param>
    public void PlayTrigger(int trigger, DialogManager? dialogs, bool afterTutorial)
    {
        if (LocalData.HasTutorialTrigger(trigger) || afterTutorial && !Player.BaseComp.IsTutorialFinished) return;
        // A screen that is updated calls this again while the player is still reading its guide.
        if (dialogs?.GetDialog<DialogImageTutorial>() != null) return;
        NMBApplication.Instance.Track("Tutorial_Trigger", new() { ["step"] = trigger });
        Player.Tables.Core.TutorialTrigger.Play(trigger, dialogs);
    }
}
