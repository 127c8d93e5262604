using R3;

namespace Tavix.Engine;

/// <summary>A control that is on or off, and changes with every click. Inside a <see cref="ToggleGroup"/> only one is on.</summary>
public class Toggle : Control
{
    readonly Subject<Toggle> changes = new();
    bool isOn;

    /// <summary>Whether it is on. Listeners are notified of every change, also of one by code.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            if (Switch(value)) changes.OnNext(this);
        }
    }

    public Observable<Toggle> Changes => changes;

    /// <summary>The nearest group around it.</summary>
    public ToggleGroup? Group => Node.Parent?.FindAbove<ToggleGroup>();

    /// <summary>Sets it without notifying its listeners. Other toggles that its group turns off still notify theirs.</summary>
    public void SetSilently(bool on) => Switch(on);

    bool Switch(bool on)
    {
        if (on == isOn) return false;
        isOn = on;
        OnChanged();
        if (on) Group?.TurnOffOthers(this);
        return true;
    }

    protected override void OnPressEnded(bool inside)
    {
        if (inside && !(isOn && Group is { AllowsNone: false })) IsOn = !isOn;
    }

    protected override void OnDestroyed() => changes.OnCompleted();
}
