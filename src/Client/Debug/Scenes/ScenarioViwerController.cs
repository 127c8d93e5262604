using Game.Option;
using Game.Story;
using Tavix.Language;

namespace Game.Debug;

/// <summary>Plays any chapter in any language. What a chapter asks of the game is left out, so the tutorial's can be read too.</summary>
public sealed class ScenarioViwerController : ToolScene
{
    Picker scenarioNameDropdown = null!, languageDropdown = null!;
    GelButton updateScenarioListBtn = null!, playScenarioBtn = null!;

    public override SceneType CurrScene => SceneType.ScenarioViwer;
    protected override string Title => "Stories";
    protected override Requirement Needs => Requirement.Content;

    protected override void Build()
    {
        base.Build();
        AddHill();
        AddCard(rows: 3);
        scenarioNameDropdown = AddControl<Picker>("Chapter", "Chapter");
        languageDropdown = AddControl<Picker>("Language", "Language");
        updateScenarioListBtn = AddPart("Update").Add("ButtonUpdate").FromTop(ControlLeft, 0, ControlWidth, Look.Touch).AddButton(Role.Tool, "Update the list");
        playScenarioBtn = AddMainButton("ButtonPlay", "Play");
    }

    protected override void OnReady()
    {
        languageDropdown.OfferLanguages();
        UpdateScenarioNameList();
        updateScenarioListBtn.OnClickExt(() => StartRoutine(FetchCatalog()));
        playScenarioBtn.OnClickExt(OnPlayBtnClicked);
    }

    IEnumerator<Wait> FetchCatalog()
    {
        yield return RemoteContent.CheckContentUpdate();
        UpdateScenarioNameList();
    }

    void UpdateScenarioNameList() =>
        scenarioNameDropdown.Options = [.. AssetManager.Instance.GetSimilarAsset<string>(".chapter").Order(StringComparer.Ordinal)];

    void OnPlayBtnClicked()
    {
        string chapter = scenarioNameDropdown.Caption;
        if (chapter == "") return;
        Panel.Active = false;
        LanguageManager.Instance.Switch(languageDropdown.Language);
        if (IsSpeech(chapter)) ScenarioManager.Instance.PlayTutorialSpeech([chapter], Return, isPreview: true);
        else ScenarioManager.Instance.PlayScenario([chapter], Return, isPreview: true);

        void Return() => Panel.Alive?.Active = true;
    }

    /// <summary>The chapters of tutorial and guides have no stage of their own: they speak over whatever is there.</summary>
    static bool IsSpeech(string chapter) => Tables.Core.TutorialFlag.Records.Values.Any(step => step.Scenario == chapter)
        || Tables.Core.TutorialTrigger.Records.Values.Any(step => step.Scenario == chapter);

    protected override void OnQuit() => LanguageManager.Instance.Switch(OptionUtility.OptionLanguage);
}
