using System.Numerics;
using Tavix.Engine;

namespace Game.Battle.Views;

/// <summary>One floating number: it leaps up, rises and fades. Ages are seconds since its start.</summary>
/// <param name="HasWord">Whether the word of its setting stands over it.</param>
/// <param name="From">On the canvas.</param>
public sealed record DisplayPopupText(DisplayChara Chara, string Digits, TextSetting Setting, bool HasWord, Vector2 From, TimeSpan Start)
{
    const float StepTime = .1f, RiseTime = .8f, FadeTime = 1.2f;
    const float Rise = 100, HeroPeak = 1.2f;

    /// <summary>A hero's number grows beyond its size and shrinks back; an enemy's strikes in from larger.</summary>
    float LeapTime => Chara is DisplayHero ? 2 * StepTime : StepTime;

    public bool IsOver(float age) => age >= LeapTime + FadeTime;

    public float ScaleAt(float age)
    {
        if (Chara is not DisplayHero) return float.Lerp(1.5f, 1, Eases.OutQuad(Share(age, StepTime)));
        return age < StepTime ? float.Lerp(.6f, HeroPeak, age / StepTime) : float.Lerp(HeroPeak, 1, Share(age - StepTime, StepTime));
    }

    public Vector2 PositionAt(float age) => From + new Vector2(0, Rise * Eases.OutQuad(Share(age - LeapTime, RiseTime)));

    public float AlphaAt(float age) => 1 - Eases.InExpo(Share(age - LeapTime, FadeTime));

    static float Share(float seconds, float whole) => Math.Clamp(seconds / whole, 0, 1);
}
