namespace Game.UI;

/// <summary>Lets its node fade away whenever that is shown: once, again and again, or there and back.</summary>
public sealed class AlphaAnimation : Component
{
    public enum Loop { None, Repeat, PingPong }

    Tween? fade;

    public float Time { get; set; } = 1;
    public float Delay { get; set; }
    public Func<float, float> EaseType { get; set; } = Eases.Linear;
    public Loop LoopType { get; set; }

    /// <summary>Begins in the first frame in which it is seen, when whoever made it has set it.</summary>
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
