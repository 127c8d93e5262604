/*
 * Creates the shared parts of a stage and fades it in and out. A subclass calls Build first and
 * then AddWindow, because OnCreated listens to the buttons that both create. Open and Close fade
 * the whole node, while Ask builds a new panel with AddChoices and AddAnswer for each choice.
 */
namespace Game.Story;

partial class StoryStage
{
    protected const float FadeTime = .3f, WindowWidth = Canvas.Width - 2 * Look.Margin;
    const float AnswerPitch = 160;

    Button background = null!, windowButton = null!;

    /// <summary>The height around which the answers stand.</summary>
    protected virtual float ChoicesMiddle => 542;

    protected override void Build()
    {
        Node.Alpha = 0;
        background = Node.Add("Background").CoverCanvas().Add<Button>();
        background.FillsMargins = true;
    }

    protected void AddWindow(Node parent, float top, float height)
    {
        Window = parent.Add("Window").FromTop(Look.Margin, top, WindowWidth, height).Add<Speech>();
        windowButton = Window.Node.Add<Button>();
        Window.Node.Active = false;
    }

    public void Open() => Node.DoFade(1, FadeTime).InRealTime();

    /// <summary>
    /// Returns the tween, so that the starter can wait for the fade before it completes.
    /// </summary>
    public Tween Close() => Node.DoFade(0, FadeTime).InRealTime();

    Node AddChoices()
    {
        var panel = Node.Add("Choices").CoverCanvas();
        panel.Add("Shade").FromTop(0, ChoicesMiddle - 350, Canvas.Width, 700)
            .AddBackdrop(new Sky(Look.Glass.WithAlpha(0), Look.Glass.WithAlpha(90), Look.Glass.WithAlpha(0)));
        panel.Alpha = 0;
        // A player who taps through the lines must not hit an answer before it can be read.
        panel.Interactable = false;
        panel.DoFade(1, FadeTime).InRealTime().OnComplete(() => panel.Interactable = true);
        return panel;
    }

    SelectionButton AddAnswer(Node panel, int index, int count)
    {
        // Centres the answers on ChoicesMiddle: around 542, three stand at 382, 542 and 702, and
        // two at 462 and 622. The 2f keeps the half step that integer division would lose.
        var node = panel.Add($"Answer{index + 1}").At(Canvas.Width / 2, ChoicesMiddle + (index - (count - 1) / 2f) * AnswerPitch, 860, 132);
        node.DoPop(.85f, FadeTime).After(index * .06).InRealTime();
        return node.Add<SelectionButton>();
    }
}
