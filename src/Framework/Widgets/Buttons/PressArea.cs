using SkiaSharp;
using Tavix.Engine;
using Tavix.Inputs;

namespace Tavix.Widgets;

/// <summary>Makes its node a button that moves under the finger, whatever it shows: a card, a row, an icon.</summary>
public class PressArea : HoldingButton
{
    protected override SKRect Reach => Pressing.ReachOf(Node);

    protected override void OnChanged() => Pressing.Show(Node, IsPressed);
}

/// <summary>A press area whose callbacks are replaced whenever it shows something else.</summary>
public sealed class IconPressArea : PressArea
{
    IDisposable? clicks, longPresses;

    public static IconPressArea On(Node node) => node.Get<IconPressArea>() ?? node.Add<IconPressArea>();

    /// <summary>Sets the callbacks, and removes the previous ones.</summary>
    public void SetCallbacks(Action onClick, Action? onLongPress = null, string clipName = "")
    {
        clicks?.Dispose();
        longPresses?.Dispose();
        clicks = this.OnClickExt(onClick, clipName);
        longPresses = onLongPress is null ? null : LongPresses.Listen(this, _ => onLongPress());
    }
}

/// <summary>
/// The common motion of everything that can be pressed: the seconds for going down and coming back, and the scale while it is pressed.
/// </summary>
static class Pressing
{
    public const float Down = .06f, Up = .12f, Scale = .96f;

    /// <summary>Returns the touch area of a node. It has a minimum size, and does not shrink while the node is pressed.</summary>
    public static SKRect ReachOf(Node node)
    {
        var place = node.Bounds;
        place.Inflate(Math.Max(0, Look.Touch - place.Width) / 2, Math.Max(0, Look.Touch - place.Height) / 2);
        float undone = 1 / Math.Clamp(node.Scale.X, Scale, 1);
        return SKMatrix.CreateScale(undone, undone).MapRect(place);
    }

    /// <summary>Shrinks a node under a finger, or lets it spring back.</summary>
    public static void Show(Node node, bool isPressed)
    {
        if (isPressed) node.DoScale(Scale, Down).InRealTime();
        else node.DoScale(1, Up).With(Eases.OutBack).InRealTime();
    }
}
