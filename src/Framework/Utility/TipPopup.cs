using Tavix.Engine;
using Tavix.Sound;

namespace Tavix.Utility;

/// <summary>Explains things over all screens, until the player presses anywhere, and says short things that pass by themselves.</summary>
public sealed partial class TipPopup : SingletonBehaviour<TipPopup>
{
    /// <summary>How far a message rises, and how near the next one may come to it.</summary>
    const float Rise = 150, Distance = 110;

    TimeSpan shownAt;
    Node? latest;

    /// <summary>Explains something in the middle of the screen.</summary>
    public void Set(string content)
    {
        CloseTips();
        ShowText(content);
        shownAt = Host.RealTime.Now;
    }

    /// <summary>Explains something beside it, for an item with its name and stars.</summary>
    public void Set(Node target, string content, string name = "", int stars = 0)
    {
        CloseTips();
        ShowBeside(target, content, name, stars);
        shownAt = Host.RealTime.Now;
    }

    /// <summary>Lets a short message rise and fade. One that comes right after another stands below it.</summary>
    public void ShowDialogMessage(string content, float time, string seClip = "")
    {
        if (time <= 0) return;
        var message = AddMessage(content);
        if (latest.Alive is { } above) message.Position = message.Position with { Y = Math.Min(message.Position.Y, above.Position.Y - Distance) };
        latest = message;
        message.DoMoveBy(new(0, Rise), time).OnComplete(message.Destroy);
        message.DoFade(0, time / 2).After(time / 2);
        SoundEffects.Play(seClip);
    }

    /// <summary>Every new press closes the tips, and means what it would mean without them. The finger that has opened one may stay.</summary>
    protected override void OnFrame()
    {
        var fingers = Host.Touches.Fingers;
        for (int i = 0; i < fingers.Count; i++)
            if (fingers[i].Since > shownAt) CloseTips();
    }
}
