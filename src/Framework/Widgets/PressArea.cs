using Tavix.Engine;
using Tavix.Inputs;

namespace Tavix.Widgets;

/// <summary>Makes whatever lies on its node a button that gives way under the finger: a card, a row, an icon.</summary>
public class PressArea : Button
{
    protected override void OnChanged() => Pressing.Show(Node, IsPressed);
}

/// <summary>A press area that is told anew what to do whenever it shows something else.</summary>
public sealed class IconPressArea : PressArea
{
    IDisposable? clicks, longPresses;

    public static IconPressArea On(Node node) => node.Get<IconPressArea>() ?? node.Add<IconPressArea>();

    /// <summary>The latest callbacks are the only ones.</summary>
    public void SetCallbacks(Action onClick, Action? onLongPress = null)
    {
        clicks?.Dispose();
        longPresses?.Dispose();
        clicks = this.OnClickExt(onClick);
        longPresses = onLongPress is null ? null : LongPresses.Listen(this, _ => onLongPress());
    }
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
