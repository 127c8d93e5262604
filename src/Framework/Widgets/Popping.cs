using Tavix.Engine;

namespace Tavix.Widgets;

/// <summary>Lets its node leap in each time that it is shown.</summary>
public sealed class Popping : Component
{
    protected override void OnEnabled() => Node.DoPop(.7f, .3).InRealTime();
}
