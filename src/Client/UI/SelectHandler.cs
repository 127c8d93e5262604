namespace Game.UI;

/// <summary>Runs an action whenever the player selects the input field on the same node.</summary>
public sealed class SelectHandler : Component
{
    public Action? OnSelected { get; set; }

    protected override void OnCreated() => Node.Get<InputField>()!.Selections.Listen(this, _ => OnSelected?.Invoke());
}
