namespace Game.Story;

/// <summary>What the player sees of a story and touches: the window with its lines, the answers, and whatever a kind of stage adds.</summary>
public abstract partial class StoryStage : Component
{
    bool isTapped;

    public Speech Window { get; private set; } = null!;
    public ScenixMainUI? PlaceName { get; protected set; }
    public ScenixScenarioUI? Controls { get; protected set; }

    /// <summary>Whether a touch beside the window belongs to the story. If not, it reaches the screen behind.</summary>
    public bool CatchesTouches { get => background.Active; set => background.Active = value; }

    /// <summary>A line or a choice waits for the player.</summary>
    public bool IsSpeaking { get; private set; }

    public virtual void ShowPlace(string address) { }
    public abstract void Enter(int heroId, bool isLeft, string face);
    public abstract void Leave(int heroId);

    /// <param name="heroId">Null for somebody who is only heard.</param>
    protected abstract void ShowSpeaker(int? heroId, string face);

    // Not through the click policy, which would drop quick taps and let a forced control keep the player from reading on.
    protected override void OnCreated()
    {
        background.Clicks.Listen(this, _ => isTapped = true);
        windowButton.Clicks.Listen(this, _ => isTapped = true);
    }

    /// <summary>Whether the player has tapped since the last call.</summary>
    public bool TakeTap()
    {
        bool wasTapped = isTapped;
        isTapped = false;
        return wasTapped;
    }

    public void BeginLine(int? heroId, string face, string name, string text)
    {
        isTapped = false;
        IsSpeaking = windowButton.Active = Window.Node.Active = true;
        Window.Name = name;
        Window.Text = text;
        Window.HasMore = false;
        ShowSpeaker(heroId, face);
    }

    public void EndLine() => IsSpeaking = windowButton.Active = Window.HasMore = false;

    /// <param name="onChosen">Hears the index of the answer.</param>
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
