namespace Tavix.Engine;

/// <summary>Easing functions: the progress of a motion, from 0 at its start to 1 at its end.</summary>
public static class Eases
{
    /// <summary>How far the "Back" curves overshoot.</summary>
    const float Over = 1.70158f;

    public static float Linear(float t) => t;

    public static float InQuad(float t) => t * t;
    public static float OutQuad(float t) => t * (2 - t);
    public static float InOutQuad(float t) => Both(InQuad, t);

    public static float InCubic(float t) => t * t * t;
    public static float OutCubic(float t) => Out(InCubic, t);
    public static float InOutCubic(float t) => Both(InCubic, t);

    public static float InQuart(float t) => t * t * t * t;
    public static float OutQuart(float t) => Out(InQuart, t);
    public static float InOutQuart(float t) => Both(InQuart, t);

    public static float InQuint(float t) => t * t * t * t * t;
    public static float OutQuint(float t) => Out(InQuint, t);
    public static float InOutQuint(float t) => Both(InQuint, t);

    public static float InSine(float t) => 1 - MathF.Cos(t * MathF.PI / 2);
    public static float OutSine(float t) => MathF.Sin(t * MathF.PI / 2);
    public static float InOutSine(float t) => (1 - MathF.Cos(t * MathF.PI)) / 2;

    public static float InExpo(float t) => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1));
    public static float OutExpo(float t) => Out(InExpo, t);
    public static float InOutExpo(float t) => Both(InExpo, t);

    /// <summary>Moves back a little before it starts.</summary>
    public static float InBack(float t) => t * t * ((Over + 1) * t - Over);
    /// <summary>Overshoots a little before it stops.</summary>
    public static float OutBack(float t) => Out(InBack, t);
    public static float InOutBack(float t) => Both(InBack, t);

    /// <summary>Swings around its end like a spring.</summary>
    public static float OutElastic(float t) => t is <= 0 or >= 1 ? t : MathF.Pow(2, -10 * t) * MathF.Sin((t - .075f) * MathF.Tau / .3f) + 1;
    public static float InElastic(float t) => Out(OutElastic, t);

    /// <summary>Bounces at its end, lower each time.</summary>
    public static float OutBounce(float t)
    {
        const float strength = 7.5625f, part = 2.75f;
        return t switch
        {
            < 1 / part => strength * t * t,
            < 2 / part => strength * (t -= 1.5f / part) * t + .75f,
            < 2.5f / part => strength * (t -= 2.25f / part) * t + .9375f,
            _ => strength * (t -= 2.625f / part) * t + .984375f,
        };
    }

    public static float InBounce(float t) => Out(OutBounce, t);

    /// <summary>Reverses an ease, so that its end becomes its start.</summary>
    static float Out(Func<float, float> ease, float t) => 1 - ease(1 - t);
    static float Both(Func<float, float> ease, float t) => t < .5f ? ease(2 * t) / 2 : 1 - ease(2 - 2 * t) / 2;
}
