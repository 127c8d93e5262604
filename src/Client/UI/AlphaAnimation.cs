namespace Game.UI;

/// <summary>Fades its node out whenever the node is shown: once, repeatedly, or back and forth.</summary>
public sealed class AlphaAnimation : Component
{
    public enum Loop { None, Repeat, PingPong }

    Tween? fade;

    public float Time { get; set; } = 1;
    public float Delay { get; set; }
    public Func<float, float> EaseType { get; set; } = Eases.Linear;
    public Loop LoopType { get; set; }

    /// <summary>Starts the fade in the first visible frame, so that the properties can be set before.</summary>
    protected override void OnFrame()
    {
        if (fade is not null) return;
        fade = Node.DoFade(0, Time).After(Delay).With(EaseType);
        if (LoopType == Loop.Repeat) fade.Repeat();
        else if (LoopType == Loop.PingPong) fade.Swing();
    }

    protected override void OnDisabled()
    {
        fade?.Kill();
        fade = null;
        Node.Alpha = 1;
    }
}
