namespace Game.Gacha;

public enum TransitionCondition
{
    /// <summary>The step ends when its clip does.</summary>
    Animation_Fin,
    /// <summary>The clip loops until the player taps the screen.</summary>
    Tap,
}

/// <summary>A particle effect on a bone of the show's figure. Without a bone's name, it is attached to the root.</summary>
public sealed record VFxSetting(string FileName, string BoneName = "", Vector2 Offset = default);

/// <summary>A step of the show: a clip, and the effects and sounds that its events start, in this order.</summary>
/// <param name="NextOperationArgs">The setting that follows automatically. Without one, the step reports its end.</param>
public sealed record GachaAnimSetting(string Name, VFxSetting[] VFxList, string[] SeList, string? NextOperationArgs = null)
{
    public string AnimName { get; init; } = Name;
    public TransitionCondition Condition { get; init; }
}

/// <summary>The steps of the show.</summary>
public static class GachaAnimData
{
    public const string Intro1 = "intro_1", Intro2 = "intro_2", Intro3 = "intro_3", Intro4 = "intro_4", WaitInput = "waitInput";
    public const string GachaFx1 = "gacha_fx1", GachaFx2 = "gacha_fx2", GachaFx3 = "gacha_fx3";
    /// <summary>The effect that plays when a hero gets its colours.</summary>
    public const string Arrival = "FxCome";

    static readonly VFxSetting Fall = new("FxFall", MirrorFigure.Ball), Landing = new(Arrival, MirrorFigure.Ball);

    public static IReadOnlyList<GachaAnimSetting> GachaAnimList { get; } =
    [
        new(Intro1, [Fall, Landing], ["gacha_intro"], WaitInput),
        new(Intro2, [Fall, Landing, Landing], ["gacha_intro", "gacha_star_normal"], WaitInput),
        new(Intro3, [Fall, Landing, Landing], ["gacha_intro", "gacha_star_evo"], WaitInput),
        new(Intro4, [Fall, new("FxBurst3", MirrorFigure.Ball), Landing], ["gacha_intro", "gacha_chara-in_rainbow"], WaitInput),
        new(WaitInput, [new("FxWait", MirrorFigure.Ball)], ["gacha_wait"], GachaFx1) { Condition = TransitionCondition.Tap },
        new(GachaFx1, [new("FxBurst1", MirrorFigure.Glass)], ["gacha_fx1"]),
        new(GachaFx2, [new("FxBurst2", MirrorFigure.Glass)], ["gacha_fx2"]),
        new(GachaFx3, [new("FxBurst3", MirrorFigure.Glass)], ["gacha_fx3"]),
    ];

    public static GachaAnimSetting? Find(string name) => GachaAnimList.FirstOrDefault(setting => setting.Name == name);

    public static string EffectAddress(string fileName) => "VFX/Particle/Kq7/Gacha/" + fileName;
}
