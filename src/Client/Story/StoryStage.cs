namespace Game.Story;

/// <summary>
/// The visible part of a story, which also receives the touches: the window with its lines, the answers, and what each kind of stage adds.
/// </summary>
public abstract partial class StoryStage : Component
{
    bool isTapped;

    public Speech Window { get; private set; } = null!;
    public ScenixMainUI? PlaceName { get; protected set; }
    public ScenixScenarioUI? Controls { get; protected set; }

    /// <summary>Whether touches beside the window belong to the story. Otherwise they reach the screen behind.</summary>
    public bool CatchesTouches { get => background.Active; set => background.Active = value; }

    /// <summary>Whether a line or a choice is waiting for the player.</summary>
    public bool IsSpeaking { get; private set; }

    public virtual void ShowPlace(string address) { }
    public abstract void Enter(string name, StorySide side, string face);
    public abstract void Leave(string name);

    /// <param name="name">Null for a speaker without a figure.</param>
    protected abstract void ShowSpeaker(string? name, string face);

    // These listen to the clicks directly. The usual click handling ignores quick taps, and would block the story while the player is forced to press
    // a control.
    protected override void OnCreated()
    {
        background.Clicks.Listen(this, _ => isTapped = true);
        windowButton.Clicks.Listen(this, _ => isTapped = true);
    }

    /// <summary>Returns whether the player has tapped since the last call.</summary>
    public bool TakeTap()
    {
        bool wasTapped = isTapped;
        isTapped = false;
        return wasTapped;
    }

    /// <param name="actor">The name of the speaker's figure; null if there is none.</param>
    /// <param name="name">The speaker's name in the player's language.</param>
    public void BeginLine(string? actor, string face, string name, string text)
    {
        isTapped = false;
        IsSpeaking = windowButton.Active = Window.Node.Active = true;
        Window.Name = name;
        Window.Text = text;
        Window.HasMore = false;
        ShowSpeaker(actor, face);
    }

    public void EndLine() => IsSpeaking = windowButton.Active = Window.HasMore = false;

    /// <param name="onChosen">Receives the index of the answer.</param>
    public void Ask(IReadOnlyList<(string Text, bool WasTaken)> answers, Action<int> onChosen)
    {
        IsSpeaking = true;
        PlaceName?.HidePlaceName();
        var panel = AddChoices();
        foreach (var (index, (text, wasTaken)) in answers.Index())
        {
            var button = AddAnswer(panel, index, answers.Count);
            button.Init(text, () =>
            {
                IsSpeaking = false;
                panel.DoFade(0, FadeTime).InRealTime().OnComplete(panel.Destroy);
                onChosen(index);
            });
            if (wasTaken) button.OnInitSelected();
        }
    }
}
