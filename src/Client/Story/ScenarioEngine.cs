namespace Game.Story;

/// <summary>Plays chapters row by row on a stage.</summary>
public sealed class ScenarioEngine(StoryStage stage, StoryAudio audio)
{
    /// <summary>The time for a line to appear: seconds per letter, and the longest time for the whole line.</summary>
    const double LetterTime = .028, MaxRunTime = 1.6;
    /// <summary>Seconds for which a complete line is shown before the story continues automatically: a fixed time, and a time per letter.</summary>
    const double AutoPause = 1.4, AutoLetterPause = .025;
    const double ForwardPause = .16;

    public StoryStage Stage => stage;
    public StoryAudio Audio => audio;
    public Dictionary<string, bool> Variables { get; } = [];

    /// <summary>Whether the story continues automatically after the time needed to read a line.</summary>
    public bool IsAuto { get; set; }
    /// <summary>Whether the story is fast-forwarded. It stops only at a choice.</summary>
    public bool IsForward { get; set; }
    public bool IsPaused { get; set; }
    /// <inheritdoc cref="ScenarioParameter.IsPreview"/>
    public bool IsPreview { get; init; }

    /// <summary>The seconds by which the story advances in this frame.</summary>
    double Passed => IsPaused ? 0 : stage.Host.RealTime.Delta.TotalSeconds;

    public IEnumerable<Wait> Play(string name, Chapter chapter)
    {
        for (int next = chapter.Labels.GetValueOrDefault(Chapter.StartLabel); next < chapter.Rows.Count;)
        {
            var row = chapter.Rows[next++];
            foreach (var wait in Perform(row, chapter.Rows.ElementAtOrDefault(next), name, GoTo)) yield return wait;
            while (IsPaused) yield return Wait.Frame;

            void GoTo(string label) => next = chapter.Labels.GetValueOrDefault(label, next);
        }
    }

    IEnumerable<Wait> Perform(StoryRow row, StoryRow? following, string chapter, Action<string> goTo)
    {
        switch (row)
        {
            case SpeechRow speech: return Say(speech, waitsForTap: IsPreview || following is not CommandRow next || !Create(next).KeepsPreviousLine);
            case ChoiceRow choice: return Ask(choice, chapter, goTo);
            case CommandRow command when IsPreview && StoryCommands.IsOfTutorial(command.Id): break;
            case CommandRow command: return Create(command).DoCommand();
            case JumpRow jump when !Variables.GetValueOrDefault(jump.Unless): goTo(jump.Label); break;
            case PlaceRow place: stage.ShowPlace(place.Address); break;
            case SoundRow sound: audio.Play(sound); break;
            case EnterRow enter when StoryNames.FindFigure(enter.Name) != null: stage.Enter(enter.Name, enter.Side, enter.Face); break;
            case LeaveRow leave: stage.Leave(leave.Name); break;
        }
        return [];
    }

    StoryCommand Create(CommandRow row) => ScenixCustomCommandManager.Instance.CreateCustomCommand(row, this);

    /// <summary>Shows a line. While it is still appearing, a tap completes it; the next tap continues.</summary>
    IEnumerable<Wait> Say(SpeechRow row, bool waitsForTap)
    {
        string text = row.Text.Localized();
        stage.BeginLine(StoryNames.FindFigure(row.Speaker) == null ? null : row.Speaker, row.Face, StoryNames.Of(row.Speaker), text);
        double runTime = Math.Min(MaxRunTime, text.Length * LetterTime);
        for (double time = 0; time < runTime && !IsForward && !stage.TakeTap(); time += Passed)
        {
            stage.Window.Letters = (int)(text.Length * time / runTime);
            yield return Wait.Frame;
        }
        stage.Window.Letters = text.Length;
        stage.Window.HasMore = waitsForTap;
        for (double time = 0; waitsForTap && time < GetPause(text); time += Passed)
        {
            yield return Wait.Frame;
            if (!stage.TakeTap()) continue;
            audio.PlayPageTurn();
            break;
        }
        stage.EndLine();
    }

    double GetPause(string text) => IsForward ? ForwardPause : IsAuto ? AutoPause + text.Length * AutoLetterPause : double.MaxValue;

    /// <summary>Shows a choice. The chosen answer is stored, and is paler when the story is played again.</summary>
    IEnumerable<Wait> Ask(ChoiceRow row, string chapter, Action<string> goTo)
    {
        var marks = LocalData.PlayedStories;
        int? chosen = null;
        stage.Ask([.. row.Answers.Select(answer => (answer.Text.Localized(), marks.Contains(Mark(answer))))], index => chosen = index);
        yield return Wait.Until(() => chosen != null);
        var taken = row.Answers[chosen!.Value];
        if (!IsPreview) PlayerManager.Instance.Remember(data => data.PlayedStories.Add(Mark(taken)));
        goTo(taken.Label);

        string Mark(Answer answer) => $"Answer-{chapter}-{answer.Label}";
    }
}
