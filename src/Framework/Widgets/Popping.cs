using Tavix.Engine;

namespace Tavix.Widgets;

/// <summary>Lets its node pop up each time it is shown.</summary>
public sealed class Popping : Component
{
    protected override void OnEnabled() => Node.DoPop(.7f, .3).InRealTime();
}
