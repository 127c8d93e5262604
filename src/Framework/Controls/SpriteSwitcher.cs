using Tavix.Engine;
using Tavix.Widgets;

namespace Tavix.Controls;

/// <summary>Shows one of several pictures by name, and nothing for an unknown name.</summary>
public sealed class SpriteSwitcher : Component
{
    Sketch target = null!;

    public Dictionary<string, Symbol> Sprites { get; } = [];

    protected override void Build() => target = Node.AddSketch();

    public void Set(string name) => target.Drawing = Sprites.GetValueOrDefault(name);
}
