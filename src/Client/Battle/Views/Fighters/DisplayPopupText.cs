namespace Game.Battle.Views;

/// <summary>A floating number that pops up, rises and fades. Ages are in seconds since its start.</summary>
public sealed class DisplayPopupText
{
    const float StepTime = .1f, RiseTime = .8f, FadeTime = 1.2f, EarlyFadeTime = .08f;
    public const float Rise = 100;
    const float HeroFirst = .6f, HeroPeak = 1.2f, EnemyFirst = 1.3f;

    float endsAt = float.MaxValue;

    public required DisplayChara Chara { get; init; }
    public required int Number { get; init; }
    public required string Digits { get; init; }
    public required TextSetting Setting { get; init; }
    /// <summary>A factor on the size given by its setting.</summary>
    public required float Scale { get; init; }
    /// <summary>The area that the number and its word cover, relative to its position, with y up.</summary>
    public required SKRect Box { get; init; }
    /// <summary>The start of its path on the canvas.</summary>
    public Vector2 From { get; set; }
    public required TimeSpan Start { get; init; }

    public bool IsFadingEarly => endsAt != float.MaxValue;

    /// <summary>A hero's number grows beyond its final size and shrinks back; an enemy's starts larger and shrinks.</summary>
    float LeapTime => Chara is DisplayHero ? 2 * StepTime : StepTime;

    /// <summary>Fades early, because a newer number covers this one and must be readable.</summary>
    public void FadeEarly(float age) => endsAt = Math.Min(endsAt, age + EarlyFadeTime);

    public bool IsOver(float age) => age >= Math.Min(LeapTime + FadeTime, endsAt);

    public float ScaleAt(float age)
    {
        if (Chara is not DisplayHero) return Scale * float.Lerp(EnemyFirst, 1, Eases.OutQuad(Share(age, StepTime)));
        return Scale * (age < StepTime ? float.Lerp(HeroFirst, HeroPeak, age / StepTime) : float.Lerp(HeroPeak, 1, Share(age - StepTime, StepTime)));
    }

    public Vector2 PositionAt(float age) => From + new Vector2(0, Rise * Eases.OutQuad(Share(age - LeapTime, RiseTime)));

    /// <summary>Returns the area that it covers on the canvas at an age.</summary>
    public SKRect BoxAt(float age)
    {
        var (box, at) = (Box, PositionAt(age));
        box.Offset(at.X, at.Y);
        return box;
    }

    public float AlphaAt(float age) => (1 - Eases.InExpo(Share(age - LeapTime, FadeTime))) * Share(endsAt - age, EarlyFadeTime);

    static float Share(float seconds, float whole) => Math.Clamp(seconds / whole, 0, 1);
}
