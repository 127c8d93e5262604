using Tavix.Engine;

namespace Tavix.Widgets;

/// <summary>Makes whatever lies on its node a button that gives way under the finger: a card, a row, an icon.</summary>
public class PressArea : Button
{
    protected override void OnChanged() => Pressing.Show(Node, IsPressed);
}

/// <summary>The seconds in which all that can be pressed gives way and comes back, and how small it gets.</summary>
static class Pressing
{
    public const float Down = .06f, Up = .12f, Scale = .96f;

    /// <summary>Lets a node give way under a finger, or spring back.</summary>
    public static void Show(Node node, bool isPressed)
    {
        if (isPressed) node.DoScale(Scale, Down).InRealTime();
        else node.DoScale(1, Up).With(Eases.OutBack).InRealTime();
    }
}
