using R3;

namespace Tavix.Engine;

/// <summary>Something that is on or off, and switches with every click. Inside of a <see cref="ToggleGroup"/> only one is on.</summary>
public class Toggle : Control
{
    readonly Subject<Toggle> changes = new();
    bool isOn;

    /// <summary>Whoever sets it tells all who listen, if it changes.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            if (Switch(value)) changes.OnNext(this);
        }
    }

    public Observable<Toggle> Changes => changes;

    /// <summary>The nearest one around it.</summary>
    public ToggleGroup? Group => Node.Parent?.FindAbove<ToggleGroup>();

    /// <summary>Sets it without telling those who listen. What else must go off in its group still tells.</summary>
    public void SetSilently(bool on) => Switch(on);

    bool Switch(bool on)
    {
        if (on == isOn) return false;
        isOn = on;
        OnChanged();
        if (on) Group?.TurnOffOthers(this);
        return true;
    }

    protected override void OnLetGo(bool inside)
    {
        if (inside && !(isOn && Group is { AllowsNone: false })) IsOn = !isOn;
    }

    protected override void OnDestroyed() => changes.OnCompleted();
}
