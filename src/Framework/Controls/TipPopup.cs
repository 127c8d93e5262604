using System.Numerics;
using Tavix.Engine;
using Tavix.Event;
using Tavix.Sound;
using Tavix.Widgets;

namespace Tavix.Controls;

/// <summary>Shows explanations above all screens until the player presses anywhere, and short messages that disappear by themselves.</summary>
public sealed partial class TipPopup : SingletonBehaviour<TipPopup>
{
    /// <summary>The point of a tip that is placed at the position. With CENTER the tip keeps its own pivot.</summary>
    public enum TipPopupAnchor { LEFT_UP, RIGHT_UP, LEFT_DOWN, RIGHT_DOWN, CENTER_UP, CENTER_DOWN, CENTER }

    /// <summary>How far a message moves up.</summary>
    public const float Rise = 150;

    /// <summary>The smallest distance between two messages.</summary>
    const float Distance = 110;

    TimeSpan shownAt;
    Node? latest;

    protected override void OnCreated()
    {
        base.OnCreated();
        GameEvent.OnEvent += OnGameEvent;
    }

    protected override void OnDestroyed()
    {
        GameEvent.OnEvent -= OnGameEvent;
        base.OnDestroyed();
    }

    /// <summary>The back key closes the tips together with the screen that they explain.</summary>
    void OnGameEvent(GameEventData happened, long param, object? userObj)
    {
        if (happened == GameEventData.AndroidBackKey) CloseTips();
    }

    /// <summary>Shows an explanation in the centre of the screen.</summary>
    public void Set(string content)
    {
        CloseTips();
        ShowText(content);
        shownAt = Host.RealTime.Now;
    }

    /// <summary>Shows an explanation beside a node. For an item it has the name and the stars.</summary>
    public void Set(Node target, string content, string name = "", int stars = 0)
    {
        CloseTips();
        ShowBeside(target, content, name, stars);
        shownAt = Host.RealTime.Now;
    }

    /// <summary>Shows a custom tip below a node, or above it if there is no room.</summary>
    /// <param name="onCreated">Fills the new tip, and returns the node that is to be placed.</param>
    public void Set(Template tipTemplate, Node target, Func<Node, Node> onCreated)
    {
        var root = AddTip(tipTemplate, onCreated);
        var (top, bottom) = GetEdges(target);
        bool isBelow = bottom.Y >= root.Size.Y;
        root.Pivot = new(top.X + root.Size.X / 2 <= Canvas.Width ? .5f : 1, isBelow ? 1 : 0);
        root.CanvasPosition = isBelow ? bottom : top;
    }

    /// <summary>Shows a custom tip at a point of the canvas.</summary>
    public void Set(Template tipTemplate, Vector2 pos, Func<Node, Node> onCreated, TipPopupAnchor tipAnchor)
    {
        var root = AddTip(tipTemplate, onCreated);
        SetAnchor(root, tipAnchor);
        root.CanvasPosition = pos;
    }

    Node AddTip(Template tipTemplate, Func<Node, Node> onCreated)
    {
        shownAt = Host.RealTime.Now;
        return onCreated(tipTemplate.Make(templateParent));
    }

    static void SetAnchor(Node root, TipPopupAnchor tipAnchor) => root.Pivot = tipAnchor switch
    {
        TipPopupAnchor.LEFT_UP => new(0, 1),
        TipPopupAnchor.RIGHT_UP => new(1, 1),
        TipPopupAnchor.LEFT_DOWN => new(0, 0),
        TipPopupAnchor.RIGHT_DOWN => new(1, 0),
        TipPopupAnchor.CENTER_UP => new(.5f, 1),
        TipPopupAnchor.CENTER_DOWN => new(.5f, 0),
        _ => root.Pivot,
    };

    /// <summary>Shows a short message that moves up and fades. If another one is still close, it appears below that.</summary>
    /// <param name="top">Where it starts on the canvas, for a screen on which the default would hide something.</param>
    public void ShowDialogMessage(string content, float time, string seClip = "", float top = MessageTop) =>
        ShowDialogMessage<Message>(content, time, seClip, top);

    public void ShowDialogMessageWithBorder(string content, float time, string seClip = "") => ShowDialogMessage<BorderedMessage>(content, time, seClip);

    /// <typeparam name="T">The look of the message.</typeparam>
    public void ShowDialogMessage<T>(string content, float time, string seClip = "", float top = MessageTop) where T : Plate, new()
    {
        if (time <= 0) return;
        var message = layer.Add("Message").At(Canvas.Width / 2, top);
        message.Add<T>().Text = content;
        if (latest.Alive is { } above) message.Position = message.Position with { Y = Math.Min(message.Position.Y, above.Position.Y - Distance) };
        latest = message;
        message.Add<Popping>();
        message.DoMoveBy(new(0, Rise), time).OnComplete(message.Destroy);
        message.DoFade(0, time / 2).After(time / 2);
        SoundEffects.Play(seClip);
    }

    /// <summary>Closes the tips at every new press, which also has its normal effect. The finger that has opened a tip may stay down.</summary>
    protected override void OnFrame()
    {
        var fingers = Host.Touches.Fingers;
        for (int i = 0; i < fingers.Count; i++)
            if (fingers[i].Since > shownAt) CloseTips();
    }
}
