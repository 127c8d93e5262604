/*
 * Follows one yes/no question from its fade-in to its answer and compares three things at each
 * stage: whether it was answered, whether input is on, and whether a dialog is open. Input has to
 * be off during both fades.
 */
using Game.Samples;
using Tavix.Dialog;
using Tavix.Inputs;
using Tavix.Scene;

namespace Framework.Tests;

public class QuestionTests
{
    [Fact]
    public void Nothing_can_be_pressed_while_a_question_fades_and_its_answer_comes_when_it_is_gone()
    {
        using var game = new SampleGame();
        var dialogs = game.WaitFor<SceneController>().GetDialogManager();
        bool isAnswered = false;
        (bool, bool, bool) Now() => (isAnswered, game.Run(() => InputManager.Instance.Enabled), dialogs.HasDialog);

        game.Run(() => dialogs.CreateYesNoDialog("A new story", "Watch it now?", () => isAnswered = true));
        game.WaitFor<DialogYesNoOk>();
        // WaitFor returns as soon as the dialog exists, while it is still fading in.
        Assert.Equal((false, false, true), Now());
        game.Step(DialogManager.FadeTime);
        Assert.Equal((false, true, true), Now());

        game.Tap("ButtonYes");
        // Stops just short of the end of the fade, to show that the answer waits for the dialog to
        // be gone.
        game.Step(DialogManager.FadeTime - .01);
        Assert.Equal((false, false, true), Now());
        game.Step(.01);
        Assert.Equal((true, true, false), Now());

        game.Run(() => InputManager.Instance.EnableInput(false));
        Assert.Equal((true, false, false), Now()); // one step is enough: nothing was turned on too often
    }
}
