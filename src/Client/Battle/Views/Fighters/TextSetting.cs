using static Art.Ink;

namespace Game.Battle.Views;

/// <summary>The look of a floating number, and the word over it, if any.</summary>
public sealed class TextSetting(float fontSize, SKColor top, SKColor low, SKColor edge, string wordId = "")
{
    public static readonly TextSetting Miss = new(64, Hex("ffffff"), Hex("ffffff"), Hex("2a2038"), Words.Miss);
    public static readonly TextSetting NoHero = new(54, Hex("ffffff"), Hex("ffffff"), Hex("2a2038"), "Label_battle_no_hero");
    public static readonly TextSetting Heal = new(70, Hex("f0ffc0"), Hex("5fd84a"), Hex("1a5a2a"));
    public static readonly TextSetting Weak = new(60, Hex("f4f8ff"), Hex("a8c0ec"), Hex("2a3a6a"), Words.WeakHit);
    public static readonly TextSetting Normal = new(70, Hex("ffffff"), Hex("ffe9b8"), Hex("5a2a3a"));
    public static readonly TextSetting Strong = new(70, Hex("fff8b8"), Hex("ffb02e"), Hex("8a2a1a"), Words.StrongHit);
    public static readonly TextSetting Critical = new(90, Hex("fffbc8"), Hex("ff6a4a"), Hex("8a0a2a"), Words.CriticalHit);

    public static IReadOnlyList<TextSetting> All { get; } = [Miss, NoHero, Heal, Weak, Normal, Strong, Critical];

    public string WordId => wordId;
    /// <summary>Whether there is a number. Without damage there is only the word.</summary>
    public bool HasNumber => this != Miss && this != NoHero;
    public TextStyle Style { get; } = new(fontSize, top, edge) { EdgeWidth = .21f, LineHeight = 1, Gradient = Gradient.Down(top, low) };

    /// <param name="strongWeak">1 for a colour that is strong against the target, -1 for a weak one.</param>
    public static TextSetting Of(bool isHit, bool isCritical, int strongWeak)
    {
        if (!isHit) return Miss;
        if (isCritical) return Critical;
        return strongWeak switch { -1 => Weak, 1 => Strong, _ => Normal };
    }
}
