using Tavix.Engine;
using Tavix.Inputs;
using Tavix.Sound;

namespace Tavix.Controls;

/// <summary>Shows a page only while the toggle beside it is on.</summary>
public sealed class TogglePage : Component
{
    public void Set(Node page)
    {
        var toggle = Node.Get<Toggle>() ?? throw new InvalidOperationException($"{Node} has no toggle.");
        toggle.OnValueChangedExt(_ => page.Active = toggle.IsOn, UiSound.Select);
    }
}
