namespace Tavix.Engine;

/// <summary>Allows only one of the toggles below its node to be on. The old one notifies its listeners before the new one.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>Whether a click on the active toggle turns it off. Code can always turn all off.</summary>
    public bool AllowsNone { get; set; }

    public Toggle? Selected => Toggles.FirstOrDefault(t => t.IsOn);

    /// <summary>All toggles in the order of the tree, hidden ones included.</summary>
    public IEnumerable<Toggle> Toggles => Below(Node);

    internal void TurnOffOthers(Toggle on)
    {
        foreach (var toggle in Toggles.ToArray())
            if (toggle != on) toggle.IsOn = false;
    }

    static IEnumerable<Toggle> Below(Node node)
    {
        foreach (var child in node.Children)
        {
            if (child.Get<Toggle>() is { } toggle) yield return toggle;
            if (child.Get<ToggleGroup>() is not null) continue;
            foreach (var below in Below(child)) yield return below;
        }
    }
}
