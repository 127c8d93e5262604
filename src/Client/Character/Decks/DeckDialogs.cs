namespace Game.Character;

/// <summary>Asks before the best team replaces the current one.</summary>
public sealed class DialogAutoEdit : MessageDialog
{
    Action? okCallback;

    protected override void Init()
    {
        SetLabels(noText: "Label_cancel");
        Show(Localize("Label_team_best"), Localize("Label_team_best_text"), NoButton, OkButton);
        NoButton.OnClickExt(CloseDialog, UiSound.Cancel);
        OkButton.OnClickExt(() => Answer(okCallback), UiSound.Select);
        CommandStepService.Offer(OkButton.Node);
        CommandStepService.Next(StepReport.AutoEditOpened);
    }

    public void Set(Action okCallback) => this.okCallback = okCallback;
}

/// <summary>Asks before saving teams in which a piece of equipment is at a place without a hero.</summary>
public sealed class DialogDeckEditReport : MessageDialog
{
    protected override void Init()
    {
        SetLabels(noText: "Label_cancel");
        Show(Localize("Label_team_gap"), Localize("Label_team_gap_text"), NoButton, OkButton);
    }

    public void Set(Action okCallback, Action? noCallback = null)
    {
        OkButton.OnClickExt(() => Answer(okCallback), UiSound.Select);
        NoButton.OnClickExt(() => Answer(noCallback), UiSound.Cancel);
    }
}
