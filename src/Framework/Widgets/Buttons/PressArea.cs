using SkiaSharp;
using Tavix.Engine;
using Tavix.Inputs;

namespace Tavix.Widgets;

/// <summary>Makes whatever lies on its node a button that gives way under the finger: a card, a row, an icon.</summary>
public class PressArea : HoldingButton
{
    protected override SKRect Reach => Pressing.ReachOf(Node);

    protected override void OnChanged() => Pressing.Show(Node, IsPressed);
}

/// <summary>A press area that is told anew what to do whenever it shows something else.</summary>
public sealed class IconPressArea : PressArea
{
    IDisposable? clicks, longPresses;

    public static IconPressArea On(Node node) => node.Get<IconPressArea>() ?? node.Add<IconPressArea>();

    /// <summary>The latest callbacks are the only ones.</summary>
    public void SetCallbacks(Action onClick, Action? onLongPress = null, string clipName = "")
    {
        clicks?.Dispose();
        longPresses?.Dispose();
        clicks = this.OnClickExt(onClick, clipName);
        longPresses = onLongPress is null ? null : LongPresses.Listen(this, _ => onLongPress());
    }
}

/// <summary>How everything that can be pressed moves: the seconds for going down and coming back, and its scale under the finger.</summary>
static class Pressing
{
    public const float Down = .06f, Up = .12f, Scale = .96f;

    /// <summary>A finger finds a node also where its picture is small, and does not lose it when it gives way.</summary>
    public static SKRect ReachOf(Node node)
    {
        var place = node.Bounds;
        place.Inflate(Math.Max(0, Look.Touch - place.Width) / 2, Math.Max(0, Look.Touch - place.Height) / 2);
        float undone = 1 / Math.Clamp(node.Scale.X, Scale, 1);
        return SKMatrix.CreateScale(undone, undone).MapRect(place);
    }

    /// <summary>Lets a node give way under a finger, or spring back.</summary>
    public static void Show(Node node, bool isPressed)
    {
        if (isPressed) node.DoScale(Scale, Down).InRealTime();
        else node.DoScale(1, Up).With(Eases.OutBack).InRealTime();
    }
}
