using Game.Account;
using Game.Battle;
using Game.Battle.Results;
using Game.Boot;
using Game.Story;

namespace Game.Bots;

/// <summary>A new player who does what the tutorial asks of him, by touches alone and as fast as the game allows.</summary>
public sealed class Pupil(PlayedGame game)
{
    const int EndingTrigger = 8;

    /// <summary>He has heard the last words after the tutorial.</summary>
    public bool IsDone => game.Run(() => LocalData.HasTutorialTrigger(EndingTrigger));

    /// <summary>The control that the arrow asks him to press.</summary>
    public Node? Target => game.Run(() => ButtonExtension.Target);

    /// <summary>A message box is open that is no part of a lesson.</summary>
    public bool HasBox => Shown.All<MessageDialog>(game.Host.Root).Any(box => box is DialogYesNoOk or DialogConfirm);

    /// <summary>Plays until something holds, which it must within ten minutes of play.</summary>
    public void PlayUntil(Func<bool> isThere, Action? beforeEachDeed = null)
    {
        for (var end = game.Host.Time.Now + TimeSpan.FromMinutes(10); !isThere(); Act())
        {
            if (game.Host.Time.Now > end) throw new TimeoutException($"The tutorial stands still: see {game.Picture("tutorial-stuck")}.");
            beforeEachDeed?.Invoke();
        }
    }

    /// <summary>Does one thing, or waits for a frame. A message box he leaves to whoever has caused it.</summary>
    public void Act()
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
