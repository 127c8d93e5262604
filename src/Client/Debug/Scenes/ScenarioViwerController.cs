/*
 * Builds the page for reading stories and hands its controls to ScenarioPreviewUI. Open is called
 * from OnReady, because the lists need the loaded chapters.
 */
namespace Game.Debug;

/// <summary>The scene in which developers view stories. <see cref="ScenarioPreviewUI"/> does all the work.</summary>
public sealed class ScenarioViwerController : ToolScene
{
    ScenarioPreviewUI preview = null!;

    public override SceneType CurrScene => SceneType.ScenarioViwer;
    protected override string Title => "Stories";
    protected override Requirement Needs => Requirement.Content;

    protected override void Build()
    {
        base.Build();
        AddHill();
        AddCard(rows: 3);
        // The preview sits on Panel itself, so hiding its own node while a chapter plays hides all
        // controls, and OnBackKey then ignores the back key.
        preview = Panel.Add<ScenarioPreviewUI>();
        preview.ScenarioNameDropdown = AddControl<Picker>("Chapter", "Chapter");
        preview.LanguageDropdown = AddControl<Picker>("Language", "Language");
        preview.UpdateScenarioListBtn = AddPart("Update").Add("ButtonUpdate").FromTop(ControlLeft, 0, ControlWidth, Look.Touch)
            .AddButton(Role.Tool, "Update the list");
        preview.PlayScenarioBtn = AddMainButton("ButtonPlay", "Play");
    }

    protected override void OnReady() => preview.Open();
}
