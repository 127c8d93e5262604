namespace Game.Story;

/// <summary>
/// Plays a story on the stage of its node. It reads the request from the parameter store when it is created, and always completes, even after an
/// error.
/// </summary>
public sealed class ScenixAssetFileEngineStarter : Component
{
    readonly List<(string Name, Chapter Chapter)> scenarios = [];
    string[] chapterNames = [];
    Action? onComplete;
    Routine? run, playing;

    public ScenarioEngine Engine { get; private set; } = null!;

    /// <summary>The name of the story's first chapter, for the trackers.</summary>
    public string FirstChapter => scenarios.Select(scenario => scenario.Name).FirstOrDefault("");

    protected override void OnCreated()
    {
        var request = ParameterManager.Instance.ScenarioParam;
        chapterNames = [.. request.ChapterNameList];
        onComplete = request.OnComplete;
        Engine = new(Node.Get<StoryStage>()!, new()) { IsPreview = request.IsPreview };
        request.Reset();
        Keep(Engine.Audio);
    }

    public void Play() => run ??= StartRoutine(Run());

    /// <summary>Skips the rest of the story.</summary>
    public void EndScenario() => playing?.Stop();

    /// <summary>Ends the story immediately, without a fade. The callback runs before this returns.</summary>
    public void Stop()
    {
        run?.Stop();
        EndScenario();
        Complete();
    }

    IEnumerator<Wait> Run()
    {
        foreach (string address in chapterNames) yield return StartRoutine(LoadChapter(address));
        yield return StartRoutine(LoadPictures());
        Engine.Stage.Open();
        yield return playing = StartRoutine(scenarios.SelectMany(scenario => Engine.Play(scenario.Name, scenario.Chapter)).GetEnumerator());
        Engine.Audio.Dispose();
        yield return Engine.Stage.Close();
        Complete();
    }

    IEnumerator<Wait> LoadChapter(string address)
    {
        var loading = Hold<string>(address);
        yield return loading;
        if (loading.IsCompletedSuccessfully)
            scenarios.Add((StoryNames.OfChapter(address), ChapterReader.Read(loading.Result, (line, what) => Host.Log.Error($"{address}({line})", what))));
        else Host.Log.Error($"{address} is  not scenario file", loading.Exception!.InnerException!.Message);
    }

    /// <summary>
    /// Loads the pictures in advance, so that no place or figure appears later than its line. If one cannot be loaded, that is logged when it is
    /// needed.
    /// </summary>
    IEnumerator<Wait> LoadPictures()
    {
        var rows = scenarios.SelectMany(scenario => scenario.Chapter.Rows).ToList();
        var names = rows.OfType<EnterRow>().Select(row => row.Name).Union(rows.OfType<SpeechRow>().Select(row => row.Speaker));
        var figures = names.Select(StoryNames.FindFigure).OfType<string[]>().Select(addresses => Hold<FigureData>(addresses[0]));
        yield return Task.WhenAll([.. figures, .. rows.OfType<PlaceRow>().Select(place => Hold<Sprite>(place.Address))]);
    }

    /// <summary>Loads an asset and keeps it until the story ends.</summary>
    Task<T> Hold<T>(string address) where T : class
    {
        Keep(R3.Disposable.Create(() => Host.Assets.Release<T>(address)));
        return Host.Assets.Load<T>(address);
    }

    void Complete()
    {
        var completion = onComplete;
        onComplete = null;
        completion?.Invoke();
    }
}
