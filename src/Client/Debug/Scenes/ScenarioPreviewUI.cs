using Game.Option;
using Game.Story;
using Tavix.Language;

namespace Game.Debug;

/// <summary>
/// Plays any chapter in any language. Its commands to the game are skipped, so the tutorial's chapters can be read too. The panel is hidden while a
/// chapter plays.
/// </summary>
public sealed class ScenarioPreviewUI : Component
{
    public Picker ScenarioNameDropdown { get; set; } = null!;
    public Picker LanguageDropdown { get; set; } = null!;
    public GelButton UpdateScenarioListBtn { get; set; } = null!;
    public GelButton PlayScenarioBtn { get; set; } = null!;

    /// <summary>Fills the lists and connects the buttons, when all texts and chapters are loaded.</summary>
    public void Open()
    {
        LanguageDropdown.OfferLanguages();
        UpdateScenarioNameList();
        UpdateScenarioListBtn.OnClickExt(() => StartRoutine(FetchCatalog()));
        PlayScenarioBtn.OnClickExt(OnPlayBtnClicked);
    }

    IEnumerator<Wait> FetchCatalog()
    {
        yield return RemoteContent.CheckContentUpdate();
        UpdateScenarioNameList();
    }

    void UpdateScenarioNameList() =>
        ScenarioNameDropdown.Options = [.. AssetManager.Instance.GetSimilarAsset<string>(".chapter").Order(StringComparer.Ordinal)];

    void OnPlayBtnClicked()
    {
        string chapter = ScenarioNameDropdown.Caption;
        if (chapter == "") return;
        Node.Active = false;
        LanguageManager.Instance.Switch(LanguageDropdown.Language);
        if (IsSpeech(chapter)) ScenarioManager.Instance.PlayTutorialSpeech([chapter], Return, isPreview: true);
        else ScenarioManager.Instance.PlayScenario([chapter], Return, isPreview: true);

        void Return() => Node.Alive?.Active = true;
    }

    /// <summary>
    /// Returns whether a chapter belongs to the tutorial or a guide. Those have no stage of their own, and are shown over the current screen.
    /// </summary>
    static bool IsSpeech(string chapter)
    {
        var tables = ServiceLocator<MasterManager>.Instance!.Tables.Core;
        return tables.TutorialFlag.Records.Values.Any(step => step.Scenario == chapter)
            || tables.TutorialTrigger.Records.Values.Any(step => step.Scenario == chapter);
    }

    protected override void OnDestroyed() => LanguageManager.Instance.Switch(OptionUtility.OptionLanguage);
}
