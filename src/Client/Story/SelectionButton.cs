/*
 * Builds an answer from a hidden halo, a body and a text. StoryStage.Ask calls Init and, for an
 * answer taken before, OnInitSelected. A click lights the button and, after LightTime, runs the
 * callback that removes the panel and passes on the index.
 */
using static Art.Ink;

namespace Game.Story;

/// <summary>An answer of a choice. It lights up for a moment before the story continues.</summary>
public sealed class SelectionButton : PressArea
{
    const float Radius = 44, LightTime = .3f;

    static readonly SKColor Plain = Hex("fff3dc"), Lit = Hex("ffd24a"), Pale = Hex("a8929a");

    Node selectedBg = null!;
    Sketch body = null!;
    Label choiceText = null!;

    /// <summary>
    /// The parts take their size from the node, which must therefore be set before this component
    /// is added.
    /// </summary>
    protected override void Build()
    {
        selectedBg = Node.Add("Selected").FromTop(0, 0, Node.Size.X, Node.Size.Y);
        selectedBg.AddSketch(new Halo(Radius));
        selectedBg.Active = false;
        body = Node.Add("Body").FromTop(0, 0, Node.Size.X, Node.Size.Y).AddSketch(new Gel(Plain, Radius));
        choiceText = Node.Add("Text").FromTop(40, 0, Node.Size.X - 80, Node.Size.Y - Gel.Out).AddLabel(Styles.Large);
    }

    public void Init(string text, Action onChosen)
    {
        choiceText.Text = text;
        this.OnClickExt(() => StartRoutine(OnClicked(onChosen)), UiSound.Select);
    }

    /// <summary>Shows that the player has chosen this answer before.</summary>
    public void OnInitSelected() => choiceText.Style = choiceText.Style with { Color = Pale };

    IEnumerator<Wait> OnClicked(Action onChosen)
    {
        // Blocks the whole panel, so that no second answer can be chosen during the 0.3 seconds.
        Node.Parent!.Interactable = false;
        selectedBg.Active = true;
        body.Drawing = new Gel(Lit, Radius);
        // Takes back the pale colour of an answer chosen before.
        choiceText.Style = Styles.Large;
        yield return Wait.RealSeconds(LightTime);
        onChosen();
    }
}
