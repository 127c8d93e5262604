namespace Game.City;

/// <summary>The expansions are the object's own functions: collecting, crafting or opening a screen.</summary>
public enum RingAction { Info, Upgrade, Skip, Remove, Expansion1, Expansion2 }

/// <summary>The buttons that a ring currently has. An expansion is shown if it has the name of an icon.</summary>
/// <param name="RemoveTime">How long the builders need to clear the object away; null if it is only put into storage.</param>
/// <param name="RemoveGain">What they find below it, if anything.</param>
public readonly record struct RingForm(bool HasInfo, bool HasUpgrade, bool IsAtLastLevel, bool HasSkip, bool HasRemove,
    string? RemoveTime, ObjData? RemoveGain, string? Expansion1, string? Expansion2);

/// <summary>
/// The ring of buttons below a selected object. It contains no rules: the object decides which buttons it has, and is notified when one is pressed.
/// </summary>
public sealed partial class BuildingBehaviorMenu : Component
{
    RingForm form;

    public Action<RingAction>? OnAction { get; set; }

    /// <summary>Whether it shows a time below the buttons.</summary>
    public bool HasTime => form.RemoveTime is not null;

    protected override void OnCreated()
    {
        Wire(btnInfo, RingAction.Info);
        Wire(btnUpgrade, RingAction.Upgrade);
        Wire(btnSkip, RingAction.Skip);
        Wire(btnRemove, RingAction.Remove);
        Wire(btnExpansion1, RingAction.Expansion1);
        Wire(btnExpansion2, RingAction.Expansion2);
    }

    public void SetForm(RingForm next)
    {
        if (next == form) return;
        form = next;
        btnInfo.Node.Active = form.HasInfo;
        btnUpgrade.Node.Active = form.HasUpgrade;
        btnUpgrade.Interactable = !form.IsAtLastLevel;
        lastLevel.Text = form.IsAtLastLevel ? Localize(Words.Max) : "";
        btnSkip.Node.Active = form.HasSkip;
        btnRemove.Node.Active = form.HasRemove;
        ShowRemoval(form.RemoveTime, form.RemoveGain);
        SetIcon(btnExpansion1, form.Expansion1);
        SetIcon(btnExpansion2, form.Expansion2);
        FitGround();
    }

    /// <summary>
    /// Ignores clicks until the pointer moves, or for a moment, since a button may have appeared below it. An arrow that points at a button ends this.
    /// </summary>
    public void IgnoreHastyClicks()
    {
        foreach (var button in buttons.Children) button.Get<Button>()!.IgnoreHastyClicks(CityGestures.SameSpotTime);
    }

    void Wire(Button button, RingAction action) => button.OnClickExt(() =>
    {
        OnAction?.Invoke(action);
        if (action is RingAction.Remove or RingAction.Expansion1 or RingAction.Expansion2) CommandStepService.Next(StepReport.RingPressed);
    }, UiSound.Select);
}
