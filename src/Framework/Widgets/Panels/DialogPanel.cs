using Tavix.Engine;

namespace Tavix.Widgets;

/// <summary>
/// The paper of a dialog in its wooden frame, with a title ribbon, a cross if the dialog can be closed without a choice, and a row of buttons at the
/// bottom. Contents have a margin of <see cref="Inset"/>.
/// </summary>
public sealed class DialogPanel : Component
{
    public const float Width = 900, Inset = 80;
    /// <summary>The height of the buttons at the bottom, with the space above them.</summary>
    public const float Foot = 200;

    const float ButtonsTop = -190, AnswerGap = 40, OnlyAnswer = 420;

    readonly List<GelButton> answers = [];
    Ribbon title = null!;
    string text = "";

    public string Title
    {
        get => text;
        set
        {
            text = value;
            Arrange();
        }
    }

    public CloseButton Close { get; private set; } = null!;

    public bool HasButtons => answers.Count > 0;

    public bool HasClose
    {
        get => Close.Node.Active;
        set
        {
            Close.Node.Active = value;
            Arrange();
        }
    }

    protected override void Build()
    {
        Node.AddSketch(new DialogFrame());
        title = Node.Add("Title").Add<Ribbon>();
        Close = Node.Add("CloseButton").Add<CloseButton>();
        HasClose = false;
    }

    /// <summary>Adds a button on the right of the others. Add the main one last.</summary>
    public GelButton AddButton(string name, Role role, string text = "")
    {
        var answer = Node.Add(name).AddButton(role, text);
        answers.Add(answer);
        ArrangeButtons();
        return answer;
    }

    protected override void Arrange()
    {
        float width = Node.Size.X, height = Node.Size.Y;
        title.Show(text, width / 2, 6, width - (HasClose ? 300 : 190));
        Close.Node.At(width - 30, 30);
        ArrangeButtons();
    }

    /// <summary>Places the visible buttons side by side. Call this after buttons were shown or hidden.</summary>
    public void ArrangeButtons()
    {
        float width = Node.Size.X, height = Node.Size.Y;
        var shown = answers.FindAll(a => a.Node.Active);
        float each = shown.Count == 1 ? OnlyAnswer : (width - 140 - AnswerGap * (shown.Count - 1)) / shown.Count;
        float left = (width - each * shown.Count - AnswerGap * (shown.Count - 1)) / 2;
        for (int i = 0; i < shown.Count; i++) shown[i].Node.FromTop(left + i * (each + AnswerGap), height + ButtonsTop, each, GelButton.Large);
    }
}
