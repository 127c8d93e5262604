/*
 * Lists the effects in the catalog's folder and plays the chosen one on a stage. OnReady fills the
 * list, and OnClick replaces the running effect with a new one. Its duration and loop flag are
 * written when the effect reports that it is ready.
 */
using Game.Battle.Effects;

namespace Game.Debug;

/// <summary>Plays any effect in the middle of a dark stage, and shows how long it is and whether it loops.</summary>
public sealed class VfxViewerController : ToolScene
{
    const string Folder = "VFX/";
    const float StageHeight = 1256;

    Picker dropdownVfxSelect = null!;
    Label txtInfo = null!;
    GelButton btnPlay = null!;
    Node stage = null!;
    VfxBehaviorManager vfxBehaviorManager = null!;
    /// <summary>
    /// Full keys in the same order as the drop-down list, which shows file names. The selected
    /// position is the index here, so both must be rebuilt together.
    /// </summary>
    string[] sortedVfxKeys = [];
    VfxBehavior? currentVfx;

    public override SceneType CurrScene => SceneType.VfxViewer;
    protected override string Title => "Effects";
    protected override Requirement Needs => Requirement.Content;

    protected override void Build()
    {
        base.Build();
        // One row for the list, then the stage, then a line of text with the height Look.Touch.
        AddCard(rows: 1, more: StageHeight + Look.Touch);
        dropdownVfxSelect = AddControl<Picker>("Effect", "Effect");
        stage = AddPart("Stage", StageHeight);
        stage.AddSketch(new Glass(Alpha: 255));
        txtInfo = AddPart("Info", Look.Touch).AddLabel(Styles.Body);
        btnPlay = AddMainButton("ButtonPlay", "Play");
        vfxBehaviorManager = Panel.Add("Vfx").Add<VfxBehaviorManager>();
    }

    protected override void OnReady()
    {
        sortedVfxKeys = [.. AssetManager.Instance.GetSimilarAsset<EffectData>(Folder).OrderBy(Path.GetFileName, StringComparer.Ordinal)];
        dropdownVfxSelect.Options = [.. sortedVfxKeys.Select(key => Path.GetFileName(key))];
        btnPlay.OnClickExt(OnClick);
    }

    void OnClick()
    {
        // Released first, or a looping effect would go on beneath the next one. It is null before
        // the first click.
        currentVfx?.Release();
        currentVfx = vfxBehaviorManager.Play(sortedVfxKeys[dropdownVfxSelect.Selected], stage.CanvasPosition)
            .OnReady(vfx => txtInfo.Text = $"Duration( {vfx.Seconds} ) isLoop( {vfx.Loops} )");
    }

    protected override void OnFrame()
    {
        // Asks the host to stay active for as long as the effect runs.
        if (vfxBehaviorManager.IsActive(currentVfx)) Host.KeepActive();
    }

    protected override void OnQuit() => vfxBehaviorManager.Enable = false;
}
