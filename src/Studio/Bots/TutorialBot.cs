using Game.Account;
using Game.Battle;
using Game.Battle.Results;
using Game.Boot;
using Game.Story;

namespace Game.Bots;

/// <summary>A bot that follows the tutorial as a new player, with touches only and as fast as the game allows.</summary>
public sealed class TutorialBot(PlayedGame game)
{
    const int EndingTrigger = 8;

    /// <summary>Whether the final story after the tutorial was shown.</summary>
    public bool IsDone => game.Run(() => LocalData.HasTutorialTrigger(EndingTrigger));

    /// <summary>The control at which the arrow points.</summary>
    public Node? Target => game.Run(() => ButtonExtension.Target);

    /// <summary>Whether a message box is open that is not part of the tutorial.</summary>
    public bool HasBox => Shown.All<MessageDialog>(game.Host.Root).Any(box => box is DialogYesNoOk or DialogConfirm);

    /// <summary>Plays until a condition is met. It fails after ten minutes of play.</summary>
    public void PlayUntil(Func<bool> isThere, Action? beforeEachDeed = null)
    {
        for (var end = game.Host.Time.Now + TimeSpan.FromMinutes(10); !isThere(); Step())
        {
            if (game.Host.Time.Now > end) throw new TimeoutException($"The tutorial is stuck: see {game.Picture("tutorial-stuck")}.");
            beforeEachDeed?.Invoke();
        }
    }

    /// <summary>Does one action, or waits for a frame. It leaves message boxes to the test that has caused them.</summary>
    public void Step()
    {
        if (!game.Host.Touches.Enabled || HasBox) game.Step();
        else if (Target is { } target) Tap(target);
        else if (Running<SelectionButton>() is { } answer) Tap(answer.Node);
        else if (Running<StoryStage>() is { IsSpeaking: true } stage) Tap(stage.Window.Node);
        else if (Running<TitleSceneController>() is { IsReady: true } title) Tap(title.Node);
        else if (Running<DialogChangeName>() is { } dialog) GiveName(dialog);
        else if (Running<DialogImageTutorial>() is { } guide) Tap(guide.Node.FindActive("ButtonOk") ?? guide.Node.FindActive("ButtonReadOn")!);
        else if (Running<BattleResultLose>() is { } defeat) Tap(defeat.Node.FindActive("ButtonRetry")!);
        else if (Running<CoreGameController>() is { BlockInput: false } battle) game.Act(battle);
        else if (game.Run(() => TransitionManager.Instance.CurrScene) == SceneType.GachaScene) Tap(game.Host.Root);
        else game.Step();
    }

    T? Running<T>() where T : Component => game.Host.Root.FindRunning<T>();

    void Tap(Node node) => game.Tap(node.ToCanvas(node.Middle));

    void GiveName(DialogChangeName dialog)
    {
        var field = dialog.Node.Find<InputField>()!;
        if (field.Text == "Momo") Tap(dialog.Node.FindActive("ButtonYes")!);
        else
        {
            Tap(field.Node);
            game.Press("A", command: true);
            game.Type("Momo");
        }
    }
}
